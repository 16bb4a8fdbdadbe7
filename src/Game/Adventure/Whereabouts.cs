using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Shows where Lily's search has led her. The next stage is played at the same place.</summary>
public sealed class Whereabouts : Component
{
    const int StagesAtEachPlace = 9;

    /// <summary>The numbers of the pictures, in the order of her way.</summary>
    [Setting] public string[] Places { get; set; } = [];

    protected override void OnCreate()
    {
        var player = ParameterManager.Instance;
        var place = Places[(player.GetPuzzleStageNo() - 1) / StagesAtEachPlace % Places.Length];
        Object.Get<SpriteRenderer>()?.Sprite = World.Assets.Load<Sprite>($"{PuzzleResourceDefine.BG_FOLDER_NAME}BG_{place}");
        player.TempParameter.PuzzleBackgroundSpritePath = $"{PuzzleResourceDefine.BG_FOLDER_NAME}BG_AREA_{place}";
    }
}
