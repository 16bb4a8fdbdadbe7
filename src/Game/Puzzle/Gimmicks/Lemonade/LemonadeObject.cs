namespace Tavi.Puzzle;

/// <summary>A glass of lemonade on its way down. Nothing breaks it, and it matches nothing.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/Piece")]
public sealed class LemonadeObject : PieceObject
{
    public static void Instantiate(GimmickObjectBase container)
    {
        var lemonade = PuzzleManager.Instance.Make<LemonadeObject>(container.Transform);
        container.AddGimmickObject(lemonade);
        lemonade.Initialize(PieceType.Lemonade);
        lemonade.SetJudgeFlag(JudgeFlag.ThroughHelpItem, true);
    }

    protected override bool IsLively => true;

    public override SeID Tap() => SeID.Tap_Taxi;
}
