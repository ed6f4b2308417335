/*
 * Checks the side panel of the fullscreen windows: which context its tabs offer, how keys move
 * between window families, and when the upgrade button shows. The tests run in a session in mid
 * game and use the buildings of its current location. The first asks a tab for its context without
 * clicking it, the second goes by key presses alone, and the third hands buildings straight to the
 * button.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Interface;

public sealed class SidePanelTests
{
    [Fact]
    public void AChestThatAWorkbenchFillsIsItsTabAndAPlainChestHasNoWorkbench()
    {
        using var play = PlaySession.InMidGame();
        var (home, windows) = (play.Battle.Location, play.Game.DialogsManager);
        // Comes before the next line, which needs the fullscreen host to exist.
        windows.Preload();
        var contexts = windows.FullscreenDialogHost!.ContextManager;
        var chest = home.Buildings.Get<ContainerBuildingModel>().First();
        // The bench must have the same dialog id, "craft", as the tab created below, or the tab
        // would have no reason to offer it.
        var bench = home.Buildings.Get<WorkbenchBuildingModel>().First(static building => building.Workbench.DialogId == "craft");
        var tab = RightPanelButtonFactory.Create(play.References.LeftPanelButtons["craft"]);
        tab.Init(play.Game, contexts);

        windows.ShowFullscreenDialog(LootDialogContext.ForBuilding("loot", chest, home));
        // A chest opened by itself gives the craft tab nothing to show. Opened with a workbench
        // context, it must lead to that same bench object.
        Assert.Null(tab.GetContext());

        windows.ShowFullscreenDialog(LootDialogContext.ForWorkbench("loot", chest, new WorkbenchCraftDialogContext("craft", bench, home)));
        Assert.Same(bench, Assert.IsType<WorkbenchCraftDialogContext>(tab.GetContext()).Building);
    }

    [Fact]
    public void KeysGoThroughTheFamiliesAndBackToTheChest()
    {
        using var play = PlaySession.InMidGame();
        var home = play.Battle.Location;
        play.Game.DialogsManager.ShowFullscreenDialog(
            LootDialogContext.ForBuilding("loot", home.Buildings.Get<ContainerBuildingModel>().First(), home));

        play.Pass(0.5).Press(Key.C).Pass(0.5).Picture("families");
        Assert.Equal("stats", play.TopWindow?.DialogId);
        // C has gone from the chest to the stats; the left bumper steps back, and the chest must
        // still be there as a stop. A single Escape then closes everything.
        play.Press(PadButton.LeftBumper).Pass(0.5).Picture("families-chest");
        Assert.Equal("loot", play.TopWindow?.DialogId);

        Assert.Null(play.Press(Key.Escape).Pass(0.5).TopWindow);
    }

    [Fact]
    public void TheUpgradeButtonIsThereOnlyWhereSomethingCanBeCollected()
    {
        using var play = PlaySession.InMidGame();
        var home = play.Battle.Location;
        var button = play.Game.AssetManager.Instantiate<UpgradeBuildingButtonController>("kit/UpgradeButton", play.Game.UiManager.Owner)!;
        button.Init(play.Game);
        var buildings = home.Buildings.Get<WorkbenchBuildingModel>().ToList();

        foreach (var building in buildings)
        {
            button.SetBuilding(home, building);
            // The button is reused for one building after another and gets a frame to follow
            // before it is checked.
            play.Frames();
            // It takes both a next tier and a collection; a building with only one of them keeps
            // the button hidden.
            Assert.Equal(building.Description is { NextTier: not null, Collection: not null }, button.Owner.ActiveSelf);
        }

        // Without a building the button must hide at once, with no frame in between.
        button.SetBuilding(home, null);
        Assert.False(button.Owner.ActiveSelf);
    }
}
