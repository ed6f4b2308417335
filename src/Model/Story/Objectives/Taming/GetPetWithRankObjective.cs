/*
 * Tracks how many pets of a wanted rank the player owns. Progress is not added up event by event:
 * after a matching merger, and in CatchUp, the owned pets are counted anew and the counter follows
 * that number. The Matches override decides what fits, and calls the stricter base test only when
 * shiny pets are demanded.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Own pets of a rank. A task always follows their number; a quest keeps the highest.</summary>
[TypeKey<Objective>("get_pet_with_rank")]
public sealed class GetPetWithRankObjective(RawNode node, References references) : PetObjective(node, references)
{
    /// <summary>What the player already has counts too.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    /// <summary>Here "is_shiny": false accepts shiny pets too.</summary>
    public override bool Matches(PetModel pet, int level) =>
        Filter.IsShiny == true ? base.Matches(pet, level) : Filter.CheckKind(pet.CharacterModel, level) && MatchesPet(pet);

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    protected override void CollectArguments(ObjectiveArguments arguments)
    {
        base.CollectArguments(arguments);
        // Runs after the base method, since TryAdd fills the token only if the base has not set
        // it.
        arguments.Tokens.TryAdd("protoPetId", string.Empty);
    }

    private sealed class Counter(GetPetWithRankObjective objective, IObjectiveOwner owner) : MergerCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnPetRankUpViaMerger += OnRankUp;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnPetRankUpViaMerger -= OnRankUp;

        public override void CatchUp()
        {
            // A quest without the flag does not count here and waits for its first matching
            // rank-up.
            if (IsTask || objective.AutocompleteHasInStorage)
                Follow(objective.CountOwned(World));
        }

        private void OnRankUp(PetModel pet, int rank)
        {
            if (!objective.Matches(pet))
                return;
            Follow(objective.CountOwned(World));
            // Told last, so that the owner sees the progress that Follow has just set.
            Owner.OnCounted();
        }
    }
}
