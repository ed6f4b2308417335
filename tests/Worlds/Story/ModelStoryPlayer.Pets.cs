/*
 * Carries out the pet decisions of the base player through the model's own calls, and runs the
 * workers while time passes at home. Spend calls LetWorkersWork for every slice of time there,
 * which keeps one craft action per pet in _shifts. LeaveScene calls SendWorkersOff before it exits
 * the execution scope, so no shift outlives its scene. What costs gold goes through Pay before the
 * model call that it pays for.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Worlds.Story;

/// <content>Murvels, and the work that they do in a scene.</content>
public sealed partial class ModelStoryPlayer
{
    /// <summary>The share of its time that a worker spends at its place instead of walking or sleeping.</summary>
    private const double Diligence = 0.75;

    /// <summary>
    /// Filled when a worker is first seen, and emptied by SendWorkersOff, so a reload or a journey
    /// starts new actions.
    /// </summary>
    private readonly Dictionary<PetModel, ManualCraftActionApi> _shifts = [];

    protected override void TakeAlong(PetModel pet)
    {
        foreach (var carried in Test.Pocket.AllPets.ToList())
            Test.Pocket.TryRemoveFromPocket(carried);
        Test.Pocket.TrySetInPocketAndCurrentPet(pet);
    }

    protected override void Assign(PetModel worker, WorkbenchBuildingModel building)
    {
        // Out of the pocket first, then the other workers' bonds to the building are cleared, so
        // that this one takes the place alone.
        Test.Pocket.TryRemoveFromPocket(worker);
        Workers.ClearOtherWorkersBoundTo(building, worker);
        Workers.SetWorkerBoundWorkbench(worker, building);
    }

    protected override void Retire(PetModel worker) => Workers.ClearBoundWorkbench(worker);

    protected override void Fill(WorkbenchBuildingModel feeder, string food, int amount) =>
        ((PetFeederWorkbench)feeder.Workbench).AddFood(Home, feeder.Workbench.Description.Recipes.First(recipe => recipe.ResultId == food), amount);

    protected override bool GiveEssence(PetModel pet, int level)
    {
        var leveling = Player.Pets.PetLeveling;
        // One essence at a time, so that feeding stops at the wanted level. True means that some
        // experience was gained, even if the essence ran out before that level.
        double before = pet.Exp;
        while (pet.Level < level && leveling.GiveEssence(pet, 1, Storage))
            continue;
        return pet.Exp > before;
    }

    protected override void RankUp(PetModel pet)
    {
        // Pay throws when the gold falls short, so the rank isn't raised without payment.
        Pay(Player.Pets.PetsMerge.GetRankUpCost(pet), "pet_rank_up", pet.PetInstanceId, new RawNode
        {
            ["rarity"] = pet.AvatarDescription.Ranks!.Id, ["current_rank_id"] = $"{pet.Rank}", ["next_rank_id"] = $"{pet.Rank + 1}",
        });
        Player.Pets.PetsMerge.RankUp(pet, pet.Rank + 1);
    }

    protected override void Recycle(PetModel pet) => Pets.Recycle(pet);

    protected override void Learn(MasteryAbilityDescription ability)
    {
        var (mastery, cost) = (Player.MasteryAbilities, new MasteryAbilityLevelUpCost());
        mastery.PopulateAbilityLevelUpCost(ability, cost);
        // Read before LevelUp, since both the booked request and LevelUp need the level that is
        // being left.
        int level = mastery.GetAbilityLevel(ability);
        Pay(cost.GoldCost, "mastery_ability", ability.Id, new RawNode
        {
            ["mastery_ability_id"] = ability.Id, ["current_level"] = $"{level}", ["next_level"] = $"{level + 1}",
        });
        mastery.LevelUp(ability, level);
    }

    /// <summary>What the workers' behaviour trees do at home.</summary>
    private void LetWorkersWork(double dt)
    {
        // The scene shares the power out again whenever a generator's worker comes or goes.
        Test.Builder.ElectricitySystem!.UpdatePowerDistribution();
        foreach (var pet in Test.Workers.WorkersList)
        {
            // The meal is stepped by 3600 at once without advancing the clock. IsHungry is asked
            // again below, so a pet that has eaten can work in this same slice.
            if (pet.IsHungry && Home.Buildings.Get<FeederBuildingModel>().FirstOrDefault() is { FeederState.FeederIsEmpty: false } feeder)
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
            // Null takes an idle, unbound or hungry worker off its bench, but its action stays for
            // later.
            shift.SetBuilding(works ? building : null);
            if (!works)
                continue;

            // With a dt of 1, both the craft and the hunger advance by 0.75.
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
}
