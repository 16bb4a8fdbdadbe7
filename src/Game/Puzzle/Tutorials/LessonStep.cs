namespace Tavi.Puzzle;

/// <summary>A step of a lesson.</summary>
/// <param name="Line">Where it stands in its file.</param>
/// <param name="Places">What it is about; a swap or an explosion begins at the first.</param>
/// <param name="Thing">What lies there, as layers and pieces are called; empty where it does not matter.</param>
/// <param name="Others">Places that are lit as well.</param>
/// <param name="Texts">Ids of what is said: a sentence, or a title and what stands below it.</param>
public sealed record LessonStep(
    int Line, LessonAct Act, LessonPlace[] Places, FlickDir Direction, string Thing, LessonPlace[] Others,
    UITutorialWindow.SpriteType Picture, string[] Texts)
{
    /// <summary>The first cell.</summary>
    public BlockPosition Cell => Places.Length > 0 ? Places[0].First : BlockPosition.Zero;
}
