/*
 * Opens crafting windows and compares their tiles, texts and bars with the recipes and workbenches
 * behind them. Workbench windows are opened straight from a context made for the bench and its
 * place, without walking there, while crafting by hand is reached by its key. Every opening is
 * followed by a short wait before the window is read. Player level matters in the first two tests,
 * because they depend on which recipes are locked.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Home;

public sealed class CraftWindowTests
{
    [Fact]
    public void AWorkbenchListsAllThatItsKindEverMakesAndOpensWithTheFirst()
    {
        const string Bench = "mur_building_workshop_equipworkbench_1";
        using var play = PlaySession.AtHome(static test =>
        {
            test.SetStoryLevel(7);
            test.PlaceNearNexus(Bench);
        });
        var bench = play.Place.Buildings.Get<WorkbenchBuildingModel>().First(static one => one.Description.Id == Bench);
        play.Open(WorkbenchWindows.CreateContext(bench, play.Place)).Pass(0.6).Picture("craft_first");
        // Tiles without a recipe are dropped, so that index 0 is the first real recipe and index 1
        // another one to choose.
        var (window, tiles) = (play.Window<CraftDialog>(), play.All<RecipeTile>().Where(static tile => tile.Recipe is not null).ToList());
        var first = window.GetCurrentRecipeId();

        Assert.Equal(tiles[0].Recipe!.Id, first);
        Assert.Contains(tiles, static tile => tile.Recipe!.ProducedAtWorkbenchTier == 1);
        // Another recipe is chosen before the window closes, so the check after reopening shows
        // that this choice is not kept.
        play.Click(tiles[1]).Press(Key.Escape).Pass(0.6).Open(WorkbenchWindows.CreateContext(bench, play.Place)).Pass(0.6);
        Assert.Equal(first, window.GetCurrentRecipeId());
    }

    [Fact]
    public void ATileNamesThePageThatItWaitsForBeforeTheBetterWorkbench()
    {
        const string Bench = "mur_building_workshop_equipworkbench_1";
        using var play = PlaySession.AtHome(static test =>
        {
            test.SetStoryLevel(22);
            test.PlaceNearNexus(Bench);
        });
        var bench = play.Place.Buildings.Get<WorkbenchBuildingModel>().First(static one => one.Description.Id == Bench);
        play.Open(WorkbenchWindows.CreateContext(bench, play.Place)).Pass(0.6).Picture("craft_locks");
        // At level 22 the sword waits for level 23, and the tile names this first although the
        // workbench is too low as well.
        AssertLock("ui_technology_locked_cell".ToLocalized(23));

        // One level more, from 22 to 23, lifts the first lock, which leaves the workbench of level
        // 2 as the reason shown.
        play.World.BattlepassSystem.BattlepassStory.BattlepassModel.GainLevel(1, new("test", ""));
        WindowVisit.CloseAll(play.Pass(0.6));
        play.Open(WorkbenchWindows.CreateContext(bench, play.Place)).Pass(0.6);
        AssertLock("ui_craft_tile_needs_workbench".ToLocalized(2));

        void AssertLock(string text)
        {
            var sword = play.All<RecipeTile>().Single(static tile => tile.Recipe?.Id == "mur_weapon_melee_sword_2_common");
            // Labels that are switched off are ignored, since a tile may hold a text that the
            // player doesn't see.
            Assert.Contains(sword.Owner.Down<Text>(), label => label.Owner.ActiveInTree && label.Value == text);
        }
    }

    [Fact]
    public void AwayFromWorkbenchesTheWindowHasWhatIsMadeByHand()
    {
        using var play = PlaySession.InMidGame();
        play.Press(Key.G).Pass(0.6);
        var recipes = play.All<RecipeTile>().Select(static tile => tile.Recipe).OfType<RecipeDescription>().ToList();
        // The check of all recipes below would pass on an empty list, so there must be some.
        Assert.NotEmpty(recipes);
        Assert.All(recipes, static recipe => Assert.Equal(RecipeType.Simple, recipe.RecipeType));
    }

    [Fact]
    public void WithAGamepadTheWorkbenchsButtonsLetGoOfTheRecipe()
    {
        using var play = PlaySession.InMidGame();
        var bench = play.BuildingLike<WorkbenchBuildingModel>("woodworkbench");
        play.Open(WorkbenchWindows.CreateContext(bench, play.Place)).Pass(0.6).Press(PadButton.Right).Press(PadButton.Left);
        var window = play.Window<CraftDialog>();
        Assert.NotNull(window.GetCurrentRecipeId());

        // Past the shop to who works here, and down to the buttons.
        for (var step = 0; step < 10 && play.Stage.Ui.Selected?.Up<WorkerAssignmentPanelController>() is null; step++)
            play.Press(PadButton.Right).Frames();
        Assert.NotNull(window.GetCurrentRecipeId());
        // The loop also ends after ten presses, so the assertion after it decides whether the
        // recipe was let go.
        for (var step = 0; step < 10 && window.GetCurrentRecipeId() is not null; step++)
            play.Press(PadButton.Down).Frames();
        Assert.Null(window.GetCurrentRecipeId());
    }

    [Fact]
    public void FoodThatIsGivenTogetherFillsATroughInOneRise()
    {
        using var play = PlaySession.InMidGame();
        var building = (WorkbenchBuildingModel)play.Provide("mur_building_workshop_shed_chicken_1");
        var shed = (ShedWorkbench)building.Workbench;
        play.Open(WorkbenchWindows.CreateContext(building, play.Place)).Pass(0.6);
        var food = play.World.References.Recipes[play.Window<CraftDialog>().GetCurrentRecipeId()!];
        var trough = play.Window<CraftDialog>().Owner.Down<ShedFeederStatsController>().Single().Owner;
        // The amount is cut to a whole number, as it is for the label below: a rise from 3.5 to
        // 13.5 reads as 13 less 3, "+10".
        var (before, bar) = ((int)shed.FoodAmount, trough.Down<ProgressBar>().Single());

        // Both portions go in before a frame passes, so the window has to show them as one sum.
        shed.AddFood(play.Place, food, 1);
        shed.AddFood(play.Place, food, 1);
        play.Pass(0.1);
        Assert.Contains(trough.Down<Text>(), text => text.Value == $"+{(int)shed.FoodAmount - before}");
        // The percentage is divided by 100 to match the bar's scale. After 0.1 seconds the bar
        // must still be on its way up.
        Assert.True(bar.Value < shed.GetFeederPercentage() / 100);
        play.Pass(3);
        Assert.Equal(shed.GetFeederPercentage() / 100, bar.Value, 3);
        Assert.Single(trough.Down<ProgressBar>());
    }

    [Fact]
    public void TheListOfWorkshopsTellsNoTimeOfAHungryShed()
    {
        using var play = PlaySession.InMidGame();
        play.Provide("mur_building_workshop_shed_chicken_1");
        play.Open(new WorkbenchesDialogContext(isFields: false)).Pass(0.5);
        var stock = play.All<ShedCapacityStatsController>().Single(static one => one.Owner.ActiveInTree);
        // The shed was never fed here, so a dash has to stand where a time would be.
        Assert.Contains(stock.Owner.Down<Text>(), static text => text.Value == "-");
    }
}
