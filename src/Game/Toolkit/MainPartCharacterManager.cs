using System.Numerics;
using Tavi.Adventure;

namespace Tavi.Toolkit;

/// <summary>Seats people whom it has loaded where somebody or something in the place can be tapped.</summary>
public sealed class MainPartCharacterManager : AdventureCharacterManager
{
    /// <param name="nPosIndex">Which of those that can be tapped, in the order in which they were placed.</param>
    public void SetCharacter(string stCharaID, int nPosIndex) => StartRoutine(Seat(stCharaID, nPosIndex));

    IEnumerator<Wait> Seat(string person, int place)
    {
        while (!IsLoaded())
            yield return Wait.Frame;
        var places = AdventureManager.GetInstance()?.AdventureScene?.MainPartInfoHolderManager?.InfoHolders ?? [];
        if (place < 0 || place >= places.Count || DicCharacter.GetValueOrDefault(person) is not { } seated)
            yield break;
        seated.Transform.SetParent(places[place].Transform, keepWorld: false);
        (seated.Transform.LocalPosition, seated.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
    }
}
