using System.Numerics;
using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>The people of a scene, and the places of the stage.</summary>
public sealed class ScenarioCharacterManager : AdventureCharacterManager
{
    /// <summary>Beyond it nobody is seen.</summary>
    const float Edge = 9.6f;

    /// <summary>How large people are who listen, and who speaks: that one comes a step forward.</summary>
    const float StepBack = 0.93f, StepForward = 1.015f;

    const float ShineSpeed = 5, UsualHeight = 10.8f;

    /// <summary>The light around whoever shines; it goes where they go.</summary>
    [Part("Shine")] readonly SpriteRenderer shine = null!;

    CharacterController? shining;

    /// <summary>From left to right.</summary>
    [Setting] public SceneObject?[] PosObjects { get; set; } = [];

    public bool RequestMoveCharacter(string stCharaName, int nPosIndex, float fMoveTime) =>
        PosObjects.ElementAtOrDefault(nPosIndex).OrNull() is { } place && RequestMoveCharacter(
            stCharaName, new Vector2(place.Transform.Position.X, place.Transform.Position.Y), fMoveTime);

    /// <summary>The more people there are, the smaller they stand, so that nobody's hat covers a face.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        var seen = 0;
        foreach (var character in People)
            if (character.IsSeen && MathF.Abs(character.Destination.X) < Edge)
                seen++;
        // In a high window there is more room above them than beside them.
        var height = (Camera.Main?.ViewSize.Y ?? UsualHeight) / UsualHeight;
        var size = seen switch
        {
            <= 2 => Math.Clamp(height, 1, 1.3f),
            3 => Math.Clamp(height, 0.97f, 1.1f),
            _ => 0.92f
        };
        var light = AdventureManager.GetInstance()?.AdventureScene?.AdventureBackground?.PeopleLight ?? Color.White;
        foreach (var character in People)
        {
            character.Size = size * (character.IsListening ? StepBack : StepForward);
            character.Light = light;
        }
        Shine();
    }

    /// <summary>Somebody is the light of the scene, until somebody else is or nobody.</summary>
    public void SetShining(string stCharaName, bool isShining)
    {
        var person = DicCharacter.GetValueOrDefault(stCharaName).OrNull();
        if (isShining == (person == shining))
            return;
        shining.OrNull()?.IsShining = false;
        shining = isShining ? person : null;
        shining?.IsShining = true;
    }

    void Shine()
    {
        var wanted = shining is { IsDestroyed: false, IsSeen: true } ? 1f : 0;
        var now = shine.Color.A;
        if (now == 0 && wanted == 0)
            return;
        now += Math.Clamp(wanted - now, -ShineSpeed * Global.DeltaTime, ShineSpeed * Global.DeltaTime);
        shine.Color = shine.Color with { A = now };
        if (wanted > 0)
            shine.Transform.SetPositionX(shining!.Transform.Position.X);
    }

    /// <param name="place">As the places of the stage are written, wherever a high window lowers it to.</param>
    public bool MoveOnStage(string stCharaName, Vector2 place, float fMoveTime) =>
        RequestMoveCharacter(stCharaName, place + new Vector2(Transform.Position.X, Transform.Position.Y), fMoveTime);
}
