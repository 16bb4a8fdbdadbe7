using System.Numerics;
using Tavi.Framework;
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>
/// A casefile's picture in pieces: those that have been earned show their part of it, the others only their form. With the last one the
/// picture is whole.
/// </summary>
public sealed class AdventurePieceController : Component
{
    const string Layouts = "Data/AdventurePieceTemplate/", Masks = "Adventure/Textures/AdventurePieceMask/",
        Frames = "Adventure/Textures/AdventurePieceFrame/";

    /// <summary>A drawn piece is so much larger than its cell, since its knobs need room.</summary>
    const float CellPart = 1.43f;

    [Part("Still")] readonly SpriteRenderer still = null!;
    [Part("Piece")] readonly SceneObject template = null!;

    readonly List<Piece> pieces = [];
    readonly LoadedAssets loads = new();
    Routine? cut;

    /// <summary>One cell, counted from the upper left, row by row.</summary>
    public sealed record Piece(SpriteMask Mask, SpriteRenderer Frame)
    {
        public bool IsEnabled { get; set; }
    }

    /// <summary>The colour of the cuts between earned pieces.</summary>
    [Setting] public Color CutColor { get; set; } = Color.White;

    public IReadOnlyList<Piece> PieceParts => pieces;

    public Sprite? Picture => still.Sprite;

    /// <summary>It has been cut, or cannot be had.</summary>
    public bool IsSetParamDone => cut is not { IsRunning: true };

    public bool IsComplete => pieces.Count > 0 && pieces.TrueForAll(static piece => piece.IsEnabled);

    /// <summary>Loads the picture and cuts it.</summary>
    public void SetParameter(AdventurePieceDataBase.SummaryData panel, IEnumerable<int> earned)
    {
        template.SetActive(false);
        cut = StartRoutine(Cut());

        IEnumerator<Wait> Cut()
        {
            ScriptableAdventurePieceDeployData? layout = null;
            loads.Load<Sprite>(AdventureTexturePathGetter.GetPath(panel.SpriteID), sprite => still.Sprite = sprite);
            loads.Load<ScriptableAdventurePieceDeployData>(Layouts + panel.TemplateID, data => layout = data);
            while (!loads.IsDone)
                yield return Wait.Frame;
            if (layout is null || still.Sprite is not { } picture)
                yield break;
            var cell = picture.Size / new Vector2(panel.WidthNum, panel.HeightNum) / 100;
            for (var i = 0; i < panel.WidthNum * panel.HeightNum; i++)
            {
                var (h, v) = (i % panel.WidthNum, i / panel.WidthNum);
                Add(layout.GetListData(h, v), cell, new Vector2(h - (panel.WidthNum - 1) / 2f, (panel.HeightNum - 1) / 2f - v) * cell);
            }
            while (!loads.IsDone)
                yield return Wait.Frame;
            ActivePiece(earned);
        }
    }

    void Add(ConstAdventurePieceDeployData form, Vector2 cell, Vector2 place)
    {
        var thing = template.Copy(template.Transform.Parent);
        thing.SetActive(true);
        var isLying = MathF.Abs(MathF.Sin(form.RotateZ * MathF.PI / 180)) > 0.5f;
        thing.Transform.LocalPosition = new Vector3(place, 0);
        thing.Transform.LocalAngles = new Vector3(0, 0, form.RotateZ);
        thing.Transform.LocalScale = new Vector3(isLying ? new Vector2(cell.Y, cell.X) : cell, 1) / new Vector3(CellPart, CellPart, 1);
        var piece = new Piece(thing.Get<SpriteMask>()!, thing.Get<SpriteRenderer>()!);
        piece.Mask.Enabled = false;
        pieces.Add(piece);
        loads.Load<Sprite>(Masks + form.MaskID, sprite => piece.Mask.Sprite = sprite);
        loads.Load<Sprite>(Frames + form.FrameID, sprite => piece.Frame.Sprite = sprite);
    }

    /// <summary>Uncovers pieces; it covers none again.</summary>
    public void ActivePiece(IEnumerable<int> activePiece)
    {
        foreach (var index in activePiece)
            if (index >= 0 && index < pieces.Count)
            {
                var piece = pieces[index];
                (piece.IsEnabled, piece.Mask.Enabled, piece.Frame.Color) = (true, true, CutColor);
            }
        if (!IsComplete)
            return;
        still.Masking = MaskInteraction.None;
        foreach (var piece in pieces)
            piece.Frame.Enabled = false;
    }

    protected override void OnDestroyed() => loads.Release();
}
