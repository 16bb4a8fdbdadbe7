using Tavi.Engine;

namespace Tavi.Tests;

public sealed class CurveTests
{
    static readonly Curve Hill = new(new CurveKey(0.5f, 1), new CurveKey(1, 3, 0, 4), new CurveKey(2, 0, -2));

    /// <summary>Flat ends ease in and out; slopes lead beyond the keys; outside the keys the curve is level.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.625f, 1.3125f)]
    [InlineData(1, 3)]
    [InlineData(1.5f, 2.25f)]
    [InlineData(2, 0)]
    [InlineData(9, 0)]
    public void A_curve_leads_through_its_keys_with_their_slopes(float time, float expected) => Assert.Equal(expected, Hill.At(time), 5);

    [Fact]
    public void It_lasts_as_long_as_its_last_key()
    {
        Assert.Equal((2, 1), (Hill.Duration, Curve.Smooth.Duration));
        Assert.Equal((0.15625f, 0.25f), (Curve.Smooth.At(0.25f), Curve.Linear.At(0.25f)));
    }
}
