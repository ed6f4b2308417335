using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Home;

public sealed class CraftWindowTests
{
    [Fact]
    public void WhatIsQueuedFromTheListOfRecipesShowsAtItsWorkbench()
    {
        using var play = PlaySession.AtHome(static test =>
        {
            test.SetStoryLevel(70);
            test.PlaceNearNexus("mur_building_workshop_equipworkbench_3");
            var bench = (WorkbenchBuildingDescription)test.World.References.Buildings["mur_building_production_woodworkbench_1"];
            foreach (var (item, amount) in test.World.References.Workbenches[bench.Workbench].Recipes[0].Ingredients)
                test.Give(item, 2 * amount);
            test.PlaceNearNexus("mur_building_production_woodworkbench_1");
        });
        var building = play.Place.Buildings.Get<WorkbenchBuildingModel>()
            .Single(static bench => bench.Description.Id == "mur_building_production_woodworkbench_1");
        var recipe = ((RegularWorkbench)building.Workbench).Description.Recipes[0];

        play.Press(Key.G).Pass(0.6);
        play.Window<CraftDialog>().SetCurrentRecipeId(recipe.Id);
        play.Frames(3).Picture("craft_before").Press(Key.E).Pass(0.5).Picture("craft_queued");

        Assert.Single(((RegularWorkbench)building.Workbench).CraftQueue);
        var queue = play.All<WorkbenchCraftProgressItemController>().Single(static part => part.Owner.ActiveInTree);
        var made = play.World.References.InventoryStacks[recipe.ResultId].GetName(play.Player.BattlepassLevel).ToLocalized();
        Assert.Contains(made, queue.Owner.Down<Text>().Select(static text => text.Value));

        play.Press(Key.U).Pass(1);
        Assert.IsType<WorkshopDialog>(play.TopWindow);
    }

    [Fact]
    public void AWindowOpensWithTheRecipeThatThePinnedStepWants()
    {
        const string Quest = "mur_quest_tutorial_t1_armor";
        const string Bench = "mur_building_workshop_equipworkbench_1";
        using var play = PlaySession.AtHome(static test =>
        {
            test.SetStoryLevel(7);
            test.PlaceNearNexus(Bench);
        });
        var quest = play.World.QuestSystem.TryCreateAndAddQuest(Quest, replaceExisting: false)!;
        play.World.BattlepassSystem.PinnedTask.Pin(quest, quest.GetSubject(Quest + "_subject_jacket")!);

        var bench = play.Place.Buildings.Get<WorkbenchBuildingModel>().First(static one => one.Description.Id == Bench);
        play.Open(WorkbenchWindows.CreateContext(bench, play.Place)).Pass(0.6);
        play.Click(play.All<RecipeTile>().First(static tile => tile.Recipe?.Id == "mur_weapon_melee_sword_1_common")).Press(Key.Escape).Pass(0.6);
        play.Open(WorkbenchWindows.CreateContext(bench, play.Place)).Pass(0.6).Picture("craft_pinned");
        Assert.Equal("mur_armor_body_1_common", play.Window<CraftDialog>().GetCurrentRecipeId());
    }
}
