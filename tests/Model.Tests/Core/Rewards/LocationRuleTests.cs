/*
 * Runs JSON rules about locations against a test world and checks what they change: triggers,
 * counters, visits, teleports and threats. State is written through Award, Travel or a model call
 * and read back through Holds or Generate. xUnit creates the class anew for each test, so no test
 * sees another's world. Only the trigger test reloads, to show that its state comes from the save.
 */
namespace Murvel.Model.Tests.Core;

public class LocationRuleTests
{
    private const string Foothill = "mur_loc_farm_region_1_foothill";

    private readonly TestWorld _test = new();

    [Fact]
    public void ATriggerIsSavedWithItsLocationAndHoldsOnlyThere()
    {
        const string IsOpen = """{ "type": "location_trigger", "trigger_id": "gate" }""";
        _test.EnterLocation();
        Assert.False(_test.Holds(IsOpen));
        // With save_trigger set, the award also demands a save under the setup "logic". The reload
        // that follows then has to bring the trigger back.
        _test.Award("""{ "type": "location_set_trigger", "trigger_id": "gate", "value": true, "save_trigger": true }""");
        Assert.Contains("logic", _test.Profile.Player.DemandingSave.Order.SaveSetups);
        _test.Reload();
        _test.EnterLocation();
        Assert.True(_test.Holds(IsOpen));
        _test.Travel("home_to_field");
        Assert.False(_test.Holds(IsOpen));
    }

    [Fact]
    public void ALocationsStateCanCount()
    {
        const string Count = """{ "type": "location_state_int", "name": "waves" }""";
        // The sum is cut to a whole number at each write: 0 + 1.9 is stored as 1, then 1 + 1.9 =
        // 2.9 as 2.
        var add = RuleText.Expand(
            $$"""{ "type": "set_location_state_int", "name": "waves", "amount": { "type": "sum", "amounts": [{{Count}}, #1.9] } }""");
        _test.EnterLocation();
        _test.Award(add);
        _test.Award(add);
        Assert.Equal(2, _test.Generate(Count));
    }

    [Fact]
    public void AVisitedLocationStaysVisitedWhenItIsReset()
    {
        const string Visited = $$"""{ "type": "location_visited", "location_id": "{{Foothill}}" }""";
        Assert.False(_test.Holds(Visited));
        _test.Travel("forest_to_foothill");
        _test.Travel("foothill_to_forest");
        Assert.True(_test.World.GlobalMap.IsLocationPresent(Foothill));
        _test.Award($$"""{ "type": "reset_location", "location": "{{Foothill}}", "levels": [1] }""");
        // The location object is gone, yet the visit still counts, so the visited rule can't
        // depend on that object.
        Assert.Null(_test.World.GlobalMap.GetLocation(Foothill, 0));
        Assert.True(_test.Holds(Visited));
    }

    [Fact]
    public void ATeleportMustBeUnlocked()
    {
        const string Unlocked = $$"""{ "type": "navigation_map_teleportation_unlocked", "global_map_location_id": "{{Foothill}}" }""";
        Assert.False(_test.Holds(Unlocked));
        _test.Player.NavigationMap.SetTeleportationUnlocked(_test.References.GlobalMapLocations[Foothill]);
        Assert.True(_test.Holds(Unlocked));
    }

    [Fact]
    public void NothingThreatensANewHome()
    {
        Assert.False(_test.Holds("""{ "type": "bandit_invasion_enabled" }"""));
        Assert.False(_test.Holds("""{ "type": "location_is_enemy_clan_base" }""", _test.Location));
        // This rule needs the location as its context; without one it throws instead of answering
        // false.
        Assert.Throws<InvalidCastException>(() => _test.Holds("""{ "type": "location_is_enemy_clan_base" }"""));
    }
}
