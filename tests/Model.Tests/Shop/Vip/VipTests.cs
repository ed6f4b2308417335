/*
 * Checks how long a VIP status lasts, which bonuses it gives and what the save keeps of it. Tests
 * grant a status for some seconds with SetVip, then move time with Advance or Reload and read the
 * model again. Next to the game's "global" status they use "farmer", which is added here so that
 * two can overlap.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Model.Tests.Shop;

public class VipTests
{
    private const double Day = 86400;

    private readonly TestWorld _test = new("""
        {
          "vips": { "farmer": { "version": "1.0.0", "time": {}, "subscription": {}, "feeder": { "value_multiplier": 5 } } },
        }
        """);

    private VipsModel Vips => _test.Player.Vips;

    private VipTime Time => Vips.Global.Time!;

    [Fact]
    public void OutlivesAReloadAndEndsByTheClock()
    {
        _test.SetVip(10);
        _test.Reload(secondsAway: 5);
        var changes = 0;
        Vips.Global.OnActiveChanged += () => changes++;
        // Five of the ten seconds passed during the reload and four pass here, so one is left. The
        // next three end the status, with a single notice.
        _test.Advance(4);
        Assert.Equal((true, 0.1, 0), (Vips.Global.IsActive, Vips.Bonuses.GetExperienceModifier(), changes));
        _test.Advance(3);
        Assert.Equal((false, 0, 1), (Vips.Global.IsActive, Vips.Bonuses.GetExperienceModifier(), changes));
    }

    /// <summary>
    /// While both run, the higher multiplier counts: 5, neither the sum nor the product with the
    /// global 2. Whichever outlasts the three seconds then sets the bonus alone.
    /// </summary>
    [Theory]
    [InlineData(2, 100, 5)]
    [InlineData(100, 2, 2)]
    public void TheEndOfOneVipLeavesTheBonusOfAnother(int globalSeconds, int farmerSeconds, float multiplier)
    {
        _test.SetVip(globalSeconds);
        _test.SetVip(farmerSeconds, "farmer");
        Assert.Equal(5, Vips.Bonuses.GetFeederCapacityMultiplier());
        _test.Advance(3);
        Assert.Equal(multiplier, Vips.Bonuses.GetFeederCapacityMultiplier());
    }

    [Fact]
    public void AnUnknownVipFromTheServerDoesNotSpoilTheSave()
    {
        // The refusal must come before anything is written, or the unknown key would be in the
        // save.
        Assert.Throws<DescriptionException>(() => _test.SetVip(100, "from_a_later_build"));
        _test.Reload();
        Assert.Equal(["global"], _test.Profile.Player.Vips.Keys);
    }

    /// <summary>
    /// Below 47 hours the exact rest is shown. From there on it is rounded up to whole days: 47
    /// hours become 2 days and 50 hours become 3.
    /// </summary>
    [Theory]
    [InlineData((47 * 3600) - 1, (47 * 3600) - 1)]
    [InlineData(47 * 3600, 2 * Day)]
    [InlineData(50 * 3600, 3 * Day)]
    public void ALongRestIsShownInWholeDays(double remaining, double shown)
    {
        _test.SetVip(remaining);
        Assert.Equal(shown, Time.GetRemainingTimeForUi());
    }

    [Fact]
    public void CountsTheDaysOfPlaySinceABoughtVipEnded()
    {
        int LogInAfter(double days)
        {
            _test.Reload(days * Day);
            Time.ProcessLoginDay();
            return Time.DaysWithoutVip;
        }

        Assert.False(Vips.TryGetTimeSinceLastTs(Vips.Global.Description, out _));
        _test.SetVip(Day);
        // The status ran out a day ago but was not bought, so no days are counted.
        Assert.Equal(0, LogInAfter(2));
        Time.SetWasBoughtOnce();
        // Counts days with a login, not days gone by: a second login on the same day adds nothing,
        // and five days away add only one.
        Assert.Equal([1, 1, 2], [LogInAfter(1), LogInAfter(0), LogInAfter(5)]);
        // The reloads add up to 2 + 1 + 0 + 5 = 8 days, less the one day that the status lasted.
        Assert.True(Vips.TryGetTimeSinceLastTs(Vips.Global.Description, out var since) && since == 7 * Day);
        _test.SetVip(Day);
        Assert.Equal(0, Time.DaysWithoutVip);
    }

    [Fact]
    public void TheSubscriptionOfAnOldSaveEndsWithItsStashedTime()
    {
        // The status has two seconds while the stash holds a day. After three seconds both must be
        // over, so the stash doesn't prolong it.
        _test.SetVip(2, "farmer");
        var saved = _test.Profile.Player.Vips["farmer"].Subscription!;
        (saved.Active, saved.StashTime) = (true, Day);
        _test.Advance(3);
        Assert.False(saved.Active || Vips.IsActive(_test.References.Vips["farmer"]));
    }

    /// <summary>
    /// The step falls on level 20 itself: level 19 still gives 2, level 20 gives 4.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(19, 2)]
    [InlineData(20, 4)]
    [InlineData(80, 16)]
    public void WorkersLearnFasterAtHigherLevels(int playerLevel, double amount) =>
        Assert.Equal(amount, Vips.Global.Description.PetExperience!.GetExperienceAmountForLevel(playerLevel));
}
