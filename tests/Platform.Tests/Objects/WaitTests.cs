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

    [Theory]
    [InlineData(0.333f, 0.33f)]
    [InlineData(-1, 0)]
    [InlineData(60.01f, 60)]
    [InlineData(float.NaN, 0)]
    public void AnyOtherTimeIsNotRounded(float seconds, float nearest) => Assert.NotSame(Wait.Seconds(nearest), Wait.Seconds(seconds));
}
