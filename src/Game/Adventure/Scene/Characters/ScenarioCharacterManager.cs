using System.Numerics;

namespace Tavi.Adventure;

/// <summary>The people of a scene, and the places of the stage.</summary>
public sealed class ScenarioCharacterManager : AdventureCharacterManager
{
    /// <summary>From left to right.</summary>
    [Setting] public SceneObject?[] PosObjects { get; set; } = [];

    public bool RequestMoveCharacter(string stCharaName, int nPosIndex, float fMoveTime) =>
        PosObjects.ElementAtOrDefault(nPosIndex).OrNull() is { } place && RequestMoveCharacter(
            stCharaName, new Vector2(place.Transform.Position.X, place.Transform.Position.Y), fMoveTime);

    /// <param name="place">As the places of the stage are written, wherever a high window lowers it to.</param>
    public bool MoveOnStage(string stCharaName, Vector2 place, float fMoveTime) =>
        RequestMoveCharacter(stCharaName, place + new Vector2(Transform.Position.X, Transform.Position.Y), fMoveTime);
}
