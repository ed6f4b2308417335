using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Pets;

/// <summary>The trees of workers and invaders, in a base.</summary>
public sealed class WorkerTests
{
    [Fact]
    public void AWorkerWalksToItsPlaceBringsWoodAndEats()
    {
        using var play = WithWoodcutter(out var pet, out var coppice);
        Assert.False(coppice.Workbench.HasOutput());
        play.Until(() => Doing(pet) is ManualCraftAction, 10).Until(coppice.Workbench.HasOutput, 120);
        Assert.True(pet.CharacterModel.Position.IsInRangeXZ(coppice.Position, 3));
        play.Picture("worker-works");

        pet.Hunger.Update(1, pet.Hunger.Maximum);
        play.Until(() => Doing(pet) is EatAction, 20).Pass(0.5).Picture("worker-eats").Until(() => Doing(pet) is ManualCraftAction, 20);
        Assert.False(pet.IsHungry);
    }

    [Fact]
    public void AFinishedUnitAllocatesLittleAlthoughItIsReported()
    {
        using var play = PlaySession.InMidGame();
        var (bench, storage) = (play.BuildingLike<WorkbenchBuildingModel>("woodworkbench").Workbench, play.Place.Builder.StorageInventories);
        var reports = 0;
        play.Game.AnalyticsManager.Channel.EventSent += (_, _) => reports++;
        var least = Enumerable.Range(0, 3).Min(_ =>
        {
            bench.AddManualCraftTime(bench.GetFirstItemRecipeTime() + 0.1);
            var before = GC.GetAllocatedBytesForCurrentThread();
            bench.UpdateTo(storage);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        });

        Assert.True(reports >= 3);
        // The first reports need maps of their own, of 4 kB each; later ones use these again.
        Assert.InRange(least, 0, 12_000);
    }

    [Fact]
    public void AWorkerWithoutWorkSleepsAndIsWokenByWork()
    {
        using var play = WithWoodcutter(out var pet, out var coppice);
        play.Until(() => Doing(pet) is ManualCraftAction, 10);
        var output = coppice.Workbench.OutputInventories!;
        var wood = play.References.InventoryStacks["mur_resourse_primary_wood_1"];
        foreach (var cell in output.Cells)
            cell.Add(wood.CreateStack(play.World, wood.MaxAmount));
        play.Until(() => Doing(pet) is SleepAction, 150).Pass(0.4).Picture("worker-sleeps");
        var snore = play.Battle.FindBuildingView(((SleepAction)Doing(pet)!).Building)!.Owner.Find("Snore")!;
        Assert.False(snore.ActiveSelf);
        play.Pass(2.5).Picture("house-snores");
        Assert.True(snore.ActiveSelf);

        output.ClearCells();
        play.Until(() => Doing(pet) is ManualCraftAction, 20);
        Assert.False(snore.ActiveSelf);
    }

    [Theory]
    [InlineData("house")]
    [InlineData("workplace")]
    public void AWorkerStopsWhenWhatItUsesIsDemolished(string kind)
    {
        using var play = WithWoodcutter(out var pet, out var coppice);

        // With nothing to steal the attackers would leave at once, and the workers come out again.
        foreach (var attacker in kind == "house" ? play.Invade() : [])
            play.Battle.Characters[attacker].BehaviorTrees!.SetBehaviourEnabled(false);
        play.Until(() => kind == "house" ? Doing(pet) is SleepAction : Doing(pet) is ManualCraftAction, 20);

        BuildingModel building = kind == "house" ? play.Battle.Location.Buildings.Get<MurvelHouseBuildingModel>().Single() : coppice;
        play.Battle.Location.BuilderWriter.RemoveBuildingAt(building.GetGridPosition(play.Battle.Location.Description));
        play.Pass(3);
        Assert.False(Doing(pet) is SleepAction or ManualCraftAction);
    }

    [Fact]
    public void WhoJoinsTakesAnEmptyWorkplaceAndWhoWasCalledOffRests()
    {
        using var play = WithWoodcutter(out var tired, out var coppice);
        var workers = play.Player.Pets.PetWorkers;
        workers.ClearBoundWorkbench(tired);
        play.Pass(5);
        Assert.Null(workers.GetBoundPet(coppice));

        var newcomer = play.Player.Pets.Pets.AddPetFromReward(play.References.PetsPresets.Values.First(
            preset => preset.ProtoPet == tired.ProtoPetDescription).Id, topUpOffer: false, "", "");
        play.Pass(1).Picture("newcomer-works");
        Assert.Same(newcomer, workers.GetBoundPet(coppice));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheLastBedIsKeptForWhomThePinnedTaskWantsAtWork(bool isPinned)
    {
        using var play = PlaySession.AtHome(static test =>
        {
            test.SetStoryLevel(65);
            test.PlaceNearNexus("mur_building_workshop_universalworkbench_1");
            test.GivePet("rabbit_1");
            test.Pocket.TrySetInPocketAndCurrentPet(test.GivePet("lampbug_1"));
        });
        if (isPinned)
        {
            var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t4_current", replaceExisting: false)!;
            play.World.BattlepassSystem.PinnedTask.Pin(quest, quest.GetSubject("mur_quest_story_t4_current_subject_lamp")!);
        }

        var (workers, bench) = (play.Player.Pets.PetWorkers, play.BuildingLike<WorkbenchBuildingModel>("universalworkbench"));
        play.Pass(5);
        Assert.Null(workers.GetBoundPet(bench));

        var house = (MurvelHouseBuildingModel)play.Provide("mur_building_house_electro_1");
        for (var taken = 1; taken < house.Description.Capacity; taken++)
            play.Player.Pets.Pets.AddPetFromReward(play.References.PetsPresets.Values.First(
                static preset => preset.ProtoPet.Id == "murvel_lizard_1").Id, topUpOffer: false, "", "")!.SetHouse(house);
        play.Pass(2);

        Assert.Equal(isPinned, workers.GetBoundPet(bench) is null);
        Assert.Equal(isPinned, workers.HasFreeHomeSlotForElement(house.Description.Element));
    }

    [Fact]
    public void ANewcomerWhoOnlyLacksABedIsAnnouncedWithTheHouseItNeeds()
    {
        using var play = WithWoodcutter(out var homeless, out _);
        var home = play.Battle.Location;
        var house = home.Buildings.Get<MurvelHouseBuildingModel>().Single();
        home.BuilderWriter.RemoveBuildingAt(house.GetGridPosition(home.Description));
        play.Pass(5);

        play.Player.Pets.Pets.AddPetFromReward(play.References.PetsPresets.Values.First(
            preset => preset.ProtoPet == homeless.ProtoPetDescription).Id, topUpOffer: false, "", "");
        play.Pass(1).Picture("newcomer-without-bed");
        Assert.Single(
            play.All<NotifyHudItemController>(), notice => notice.Message.Contains(house.Description.GetName(), StringComparison.Ordinal));
    }

    [Fact]
    public void WhoCantBuildABedYetIsToldWhichPageBringsOneAndWhenItHas()
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(2));
        var (home, page) = (play.Battle.Location, play.References.Buildings["mur_building_house_earth_1"].BuildRecipe!.RequiredMinBpLevel);
        Assert.True(page > 2);
        home.BuilderWriter.SetBuilding(play.CellAt(5, -9), 0, play.References.Buildings["mur_building_idle_wood_1"]);
        play.Player.Pets.Pets.AddPetFromReward(play.References.PetsPresets.Values.First(
            static preset => preset.ProtoPet.Id == "murvel_lizard_1").Id, topUpOffer: false, "", "");

        play.Pass(5).Picture("newcomer-before-beds");
        Assert.Single(play.All<NotifyHudItemController>(), notice => notice.Message.Contains($"Page {page} ", StringComparison.Ordinal));

        play.World.BattlepassSystem.BattlepassStory.BattlepassModel.SetLevel(page, null);
        play.Travel("home_to_field").Travel("field_to_home").Pass(5).Picture("newcomer-can-have-bed");
        Assert.Single(play.All<NotifyHudItemController>(), static notice => notice.Message.Contains("Build one", StringComparison.Ordinal));
    }

    [Fact]
    public void InvadersRobTheStoragesAndLeaveWhileTheWorkersHide()
    {
        using var play = PlaySession.InMidGame(test => test.Pocket.TryRemoveFromPocket(test.Pocket.Pocket[0]));
        play.Character.Immortal.SetImmortalBehavior(true);
        var (invasion, thefts) = (play.Player.Invasion, 0);
        invasion.OnStole += _ => thefts++;
        play.Invade();
        play.Until(() => thefts > 0, 60).Until(() => play.Player.Pets.PetWorkers.WorkersList.All(pet => Doing(pet) is SleepAction), 20);
        play.Until(() => invasion.IsAllAttackersGone(play.Battle.Location), 120);
    }

    private static CharacterAction Doing(PetModel pet) => pet.CharacterModel.Actions.Peek();

    private static PlaySession WithWoodcutter(out PetModel pet, out WorkbenchBuildingModel coppice)
    {
        var play = PlaySession.AtHome(test =>
        {
            test.SetStoryLevel(40);
            foreach (var id in (string[])["house_earth_1", "workshop_feeder_1", "idle_wood_1"])
                test.PlaceNearNexus("mur_building_" + id);
            test.Pets.AddPetFood(500);
            test.Employ("lizard_1", Coppice(test.Home));
        });
        (pet, coppice) = (play.Player.Pets.PetWorkers.WorkersList.Single(), Coppice(play.Battle.Location));
        return play.PutAt(Vector3.Lerp(coppice.Position, play.BuildingLike<FeederBuildingModel>("feeder").Position, 0.6f));
    }

    private static WorkbenchBuildingModel Coppice(LocationModel home) =>
        home.Buildings.Get<WorkbenchBuildingModel>().Single(place => place.Workbench.Description.IdleBehaviour);
}
