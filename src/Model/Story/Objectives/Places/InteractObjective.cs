/*
 * Counts uses reported by the bus, at most one between two location entries. The same check
 * decides whether a use counts and whether a use target is pointed at, so the pointer goes away
 * once the stay's use is spent. Quests point at buildings instead, by a separate test that has no
 * part in the counting.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Use something or someone; one use counts for each stay in a location.</summary>
[TypeKey<Objective>("interact")]
public sealed class InteractObjective(RawNode node, References references) : Objective(node, references), IUseTargetObjective
{
    /// <summary>Empty for anything.</summary>
    public string UseTargetId { get; } = node.GetString("use_target_id");

    /// <summary>What a pinned quest points at, also while it is still a lower tier.</summary>
    public IReadOnlyList<string> BuildingIds { get; } = node.GetIds<BuildingDescription>("furniture_ids");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(InteractObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        /// <summary>
        /// Starts false, so a use counts even before the first location entry this counter hears.
        /// </summary>
        private bool _alreadyInteractedOnCurrentLocation;

        protected override PinnedTargets Targets => PinnedTargets.Route | (IsTask ? PinnedTargets.UseTarget : PinnedTargets.Building);

        public override void Subscribe(WorldEventBus bus)
        {
            bus.OnInteract += OnInteract;
            bus.OnEnterLocation += OnEnterLocation;
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            bus.OnInteract -= OnInteract;
            bus.OnEnterLocation -= OnEnterLocation;
        }

        public override bool CheckRelationTo(string useTargetId) =>
            !_alreadyInteractedOnCurrentLocation && (objective.UseTargetId.Length == 0 || objective.UseTargetId == useTargetId)
                && CheckLocation();

        /// <summary>
        /// Looks from the building's own tier upwards: if only tier 3 is listed, a building at tier
        /// 1 matches, but one at tier 4 doesn't.
        /// </summary>
        public override bool CheckRelationTo(BuildingModel building) =>
            building.Description.GetLaterTiers().Prepend(building.Description).Any(tier => objective.BuildingIds.Contains(tier.Id));

        private void OnInteract(string useTargetId)
        {
            if (!CheckRelationTo(useTargetId))
                return;
            // Set before the progress is added, so that code run by that change already sees the
            // use as spent.
            _alreadyInteractedOnCurrentLocation = true;
            AddProgressAmount(1);
        }

        private void OnEnterLocation(LocationModel location) => _alreadyInteractedOnCurrentLocation = false;
    }
}
