/*
 * Counts buildings put up towards a goal and works out which materials they still need. The
 * objective holds the listed buildings, and its Counter takes progress from CatchUp and
 * OnBuildingAdded, both judged by Counts. The resource tree starts from one recipe: CreateTree
 * picks it, CountOwned sets the root from progress and the ingredients from storage, and
 * BookDeposits adds what has gone into earlier tiers. Booking has to come after counting, because
 * a recount overwrites the amounts it adds to.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Put up buildings; a higher tier of a listed one counts too.</summary>
[TypeKey<Objective>("build")]
public sealed class BuildObjective(RawNode node, References references) : Objective(node, references)
{
    /// <summary>A quest asks for the first only.</summary>
    public IReadOnlyList<BuildingDescription> Buildings { get; } =
        node.GetStringList("furniture_ids") is { Count: > 0 } ids
            ? ids.ConvertAll(id => references.Buildings[id])
            : throw new InvalidDataException("\"furniture_ids\" must name a building");

    /// <summary>
    /// The recipe, the deposits and the text arguments go by this one, even for a task, which
    /// accepts the whole list as progress.
    /// </summary>
    public BuildingDescription Building => Buildings[0];

    /// <summary>A quest also counts what stands already; a task always does.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    protected override void CollectArguments(ObjectiveArguments arguments)
    {
        // The name is that of the first tier in the upgrade list, or the building's own if the
        // list is empty; the tier is sent one higher, so 0 reads as 1.
        arguments.AddTerm("furnitureId", (Building.UpgradeList is [var root, ..] ? root : Building).View.Name);
        arguments.AddNumber("tier", Building.Tier + 1);
    }

    private sealed class Counter(BuildObjective objective, IObjectiveOwner owner) : ResourceTreeCounter(objective, owner)
    {
        public override bool EnumerateAllLocation => true;

        /// <summary>Those around the player, and those at home.</summary>
        private IEnumerable<BuildingModel> Buildings =>
            new[] { World.GlobalMap.Current, World.GlobalMap.GetHomeLocation() }.OfType<LocationModel>().Distinct()
                .SelectMany(static location => location.Buildings.Values);

        public override void Subscribe(WorldEventBus bus)
        {
            base.Subscribe(bus);
            bus.OnBuildingAdded += OnBuildingAdded;
            bus.OnCraftCompleted += OnCraftCompleted;
            bus.OnBuildingCollectionChanged += MarkConditionsDirty;
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            base.Unsubscribe(bus);
            bus.OnBuildingAdded -= OnBuildingAdded;
            bus.OnCraftCompleted -= OnCraftCompleted;
            bus.OnBuildingCollectionChanged -= MarkConditionsDirty;
        }

        public override void CatchUp()
        {
            // Looks only at the player's current location, while the Buildings property adds home;
            // with no current location the count is 0.
            if (IsTask || objective.AutocompleteHasInStorage)
                RaiseTo(World.GlobalMap.Current?.Buildings.Values.Count(building => Counts(building.Description)) ?? 0);
        }

        /// <summary>First the workbenches that make what is missing, then the buildings that can be raised to the tier.</summary>
        public override bool CheckRelationTo(BuildingModel building) => NeedResources
            ? base.CheckRelationTo(building)
            : !Counts(building.Description) && building.Description.GetLaterTiers().Any(Counts);

        protected override ResourceTree? CreateTree()
        {
            var building = objective.Building;
            // A quest tries the building's own recipe first. A task, or a quest whose building has
            // none, takes the first entry of the same tier that has a recipe.
            var recipe = (IsTask ? null : building.BuildRecipe)
                ?? building.UpgradeList.FirstOrDefault(tier => tier.Tier == building.Tier && tier.BuildRecipe is not null)?.BuildRecipe;
            return recipe is { Ingredients.Count: > 0 } ? CreateTree(recipe) : null;
        }

        /// <summary>
        /// The root holds finished buildings, not stored items, so ingredients are needed only for
        /// the rest: with 1 of 3 built and 4 planks to each, the planks' need is (3 - 1) * 4 = 8.
        /// </summary>
        protected override void CountOwned(ResourceNode root, StorageInventories storage) =>
            root.UpdateCurrentAmount(Progress, Amount, storage, ContainersAtTarget);

        protected override bool BookDeposits(ResourceNode root)
        {
            bool isUnderConstruction = false;
            foreach (var building in Buildings)
            {
                // IsLaterTierOf is strict, so the wanted tier itself is skipped here along with
                // higher ones; those count as progress instead.
                if (!objective.Building.IsLaterTierOf(building.Description))
                    continue;
                // With a collection, what it holds so far is booked; without one, the full recipe
                // of the standing tier is. If 8 planks are needed, 3 are stored and 4 are booked,
                // 1 is missing.
                var paid = building.Collection?.Amounts ?? building.Description.BuildRecipe?.Ingredients;
                foreach ((string stackId, int amount) in paid ?? Enumerable.Empty<KeyValuePair<string, int>>())
                    root.RegisterStackId(stackId, amount, isLocked: false);
                // A collection that isn't filled yet leaves the flag as it was; a filled one, or
                // none at all, sets it.
                isUnderConstruction |= building.Collection?.IsFilled() ?? true;
            }
            return isUnderConstruction;
        }

        private bool Counts(BuildingDescription building)
        {
            // A quest compares with the first building only, a task with each. For tiers A, B, C
            // and a wanted B, both B and C count but A doesn't.
            for (int i = 0; i < (IsTask ? objective.Buildings.Count : 1); i++)
            {
                if (building == objective.Buildings[i] || building.IsLaterTierOf(objective.Buildings[i]))
                    return true;
            }
            return false;
        }

        private void OnCraftCompleted(string recipeId, int amount) => MarkConditionsDirty();

        /// <summary>Any new building may change the lines, so the owner hears of each.</summary>
        private void OnBuildingAdded(BuildingModel building)
        {
            MarkConditionsDirty();
            AddProgressAmount(Counts(building.Description) ? 1 : 0);
        }
    }
}
