/*
 * Runs layouts through the surrounding game: loading and reloading a TestWorld, picking an arrival
 * slot, matching quest targets and building the global map. The reload tests compare the home
 * before and after Reload, which must add what a save lacks and double nothing. The others put
 * small designs over the real content, or check the real content itself over several seeds.
 */
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Model.Story;

namespace Murvel.Model.Tests.Places;

/// <summary>What becomes of layouts in a running game.</summary>
public sealed class GeneratedWorldTests
{
    [Fact]
    public void ANewHomeHasItsChestFilledOnce()
    {
        var test = new TestWorld();
        var buildings = test.Location.Buildings.Count;
        test.Reload();

        var chest = Assert.Single(test.Location.Buildings.Values.OfType<ContainerBuildingModel>());
        // A second fill on Reload would raise the sum above 80, and a second chest would already
        // fail Single.
        Assert.Equal(80, chest.Inventories.GetAllStacks().Sum(stack => stack.GetAmount()));
        Assert.Equal(buildings, test.Location.Buildings.Count);
    }

    [Fact]
    public void AnOldHomeGetsTheTaggedBuildingsItLacksButNoSecondNexusOrBarge()
    {
        var test = new TestWorld();
        var saved = test.Location.Buildings;
        var (count, deposit) = (saved.Count, saved.FindByGenReferenceTag("home_idle_iron")!);
        // Without this building the home looks like a save that lacks the tag; Reload must notice
        // that and put the building back at the layout's position.
        saved.RemoveItem(deposit.InstanceId);

        test.Reload();

        var buildings = test.Location.Buildings;
        Assert.Equal((count, deposit.Position), (buildings.Count, buildings.FindByGenReferenceTag("home_idle_iron")?.Position));
        Assert.Single(buildings.Values, building => building.Description.Id.Contains("nexus"));
        Assert.Single(buildings.Values, building => building.Description.Id.Contains("spaceship"));
    }

    [Fact]
    public void AnEntranceWithTwoSlotsUsesBoth()
    {
        var test = new TestWorld(design: """
            { "location_gen_nodes": { "home_regrowth": { "items": [
              { "type": "reference", "target_node": "slot_home_from_load", "position": [40, 40],
                "components": [{ "type": "place_ch" }] }] } } }
            """);
        ExpectedLog.Error("location hasn't entrance id 'field_from_home'");

        // CountBy gives one entry for each slot returned. Even odds make about 100 of 200 with a
        // standard deviation near 7, so 71 to 129 leaves about four deviations either way.
        var uses = Enumerable.Range(0, 200)
            .CountBy(attempt => LocationEntranceSpawnPosition.Generate(test.Location, "home_from_load", out _, test.World));
        // The home has no slot of this name, so the call logs the error announced above and
        // reports an incomplete result.
        LocationEntranceSpawnPosition.Generate(test.Location, "field_from_home", out var complete, test.World);

        Assert.Equal([true, true], uses.Select(slot => slot.Value is > 70 and < 130));
        Assert.False(complete);
    }

    [Fact]
    public void WhatTheStoryWantsUsedStandsInEveryLayout()
    {
        // Only the first of an objective's locations is held to its target, and Last below picks
        // the version listed last for it.
        var wanted = TestContent.References.QuestDescriptions.Values.SelectMany(quest => quest.Subjects).Select(step => step.Objective)
            .OfType<InteractObjective>().Where(use => use.UseTargetId.Length > 0 && use.LocationIds.Count > 0).ToLookup(use => use.LocationIds[0], use => use.UseTargetId);

        // Some valleys have new paths after each reset.
        Assert.All(wanted, place => Assert.All(Enumerable.Range(1, 8), seed => Assert.Superset(
            place.ToHashSet(),
            new Layout(Layout.Locations.Last(location => location.Id == place.Key), seed).Items.Select(item => item.GenItem.ItemId).ToHashSet())));
    }

    [Fact]
    public void AGlobalLocationLaysOutTheMapLocationsAtTheirPlaces()
    {
        // Trees of one item each, since the real ones would share the object grid and their point groups.
        var references = TestContent.Load($$"""
            { "locations": {
              "${row.id}__v${row.version}": {
                "$for": { "row": [{{string.Join(", ", Layout.Locations.Select(Row))}}] },
                "global": "${row.id == 'home'}",
                "gen_root_item": { "target_node": "tree_1" } } } }
            """);

        var items = references.LocationsHistories["home"].LastVersionLocation!.Generate(new GenConditionValues(), references).Result.Items;

        // Equal compares the order too: the root comes first, then the map locations that have
        // coordinates, as the map lists them.
        Assert.Equal(
            ["root", .. references.GlobalMapLocations.Values.Where(place => place.Coords != null).Select(place => place.Id)], items.Keys);
        Assert.All(
            items.Skip(1), item => Assert.Equal(references.GlobalMapLocations[item.Key].Coords!.WorldCenterPosition, item.Value.Postion));

        static string Row(LocationDescription location) => $$"""{ "id": "{{location.Id}}", "version": {{location.LocationVersion}} }""";
    }
}
