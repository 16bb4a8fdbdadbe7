using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>A picture of the board that only stands there. Those below it show the same variation.</summary>
public sealed class BoardPicture : Component
{
    [Part] readonly SpriteRenderer picture = null!;
    [Part] readonly SpriteVariationControl variations = null!;

    /// <summary>Laid over its pictures, but for places that have a colour of their own.</summary>
    [Setting] public Color Color { get; set; } = Color.White;

    /// <summary>Those places, by the names of the pictures behind the board, and their colours.</summary>
    [Setting] public string[] Places { get; set; } = [];

    [Setting] public Color[] Colors { get; set; } = [];

    /// <summary>The colours that count more: that of hard stages, and that of very hard ones.</summary>
    [Setting] public Color[] Difficulties { get; set; } = [];

    /// <summary>So many of its variations are coloured, the first ones.</summary>
    [Setting] public int Coloured { get; set; } = int.MaxValue;

    Color Tone => Difficulties.Length > 0 && PuzzleController.Instance is { DifficultyType: > DifficultyType.Normal } board
        ? Difficulties[(int)board.DifficultyType - 1]
        : Array.IndexOf(Places, PuzzleManager.Instance.Place) is >= 0 and var place ? Colors[place] : Color;

    public static void Place(TemplateID template, Transform parent, Vector2 position, int variation, Priority priority)
    {
        var thing = PuzzleManager.Instance.Make(template, parent);
        thing.Transform.Position = new Vector3(position, 0);
        foreach (var part in thing.GetAllInChildren<BoardPicture>())
            part.Show(variation, priority.Order());
    }

    void Show(int variation, int order)
    {
        variations.Select(variation);
        picture.Order = order;
        if (variation < Coloured)
            picture.Color = Tone;
    }
}
