using Murvel.Worlds.Story;

namespace Murvel.Model.Tests.Story;

public class PlaythroughTests
{
    /// <summary>
    /// What the tiers are meant to take, in hours, for somebody who knows where everything is. Waiting at home is no part of them.
    /// </summary>
    private static readonly double[] Planned = [1, 2, 2.25, 3];

    /// <summary>All of it under ./test, which takes half a minute; otherwise the first chapter.</summary>
    [Fact]
    public void TheStoryIsPlayedInItsTimeWithoutLongWaits()
    {
        bool isWhole = Environment.GetEnvironmentVariable("MURVEL_WHOLE_STORY") == "1";
        var player = new ModelStoryPlayer();

        player.Play(untilLevel: isWhole ? int.MaxValue : 21);

        var hours = player.TierHours.Take(isWhole ? 4 : 1).ToList();
        TestContext.Current.TestOutputHelper?.WriteLine($"Hours by tier: {string.Join(", ", hours)}; longest wait: {player.LongestWait}; {StoryTally.Sum(player.Tallies)}");
        Assert.Equal(isWhole, player.IsFinished);
        Assert.All(hours.Zip(Planned), tier => Assert.InRange(tier.First / tier.Second, 0.6, 1.6));
        Assert.True(player.LongestWait.Seconds < 600, $"{player.LongestWait}");
        var story = StoryTally.Sum(player.Tallies);
        // Luck decides over some 20 emptied benches more or less than the usual 394.
        Assert.True(story.LongestGate.Seconds < 20 * 60 && story.Emptyings <= 460 && (story.Out >= story.Home || !isWhole), $"{story}");
        Assert.NotEqual(0, player.Reloads);
        var world = player.Test.World;
        var home = world.GlobalMap.GetHomeLocation()!;
        Assert.Equal(isWhole, home.Buildings.Values.Any(building => building.Description.Id == "mur_building_spaceship"));
        Assert.Equal(player.Ledger.Sum(entry => entry.Gold), world.ServerWallets.GoldAmount);
    }
}
