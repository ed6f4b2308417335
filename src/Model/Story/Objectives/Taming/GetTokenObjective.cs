/*
 * Counts mastery tokens of the listed kinds by amount, not by number of events. The counter adds
 * what each event brings and then runs CatchUp, which, if owned tokens count, raises progress to
 * the total held.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Get mastery tokens.</summary>
[TypeKey<Objective>("get_token")]
public sealed class GetTokenObjective(RawNode node, References references) : Objective(node, references)
{
    /// <summary>Empty for any.</summary>
    public IReadOnlyList<string> TokenIds { get; } = node.GetIds<MasteryTokenDescription>("token_ids");

    /// <summary>What the player already has counts too.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(GetTokenObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnMasteryTokenAdded += OnMasteryTokenAdded;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnMasteryTokenAdded -= OnMasteryTokenAdded;

        public override void CatchUp()
        {
            // Sums the amounts held over the allowed kinds: 2 of one and 3 of another give 5.
            if (objective.AutocompleteHasInStorage)
                RaiseTo(Player.MasteryTokens.GetTokens().Where(held => objective.TokenIds.Allows(held.Key.Id)).Sum(held => held.Value));
        }

        private void OnMasteryTokenAdded(MasteryTokenDescription token, int amount)
        {
            if (!objective.TokenIds.Allows(token.Id))
                return;
            AddProgressAmount(amount);
            // Runs after the gain is added. From progress 2, a gain of 3 makes 5; if the flag is
            // set and 8 are held, the counter is then raised to 8.
            CatchUp();
        }
    }
}
