namespace Tavi.Storage;

/// <summary>The tutorials that were shown.</summary>
public sealed class TutorialParameter
{
    [Saved] public bool IsGameOver { get; set; }
    [Saved] public bool IsCreateDynamite { get; set; }
    [Saved] public bool IsCreateBarrel { get; set; }
    [Saved] public bool IsCreateDoubleRainbow { get; set; }
    [Saved] public bool IsCreateMatchRainbow { get; set; }
    [Saved] Dictionary<int, bool> stageTutorialEnd = new() { [-100] = true };

    /// <summary>Whether a tutorial on a special piece is still to come.</summary>
    public bool IsRemainTutorialXXX => !(IsCreateDynamite && IsCreateBarrel && IsCreateDoubleRainbow && IsCreateMatchRainbow);

    /// <summary>Everything can be learned again.</summary>
    public void Forget()
    {
        IsGameOver = IsCreateDynamite = IsCreateBarrel = IsCreateDoubleRainbow = IsCreateMatchRainbow = false;
        stageTutorialEnd.Clear();
    }

    /// <summary>Marks a stage's tutorial as finished.</summary>
    public void EnableTutorial(int number) => stageTutorialEnd[number] = true;

    public bool IsFinishedTutorial(int number) => stageTutorialEnd.GetValueOrDefault(number);
}
