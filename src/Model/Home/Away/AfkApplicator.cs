/*
 * Turns a plan for the time away into changes of the world, one step at a time.
 * PopulateChangesToWorldState picks the step's length, lets each planned pet eat, work or rest,
 * then makes pets hungry and pings the workbenches. PostPopulateChangesToWorldState comes once
 * after the last step. Crafting and auto-repeat share one collector: its recipes are moved to the
 * state after each craft, while its resources pile up until the final report.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Data;

namespace Murvel.Model.Home;

/// <summary>Carries out the planner's decisions for one step of the time away, and keeps the totals in the run's state.</summary>
public sealed class AfkApplicator(World world)
{
    /// <summary>
    /// Lower bound in seconds for a planned step, so that a plan of nearly zero length still moves
    /// time on.
    /// </summary>
    private const double MinStep = 1;

    /// <summary>Seconds of a step in which there is nobody to plan for.</summary>
    private const double EmptyStep = 3600;

    /// <summary>Actions get this much more than the step, so that rounding leaves none of them just short of its end.</summary>
    private const double Overshoot = 0.01;

    /// <summary>
    /// Attached to a workbench only while that workbench is being updated, then detached again.
    /// </summary>
    private WorkbenchUpdateInfoCollector _collector = new();

    /// <summary>
    /// Advances the state by one step of at most timeToSimulateMax seconds; the caller repeats it
    /// with a new plan.
    /// </summary>
    public void PopulateChangesToWorldState(
        AfkSimulationStateData state, LocationModel location, MasterMindV2LocationIntegrationObject planner, double timeToSimulateMax)
    {
        var (plan, view) = (planner.AlgorithmForAfk, planner.PhantomWorldForAfk);
        // A plan of 0.2 seconds gives 1 second if it has fences and 3600 if it has none. The time
        // left caps both: with 500 seconds left, the empty plan gives 500.
        double step = Math.Min(
            plan is { ApplicableTime: < MinStep, Fences.Count: 0 } ? EmptyStep : Math.Max(plan.ApplicableTime, MinStep), timeToSimulateMax);
        location.Builder.ElectricitySystem?.UpdatePowerDistribution();
        // Must precede the fences, so that a meal begun in an earlier step is over before another
        // pet turns to the feeder.
        EndInterruptedMeals(plan, view);
        foreach (var fence in plan.Fences)
        {
            var pet = view.PhantomWorkers[fence.Source].Worker;
            if (fence.Idle || fence.WaitFeed)
                pet.CharacterModel.ActionApi.Clear();
            else if (fence.Feed)
                Feed(state, pet, view.Feeder, step);
            else if (fence.Target >= 0)
                Work(state, location, pet, view.PhantomObjects[fence.Target], step);
        }

        // Those who work far from home fend for themselves.
        foreach (var fence in plan.Fences)
        {
            // The sign of Target is tested first because a negative one can't index
            // PhantomObjects. Pets without a target, even those that eat, get hungry at the idle
            // rate.
            if (fence.Target < 0 || !view.PhantomObjects[fence.Target].IsRemote)
                GetHungry(state, view.PhantomWorkers[fence.Source].Worker, isWorking: fence.Target >= 0, step);
        }

        PingAutoRepeat(location, location.Builder.StorageInventories);
        foreach (var history in world.References.WorkbenchSystem.RemoteWorkbenchLocations)
        {
            // The home location was pinged just above, so it is skipped here. Remote workbenches
            // also draw on the home's storage.
            if (world.GlobalMap.FindLocation(history) is { } remote && remote != location)
                PingAutoRepeat(remote, location.Builder.StorageInventories);
        }

        world.BattlepassSystem.Update();
        world.Player.Pets.PetWorkers.MarkRegenCacheDirty();
        // Adds the bare step without Overshoot, so that the simulated time doesn't drift from the
        // time away.
        state.SimulatedTime += step;
    }

    /// <summary>What happens once for the whole absence: healing, the workers' experience and the reports.</summary>
    public void PostPopulateChangesToWorldState(AfkSimulationStateData state, double totalApplicableAfkTime)
    {
        var pets = world.Player.Pets;
        // Clears the actions and work that the last step left running, before healing and
        // experience are applied.
        ReleaseWorkers();
        if (!state.AfkHealRegenRestricted)
        {
            pets.Pets.TryRegenHealth(totalApplicableAfkTime);
            world.Player.RegenHealPlayerCharacter(totalApplicableAfkTime);
        }

        _collector.ResourcesGained.ForEach(world.Providers.Analytics.SendResourceGained);
        _collector.ResourcesSpend.ForEach(world.Providers.Analytics.SendResourceSpend);
        // A fresh collector keeps resources already reported from being sent again after another
        // absence.
        _collector = new();
        pets.PetWorkers.ApplyVipExperience(state.AfkTimeAmount);
        state.PostSimulationApplied = true;
    }

    /// <summary>Whoever comes home finds nobody in the middle of something.</summary>
    public void ReleaseWorkers()
    {
        foreach (var pet in world.Player.Pets.PetWorkers.WorkersList)
        {
            pet.CharacterModel.ActionApi.Clear();
            pet.Worker.SetCurrentWork(null, null);
        }
    }

    /// <summary>A pet whose workbench has nothing to do gets no decision at all. It must not keep the feeder from the others.</summary>
    private static void EndInterruptedMeals(MasterMindV2AlgorithmV2 plan, MasterMindV2PhantomWorld view)
    {
        // Takes the first fence that feeds. Without one the result is -1, which matches no worker,
        // so every meal is ended.
        int eater = plan.Fences.FindIndex(fence => fence.Feed) is var index and >= 0 ? plan.Fences[index].Source : -1;
        for (int i = 0; i < view.PhantomWorkers.Count; i++)
        {
            if (i != eater)
                view.PhantomWorkers[i].Worker.CharacterModel.ActionApi.EatActionApi.Finish();
        }
    }

    private static void Feed(AfkSimulationStateData state, PetModel pet, FeederBuildingModel? feeder, double step)
    {
        if (feeder is null || feeder.FeederState.FeederIsEmpty)
            return;

        var actions = pet.CharacterModel.ActionApi;
        var eating = actions.EatActionApi;
        double foodBefore = feeder.FeederState.FoodAmount;
        // A pet already at a feeder goes on with its meal; clearing its actions in each step would
        // start it anew.
        if (eating.CurrentFeeder is null)
        {
            actions.Clear();
            eating.Activate(feeder);
        }

        eating.Step(step + Overshoot, out bool finished);
        if (finished)
            eating.Finish();
        // Measured from the feeder's stock, not from the step: a fall from 10 to 7 adds 3.
        state.FoodConsumedFromFeeder += foodBefore - feeder.FeederState.FoodAmount;
    }

    private static void GetHungry(AfkSimulationStateData state, PetModel pet, bool isWorking, double step)
    {
        double hungerBefore = pet.Hunger.Amount;
        if (isWorking)
            pet.UpdateHungerWorkAfk(step + Overshoot);
        else
            pet.UpdateHungerIdleAfk(step + Overshoot);
        // After minus before, the reverse of the feeder's sum, as hunger grows: from 20 to 25 adds
        // 5.
        state.FoodSpentByWorkers += pet.Hunger.Amount - hungerBefore;
    }

    private static void TakeUp(PetModel pet, WorkTaskDescription task, BuildingModel building)
    {
        // The old action is cleared before the new job is set, and callers activate the new action
        // only afterwards.
        pet.CharacterModel.ActionApi.Clear();
        pet.Worker.SetCurrentWork(task, building);
    }

    private static void Construct(
        AfkSimulationStateData state, LocationModel location, PetModel pet, WorkTaskDescription task, BuildingModel site, double step)
    {
        var construction = pet.CharacterModel.ActionApi.ManualConstructionActionApi;
        // Read before the step, so that only the pet whose step completes the site lists it. A
        // second pet on the same site finds it done and adds nothing.
        bool wasUnderConstruction = site.IsUnderConstruction();
        if (construction.CurrentBuilding != site)
        {
            TakeUp(pet, task, site);
            construction.Activate(site, location);
        }

        construction.Step(step + Overshoot, out bool finished);
        if (finished)
            construction.Finish();
        // Counted per pet: two pets that build for 60 seconds add 120.
        state.TimeSpentOnConstruct += step;
        if (wasUnderConstruction && !site.IsUnderConstruction())
            state.ConstructedBuildings.Add(site.Description.Id);
    }

    /// <summary>
    /// A construction site takes precedence over crafting; a job with neither changes nothing.
    /// </summary>
    private void Work(AfkSimulationStateData state, LocationModel location, PetModel pet, in MasterMindV2PhantomObject job, double step)
    {
        if (job.Construct is { } site)
            Construct(state, location, pet, job.WorkTask, site, step);
        else if (job.CraftBuilding is { } building)
            Craft(state, location.Builder, pet, job.WorkTask, building, step);
    }

    private void Craft(
        AfkSimulationStateData state, IBuilderModel home, PetModel pet, WorkTaskDescription task, WorkbenchBuildingModel building,
        double step)
    {
        var craft = pet.CharacterModel.ActionApi.ManualCraftActionApi;
        var workbench = building.Workbench;
        workbench.SetUpdateInfoCollector(_collector);
        if (craft.CurrentBuilding != building)
        {
            TakeUp(pet, task, building);
            craft.Activate(building);

            // An entry that no update has set producing yet would lose the whole step.
            Update(workbench, home);
        }

        craft.Step(step + Overshoot, out bool finished);
        if (finished)
            craft.Finish();
        // Runs after the craft action has stepped and while the collector is still attached, so
        // that what this update yields is recorded.
        Update(workbench, home);
        workbench.SetUpdateInfoCollector(null);

        foreach (var (recipe, count) in _collector.RecipesCrafted)
        {
            // The recipe's id alone decides whether its count goes to the mined or the crafted
            // totals.
            var totals = world.References.Technologies.AfkMinedRecipeIds.Contains(recipe.Id) ? state.MinedRecipes : state.CraftedRecipes;
            totals[recipe.Id] = totals.GetValueOrDefault(recipe.Id) + count;
        }

        // Without this, the next craft would count these again: 3 and then 2 of a recipe would
        // total 8, not 5.
        _collector.RecipesCrafted.Clear();
        state.TimeSpentOnCraft += step;
    }

    private static void Update(BaseWorkbench workbench, IBuilderModel home)
    {
        if (!workbench.ShouldUpdateNow())
            return;

        workbench.UpdateTo(home.StorageInventories);
        // Power is shared out again because the update may have changed what the workbench is
        // doing.
        home.ElectricitySystem?.UpdatePowerDistribution();
    }

    private void PingAutoRepeat(LocationModel location, StorageInventories storage)
    {
        for (int i = 0; i < location.Buildings.Count; i++)
        {
            // Buildings without a RegularWorkbench are passed over.
            if (location.Buildings.Values[i] is not WorkbenchBuildingModel { Workbench: RegularWorkbench workbench })
                continue;

            workbench.SetUpdateInfoCollector(_collector);
            workbench.PingAutoRepeat(storage);
            workbench.SetUpdateInfoCollector(null);
        }
    }
}
