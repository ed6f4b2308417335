/*
 * Adds up items from two events, gathering and looting. Loot goes straight to the tally, while a
 * gathering reward is first taken apart by TallyItems, which calls back for each item. Both end in
 * the same filter and location check.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Gather or loot items.</summary>
[TypeKey<Objective>("gather")]
public sealed class GatherObjective(RawNode node, References references) : ItemObjective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(GatherObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner), IItemTally
    {
        protected override PinnedTargets Targets => PinnedTargets.Route;

        public override void Subscribe(WorldEventBus bus)
        {
            bus.OnGather += OnGather;
            bus.OnLoot += Tally;
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            bus.OnGather -= OnGather;
            bus.OnLoot -= Tally;
        }

        public void Tally(string stackId, int amount)
        {
            if (objective.Matches(stackId, World) && CheckLocation())
                AddProgressAmount(amount);
        }

        private void OnGather(CharacterModel character, string resourceId, IRewardResult? reward)
        {
            // The explicit receiver is needed to call an extension method. A limited reward of 5
            // with 2 left over tallies 3, and null tallies nothing.
            if (character.IsPlayer)
                this.TallyItems(reward);
        }
    }
}
