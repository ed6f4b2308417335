/*
 * Follows a house through a player's dealings with it: entering and leaving, building it, arriving
 * by teleport beside it, opening a finished scaffold and paying for its enlargement. Each test
 * starts at home on a cleared plot. Positions, keys and clicks drive the game, and the outcome is
 * read from the roof's visibility, the windows or the count of buildings with a given id. A hidden
 * roof serves as the sign that the character is inside.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Home;

public sealed class CottageTests
{
    [Fact]
    public void ItIsEnteredByItsDoorAndUsedFromOutside()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var house = play.Builder.GetBuildingController(play.Provide("mur_building_personal_tent_1"))!;
        var (roof, door) = (house.Owner.Down<HideRoof>().Single(), house.Owner.Find("Doorway")!.Transform);
        // What grows at hand is gathered first.
        play.Battle.Location.ResourceObjects.ToList().FindAll(plant => Vector3.Distance(plant.Position, door.Position) < 6)
            .ForEach(play.Battle.Location.RemoveLocationObject);
        play.PutAt(door.Position + 1.5f * door.Forward).Pass(1).Picture("cottage_outside");
        Assert.Same(house, play.Targets.UseTarget);
        // Two windows come in turn: closing the message brings up the customization, which needs
        // an Escape of its own.
        play.Press(Key.E).Window<ShowMessageNotifyDialog>();
        play.Press(Key.Escape).Window<CustomizationDialog>();
        play.Press(Key.Escape).Pass(0.5);

        // The character walks here instead of being put there, so a door or wall that blocked the
        // way would fail the test.
        play.WalkTo(house.Transform.Position, within: 0.8f).Pass(1).Picture("cottage_inside");
        Assert.False(roof.IsRoofVisible);
        play.WalkTo(door.Position + 3 * door.Forward).Pass(1);
        Assert.True(roof.IsRoofVisible);
    }

    /// <summary>Its walls bar the way only a moment after they stand.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-2)]
    public void WhoeverHasJustBuiltItGetsInFromItsFront(float x)
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var (home, cell) = (play.Battle.Location, play.CellAt(8, -14));
        home.BuilderWriter.SetBuilding(cell, 0, play.References.Buildings["mur_construction_personal_tent_1"]);
        // With x at 0 the builder stands at 11, with -2 at 9, so two places along the front are
        // tried.
        play.PutAt(new Vector3(11 + x, 0, -14.4f)).Pass(0.5).Press(Key.E);
        play.Until(() => home.Buildings.CountBuilding("mur_building_personal_tent_1") == 1, 25);
        play.Pass(0.2).Press(Key.E).Window<ShowMessageNotifyDialog>();
        play.Press(Key.Escape).Pass(0.7).Press(Key.Escape).Pass(1);
        // No step was walked since the building began, so a hidden roof means that the character
        // was let in from where it stood.
        Assert.False(play.Builder.GetBuildingControllerAt(cell)!.Owner.Down<HideRoof>().Single().IsRoofVisible);
    }

    [Fact]
    public void NobodyComesHomeInsideIt()
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(11)).ClearPlot();
        play.Battle.Location.BuilderWriter.SetBuilding(play.CellAt(1.5f, -9.5f), 0, play.References.Buildings["mur_building_personal_tent_1"], onInit: true);
        play.Travel("home_to_field").Travel("home_teleport");

        var (arrival, place) = (play.Battle.LocationController.Entrances.Single(static one => one.Entrance.Id == "home_teleport").Position, play.Character.Position);
        var grid = play.Battle.Location.Builder.Grid;
        // The cell of the entrance must be taken, or the house would not cover it and the test
        // would prove nothing. The cell where the character stands must be free.
        Assert.Equal((false, true), (grid.IsEmpty(play.CellAt(arrival.X, arrival.Z)), grid.IsEmpty(play.CellAt(place.X, place.Z))));
        Assert.InRange(Vector3.Distance(arrival, place), 1, 6);
    }

    /// <summary>In older versions it waited for its owner when it was done, and may do so in a save.</summary>
    [Fact]
    public void AFinishedScaffoldThatWasLeftStandingCanBeOpened()
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(11)).ClearPlot();
        var scaffold = play.References.Buildings.Values.OfType<ConstructionBuildingDescription>()
            .Single(static scaffold => scaffold.NextTier?.Id == "mur_building_personal_tent_1");
        // Construction is stopped before the restart, so the scaffold comes back from the save
        // standing idle.
        play.Provide(scaffold.Id).StopConstruction();
        play.Restart();

        play.StandAt(play.Builder.GetBuildingController(play.Provide(scaffold.Id))!).Pass(1);
        play.Click(play.All<ConstructionCompletedController>().Single().Owner.Down<Button>()[0]);
        play.Until(() => play.Battle.Location.Buildings.CountBuilding("mur_building_personal_tent_1") == 1, 15);
    }

    /// <summary>Whoever clicks what it costs means the button too.</summary>
    [Fact]
    public void AClickAtThePriceEnlargesTheHouse()
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(11)).ClearPlot();
        var house = play.Provide("mur_building_personal_tent_1");
        play.Give(house.Description.UpgradeRecipe!.Ingredients);

        play.Press(Key.B).Pass(1).ClickCell(house.GetGridPosition(play.Battle.Location.Description)).Pass(0.3);
        // The click goes to the first price item inside the button, not to the button itself.
        play.Click(play.All<UpgradeBuildButton>().Single().Owner.Down<PriceBuildButtonItem>()[0]).Pass(0.3);

        Assert.Equal(1, play.Battle.Location.Buildings.CountBuilding("mur_building_personal_tent_2"));
    }
}
