using Tavi.Framework;

namespace Tavi.Puzzle;

static class Mixing
{
    /// <summary>Brings a list into another order; no item stays where it was.</summary>
    public static void Mix<T>(IList<T> items)
    {
        for (var i = 0; i < items.Count - 1; i++)
        {
            var other = StaticFunctions.RandomForPCG32(i + 1, items.Count);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }
}
