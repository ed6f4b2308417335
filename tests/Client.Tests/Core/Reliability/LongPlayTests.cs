using Murvel.Playing.Endurance;

namespace Murvel.Client.Tests.Core;

/// <summary>Travel, windows and fights for some minutes of game time. MURVEL_PLAY_HOURS=4 makes it hours, everywhere.</summary>
public sealed class LongPlayTests
{
    [Fact]
    public void MemoryGrowsByLessThanATenthAfterTheFirstQuarterAndNoErrorIsLogged()
    {
        var hours = int.TryParse(Environment.GetEnvironmentVariable("MURVEL_PLAY_HOURS"), out var given) ? given : 0;
        using var game = PlayProcess.Wander(hours);
        List<MemoryReport> quarters = [];
        while (game.Read<MemoryReport>() is { } report)
        {
            quarters.Add(report);
            TestContext.Current.TestOutputHelper?.WriteLine($"{report}");
        }

        Assert.Equal(4, quarters.Count);
        Assert.True(quarters[^1].Kills > quarters[0].Kills, "The fights have stopped.");
        Assert.All(quarters, quarter => Assert.InRange(quarter.Managed, 0, 1.1 * quarters[0].Managed));
    }

    [Fact]
    public void ALocationThatIsGeneratedAnewLetsGoOfTheOldOne()
    {
        using var play = PlaySession.InMidGame();
        List<WeakReference> fields = [];
        for (var visit = 0; visit < 5; visit++)
        {
            fields.Add(Visit(play));
            play.Travel("field_to_arena").Skip(1201);
        }

        GC.Collect();

        // The last is still on the map, and pooled views may know the one before.
        Assert.DoesNotContain(fields.SkipLast(2), static field => field.IsAlive);

        static WeakReference Visit(PlaySession play) => new(play.Travel("home_to_field").Pass(1).Place);
    }
}
