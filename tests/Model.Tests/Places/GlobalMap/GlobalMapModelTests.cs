/*
 * Checks how the global map treats saved locations when a world is loaded, left or generated
 * again. Tests enter the proving ground, alter the profile directly to imitate an old save, and
 * call Reload so that the map has to reconcile it with the design. Others drive the map itself and
 * read back which locations, versions and conditions remain.
 */
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Places;

public class GlobalMapModelTests
{
    /// <summary>
    /// Serves as the key twice: for the place on the global map and for the location inside it.
    /// </summary>
    private const string Ground = ProvingGround.Id;

    [Fact]
    public void NewPlayerStandsAtHome()
    {
        var test = new TestWorld();
        Assert.True(test.World.GlobalMapMovement.IsInsideHomeLocation);
        Assert.Same(test.Location, test.World.GlobalMap.GetHomeLocation());
    }

    [Fact]
    public void SaveIsClearedOfWhatTheDesignNoLongerHas()
    {
        var test = ProvingGround.Enter(ProvingGround.Design());
        var saved = test.Profile.GlobalMapLocations;
        // From here on the save is given things that the design lacks: a version, an inner
        // location, a whole place, and a player and a wagon that are both there.
        saved[Ground].Locations[Ground].LocationGeneratedData!.Version = 9;
        saved[Ground].Locations["cellar"] = new LocationData();
        saved["sunken"] = new GlobalMapLocationData { Locations = { ["home"] = new LocationData() } };
        (test.Profile.Player.GlobalMap.GlobalMapLocationId, test.Profile.Player.GlobalMap.CurrentLevel) = ("sunken", 3);
        test.Profile.Player.Wagon = new WagonData { LocationId = "sunken", SafeId = "retired" };
        test.Reload();

        Assert.Equal([Ground], test.Profile.GlobalMapLocations.Keys);
        // The proving ground itself survives, without "cellar", and loses the layout saved under
        // the unknown version.
        Assert.Null(Assert.Single(test.Profile.GlobalMapLocations[Ground].Locations).Value.LocationGeneratedData);
        // A player whose place is gone is put back home on level 0, not left on level 3.
        Assert.Equal((true, 0), (test.World.GlobalMapMovement.IsNearHomeLocation, test.World.GlobalMapMovement.CurrentLevel));
        Assert.True(test.Player.Wagon is { IsAtHome: true, HasSafe: false });
    }

    [Fact]
    public void SavedLocationStaysOnItsVersion()
    {
        var test = ProvingGround.Enter(ProvingGround.Design());
        test.Profile.GlobalMapLocations[Ground].Locations[Ground].LocationGeneratedData!.Version = 1;
        test.Reload();
        // A saved version that the design still has is kept; once the save is removed, the
        // description goes over to version 2.
        Assert.Equal(1, test.World.GlobalMap.GetCurrentLocationDescription().LocationVersion);
        test.World.GlobalMap.RemoveGlobalMapLocation(Ground);
        Assert.Equal(2, test.World.GlobalMap.GetCurrentLocationDescription().LocationVersion);
    }

    /// <summary>
    /// Either reason alone keeps the place: being serializable, or holding the wagon. With neither,
    /// it is freed as the player leaves.
    /// </summary>
    [Theory]
    [InlineData(true, false, true)]
    [InlineData(false, true, true)]
    [InlineData(false, false, false)]
    public void PlaceThatWasLeftIsFreedUnlessItIsKeptOrHoldsTheWagon(bool serializable, bool wagon, bool stays)
    {
        var test = ProvingGround.Enter(ProvingGround.Design(keys: serializable ? "" : """ "serializable": false, """));
        test.Player.Wagon.PlayerMoveToPoint(Ground, wagon);
        // Leaves the place by way of death, which also decides the entrance used at home.
        test.World.GlobalMapMovement.SetLocationToHomeFromReviveCharacter();
        Assert.Equal(stays, test.World.GlobalMap.IsLocationPresent(Ground));
        Assert.Equal("home_from_death", test.World.GlobalMapMovement.Entrance?.Id);
    }

    [Fact]
    public void CustomRequirementsReplaceThoseOfTheDescription()
    {
        var test = new TestWorld(ProvingGround.Design(keys: """ "preload_requirements": ["past_first_steps"], """));
        test.SetStoryLevel(10);
        var map = test.World.GlobalMap;
        Assert.True(map.ReloadOrGenerateLocation(Ground, 0).CheckGenContext("past_first_steps"));
        // With the first location removed there is nothing to reload, so the next call has to
        // generate under the custom requirements.
        map.RemoveLocation(Ground, 0);
        var custom = map.ReloadOrGenerateLocation(Ground, 0, 12345, ["siege"]);
        // The seed passed as 12345 is read back as 45, its last two digits. "siege" holds and the
        // description's own requirement no longer does.
        Assert.Equal(
            (45, true, false), (custom.GenConditions.Seed, custom.CheckGenContext("siege"), custom.CheckGenContext("past_first_steps")));
    }

    [Fact]
    public void EveryPlaceHasATipForEnteringIt()
    {
        var test = new TestWorld();
        test.SetStoryLevel(80);
        foreach (var place in test.References.GlobalMapLocations.Values)
        {
            test.Player.NavigationMap.SetLocationFromLocationEditor(place, 0);
            // Home expects a tip that names no place. If no tip were found, the result would be
            // null, which is not equal to the empty string, so that fails for home too.
            Assert.Equal(
                place.Id == "home" ? "" : place.Id, test.References.LoadingTips.Choice(insideLocation: true, test.World)?.EnterLocationId);
        }
    }
}
