/*
 * Counts rises in rank that the player makes through the codex. The counter applies one test,
 * Matches, both to the record named by an event and, when owned progress counts, to the whole
 * codex in CatchUp. Both paths thus agree on species, discovery and rank.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Raise the ranks of species in the codex.</summary>
[TypeKey<Objective>("codex_rank_up")]
public sealed class CodexRankUpObjective(RawNode node, References references) : Objective(node, references)
{
    /// <summary>Empty for any species.</summary>
    public IReadOnlyList<string> ProtoPetIds { get; } = node.GetIds<ProtoPetDescription>("proto_pet_ids");

    /// <summary>The lowest rank capacity that counts.</summary>
    public int Rank { get; } = node.GetInt("pet_rank");

    /// <summary>What the player already has counts too.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    protected override void CollectArguments(ObjectiveArguments arguments)
    {
        // The text names only the first species; an empty list adds no term.
        if (ProtoPetIds is [var id, ..])
            arguments.AddTerm("protoPetId", arguments.References.ProtoPets[id].PetSkin.SkinName);
    }

    private sealed class Counter(CodexRankUpObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnPetRankUpViaCodexBook += OnRankUp;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnPetRankUpViaCodexBook -= OnRankUp;

        public override void CatchUp()
        {
            if (objective.AutocompleteHasInStorage)
                RaiseTo(World.References.CodexBook.CodexPets.Values.Count(Matches));
        }

        /// <summary>
        /// A Rank of 0 or less skips the rank test, so any discovered record of an allowed species
        /// fits. With Rank 3, the record must also pass CheckRank for 3.
        /// </summary>
        private bool Matches(PetCodexRecordDescription record) =>
            objective.ProtoPetIds.Allows(record.ProtoPet.Id) && Player.Codex.Pets.CheckDiscovered(record)
            && (objective.Rank <= 0 || Player.Codex.Pets.CheckRank(record, objective.Rank));

        /// <summary>
        /// The rank passed in is not used: Matches asks the player's codex instead. A record that
        /// was counted before adds one again at its next rise.
        /// </summary>
        private void OnRankUp(PetCodexRecordDescription record, int rank)
        {
            if (Matches(record))
                AddProgressAmount(1);
        }
    }
}
