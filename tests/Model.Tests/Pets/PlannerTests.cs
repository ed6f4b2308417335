/*
 * Checks how the planner shares out home pets among crafting, building and eating. A plan is a
 * list of fences, each of which ties a worker, by its index in Source, to a target, a meal, a wait
 * or idleness. Most tests set up buildings and pets, call Plan, and read either the fences or the
 * advice left on each pet's Worker. One test fills the snapshot and runs the algorithm by hand, to
 * have workers that are bound to no bench.
 */
using System.Numerics;
using Murvel.Model.Home;
using Murvel.Model.Pets;

namespace Murvel.Model.Tests.Pets;

public sealed class PlannerTests
{
    private readonly TestWorld _test = new();

    public PlannerTests()
    {
        _test.SetStoryLevel(10);

        // The sites that a new home has would draw the workers.
        foreach (var site in _test.Home.Buildings.Values.Where(building => building.IsUnderConstruction()).ToList())
            _test.Home.Buildings.RemoveItem(site.InstanceId);
    }

    private List<MasterMindV2Fence> Fences => _test.Planner.AlgorithmForAfk.Fences;

    /// <summary>
    /// With nobody to plan for, the plan holds for 0 seconds. Afterwards the shortest time among
    /// the workers decides: the novice is brought to 5 seconds before its hunger, so the whole plan
    /// ends there, although the veteran could go on.
    /// </summary>
    [Fact]
    public void APlanHoldsUntilTheFirstWorkerIsDoneOrHungry()
    {
        _test.Plan();
        Assert.Equal(0, _test.Planner.AlgorithmForAfk.ApplicableTime);

        var (novice, veteran) = (Woodcutter("lizard_1"), Woodcutter("lizard_2"));
        novice.UpdateHungerWorkAfk(novice.CalculatePredictionHungerWorkTime() - 5);
        _test.Plan();
        Assert.Equal([1, 0], Fences.Select(fence => fence.Source));
        Assert.Equal((float)veteran.WorkTasks[_test.References.WorkTasks["work_idle_wood"]].WorkSpeedCoef, Fences[0].Speed);
        Assert.Equal(5, _test.Planner.AlgorithmForAfk.ApplicableTime, 0.01);
    }

    /// <summary>
    /// The cases show an eating rate of three units of food a second: a full meal of 22 units lasts
    /// 22/3 seconds, while a stock of 6 is gone after 2. Without a feeder no meal takes place, so
    /// the time is 0.
    /// </summary>
    [Theory]
    [InlineData(true, 100, 22f / 3)]
    [InlineData(true, 6, 2)]
    [InlineData(false, 100, 0)]
    public void OneHungryWorkerEatsWhileTheOthersWait(bool hasFeeder, double food, float seconds)
    {
        var feeder = hasFeeder ? _test.Place("mur_building_workshop_feeder_1") : null;
        _test.Pets.AddPetFood(food);
        PetModel[] pets = [Woodcutter(), Woodcutter()];
        Array.ForEach(pets, pet => pet.UpdateHungerWorkAfk(3600));
        _test.Plan();

        // The one that waits gets a fence as long as the meal, so both are planned anew at the
        // same moment.
        Assert.Equal(
            [(1, true, false, seconds), (0, false, true, seconds)], Fences.Select(f => (f.Source, f.Feed, f.WaitFeed, f.PredictionTime)));
        // The waiting pet is advised to eat as well, and without a feeder the advice stands with
        // no building.
        Assert.All(pets, pet => Assert.Equal(("consume", feeder), (pet.Worker.AdviceWorkDescription?.Id, pet.Worker.AdviceWorkBuilding)));
    }

    [Fact]
    public void ASiteDrawsThoseWithNothingToCraftFirstAndThenTheNearest()
    {
        var site = Site();
        var (near, far) = (Woodcutter(), Woodcutter());
        // This bench gets no order, unlike a grove, so the cat has nothing to craft.
        var unoccupied = _test.Employ("cat_1", _test.Place<WorkbenchBuildingModel>("mur_building_production_woodworkbench_1"));
        foreach (var (pet, distance) in new[] { (near, 1), (far, 3), (unoccupied, 30) })
            pet.CharacterModel.SetPosition(site.Position + new Vector3(distance, 0, 0));
        _test.Plan();
        // The site takes two builders. The cat is chosen from 30 away because it has no other
        // work, and the second place goes to the woodcutter at 1 rather than the one at 3.
        Assert.Equal([true, false, true], new[] { near, far, unoccupied }.Select(pet => pet.Worker.AdviceWorkBuilding == site));

        _test.Home.Buildings.RemoveItem(site.InstanceId);
        // With the site gone, far is left out because it is disabled, and the cat because its
        // bench has no order; only near still gets advice.
        far.Worker.SetEnabledForMasterMind(false);
        _test.Plan();
        Assert.Equal([true, false, false], new[] { near, far, unoccupied }.Select(pet => pet.Worker.AdviceWorkBuilding is not null));
    }

    [Fact]
    public void UnboundPetsAreMatchedByPriorityAndSkillAndTheRestIdle()
    {
        var site = Site();
        var grove = Grove();
        string[] kinds = ["lizard_3", "cat_1", "lynx_1", "lizard_1", "owl_1"];
        var snapshot = new MasterMindV2PhantomWorld();
        // Time and targets are set before the workers are added, and the algorithm prepares its
        // states from the filled snapshot before it distributes.
        snapshot.CalculateCurrentPhantomTime(0, _test.Player.DayNightTime, _test.Clock);
        snapshot.CalculateTargets(_test.Player.Pets, _test.Home.Buildings, _test.World);
        snapshot.PhantomWorkers.AddRange(kinds.Select(kind => new MasterMindV2PhantomWorker(_test.GivePet(kind), 10, 1, -1, -1)));

        var algorithm = new MasterMindV2AlgorithmV2();
        algorithm.PrepareDistributionStates(snapshot);
        algorithm.DistributeFences(snapshot);
        // Fences don't come in the order of the workers, so sorting by Source lines them up with
        // kinds. The two site places and the single grove are then taken, and two of the five pets
        // idle.
        var places = algorithm.Fences.OrderBy(fence => fence.Source).Select(fence =>
            fence.Idle ? null : snapshot.PhantomObjects[fence.Target].Construct ?? snapshot.PhantomObjects[fence.Target].CraftBuilding);
        Assert.Equal([null, site, site, grove, null], places);
    }

    [Fact]
    public void APlanAllocatesNothing()
    {
        // A site, a hungry pet and four more woodcutters give the measured plan building, hunger
        // and crafting to weigh at once.
        Site();
        Woodcutter().UpdateHungerWorkAfk(3600);
        for (int i = 0; i < 4; i++)
            Woodcutter();
        Assert.Equal(0, Garbage.Of(_test.Plan));
    }

    private BuildingModel Site()
    {
        var site = _test.Place("mur_construction_storage_chest_2");
        site.StartConstruction();
        return site;
    }

    /// <summary>
    /// Each woodcutter gets a grove of its own, since a workbench holds only one worker.
    /// </summary>
    private PetModel Woodcutter(string kind = "lizard_1") => _test.Employ(kind, Grove());

    private WorkbenchBuildingModel Grove()
    {
        var grove = _test.Place<WorkbenchBuildingModel>("mur_building_idle_wood_1");
        // No time passes in these tests, so auto repeat is pinged by hand to give the grove its
        // order.
        grove.Workbench.PingAutoRepeat(_test.Storage);
        return grove;
    }
}
