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
        Assert.Equal(Start.AddMinutes(1), clock.GetUtcNow());

        _wall.Now += TimeSpan.FromHours(1);
        Assert.Equal(Start.AddMinutes(61), Open().GetUtcNow());
    }

    [Fact]
    public void ADamagedNoteIsIgnored()
    {
        File.WriteAllText(Path.Combine(_folder, "clock"), "half\npast");
        Assert.Equal(Start, Open().GetUtcNow());
    }

    private SteadyClock Open() => new(_wall, _folder, static _ => { });

    private sealed class WallClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = Start;

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
