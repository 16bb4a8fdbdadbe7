namespace Tavi.Puzzle;

/// <summary>A goal in a window: its picture, a text, and perhaps a bar.</summary>
public sealed class GoalRow : Component
{
    [Part] readonly UITargetImage picture = null!;
    [Part] readonly Text words = null!;
    [Part("Rail/Done")] readonly Image? bar = null;
    [Part("Check")] readonly SceneObject? check = null;

    public void Show(TargetInfo goal, string description, Sprite? sprite)
    {
        picture.SetTargetSprite(sprite);
        words.Words = description;
        check?.SetActive(goal.IsMet);
        bar?.FillAmount = (float)goal.Count / Math.Max(1, goal.Max);
    }
}
