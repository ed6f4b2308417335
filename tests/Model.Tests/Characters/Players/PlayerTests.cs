/*
 * Checks what a player gets from its JSON description and what it carries over in its saved
 * profile. The tests share the _test fixture and go through the Player property, which asks the
 * world again at each use, so assertions after Reload look at the reloaded player. Where a case
 * depends on saved state, the test edits the profile or acts on the player first and then reloads.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Characters;

public class PlayerTests
{
    private readonly TestWorld _test = new("""
        {
          "player": {
            "adaptive_movement": { "is_hovering_movement_enabled": false },
            "experiments": { "no_adaptive_movement": ["7f"], "hovering_movement": [""] },
            "murvel_hub_domain": "https://hub.example", "murvel_hub_link_format": "login?user={0}",
          },
        }
        """);

    private Player Player => _test.Player;

    [Fact]
    public void ANewPlayerIsMadeAndRewardedOnce()
    {
        // Taken before the reload, so the second assertion compares against values of the first
        // session. Donuts still at 50 show that the starting reward is not given again.
        var (name, id, start) = (Player.Name, Player.IdUser, _test.Clock.Now);
        Assert.Matches("^Player[5-9][0-9]{3}$", name);
        Assert.Equal((true, 1, 50), (Player.FirstSession, Player.Level, Player.Donut.Amount));
        _test.Reload(secondsAway: 100);
        Assert.Equal(
            (false, name, id, start, 50), (Player.FirstSession, Player.Name, Player.IdUser, Player.FirstLaunchTs, Player.Donut.Amount));
        Assert.Equal("1.0.0", Player.GetFirstLaunchVersion());
    }

    [Fact]
    public void ACreationRewardReachesThePlayerThatIsBeingMade()
    {
        var test = new TestWorld("""{ "player": { "creation_reward": { "type": "static_resource", "resource": "gold", "amount": 3 } } }""");
        Assert.Equal(3, test.Player.Resources["gold"].Amount);
    }

    [Theory]
    [InlineData("1.0.0", 2)]
    [InlineData("1.00.0", 2)]
    [InlineData("0.9.9", 1)]
    [InlineData("nightly", 1)]
    public void TheLaunchesOfABuildAreCountedAnewAfterAnUpdate(string savedBuild, int launches)
    {
        // The running build is 1.0.0. "1.00.0" counts as the same build, so its counter goes on to
        // 2, while an older or unreadable version starts again at 1. The total is 2 either way.
        _test.Profile.Player.DataVersion.BuildVersion = savedBuild;
        _test.Reload();
        Assert.Equal((2, launches), (Player.LaunchesCount, Player.LaunchesCountCurrentVersion));
    }

    [Theory]
    [InlineData("7f00", false)]
    [InlineData("007f", true)]
    public void ExperimentsGoByThePrefixOfTheUserId(string uid, bool adaptive)
    {
        // "7f00" begins with the listed prefix "7f" and loses adaptive movement; "007f" merely
        // contains it and keeps it. Hovering changes from off to on once SetAuth has supplied the
        // id, although the description disables it.
        Assert.False(Player.IsHoveringMovementEnabled());
        Player.SetAuth(uid, "auth", []);
        Assert.Equal((adaptive, true), (Player.IsAdaptiveMovementEnabled(), Player.IsHoveringMovementEnabled()));
    }

    [Fact]
    public void MigrationNoticesWaitForTheirPlace()
    {
        foreach (var restriction in new[] { "onlyhome", "OnlyGlobalMap", "none", "elsewhere" })
            Player.PostMigrationNotifications[restriction] = new PostMigrationNotificationData { RestrictionType = restriction };
        // The notice for another place is held back, while an unknown restriction such as
        // "elsewhere" is let through like "none".
        Assert.Equal(["onlyhome", "none", "elsewhere"],
            Player.GetPostMigrationNotifications(PostMigrationNotificationRestrictionType.OnlyHome).Keys);
    }

    [Fact]
    public void DeathsAreCountedByReason()
    {
        Assert.Equal(DeathReason.Other, Player.DeathReasons.GetLastReason());
        foreach (var reason in new[] { DeathReason.ClanPvP, DeathReason.Cold, DeathReason.ClanPvP })
            Player.DeathReasons.RegisterDeath(reason);
        _test.Reload();
        Assert.Equal(2, _test.Profile.Player.DeathReasons.DeathCount["clanpvp"]);
        Assert.Equal((3, DeathReason.ClanPvP), (Player.DeathReasons.GetTotalDeathsCount(), Player.DeathReasons.GetLastReason()));
    }

    [Theory]
    [InlineData("", "shop", "login?user=0")]
    [InlineData("u1", "/shop/gold", "login?user=u1&redirect_path=/shop/gold")]
    [InlineData("u1", "/x&user=u2", "login?user=u1&redirect_path=/x%26user%3Du2")]
    public void LinksToTheWebSite(string user, string path, string link) =>
        Assert.Equal("https://hub.example/" + link, Player.Description.GetMurvelHubLink(user, path));
}
