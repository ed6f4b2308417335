/*
 * Checks that ad shows are counted against a limit within a cooldown window, across reloads.
 */
namespace Murvel.Model.Tests.Shop;

public class AdsSystemModelTests
{
    [Fact]
    public void TheFirstShowOpensAWindowThatHoldsTheLimit()
    {
        var test = new TestWorld("""{ "ads_system": { "hunger_thirst_restore": { "show_limit": 2, "cooldown_in_seconds": 3600 } } }""");
        bool ShowAfter(double seconds)
        {
            test.Reload(seconds);
            var ad = test.Player.AdsSystemModel.HungerThirstAdModel;
            var allowed = ad.CanShow();
            if (allowed)
                ad.AddShow();
            return allowed;
        }

        // The window runs from the first show, not the last: second 200 is over the limit, 3600 is
        // still inside, 3601 opens a new one.
        Assert.Equal([true, true, false, false, true], [ShowAfter(0), ShowAfter(100), ShowAfter(100), ShowAfter(3400), ShowAfter(1)]);
    }
}
