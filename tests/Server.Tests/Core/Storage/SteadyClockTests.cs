/*
 * Tests a clock that should not go back across restarts although the wall clock under it jumps.
 * WallClock is set by hand, and each call of Open stands for a restart: a new SteadyClock finds
 * the note that the one before it left in the folder.
 */
using Murvel.Server.Core;

namespace Murvel.Server.Tests.Core;

public sealed class SteadyClockTests : IDisposable
{
    private static readonly DateTimeOffset Start = new(2027, 2, 1, 12, 0, 0, TimeSpan.Zero);

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;
    private readonly WallClock _wall = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void ItGoesOnWhenTheClockIsPutBackWhileTheServerIsOff()
    {
        Assert.Equal(Start, Open().GetUtcNow());

        _wall.Now -= TimeSpan.FromDays(30);
        var clock = Open();
        Assert.Equal(Start, clock.GetUtcNow());
        _wall.Now += TimeSpan.FromMinutes(1);
        // The wall clock is 30 days behind, but its steps still count: a minute here and an hour
        // before the next start make 61 minutes.
        Assert.Equal(Start.AddMinutes(1), clock.GetUtcNow());

        _wall.Now += TimeSpan.FromHours(1);
        Assert.Equal(Start.AddMinutes(61), Open().GetUtcNow());
    }

    [Theory]
    [InlineData(2000)]
    [InlineData(2050)]
    public void ItTakesTheRightTimeAgainAfterAnEmptyBattery(int year)
    {
        Assert.Equal(Start, Open().GetUtcNow());

        _wall.Now = new(year, 1, 1, 0, 0, 0, TimeSpan.Zero);
        var clock = Open();
        Assert.Equal(Start, clock.GetUtcNow());
        _wall.Now += TimeSpan.FromHours(1);
        Assert.Equal(Start.AddHours(1), clock.GetUtcNow());

        _wall.Now = Start.AddHours(1).AddSeconds(-5); // The wrong clock was a little fast, too.
        // The right time is 5 seconds behind what was told already, so the clock stands still
        // rather than going back.
        Assert.Equal(Start.AddHours(1), clock.GetUtcNow());
        _wall.Now = Start.AddDays(1);
        // A new start takes the wall clock's day, with up to a minute of difference allowed.
        Assert.InRange(Open().GetUtcNow(), Start.AddDays(1), Start.AddDays(1).AddMinutes(1));
    }

    [Theory]
    [InlineData("half\npast")]
    [InlineData("2053-11-02T10:00:00.0000000+00:00\n9800.00:00:00")] // Clients don't take such a time.
    public void ANoteThatCannotBeRightIsIgnored(string note)
    {
        File.WriteAllText(Path.Combine(_folder, "clock"), note);
        Assert.Equal(Start, Open().GetUtcNow());
    }

    private SteadyClock Open() => new(_wall, _folder, static _ => { });

    private sealed class WallClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = Start;

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
