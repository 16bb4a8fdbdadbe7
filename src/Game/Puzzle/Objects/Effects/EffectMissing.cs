using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Lifts something that a goal still misses out of the dark, for as long as somebody may go on for it.</summary>
[Template("Puzzle/Prefabs/Effect/EffectMissing")]
public sealed class EffectMissing : EffectBehaviour
{
    [Part("Picture")] readonly Transform picture = null!;
    UIContinue offer = null!;

    /// <summary>Everything on the board that one of these goals asks for, unless something covers it.</summary>
    public static void ShowAll(UIContinue offer, IReadOnlyCollection<TargetInfo> missing)
    {
        foreach (var cell in offer.PuzzleController.BlockInfoMap)
            foreach (var goal in missing)
                if (Find(cell, goal.TargetType) is { } thing)
                    offer.PuzzleManager.Make<EffectMissing>().Show(offer, thing, thing is IvyBehaviour ? cell.Gimmick : null);
    }

    static PuzzleBehaviour? Find(BlockInfo cell, TargetType goal) => goal switch
    {
        // Of those in the ground only who has been found.
        TargetType.Gnome => cell.GnomeInfoList.Find(gnome => gnome.Cells.Find(static part => !part.IsExistLawn
            && part.Gimmick?.GetGimmickObject(GimmickObjectType.Sheet) is null) == cell)?.Picture,
        TargetType.Grass => cell.Grass,
        TargetType.Ivy => cell.Ivy,
        _ => cell.Gimmick?.GetHighestGimmickObject() is { } top && GoalOf(top) == goal ? top : null
    };

    static TargetType GoalOf(GimmickObject thing) => thing.Type switch
    {
        GimmickObjectType.Piece => GoalOf(thing.PieceType),
        GimmickObjectType.FireFly => TargetType.FireFly,
        GimmickObjectType.Honey => TargetType.Honey,
        GimmickObjectType.ColorBox => TargetType.ColorBox,
        GimmickObjectType.Frog => TargetType.Frog,
        GimmickObjectType.Statue => TargetType.Statue,
        GimmickObjectType.Soil when thing is SoilObject { Kind: not SoilKind.Soil } => TargetType.Emerald,
        _ => TargetType.None
    };

    static TargetType GoalOf(PieceType piece) => piece switch
    {
        >= PieceType.Red and <= PieceType.Pink => (TargetType)piece,
        >= PieceType.Cracker and <= PieceType.RainbowBlast => piece - PieceType.Cracker + TargetType.Cracker,
        PieceType.Acorn => TargetType.Acorn,
        PieceType.Lemonade => TargetType.Lemonade,
        PieceType.Flower => TargetType.Flower,
        PieceType.HoneyPot => TargetType.HoneyPot,
        PieceType.JamJar => TargetType.JamJar,
        _ when piece.IsFireworks() => TargetType.Fireworks,
        _ when piece.IsButterfly() => TargetType.Butterfly,
        _ when piece.IsPaperBag() => TargetType.PaperBag,
        _ => TargetType.None
    };

    /// <summary>Shows the thing once more, as it looks just now.</summary>
    /// <param name="above">What lies on it.</param>
    void Show(UIContinue offer, PuzzleBehaviour thing, GimmickObjectBase? above)
    {
        this.offer = offer;
        Begin(thing.Transform.Position.AsVector2());
        Copy(thing);
        if (above is not null)
            Copy(above);
        SortingOrderControl.Initialize();
        // A gnome lies beneath the others, and all of them above the dark.
        SortingOrderControl.SetSortingOrder(thing is GnomeBehaviour ? Priority.FADER.Order() + 1 : Priority.RESULT_BACK.Order());
    }

    void Copy(PuzzleBehaviour thing)
    {
        foreach (var part in thing.Object.GetAllInChildren<SpriteRenderer>().Where(static part => part.Enabled)
            .OrderBy(static part => part.Order))
        {
            var copy = new SceneObject(part.Object.Name, picture).Add<SpriteRenderer>();
            (copy.Sprite, copy.Color, copy.Stretched, copy.FlipX, copy.FlipY) =
                (part.Sprite, part.Color, part.Stretched, part.FlipX, part.FlipY);
            (copy.Transform.Position, copy.Transform.Rotation, copy.Transform.WorldScale) =
                (part.Transform.Position, part.Transform.Rotation, part.Transform.WorldScale);
            copy.Order = picture.ChildCount;
        }
    }

    protected override void OnFrame()
    {
        // For a player who goes on, the board gets light around it first.
        if (!offer.Exists() && (PuzzleController.View.IsFar || PuzzleController.Fader.IsFinished))
            DestroySelf();
    }
}
