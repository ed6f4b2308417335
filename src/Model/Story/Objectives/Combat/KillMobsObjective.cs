/*
 * Counts defeated creatures from up to three sources: kill events, pets that join the player and
 * bodies already lying in the location. The last two need KillOrCatchPet and CountDeads. All three
 * go through the same creature filter and CheckLocation, but only kills are tested for the weapon.
 * The counter's _areDeadCounted ties the look at the bodies to one stay and is cleared on entering
 * a location.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Have creatures defeated, by whoever strikes the last blow.</summary>
[TypeKey<Objective>("kill_mobs")]
public sealed class KillMobsObjective(RawNode node, References references) : Objective(node, references)
{
    public CreatureFilter Filter { get; } = new(node, references);

    public WeaponFilter Weapons { get; } = new(node);

    /// <summary>A creature that joins the player's pets counts too.</summary>
    public bool KillOrCatchPet { get; } = node.GetBool("kill_or_catch_pet");

    /// <summary>Bodies that lie in the location count too.</summary>
    public bool CountDeads { get; } = node.GetBool("count_deads");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    protected override void CollectArguments(ObjectiveArguments arguments) => arguments.CollectAvatarFilterArguments(Filter.Avatars);

    private sealed class Counter(KillMobsObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        /// <summary>
        /// True once the bodies of the current stay have been counted.
        /// </summary>
        private bool _areDeadCounted;

        protected override PinnedTargets Targets => PinnedTargets.Character | PinnedTargets.Route;

        public override void Subscribe(WorldEventBus bus)
        {
            bus.OnKill += OnKill;
            bus.OnEnterLocation += OnEnterLocation;
            Pets.PetAdded += OnPetAdded;
        }

        /// <summary>
        /// Must mirror Subscribe, including the event on Pets, which is not part of the bus; one
        /// left out would go on adding progress.
        /// </summary>
        public override void Unsubscribe(WorldEventBus bus)
        {
            bus.OnKill -= OnKill;
            bus.OnEnterLocation -= OnEnterLocation;
            Pets.PetAdded -= OnPetAdded;
        }

        /// <summary>Looks at the bodies once a stay, since they don't tell with which weapon they were made.</summary>
        public override void CatchUp()
        {
            if (!objective.CountDeads || _areDeadCounted || !CheckLocation() || World.GlobalMap.Current is not { } location)
                return;
            // Set only after every condition has passed, so a call that comes before the location
            // is ready doesn't use up the one look of the stay.
            _areDeadCounted = true;
            RaiseTo(location.Characters.GetValues().Count(character => character.IsDead && objective.Filter.Check(character)));
        }

        /// <summary>
        /// IsWild leaves out the dead, pets and friends. An immortal creature can't be killed, so
        /// it is a target only when catching counts and it can be caught.
        /// </summary>
        public override bool CheckRelationTo(CharacterModel character) =>
            CheckLocation() && objective.Filter.Check(character) && CreatureFilter.IsWild(character, World)
            && (!character.Immortal.IsImmortal || (objective.KillOrCatchPet && CreatureFilter.IsCatchable(character)));

        private void OnKill(CharacterModel victim, WeaponDescription? weapon, string? lastAvatarId)
        {
            // A kill that comes without a lastAvatarId is not counted, whatever the filters say.
            if (!string.IsNullOrEmpty(lastAvatarId) && objective.Filter.Check(victim) && objective.Weapons.CheckWeapon(weapon)
                && CheckLocation())
                AddProgressAmount(1);
        }

        private void OnPetAdded(PetModel pet)
        {
            // Checks the level of the pet, not that of its character. No weapon is involved, so a
            // weapon filter doesn't keep a catch from counting.
            if (objective.KillOrCatchPet && objective.Filter.Check(pet.CharacterModel, pet.Level) && CheckLocation())
                AddProgressAmount(1);
        }

        private void OnEnterLocation(LocationModel location)
        {
            // Cleared before Recount, since CatchUp would otherwise still take the bodies as
            // counted and skip those of the new location.
            _areDeadCounted = false;
            Recount();
        }
    }
}
