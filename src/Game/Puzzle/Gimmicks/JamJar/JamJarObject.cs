namespace Tavi.Puzzle;

/// <summary>
/// An empty jam jar takes the colour of the first match beside it. A full one is opened by another match of that colour, or by force.
/// </summary>
[Template(JamJarObject.Template)]
public sealed class JamJarObject : LyingObject
{
    public const string Template = "Puzzle/Prefabs/Objects/JamJar/JamJar";

    static readonly int Fill = Animator.Hash("Fill"), Stay = Animator.Hash("Stay");

    protected override SeID TapSound => SeID.None;

    /// <summary>None while it is empty.</summary>
    public MatchColor MatchColor { get; private set; }

    public static void Instantiate(GimmickObjectBase container, MatchColor color)
    {
        var jar = PuzzleManager.Make<JamJarObject>(Template, container.Transform);
        container.AddGimmickObject(jar);
        jar.Initialize(PieceType.JamJar);
        jar.SetColor(color);
    }

    void SetColor(MatchColor color)
    {
        MatchColor = color;
        // A hammer could do nothing to an empty one.
        SetJudgeFlag(JudgeFlag.ThroughHelpItem, color.IsNone());
        SwitchSprite((int)color);
    }

    protected override void Hit(MatchColor color, bool isForced)
    {
        if (MatchColor.IsNone() && !color.IsNone())
        {
            SetColor(color);
            Animator.Play(Fill);
            EffectJamJar.Instantiate(EffectJamJar.Fill, Container.Position);
        }
        else if (!MatchColor.IsNone() && (isForced || color == MatchColor))
            Open();
        else
            Animator.Play(Stay);
    }

    void Open()
    {
        EffectJamJar.Instantiate(EffectJamJar.Open, Container.Position);
        if (PuzzleController.IsCollectTarget(TargetType.JamJar, 1))
            FreedBehaviour.Instantiate(Template, TargetType.JamJar, Container.Position, (int)MatchColor);
        RemoveAndDestroySelf(isCheckMatch: true, isCheckDisappear: true);
    }
}
