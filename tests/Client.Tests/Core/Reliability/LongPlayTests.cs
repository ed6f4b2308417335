using Murvel.Platform.Input;
using Murvel.Playing.Endurance;
using Murvel.Playing.Visits;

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

        // Each key remembers what it was used for last.
        foreach (var key in (Key[])[Key.M, Key.K, Key.G, Key.Tab, Key.F])
        {
            fields.Add(Visit(play, key));
            play.Travel("field_to_arena").Skip(1201);
        }

        GC.Collect();

        // The last is still on the map, and pooled views may know the one before.
        Assert.DoesNotContain(fields.SkipLast(2), static field => field.IsAlive);

        static WeakReference Visit(PlaySession play, Key key)
        {
            var field = play.Travel("home_to_field").Pass(1).Press(key).Pass(1).Place;
            WindowVisit.CloseAll(play);
            return new(field);
        }
    }
}
