/*
 * Counts wanted items either as they are obtained or by how many the player owns, as
 * AutocompleteHasInStorage decides. Loot and taken stacks go straight to Tally, while gathering
 * passes through OnGather, which lets only the player's rewards on. In owning mode Tally and
 * OnStorageChanged recount, and CatchUp raises progress from storage; otherwise Tally adds the
 * amount of the event. The CheckRelationTo overloads tell which objects, creatures and buildings
 * can supply a wanted item.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Get items by gathering, looting or taking them; or else own them.</summary>
[TypeKey<Objective>("collect_stacks")]
public sealed class CollectStacksObjective(RawNode node, References references) : CraftableItemObjective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(CollectStacksObjective objective, IObjectiveOwner owner)
        : ResourceTreeCounter(objective, owner), IItemTally
    {
        protected override PinnedTargets Targets => PinnedTargets.ItemSources | PinnedTargets.Route;

        /// <summary>
        /// Kept after the first use, so that checks on everything near a walking player don't
        /// create a delegate each time.
        /// </summary>
        private Func<InventoryStackDescription, bool> IsWanted => field ??= objective.Filter.Check;

        public override void Subscribe(WorldEventBus bus)
        {
            base.Subscribe(bus);
            bus.OnGather += OnGather;
            bus.OnLoot += Tally;
            bus.OnInventoryStackTaken += Tally;
        }

        /// <summary>
        /// Mirrors Subscribe handler for handler; one left attached would go on tallying, and would
        /// tally twice after a new Subscribe.
        /// </summary>
        public override void Unsubscribe(WorldEventBus bus)
        {
            base.Unsubscribe(bus);
            bus.OnGather -= OnGather;
            bus.OnLoot -= Tally;
            bus.OnInventoryStackTaken -= Tally;
        }

        public override void CatchUp()
        {
            if (objective.AutocompleteHasInStorage)
                RaiseTo(objective.CountOwned(World));
        }

        public void Tally(string stackId, int amount)
        {
            if (!objective.Matches(stackId, World) || !CheckLocation())
                return;
            // When owning counts, the amount is ignored: the same item may also reach
            // OnStorageChanged, and adding it on top of a recount would count it twice.
            if (objective.AutocompleteHasInStorage)
                Recount();
            else
                AddProgressAmount(amount);
        }

        /// <summary>
        /// An object with its own loot needs no tool; one without it relates only if the player's
        /// character passes CheckTool.
        /// </summary>
        public override bool CheckRelationTo(ResourceObjectModel resourceObject) =>
            base.CheckRelationTo(resourceObject)
            || (CheckLocation() && ResourceTrackingHelper.Holds(resourceObject, IsWanted)
                && (resourceObject.Loot is not null || resourceObject.CheckTool(Player.Character)));

        public override bool CheckRelationTo(CharacterModel character) =>
            base.CheckRelationTo(character)
                || (CheckLocation() && ResourceTrackingHelper.CheckCharacter(character, IsWanted, World));

        /// <summary>
        /// The base check applies only while resources are needed; a workbench that makes a wanted
        /// item relates regardless of that, if the location fits.
        /// </summary>
        public override bool CheckRelationTo(BuildingModel building) =>
            (NeedResources && base.CheckRelationTo(building))
                || (CheckLocation() && building is WorkbenchBuildingModel workbench && Makes(workbench));

        /// <summary>
        /// Recipe is null unless the filter lists exactly one item that has a recipe, so a filter
        /// of two items passes null here.
        /// </summary>
        protected override ResourceTree? CreateTree() => CreateTree(objective.Recipe);

        protected override void OnStorageChanged()
        {
            base.OnStorageChanged();
            if (objective.AutocompleteHasInStorage)
                Recount();
        }

        /// <summary>A quest doesn't point at incubators and feeders.</summary>
        private bool Makes(WorkbenchBuildingModel building)
        {
            if (!IsTask && building is IncubatorBuildingModel)
                return false;

            var recipes = building.Workbench.Description.Recipes;
            for (var i = 0; i < recipes.Count; i++)
            {
                // One matching recipe is enough; for a quest, pet food recipes are passed over
                // even if their result matches.
                if ((IsTask || recipes[i].RecipeType != RecipeType.PetFood) && objective.Matches(recipes[i].ResultId, World))
                    return true;
            }

            return false;
        }

        private void OnGather(CharacterModel character, string resourceId, IRewardResult? reward)
        {
            if (character.IsPlayer)
                this.TallyItems(reward);
        }
    }
}
