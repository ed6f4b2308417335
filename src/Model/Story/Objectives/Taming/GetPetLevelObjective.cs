/*
 * Counts pets that reach a target level, by two routes. A level-up event adds one for each fitting
 * level gained, while a rank-up, by merger or through the codex, compares progress with the number
 * of fitting pets owned. Both rest on the Matches override, which puts the level test in front of
 * the base filter.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Bring pets to a level. Each level gained from there on counts, and a recount counts the pets.</summary>
[TypeKey<Objective>("get_pet_level")]
public sealed class GetPetLevelObjective(RawNode node, References references) : PetObjective(node, references)
{
    public int PetTargetLevel { get; } = node.GetInt("pet_target_level");

    /// <summary>What the player already has counts too.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    public override bool Matches(PetModel pet, int level) => level >= PetTargetLevel && base.Matches(pet, level);

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    protected override void CollectArguments(ObjectiveArguments arguments)
    {
        base.CollectArguments(arguments);
        arguments.AddNumber("petTargetLevel", PetTargetLevel);
    }

    private sealed class Counter(GetPetLevelObjective objective, IObjectiveOwner owner) : MergerCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus)
        {
            bus.OnPetLevelUp += OnPetLevelUp;
            bus.OnPetRankUpViaMerger += OnRankUp;
            bus.OnPetRankUpViaCodexBook += OnRankUp;
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            bus.OnPetLevelUp -= OnPetLevelUp;
            bus.OnPetRankUpViaMerger -= OnRankUp;
            bus.OnPetRankUpViaCodexBook -= OnRankUp;
        }

        public override void CatchUp()
        {
            if (objective.AutocompleteHasInStorage)
                RaiseTo(objective.CountOwned(World));
        }

        /// <summary>
        /// The achieved level is passed on, so the test uses the level of this event. With a target
        /// of 10, reaching 9 adds nothing, and reaching 10 and then 11 adds two.
        /// </summary>
        private void OnPetLevelUp(PetModel pet, int achievedLevel)
        {
            if (objective.Matches(pet, achievedLevel))
                AddProgressAmount(1);
        }

        /// <summary>
        /// Typed as object so that one handler fits both rank-up events, whose first arguments are
        /// a pet and a codex record.
        /// </summary>
        private void OnRankUp(object ranked, int rank)
        {
            // A task without the flag ignores rank-ups. Max keeps progress from falling: 5 stays 5
            // with 3 pets owned, and becomes 7 with 7.
            if (!IsTask || objective.AutocompleteHasInStorage)
                SetProgressAmount(Math.Max(Progress, objective.CountOwned(World)));
        }
    }
}
