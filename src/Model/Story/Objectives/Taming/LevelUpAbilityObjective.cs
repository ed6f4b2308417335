/*
 * Counts levels gained in the listed mastery abilities. The counter adds one for each level-up of
 * an allowed ability and then runs CatchUp, which, if earlier levels count, raises progress to the
 * sum of the levels held.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Raise mastery abilities.</summary>
[TypeKey<Objective>("level_up_ability")]
public sealed class LevelUpAbilityObjective(RawNode node, References references) : Objective(node, references)
{
    /// <summary>Empty for any.</summary>
    public IReadOnlyList<string> AbilityIds { get; } = node.GetIds<MasteryAbilityDescription>("ability_ids");

    /// <summary>What the player already has counts too.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(LevelUpAbilityObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnLevelUpAbility += OnLevelUpAbility;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnLevelUpAbility -= OnLevelUpAbility;

        public override void CatchUp()
        {
            // Adds up levels, not abilities: two allowed abilities at levels 2 and 3 give 5.
            if (objective.AutocompleteHasInStorage)
                RaiseTo(Player.MasteryAbilities.GetAbilityLevels().Where(held => objective.AbilityIds.Allows(held.Key.Id))
                    .Sum(held => held.Value));
        }

        private void OnLevelUpAbility(MasteryAbilityDescription ability)
        {
            if (!objective.AbilityIds.Allows(ability.Id))
                return;
            AddProgressAmount(1);
            // Follows the added level so that held levels can lift progress further. From progress
            // 1, a level-up makes 2; with the flag set and levels summing to 5, it is raised to 5.
            CatchUp();
        }
    }
}
