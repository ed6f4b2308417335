namespace Murvel.Worlds.Story;

/// <content>Murvels: getting them, putting them to work and raising them.</content>
public sealed partial class StoryPlayer
{
    /// <summary>The share of its time that a worker spends at its place instead of walking or sleeping.</summary>
    private const double Diligence = 0.75;

    /// <summary>What the story pass pays at every fifth level.</summary>
    private const int MilestoneGold = 25;

    private readonly Dictionary<PetModel, ManualCraftActionApi> _shifts = [];
    private readonly Dictionary<ProtoPetDescription, double> _lastNeeded = [];
    private int _spentGold;

    private int Gold => Level / 5 * MilestoneGold - _spentGold;

    private IEnumerable<PetModel> FreePets => Test.Pets.AllPets.Where(pet => !pet.IsBoundWithWorkbench);

    /// <summary>The strongest murvel that has no work. Casters come last: their bolts fly in the scene, which isn't here.</summary>
    private PetModel? Companion => FreePets.MaxBy(pet => (pet.AvatarDescription.FightClass?.Id != "caster", pet.Level));

    /// <summary>What the workers' behaviour trees do at home.</summary>
    private void LetWorkersWork(double dt)
    {
        foreach (var pet in Test.Workers.WorkersList)
        {
            if (pet.IsHungry && Test.Home.Buildings.Get<FeederBuildingModel>().FirstOrDefault() is { FeederState.FeederIsEmpty: false } feeder)
            {
                var meal = new EatActionApi(pet.CharacterModel);
                meal.Activate(feeder);
                meal.Step(3600, out _);
                meal.Finish();
            }

            if (!_shifts.TryGetValue(pet, out var shift))
                _shifts[pet] = shift = new ManualCraftActionApi(pet.CharacterModel, World);
            bool works = Test.Workers.TryFindWorkbenchBuilding(pet.WorkbenchInstanceId, out var building) && !pet.IsHungry
                && building.Workbench.ShouldAssignWorkers();
            shift.SetBuilding(works ? building : null);
            if (!works)
                continue;

            shift.Step(dt * Diligence, out _);
            pet.UpdateHungerWorkAfk(dt * Diligence);
        }
    }

    private void SendWorkersOff()
    {
        foreach (var shift in _shifts.Values)
            shift.Finish();
        _shifts.Clear();
    }

    /// <summary>Picking berries for a large crew would take all day, so a worker does it as soon as the story allows.</summary>
    private Move TendBerries() => Level < 24 ? Move.Ready : Then(
        Build(References.Buildings[$"mur_building_idle_berry_{(Level < 44 ? 2 : 3)}"]),
        () => Staff(Workbenches.First(building => building.Description.RootId.Contains("idle_berry"))));

    private Move KeepFeederFilled() => Test.Workers.WorkersList.Count > 0 && Test.Pets.FoodAmount < 20 ? FillFeeder() : Move.Ready;

    private Move FillFeeder() => Then(Build(References.Buildings["mur_building_workshop_feeder_1"]), () =>
    {
        var feeder = Workbenches.Select(building => building.Workbench).OfType<PetFeederWorkbench>().First();
        int portions = Math.Min(10 + 6 * Test.Workers.WorkersList.Count, feeder.GetMaxFoodAmount() / 12);
        return Then(Obtain(Berry, portions), () => Then(GoTo("home"), () =>
        {
            Storage.RemoveStackAmount(Berry, portions, allowPayFromInbox: false);
            Test.Pets.AddPetFood(portions * Test.NewStack(Berry).GetStat("pet_hunger"));
            World.WorldEventBus.SendFoodAmountAdded();
            return Did("fills the feeder", YardTime + WindowTime);
        }));
    });

    private Move Employ(GetPetWorkersObjective objective)
    {
        if (objective.Furnitures is [var place, ..])
        {
            return Then(Build(place), () => Staff(
                Workbenches.First(building => building.Description.RootId == place.RootId), References.ProtoPets[objective.ProtoPetIds[0]]));
        }

        var vacant = Workbenches.FirstOrDefault(building => building.Workbench.Description.WorkTask is not null
            && Test.Workers.GetBoundPet(building) is null);
        return vacant is null ? Move.Locked : Staff(vacant);
    }

    /// <summary>Sees to it that a murvel works there, and that it has power.</summary>
    private Move Staff(WorkbenchBuildingModel building, ProtoPetDescription? wanted = null)
    {
        var work = building.Workbench.Description;
        if (Test.Workers.GetBoundPet(building) is { } bound && (wanted is null || bound.ProtoPetDescription == wanted))
        {
            _lastNeeded[bound.ProtoPetDescription] = Time;
            return work.RecipeIds.Any(id => work.GetRecipePowerConsumption(id) > 0)
                ? Workbenches.FirstOrDefault(other => other.Description.ElectricityPower > 0) is { } generator ? Staff(generator) : Move.Locked
                : Move.Ready;
        }

        var kinds = References.ProtoPets.Values
            .Where(kind => (wanted is null || kind == wanted) && kind.ProtoWorkTasks.Any(skill => skill.WorkTask == work.WorkTask)).ToList();
        if (FreePets.Where(pet => kinds.Contains(pet.ProtoPetDescription)).MinBy(pet => pet.Level) is not { } worker)
            return Catch([.. kinds.Select(kind => kind.PetSkin.AvatarDescription.Id)], []);

        return Then(MakeBed(worker), () => Then(GoTo("home"), () =>
        {
            Test.Pocket.TryRemoveFromPocket(worker);
            Test.Workers.ClearOtherWorkersBoundTo(building, worker);
            Test.Workers.SetWorkerBoundWorkbench(worker, building);
            return Did($"puts {worker.ProtoPetDescription.Id} to work at {building.Description.Id}", YardTime + 2 * WindowTime);
        }));
    }

    /// <summary>Builds or enlarges the house of its element; where the story allows neither, the worker that is needed least retires.</summary>
    private Move MakeBed(PetModel pet)
    {
        var element = pet.AvatarDescription.Element!;
        if (Test.Workers.HasFreeHomeSlotForElement(element))
            return Move.Ready;

        int beds = Test.Workers.GetCapacityForElement(element);
        var larger = References.Buildings.Values.OfType<MurvelHouseBuildingDescription>()
            .FirstOrDefault(house => house.Element == element && house.Capacity > beds);
        if (larger is not null && LevelOf(larger) <= Level)
            return Build(larger);

        return Then(GoTo("home"), () =>
        {
            var oldest = Test.Workers.WorkersList.Where(other => other.AvatarDescription.Element == element)
                .MinBy(other => _lastNeeded.GetValueOrDefault(other.ProtoPetDescription))!;
            Test.Workers.ClearBoundWorkbench(oldest);
            return Did($"retires {oldest.ProtoPetDescription.Id} for want of a bed");
        });
    }

    private Move Hatch() => Then(Build(References.Buildings["mur_building_functional_incubator_1"]), () =>
    {
        var incubator = Workbenches.Select(building => building.Workbench).OfType<IncubatorWorkbench>().First();
        if (incubator.CraftQueue.Count > 0)
            return Move.Waiting;

        var egg = incubator.Description.Recipes.FirstOrDefault(recipe => Owned(recipe.ResultId) > 0
            || Player.ShopInbox.Items.Any(entry => entry.GetStackDescription()?.Id == recipe.ResultId));
        return egg is null ? Move.Locked : Then(Obtain(egg.ResultId, 1), () => Then(GoTo("home"), () =>
        {
            incubator.AddToCraftQueue(Storage, egg.Id);
            return Did($"lays {egg.ResultId} into the incubator", YardTime + WindowTime);
        }));
    });

    private Move Discover()
    {
        var unknown = References.CodexBook.CodexPets.Values.Where(record => !Player.Codex.Pets.CheckDiscovered(record));
        return Catch([.. unknown.Select(record => record.ProtoPet.PetSkin.AvatarDescription.Id)], []);
    }

    /// <summary>The first levels come by fighting beside it; later it is quicker to catch a grown one.</summary>
    private Move RaisePet(int level) =>
        Companion is { } pet && level <= 10 && Player.Pets.PetLeveling.GetMaxLevelForCurrentRank(pet) >= level
            ? TrainCompanion()
            : Catch(null, [HuntingGround(level)], wild => wild.Level >= level);

    private Move TrainCompanion()
    {
        if (Companion is not { AvatarDescription.FightClass.Id: not "caster" } pet || pet.Level < Player.Level - 14)
            return Catch(null, [HuntingGround(Player.Level - 8)], wild => wild.AvatarDescription.FightClass?.Id != "caster");
        return pet is { InPocket: true, IsWounded: false } ? Train() : Then(GoTo("home"), () => Move.Waiting);
    }

    private Move RankUpPet()
    {
        var merge = Player.Pets.PetsMerge;
        if (Test.Pets.AllPets.Find(pet => pet.CanRankUp() && merge.GetRankUpCost(pet) <= Gold) is { } ready)
        {
            return Then(Build(References.Buildings["mur_building_functional_merger_1"]), () => Then(GoTo("home"), () =>
            {
                _spentGold += merge.GetRankUpCost(ready);
                ready.SetRank(ready.Rank + 1);
                return Did($"ranks {ready.ProtoPetDescription.Id} up", YardTime + 2 * WindowTime);
            }));
        }

        // What is caught in the field is of the first rank, whatever its kind has unlocked.
        var promising = References.CodexBook.CodexPets.Values.Where(record => record.FirstZeroStepRank.Rank > 1);
        return Catch([.. promising.Select(record => record.ProtoPet.PetSkin.AvatarDescription.Id)], ["field"]);
    }

    private Move RecyclePet()
    {
        if (FreePets.Where(pet => pet != Companion).MinBy(pet => pet.Level) is not { } spare)
            return Catch(null, [HuntingGround(Player.Level)]);

        return Then(GoTo("home"), () =>
        {
            Test.Pets.Recycle(spare);
            return Did($"recycles {spare.ProtoPetDescription.Id}", 2 * WindowTime);
        });
    }

    private Move LearnMastery()
    {
        var (mastery, cost) = (Player.MasteryAbilities, new MasteryAbilityLevelUpCost());
        if (References.MasteryAbilities.Values.FirstOrDefault(mastery.CanLevelUpAbility) is not { } ability)
            return RecyclePet();

        mastery.PopulateAbilityLevelUpCost(ability, cost);
        foreach ((var token, int amount) in cost.Tokens)
            Player.MasteryTokens.Withdraw(token, amount);
        _spentGold += cost.GoldCost;
        mastery.SetAbilityLevel(ability, mastery.GetAbilityLevel(ability) + 1);
        return Did($"learns {ability.Id}", 2 * WindowTime);
    }
}
