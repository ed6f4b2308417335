/*
 * Checks that waits are shared: equal times give the same instance, with separate ones for game
 * and real time.
 */
using Murvel.Platform.Routines;

namespace Murvel.Platform.Tests.Objects;

public sealed class WaitTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    [InlineData(0.33f)]
    [InlineData(60)]
    public void ARoundTimeIsAllocatedOnceForEachClock(float seconds)
    {
        var (game, real) = (Wait.Seconds(seconds), Wait.RealSeconds(seconds));
        Assert.Same(game, Wait.Seconds(seconds));
        Assert.Same(real, Wait.RealSeconds(seconds));
        Assert.NotSame(game, real);
    }

    /// <summary>
    /// Compared by reference: 0.006 goes up to 0.01 and 60.014 down to 60.01, each yielding the
    /// rounded time's own instance.
    /// </summary>
    [Theory]
    [InlineData(0.333f, 0.33f)]
    [InlineData(0.006f, 0.01f)]
    [InlineData(60.014f, 60.01f)]
    public void AnyOtherTimeIsRoundedToHundredths(float seconds, float nearest) => Assert.Same(Wait.Seconds(nearest), Wait.Seconds(seconds));
}
