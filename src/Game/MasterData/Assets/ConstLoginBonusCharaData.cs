using System.Numerics;

namespace Tavi.MasterData;

/// <summary>One place, where a character has another drawing once the wheel has stopped.</summary>
public sealed class ConstLoginBonusCharaData
{
    /// <summary>A drawing, by its id among the patterns.</summary>
    [Setting] public string charaID { get; set; } = "";

    [Setting] public string changedCharaID { get; set; } = "";

    /// <summary>Holds the two and turns from one to the other.</summary>
    [Setting] public SceneObject? rotateAnimObject { get; set; }

    [Setting] public Vector3 localPosition { get; set; }

    [Setting] public Vector3 localEulerAngle { get; set; }

    [Setting] public Vector3 localScale { get; set; } = Vector3.One;

    [Setting] public AnchorType AnchorType { get; set; } = AnchorType.Center;
}
