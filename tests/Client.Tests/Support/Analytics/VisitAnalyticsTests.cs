/*
 * Travels from home to a field, on to a fair and back, and collects the "af_area" events on the
 * way. Their fields show which end of a trip reports what.
 */
namespace Murvel.Client.Tests.Support;

/// <summary>What is reported of a visit to a place.</summary>
public sealed class VisitAnalyticsTests
{
    private const string Field = "mur_loc_farm_region_1_field";
    private const string Fair = "brk2_loc_event_brackmor_day_23_hub";

    [Fact]
    public void TheFairTellsItsSafesAndNothingOfWear()
    {
        using var play = PlaySession.AtHome(static test => test.Give("mur_tools_axe_1"));
        var visits = new List<Dictionary<string, string>>();
        play.Game.AnalyticsManager.Channel.EventSent += (name, fields) =>
        {
            if (name == "af_area")
                visits.Add(new(fields));
        };
        play.Travel("home_to_field").Travel("home_to_fair").Travel("fair_to_home");

        // Each trip gives two events, one for the place left and one for the place entered.
        Assert.Equal(["home", Field, Field, Fair, Fair, "home"], visits.Select(static visit => visit["location_name"]));
        // Index 3 is the arrival at the fair, index 2 the leaving of the field; leaving the fair,
        // index 4, names no equipment.
        Assert.Equal([3], visits.Index().Where(static visit => visit.Item.ContainsKey("safe_count")).Select(static visit => visit.Index));
        Assert.Equal([2], visits.Index().Where(static visit => visit.Item.ContainsKey("equip_name")).Select(static visit => visit.Index));
    }
}
