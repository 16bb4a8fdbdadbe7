/*
 * Pins down how times and grouped digits are written. Fractions of a second are cut off, not
 * rounded, and hours run on past 99.
 */
using Tavi.Framework;

namespace Tavi.Tests.Framework;

public class NumConversionStringTests
{
    [Theory]
    [InlineData(0, "00:00:00")]
    [InlineData(59.99, "00:00:59")]
    [InlineData(3725.9, "01:02:05")]
    [InlineData(360000, "100:00:00")]
    public void Times_have_hours_minutes_and_seconds(double seconds, string text) =>
        Assert.Equal(text, NumConversionString.TimeToString(seconds, ":"));

    /// <summary>
    /// The sign is no digit: -123456 does not become "-, 123, 456". A group size of 0 means no
    /// groups.
    /// </summary>
    [Theory]
    [InlineData(999, 3, "999")]
    [InlineData(123456, 3, "123, 456")]
    [InlineData(1234567, 3, "1, 234, 567")]
    [InlineData(-123456, 3, "-123, 456")]
    [InlineData(1234567, 0, "1234567")]
    public void Digits_stand_in_groups(int number, int digits, string text) =>
        Assert.Equal(text, NumConversionString.SetSplit(number, ", ", digits));
}
