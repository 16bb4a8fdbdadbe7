using System.Globalization;

namespace Tavi.Drive;

/// <summary>What the program was called with: words first, then options, some with a value.</summary>
sealed class Arguments(string[] args)
{
    /// <summary>Without the first, which says what to do.</summary>
    public string[] Words { get; } = [.. args.Skip(1).TakeWhile(static word => !word.StartsWith("--", StringComparison.Ordinal))];

    public bool Has(string option) => args.Contains(option);

    /// <param name="place">1 for its first value.</param>
    public string? After(string option, int place = 1) =>
        Array.IndexOf(args, option) is var at and > 0 ? args.ElementAtOrDefault(at + place) : null;

    /// <summary>The numbers among the words.</summary>
    public int[] Numbers =>
        [.. Words.Where(static word => int.TryParse(word, out _)).Select(static word => int.Parse(word, CultureInfo.InvariantCulture))];

    /// <summary>From the first number to the second; one alone is only that.</summary>
    public (int First, int Last) Range(int first, int last) => Numbers switch
    {
        [] => (first, last),
        [var only] => (only, only),
        [var from, var to, ..] => (from, to)
    };
}
