namespace Tavi.Storage;

/// <summary>One reward that was granted and not yet given.</summary>
public sealed class RewardData
{
    public const char ADD_COMMENTS_SEPARATOR = '/';

    [Saved] public string Key { get; init; } = "";
    [Saved] public eScenarioRewardType RewardType { get; init; }

    /// <summary>An amount, or minutes.</summary>
    [Saved] public int Value { get; init; }

    [Saved] public FluctuationType FluctuationType { get; init; }
    [Saved] string addCommentChunk = "";

    /// <summary>What the inventory log says of it; none for none.</summary>
    public string[]? AddComments
    {
        get => addCommentChunk.Length == 0 ? null : addCommentChunk.Split(ADD_COMMENTS_SEPARATOR);
        init => addCommentChunk = string.Join(ADD_COMMENTS_SEPARATOR, value ?? []);
    }
}
