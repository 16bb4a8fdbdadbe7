using System.Globalization;

namespace Tavi.Framework;

/// <summary>Numbers as players read them.</summary>
public static class NumConversionString
{
    /// <summary>Seconds as hours, minutes and seconds of at least two digits each.</summary>
    public static string TimeToString(double setTime, string stSplitWord)
    {
        var seconds = (long)setTime;
        return string.Create(
            CultureInfo.InvariantCulture, $"{seconds / 3600:D2}{stSplitWord}{seconds / 60 % 60:D2}{stSplitWord}{seconds % 60:D2}");
    }

    /// <summary>A number whose digits stand in groups, counted from the right; 0 leaves them together.</summary>
    public static string SetSplit(int nNum, string stSplitWord, int nDigit)
    {
        var text = nNum.ToString(CultureInfo.InvariantCulture);
        var first = nNum < 0 ? 1 : 0;
        if (nDigit > 0)
            for (var at = text.Length - nDigit; at > first; at -= nDigit)
                text = text.Insert(at, stSplitWord);
        return text;
    }
}
