/*
 * Plays workers in a home base: a woodcutter that works, eats when hungry, sleeps when there is
 * nothing to do and reacts to demolition, and workers who hide from invaders. WithWoodcutter
 * builds the small base that several tests share, and Doing reads a pet's current action, on which
 * many waits and checks rest. One test has no worker to watch and measures what a workbench
 * allocates when it finishes a unit.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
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

        // This makes the pet hungry, so it has to leave its work, eat and then return to the bench
        // by itself.
        pet.Hunger.Update(1, pet.Hunger.Maximum);
        play.Until(() => Doing(pet) is EatAction, 20).Pass(0.5).Picture("worker-eats").Until(() => Doing(pet) is ManualCraftAction, 20);
        Assert.False(pet.IsHungry);
    }

    [Theory]
    [InlineData(PetRecycleDialog.Id, true)]
    [InlineData(PetMergeDialog.Id, false)]
    public void HungerIsMarkedWhereAWorkerMayLeaveButNotWhereItGrows(string window, bool isMarked)
    {
        using var play = WithWoodcutter(out var pet, out _);
        pet.Hunger.Update(1, pet.Hunger.Maximum);
        // The icon is looked for only below the pet's own cell, so icons elsewhere in the window
        // do not count.
        Assert.Equal(isMarked, play.OpenChamber(window).CellOf(pet).Down<StatusIconView>().Any());
    }

    [Fact]
    public void AFinishedUnitAllocatesLittleAlthoughItIsReported()
    {
        using var play = PlaySession.InMidGame();
        var (bench, storage) = (play.BuildingLike<WorkbenchBuildingModel>("woodworkbench").Workbench, play.Place.Builder.StorageInventories);
        var reports = 0;
        play.Game.AnalyticsManager.Channel.EventSent += (_, _) => reports++;
        // The least of three rounds counts, because one-off costs, such as collections that grow,
        // may fall into a single round.
        var least = Enumerable.Range(0, 3).Min(_ =>
        {
            // The 0.1 beyond the recipe's time lets UpdateTo complete a unit. Adding the time
            // stays outside the measurement.
            bench.AddManualCraftTime(bench.GetFirstItemRecipeTime() + 0.1);
            var before = GC.GetAllocatedBytesForCurrentThread();
            bench.UpdateTo(storage);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        });

        // Without reports the figure below would say nothing about a unit that is reported.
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
        // Full stacks in the output cells leave no room for another unit, and so the worker runs
        // out of work.
        foreach (var cell in output.Cells)
            cell.Add(wood.CreateStack(play.World, wood.MaxAmount));
        play.Until(() => Doing(pet) is SleepAction, 150).Pass(0.4).Picture("worker-sleeps");

        output.ClearCells();
        play.Until(() => Doing(pet) is ManualCraftAction, 20);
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
        // Waits until the building is really in use, asleep in the house or crafting at the
        // coppice, before it is taken away.
        play.Until(() => kind == "house" ? Doing(pet) is SleepAction : Doing(pet) is ManualCraftAction, 20);

        BuildingModel building = kind == "house" ? play.Battle.Location.Buildings.Get<MurvelHouseBuildingModel>().Single() : coppice;
        play.Battle.Location.BuilderWriter.RemoveBuildingAt(building.GetGridPosition(play.Battle.Location.Description));
        play.Pass(3);
        // Neither action may be on top, whichever building went, so a worker who just switches
        // from one to the other fails, too.
        Assert.False(Doing(pet) is SleepAction or ManualCraftAction);
    }

    [Fact]
    public void InvadersRobTheStoragesAndLeaveWhileTheWorkersHide()
    {
        using var play = PlaySession.InMidGame(test => test.Pocket.TryRemoveFromPocket(test.Pocket.Pocket[0]));
        // The waits below may add up to 200 seconds of raid, and the character has to outlast
        // them.
        play.Character.Immortal.SetImmortalBehavior(true);
        var (invasion, thefts) = (play.Player.Invasion, 0);
        invasion.OnStole += _ => thefts++;
        play.Invade();
        play.Until(() => thefts > 0, 60).Until(() => play.Player.Pets.PetWorkers.WorkersList.All(pet => Doing(pet) is SleepAction), 20);
        play.Until(() => invasion.IsAllAttackersGone(play.Battle.Location), 120);
    }

    /// <summary>
    /// Peek reads the top action without taking it off, so asking changes nothing.
    /// </summary>
    private static CharacterAction Doing(PetModel pet) => pet.CharacterModel.Actions.Peek();

    private static PlaySession WithWoodcutter(out PetModel pet, out WorkbenchBuildingModel coppice)
    {
        var play = PlaySession.AtHome(test =>
        {
            test.SetStoryLevel(40);
            foreach (var id in (string[])["house_earth_1", "workshop_feeder_1", "idle_wood_1"])
                test.PlaceNearNexus("mur_building_" + id);
            test.Pets.AddPetFood(500);
            // Coppice searches the home for the building, so this has to come after the loop that
            // places it.
            test.Employ("lizard_1", Coppice(test.Home));
        });
        (pet, coppice) = (play.Player.Pets.PetWorkers.WorkersList.Single(), Coppice(play.Battle.Location));
        // At 0.6 the character stands a little nearer to the feeder: with the coppice at x = 0 and
        // the feeder at x = 10, it would be at x = 6.
        return play.PutAt(Vector3.Lerp(coppice.Position, play.BuildingLike<FeederBuildingModel>("feeder").Position, 0.6f));
    }

    /// <summary>
    /// Single throws unless exactly one workbench in the location has IdleBehaviour, so a second
    /// such building in the base would break the tests that use this.
    /// </summary>
    private static WorkbenchBuildingModel Coppice(LocationModel home) =>
        home.Buildings.Get<WorkbenchBuildingModel>().Single(place => place.Workbench.Description.IdleBehaviour);
}
