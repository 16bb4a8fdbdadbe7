namespace Tavi.Puzzle;

/// <summary>Somebody who teaches during a stage.</summary>
public interface ITutorialSequence
{
    /// <summary>The lowest speaks first.</summary>
    int Priority { get; }

    /// <summary>
    /// Takes a step a frame, until there is nothing more to teach. Whatever happens, the board is the player's again then.
    /// </summary>
    IEnumerator<TutorialStatus> Play();
}
