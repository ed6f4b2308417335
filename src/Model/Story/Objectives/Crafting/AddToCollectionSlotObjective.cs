/*
 * Follows one collection at home and turns items put into it into progress. Subscribe finds the
 * home's buildings and the higher tiers of the site, then WatchCollection attaches to the
 * collection, and does so again when a location is entered or a building added. Item changes add
 * to progress, while a new building makes it be worked out afresh. Once the collection is gone and
 * a higher tier stands in its place, the objective counts as met.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Put an item into the collection of a building at home. A building that is past the collection completes it.</summary>
[TypeKey<Objective>("add_to_collection_slot")]
public sealed class AddToCollectionSlotObjective(RawNode node, References references) : Objective(node, references)
{
    public string CollectionId { get; } = node.GetId<BuildingDescription>("collection_id");

    /// <summary>
    /// Only the first id of the list is used. With an empty list this is null, and no item change
    /// matches.
    /// </summary>
    public string? StackId { get; } = node.GetIds<InventoryStackDescription>("stack_ids").FirstOrDefault();

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(AddToCollectionSlotObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        /// <summary>
        /// Kept so that Unsubscribe detaches from the very object that Subscribe attached to, and
        /// null while not subscribed, which also makes IsMet false.
        /// </summary>
        private LocationBuildings? _home;
        /// <summary>
        /// Null while home has no building with the collection, either because it is not built yet
        /// or because it has moved past it; HasHigherTier tells the two apart.
        /// </summary>
        private BuildingCollection? _collection;

        /// <summary>What the building with the collection turns into.</summary>
        private List<BuildingDescription> _higherTiers = [];

        /// <summary>The building may have been past the collection before anybody asked.</summary>
        public override bool IsMet => _collection is null && HasHigherTier();

        public override void Subscribe(WorldEventBus bus)
        {
            _home = World.GlobalMap.GetHomeLocation()?.Buildings;
            _home?.Added += OnBuildingAdded;
            bus.OnEnterLocation += OnEnterLocation;
            _higherTiers = FindHigherTiers();
            // Comes after _home is set, because the collection is searched for there.
            WatchCollection();
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            _home?.Added -= OnBuildingAdded;
            _home = null;
            bus.OnEnterLocation -= OnEnterLocation;
            // With _home already null this only detaches the handler and leaves _collection null.
            WatchCollection();
        }

        private void WatchCollection()
        {
            // Detaches from the old collection before looking again. Without this, finding the
            // same one twice would attach the handler twice and count each item double.
            _collection?.CollectionItemChanged -= OnCollectionItemChanged;
            _collection = _home?.FindCollectionModelOnLocation(objective.CollectionId)?.Collection;
            _collection?.CollectionItemChanged += OnCollectionItemChanged;
        }

        private void OnEnterLocation(LocationModel location) => WatchCollection();

        private void OnCollectionItemChanged(BuildingCollection collection, string stackId, int oldAmount, int newAmount)
        {
            // Only additions count: a change from 2 to 5 adds 3, and one from 5 to 3 adds 0 and
            // takes nothing back.
            if (stackId == objective.StackId)
                AddProgressAmount(Math.Max(0, newAmount - oldAmount));
        }

        private void OnBuildingAdded(BuildingModel building)
        {
            WatchCollection();
            // Without the collection, a higher tier means all of Amount and otherwise 0; a
            // completed collection also means Amount. Else progress follows what the collection
            // still asks for: with Amount 10 and 4 required it becomes 6, but a Progress of 8
            // stays 8.
            SetProgressAmount(_collection switch
            {
                null => HasHigherTier() ? Amount : 0,
                { IsCompleted: true } => Amount,
                _ => Math.Max(Progress, Amount - _collection.GetStackRequiredAmount(objective.StackId ?? string.Empty)),
            });
        }

        private bool HasHigherTier() => _home?.Values.Any(building => _higherTiers.Contains(building.Description)) == true;

        /// <summary>
        /// Finds the tiers from the design data alone, so it doesn't matter what stands at home. An
        /// empty list means that no building can complete the objective by being past the
        /// collection.
        /// </summary>
        private List<BuildingDescription> FindHigherTiers()
        {
            var buildings = World.References.Buildings.Values;
            if (buildings.FirstOrDefault(building => building.Collection?.Id == objective.CollectionId) is not { } site)
                return [];
            // A site without a sub type of its own borrows that of its next tier; with neither,
            // its line of buildings can't be told and an error is logged.
            string? subType = site.SubType.Length > 0 ? site.SubType : site.NextTier?.SubType;
            if (string.IsNullOrEmpty(subType))
            {
                string? taskId = (Owner as BattlepassTaskHandler)?.TaskModel.Description.Id;
                string task = taskId is null ? string.Empty : $" for battlepass task \"{taskId}\"";
                GameLog.Error($"Could not get sub type for collection \"{objective.CollectionId}\"{task}");
                return [];
            }
            // An equal tier counts too, as long as it is another building: for a site of tier 1,
            // others of the same sub type with tier 1, 2 or 3 match and one with tier 0 doesn't.
            return [.. buildings.Where(other => other != site && other.SubType == subType && other.Tier >= site.Tier)];
        }
    }
}
