using Murvel.Worlds.Story;

namespace Murvel.Model.Tests.Story;

public class PlaythroughTests
{
    /// <summary>What the tiers are meant to take, in hours.</summary>
    private static readonly double[] Planned = [2, 3, 4, 5];

    /// <summary>All of it under ./test, which takes half a minute; otherwise the first chapter.</summary>
    [Fact]
    public void TheStoryIsPlayedInItsTimeWithoutLongWaits()
    {
        bool isWhole = Environment.GetEnvironmentVariable("MURVEL_WHOLE_STORY") == "1";
        var player = new ModelStoryPlayer();

        player.Play(untilLevel: isWhole ? int.MaxValue : 21);

        var hours = player.TierHours.Take(isWhole ? 4 : 1).ToList();
        TestContext.Current.TestOutputHelper?.WriteLine($"Hours by tier: {string.Join(", ", hours)}; longest wait: {player.LongestWait}");
        Assert.Equal(isWhole, player.IsFinished);
        Assert.All(hours.Zip(Planned), tier => Assert.InRange(tier.First / tier.Second, 0.6, 1.6));
        Assert.True(player.LongestWait.Seconds < 600, $"{player.LongestWait}");
        Assert.NotEqual(0, player.Reloads);
        var world = player.Test.World;
        var home = world.GlobalMap.GetHomeLocation()!;
        Assert.Equal(isWhole, home.Buildings.Values.Any(building => building.Description.Id == "mur_building_spaceship"));
        Assert.Equal(player.Ledger.Sum(entry => entry.Gold), world.ServerWallets.GoldAmount);
    }
}
