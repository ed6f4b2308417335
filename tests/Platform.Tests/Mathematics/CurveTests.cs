/*
 * Checks curves and noise by sampling them and comparing values with known formulas and bounds.
 */
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Tests.Mathematics;

public sealed class CurveTests
{
    /// <summary>
    /// Between 0 and 1 the formula is 3t² - 2t³: 0.25 gives 0.1875 - 0.03125 = 0.15625. Outside,
    /// the end values hold.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0.25f, 0.15625f)]
    [InlineData(0.5f, 0.5f)]
    [InlineData(2, 1)]
    public void TheSmoothCurveFollowsItsFormula(float time, float value) => Assert.Equal(value, Curve.Smooth().At(time), 5);

    [Theory]
    [InlineData(CurveWrap.Clamp, 5.5f, 10)]
    [InlineData(CurveWrap.Loop, 5.5f, 5)]
    [InlineData(CurveWrap.Loop, -0.5f, 5)]
    [InlineData(CurveWrap.PingPong, 3.5f, 5)]
    [InlineData(CurveWrap.PingPong, 2.25f, 7.5f)]
    [InlineData(CurveWrap.PingPong, 0.75f, 2.5f)]
    public void BeyondItsKeysItWraps(CurveWrap wrap, float time, float value)
    {
        // Rises from 0 at time 1 to 10 at time 2. Looping takes 5.5 to 1.5, so 5. PingPong mirrors
        // 2.25 to 1.75, so 7.5.
        var curve = Curve.Line(1, 0, 2, 10);
        (curve.Before, curve.After) = (wrap, wrap);
        if (wrap == CurveWrap.Clamp)
            Assert.Equal(0, curve.At(-3));
        Assert.Equal(value, curve.At(time), 4);
    }

    [Fact]
    public void NoiseIsSmoothAndFillsItsRange()
    {
        var (least, greatest, steepest) = (1f, 0f, 0f);
        for (var i = 0; i < 40_000; i++)
        {
            // A grid of 200 by 200 points that also covers negative coordinates.
            var (x, y) = (i % 200 * 0.37f - 30, i / 200 * 0.29f - 20);
            var value = Noise.At(x, y);
            least = Math.Min(least, value);
            greatest = Math.Max(greatest, value);
            steepest = Math.Max(steepest, Math.Abs(value - Noise.At(x + 0.01f, y)));
        }
        Assert.InRange(least, 0, 0.15f);
        Assert.InRange(greatest, 0.85f, 1);
        Assert.InRange(steepest, 0.001f, 0.03f);
    }
}
