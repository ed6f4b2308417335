/*
 * Adds up purchases reported by the event bus while the counter is subscribed. The description
 * supplies the trader and the item filter, and its nested counter tests each purchase against them
 * before passing the amount on to the owner's progress. Nothing is caught up, so earlier purchases
 * don't count.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Buy items from a trader.</summary>
[TypeKey<Objective>("buy_from_trader")]
public sealed class BuyFromTraderObjective(RawNode node, References references) : ItemObjective(node, references)
{
    /// <summary>Empty for any trader.</summary>
    public string TraderId { get; } = node.GetString("trader_id");

    /// <summary>Changes nothing, since what was bought can't be told from what the player has.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(BuyFromTraderObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnBoughtFromTrader += OnBoughtFromTrader;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnBoughtFromTrader -= OnBoughtFromTrader;

        private void OnBoughtFromTrader(string traderId, string stackId, int amount)
        {
            // The amount bought is added, not the number of purchases: 3 items bought at progress
            // 2 ask the owner for 5.
            if ((objective.TraderId.Length == 0 || objective.TraderId == traderId) && objective.Matches(stackId, World)
                && CheckLocation())
                AddProgressAmount(amount);
        }
    }
}
