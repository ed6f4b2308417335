/*
 * Counts opened eggs and shows a countdown while a wanted egg is being hatched at home. The
 * counter stores the end time of that egg, and IsTimer and RemainingTime compare it with the
 * clock. Events from queues, buildings, locations and opened eggs refresh the stored time, so it
 * has to be updated before anything that reports progress. CatchUp can further credit eggs that
 * are owned or queued.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Hatch eggs; shows the time left while one is in an incubator at home.</summary>
[TypeKey<Objective>("incubator_egg")]
public sealed class IncubatorEggObjective(RawNode node, References references) : ItemObjective(node, references)
{
    /// <summary>Eggs that the player owns count too.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    /// <summary>Eggs in incubators count too.</summary>
    public bool CompleteWhenQueued { get; } = node.GetBool("complete_when_queued");

    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(IncubatorEggObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        /// <summary>0 while no egg is on its way.</summary>
        private double _craftEndTs;

        public override bool IsTimer => _craftEndTs > World.TsNow.Now;

        /// <summary>
        /// The cast drops the fraction, so with 0.8 seconds left this is 0 while IsTimer is still
        /// true.
        /// </summary>
        public override int RemainingTime => (int)Math.Max(0, _craftEndTs - World.TsNow.Now);

        protected override PinnedTargets Targets => PinnedTargets.Building;

        /// <summary>
        /// Evaluated anew at each use, so buildings added or removed at home are taken into
        /// account.
        /// </summary>
        private IEnumerable<IncubatorWorkbench> Incubators =>
            World.GetHomeBuildings().OfType<WorkbenchBuildingModel>().Select(building => building.Workbench).OfType<IncubatorWorkbench>();

        public override void Subscribe(WorldEventBus bus)
        {
            bus.OnEggOpened += OnEggOpened;
            bus.OnCraftQueueChanged += Refresh;
            bus.OnEnterLocation += OnEnterLocation;
            bus.OnBuildingAdded += OnBuildingChanged;
            bus.OnBuildingRemoved += OnBuildingChanged;
            // An egg may be hatching already, and no event would announce it.
            UpdateCraftEndTimestamp();
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            bus.OnEggOpened -= OnEggOpened;
            bus.OnCraftQueueChanged -= Refresh;
            bus.OnEnterLocation -= OnEnterLocation;
            bus.OnBuildingAdded -= OnBuildingChanged;
            bus.OnBuildingRemoved -= OnBuildingChanged;
        }

        public override void CatchUp()
        {
            if (objective.AutocompleteHasInStorage)
                RaiseTo(objective.CountOwned(World));
            // The two counts are not added together: 2 eggs owned and 3 queued raise progress to 2
            // and then to 3, not to 5.
            if (objective.CompleteWhenQueued)
                RaiseTo(Incubators.Sum(incubator => incubator.CraftQueue.Count(item => IsWantedEgg(incubator, item))));
        }

        /// <summary>
        /// No building is pinned while the countdown runs; otherwise an incubator fits if one of
        /// its recipes yields a wanted egg.
        /// </summary>
        public override bool CheckRelationTo(BuildingModel building) =>
            !IsTimer && building is WorkbenchBuildingModel { Workbench: IncubatorWorkbench incubator }
            && incubator.Description.Recipes.Any(recipe => objective.Matches(recipe.ResultId, World));

        /// <summary>
        /// The queue holds only recipe ids, so the egg is found through the incubator's recipes; an
        /// unknown id passes null to Matches.
        /// </summary>
        private bool IsWantedEgg(IncubatorWorkbench incubator, CraftQueueItemData item) =>
            objective.Matches(incubator.Description.Recipes.FirstOrDefault(recipe => recipe.Id == item.RecipeId)?.ResultId, World);

        private void UpdateCraftEndTimestamp()
        {
            // Only the head of each queue is looked at, and the first incubator with a wanted egg
            // there is used.
            var active = Incubators.FirstOrDefault(incubator => incubator.CraftQueue is [var first, ..] && IsWantedEgg(incubator, first));
            // Stores a moment rather than a duration, so the countdown runs on without further
            // updates. At time 1000 with 60 seconds to go it is 1060; an incubator with output
            // waiting gives 0.
            _craftEndTs = active is null || active.HasOutput() ? 0 : World.TsNow.Now + active.CalculateFirstItemTimeToCraftEnd();
        }

        private void Refresh()
        {
            // Comes before the recount, which could otherwise report a timer that no longer holds.
            UpdateCraftEndTimestamp();
            Recount();
        }

        private void OnEnterLocation(LocationModel location) => Refresh();

        private void OnBuildingChanged(BuildingModel building)
        {
            // Other buildings cannot change the end time, so they are skipped.
            if (building is WorkbenchBuildingModel { Workbench: IncubatorWorkbench })
                UpdateCraftEndTimestamp();
        }

        private void OnEggOpened(PetEggDescription egg)
        {
            if (!objective.Matches(egg.Id, World) || !CheckLocation())
                return;
            // The opened egg may have been the one timed, so the timer is settled before progress
            // is added.
            UpdateCraftEndTimestamp();
            AddProgressAmount(1);
        }
    }
}
