/*
 * Checks the pets that work at home: how they get and lose a bench and a bed, grow hungry, heal
 * and gain experience. A pet is a worker just as long as it has both a workbench and a house slot,
 * and never while it is in the pocket. The constructor switches the home to runtime execution,
 * without which wounded pets don't heal as time advances. Employ sets up most workers, Reload
 * shows what outlasts a save, and Follow takes a pet from the planner's advice to its current
 * work. The long random test runs AssertInOrder after each step to hold all these rules together.
 */
using Murvel.Model.Home;
using Murvel.Model.Pets;

namespace Murvel.Model.Tests.Pets;

public sealed class WorkerTests
{
    private const string Grove = "mur_building_idle_wood_1";
    private const string EarthHouse = "mur_building_house_earth_1";

    private readonly TestWorld _test = new();

    public WorkerTests()
    {
        _test.SetStoryLevel(10);
        _test.EnterLocation();
        _test.World.SimulationExecution.SetHomeRuntimeExecutionMode(true);
    }

    private PetWorkersModel Workers => _test.Workers;

    [Fact]
    public void AHousedWorkerCraftsGetsHungryEatsAndOutlivesItsHouse()
    {
        var grove = Bench();
        var feeder = _test.Place<FeederBuildingModel>("mur_building_workshop_feeder_1");
        _test.Pets.AddPetFood(50);
        var pet = _test.Employ("lizard_1", grove);
        var character = _test.Stage(pet.CharacterModel);
        _test.Advance(1);

        // The advice only names the building; the test itself then starts the matching action on
        // the character.
        Follow(pet, grove);
        character.ManualCraftAction(_test.Home, grove);
        _test.Advance(60, step: 0.5);
        // The wood may still lie in the bench or have reached the storage, so either counts.
        Assert.True(grove.Workbench.HasOutput() || _test.Storage.StackAmount("mur_resourse_primary_wood_1") > 0);
        // GetHungerPerDay is spread over 3600 seconds, so a minute of work costs a sixtieth of it.
        Assert.Equal(60 * pet.GetHungerPerDay() / 3600.0, pet.Hunger.Amount, 0.1);

        Assert.False(pet.Worker.IsWorkInterrupted);
        // Hunger from an hour of work is added in one go, which is enough to interrupt the pet.
        pet.UpdateHungerWorkAfk(3600);
        Assert.True(pet.Worker.IsWorkInterrupted);
        Follow(pet, feeder);
        // The craft action is still queued and has to go before the meal can start.
        character.Actions.Clear();
        character.EatAction(_test.Home, feeder);
        _test.Advance(0.5);
        // After half a second the meal has begun but isn't over; the bounds rule out both an
        // untouched and a nearly full hunger bar.
        Assert.InRange(pet.Hunger.Percent, 0.001, 0.9);
        Follow(pet, feeder); // It isn't called away from its meal.
        _test.Advance(9.5, step: 0.5);
        Assert.Equal(0, pet.Hunger.Amount, 0.1);
        // One unit of food takes away one unit of hunger, and the pet had reached its maximum, so
        // exactly that much is gone from the 50.
        Assert.Equal(50 - pet.Hunger.Maximum, _test.Pets.FoodAmount, 0.1);
        Follow(pet, grove);

        // No other house has room, so the worker loses its job along with its bed, but the pet
        // itself must still be owned after the load.
        _test.Home.Buildings.RemoveItem(pet.HouseInstanceId!);
        _test.Reload();
        Assert.True(Assert.Single(_test.Pets.AllPets) is { IsFree: true, IsBoundWithHouse: false });
    }

    [Fact]
    public void AWoundedPetHealsOnlyAtHomeAndSoonerWithAHouseOfItsElement()
    {
        var (housed, other) = (_test.GivePet("bear_1"), _test.GivePet("dragon_1"));
        var house = _test.Place<MurvelHouseBuildingModel>(EarthHouse);
        // The regeneration that houses give is cached, so the cache is marked dirty once the new
        // house stands.
        Workers.MarkRegenCacheDirty();
        housed.CharacterModel.Stats.Health.Set(1);
        other.CharacterModel.Stats.Health.Set(1);

        // The minute away from home must add nothing. At one point a second, the other pet then
        // goes from 1 to 1 + 28 = 29 and is still wounded; one second more brings it to 30 and
        // ends both the wound and the immortality. The housed pet gets its house's rate on top.
        _test.World.SimulationExecution.SetHomeRuntimeExecutionMode(false);
        _test.Advance(60, step: 1);
        _test.World.SimulationExecution.SetHomeRuntimeExecutionMode(true);
        _test.Advance(28, step: 1);
        Assert.Equal((29, true), (other.CharacterModel.Stats.Health.Amount, other.IsWounded));
        Assert.Equal(29 + house.Description.HealthRegenPerMinute * 28 / 60, housed.CharacterModel.Stats.Health.Amount, 1.0);
        _test.Advance(1);
        Assert.False(other.IsWounded || other.CharacterModel.Immortal.IsImmortal);
    }

    [Fact]
    public void ResidentsOfADemolishedHouseMoveWhereThereIsRoom()
    {
        // A house has six beds, so the first holds pets 0 to 5 and the second pets 6 and 7. When
        // the first falls, pets 0 to 3 take the four free beds of the second, and pets 4 and 5
        // lose their jobs. The second house is then full, with 6 taken and 0 free.
        var pets = Enumerable.Range(0, 8).Select(_ => _test.Employ("lizard_1", Bench())).ToList();
        _test.Home.Buildings.RemoveItem(pets[0].HouseInstanceId!);
        Assert.Equal([true, true, true, true, false, false, true, true], pets.Select(pet => pet.IsWorker));
        Assert.Equal((6, 0), (Workers.GetTotalOccupied(), Workers.GetFreeSlotsCount()));
    }

    [Fact]
    public void APetWithoutABedIsRefusedAndAWorkbenchHasOneWorker()
    {
        var bench = Bench();
        var first = _test.Employ("lizard_1", bench);
        // The house that stands has no bed for the lynx's element, so the call logs this error and
        // leaves the bench with its first worker.
        ExpectedLog.Error("No free murvel house slot for element fire");
        Workers.SetWorkerBoundWorkbench(_test.GivePet("lynx_1"), bench);
        Assert.Same(first, Workers.GetAssignedPet(bench));

        // Hiring for a bench that is taken sends the earlier worker away, and its bed is given up
        // too.
        var second = _test.Employ("lizard_2", bench);
        Assert.Equal([second], Workers.WorkersList);
        Assert.False(first.IsBoundWithHouse);
    }

    [Fact]
    public void AWorkerKeepsItsJobWhenThePocketHasNoRoomForIt()
    {
        var companion = _test.GiveCompanion("cat_1");
        _test.GiveCompanion("lynx_1");
        _test.GiveCompanion("deer_1");
        var worker = _test.Employ("lizard_1", Bench());
        // The three companions fill the pocket. The job must not be given up before the pocket has
        // accepted the pet, or a refusal would leave it with neither.
        Assert.False(_test.Pocket.TryAddNewToPocket(worker));
        Assert.True(worker.IsWorker);

        _test.Pocket.TryRemoveFromPocket(companion);
        Assert.True(_test.Pocket.TryAddNewToPocket(worker));
        Assert.Empty(Workers.WorkersList);
    }

    [Fact]
    public void ABindingThatCantWorkAnyMoreIsDroppedOnLoad()
    {
        var fit = _test.Employ("lizard_1", Bench());
        // The cat is bound to a grove whose work it isn't fit for, and the third pet's saved bench
        // id is made to point at nothing. Loading keeps all three pets but only one binding and
        // one bed.
        _test.Employ("cat_1", Bench());
        var lost = _test.Employ("lizard_1", Bench());
        _test.Profile.Player.PetsData.OwnedPets[lost.PetInstanceId].WorkbenchInstanceId = "gone";
        _test.Reload();
        // The ids are compared because the load may put new pet models in place of the old.
        Assert.Equal(fit.PetInstanceId, Assert.Single(Workers.WorkersList).PetInstanceId);
        Assert.Equal((3, 1), (_test.Pets.AllPets.Count, Workers.GetTotalOccupied()));
    }

    [Fact]
    public void AWorkerKeepsItsJobWhileItsWorkbenchIsBeingRaised()
    {
        var bench = _test.Place<WorkbenchBuildingModel>("mur_building_production_woodworkbench_1");
        _test.Employ("cat_1", bench);
        // The upgrade puts a scaffold in the place of the bench. The binding has to last through a
        // load while no bench stands there, and then pass to the raised building.
        var scaffold = _test.Home.BuilderWriter.UpgradeBuilding(bench, skipConstructionTime: false);
        Assert.IsType<ConstructionBuildingModel>(scaffold);

        _test.Reload();
        var raised = _test.FinishScaffold(_test.Home.Buildings.Values.Single(building => building.InstanceId == scaffold.InstanceId));

        Assert.NotNull(Workers.GetAssignedPet((WorkbenchBuildingModel)raised));
        Assert.Equal(1, Workers.GetTotalOccupied());
    }

    [Fact]
    public void VipExperienceCoversOnlyTheTimeBeforeItsEnd()
    {
        var pet = _test.Employ("lizard_1", Bench());
        var bonus = _test.Player.Vips.Global.Description.PetExperience!;
        _test.SetVip(bonus.WorkerExperiencePeriod);
        // The clock has to move first, because the time is counted back from now. Of the three
        // periods the VIP status covers only the first, so the pet gets one period's experience,
        // rounded.
        _test.Clock.Now += 3 * bonus.WorkerExperiencePeriod;
        Workers.ApplyVipExperience(3 * bonus.WorkerExperiencePeriod);
        Assert.Equal(Math.Round(bonus.GetExperienceAmountForLevel(_test.Player.Level)), pet.Exp);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhateverHappensEachPetIsInOnePlaceAndWithinItsLimits(int seed)
    {
        // The seed comes from the test case, so a failing run can be repeated step by step.
        var random = new Random(seed);
        string[] kinds = ["lizard_1", "lizard_2", "lizard_3", "dogodeer_2"];
        _test.Character.Equip.Add(_test.NewWorn("mur_armband_1_common"));
        // Hire stands four times among 17 entries, so that jobs are filled often enough against
        // the many operations that end them. Health is set to 1 or 2, which leaves the pet
        // wounded.
        Action<PetModel>[] operations =
        [
            pet => _test.Pocket.TrySetInPocketAndCurrentPet(pet),
            pet => _test.Pocket.TryRemoveFromPocket(pet),
            pet => _test.Pocket.Replace(pet, Any(_test.Pets.AllPets)),
            _ => _test.Pets.TrySpawnCurrentPet(true),
            Hire, Hire, Hire, Hire,
            pet => Workers.ClearBoundWorkbench(pet),
            pet => pet.GainExperience(random.Next(20_000)),
            pet => pet.SetRank(Math.Min(pet.RankMax, pet.Rank + 1)),
            pet => pet.CharacterModel.Stats.Health.Set(random.Next(1, 3)),
            pet => _test.Pets.Recycle(pet),
            _ => _test.Place(EarthHouse),
            _ => Demolish(Any(Workers.GetHomeHouses().ToList())),
            _ => Demolish(Any(Benches())),
            _ => _test.Advance(2, step: 1),
        ];

        for (int step = 1; step <= 300; step++)
        {
            // Recycling and demolition use up pets and groves, so both are topped up before each
            // step and a random pick finds one.
            while (_test.Pets.AllPets.Count < 10)
                _test.GivePet(Any(kinds)!);
            while (Benches().Count < 7)
                Bench();
            Any(operations)!(Any(_test.Pets.AllPets)!);
            if (step % 60 == 0)
            {
                // The places are copied as plain values before the load, so the comparison doesn't
                // depend on the models. This happens five times in 300 steps.
                var before = Places();
                _test.Reload();
                Assert.Equal(before, Places());
            }

            AssertInOrder();
        }

        // An empty list gives null for models, and callers that may meet one, such as Demolish,
        // have to let it pass.
        T? Any<T>(IReadOnlyList<T> items) => items.Count == 0 ? default : items[random.Next(items.Count)];

        // A bed is checked first because binding without one logs an error. The bench may be taken
        // already, which also tests how a worker is replaced.
        void Hire(PetModel pet)
        {
            if (Workers.HasFreeHomeSlotForElement(pet.AvatarDescription.Element))
                Workers.SetWorkerBoundWorkbench(pet, Any(Benches()));
        }

        void Demolish(BuildingModel? building)
        {
            if (building is not null)
                _test.Home.Buildings.RemoveItem(building.InstanceId);
        }

        // Sorted by instance id first, so the order in which pets are loaded doesn't matter.
        List<(string, int, string?, string?, bool, int)> Places() => [.. _test.Pets.AllPets.Select(pet =>
            (pet.PetInstanceId, pet.PocketSlot, pet.WorkbenchInstanceId, pet.HouseInstanceId, pet.IsCurrentPet, pet.Level)).Order()];
    }

    /// <summary>
    /// One companion, one worker and 198 idle pets make the 200 whose single update is measured.
    /// </summary>
    [Fact]
    public void TheTickOf200IdlePetsAllocatesNothing()
    {
        _test.GiveCompanion("cat_1");
        _test.Employ("lizard_1", Bench());
        for (int i = 0; i < 198; i++)
            _test.GivePet("lynx_1");
        Assert.Equal(0, Garbage.Of(() => _test.Player.Pets.Update(1)));
    }

    private WorkbenchBuildingModel Bench() => _test.Place<WorkbenchBuildingModel>(Grove);

    private List<WorkbenchBuildingModel> Benches() =>
        [.. _test.Home.Buildings.Values.OfType<WorkbenchBuildingModel>().Where(building => building.Description.Id == Grove)];

    /// <summary>
    /// The order matters: Plan writes the advice, and only applying it makes it the pet's current
    /// work.
    /// </summary>
    private void Follow(PetModel pet, BuildingModel expected)
    {
        _test.Plan();
        Assert.Same(expected, pet.Worker.AdviceWorkBuilding);
        pet.Worker.ApplyAdviceToCurrentWork();
    }

    /// <summary>
    /// The rules that must hold after any operation, checked from both sides: what a pet says of
    /// itself and what the pocket, the workers and the houses say of it.
    /// </summary>
    private void AssertInOrder()
    {
        var pets = _test.Pets;
        foreach (var pet in pets.AllPets)
        {
            Assert.False(pet.InPocket && pet.IsWorker);
            Assert.Equal((pet.InPocket, pet.IsWorker), (_test.Pocket.CheckInPocket(pet), Workers.WorkersList.Contains(pet)));
            Assert.Equal(pet.IsWorker, Workers.GetWorkerHouseBuilding(pet) is not null);
            Assert.Equal(pet.IsWorker, Workers.TryFindWorkbenchBuilding(pet.WorkbenchInstanceId, out _));
            Assert.InRange(pet.Level, 1, pet.SkinDescription.Ranks.GetRank(pet.Rank).LevelCapacity);
        }

        Assert.All(Workers.GetHomeHouses(), house => Assert.True(Workers.GetFreeSlots(house) >= 0));
        Assert.Distinct(Workers.WorkersList.Select(pet => pet.WorkbenchInstanceId));
        // Neither list may keep a pet that is no longer owned, for instance after Recycle.
        Assert.Empty(Workers.WorkersList.Concat(_test.Pocket.AllPets).Except(pets.AllPets));
        // Slots run from 1 without gaps and in the order of the list.
        Assert.Equal(Enumerable.Range(1, _test.Pocket.AllPets.Count), _test.Pocket.AllPets.Select(pet => pet.PocketSlot));
        // The pattern ends before the &&, so the second half also holds when there is no current
        // pet: then nothing may be spawned either.
        Assert.True(pets.CurrentPet is null or { InPocket: true } && (pets.SpawnedPet is null || pets.SpawnedPet == pets.CurrentPet));
    }
}
