using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Gain pets, with the pin on wild ones. Pets that the player owns count only while the player is in the location.</summary>
[TypeKey<Objective>("catch")]
public sealed class CatchObjective(RawNode node, References references) : PetObjective(node, references)
{
    /// <summary>What the player already has counts too.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    /// <summary>Those caught since the player came to the location count too, if they are still the player's.</summary>
    public bool CountCaught { get; } = node.GetBool("count_caught");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(CatchObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        protected override PinnedTargets Targets => PinnedTargets.Character | PinnedTargets.Route;

        protected override IReadOnlyList<string> Detours => objective.LocationIds.Count == 0 ? Habitats : base.Detours;

        /// <summary>Where the codex says that the wanted species live.</summary>
        private List<string> Habitats => field ??=
        [
            .. from id in objective.Filter.Avatars.AvatarIds ?? []
               where World.References.Avatars[id].PetSkin is not null
               from place in World.References.CodexBook.CodexPets.GetValueOrDefault(World.References.Avatars[id].PetSkin!)?.View.Locations ?? []
               select place.Levels[0].Id,
        ];

        public override void Subscribe(WorldEventBus bus)
        {
            Pets.PetAdded += OnPetAdded;
            bus.OnEnterLocation += OnEnterLocation;
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            Pets.PetAdded -= OnPetAdded;
            bus.OnEnterLocation -= OnEnterLocation;
        }

        public override void CatchUp()
        {
            if (!IsAtLocation)
                return;
            if (objective.AutocompleteHasInStorage)
                RaiseTo(objective.CountOwned(World));
            else if (objective.CountCaught)
                RaiseTo(Pets.AllPets.Count(pet => Pets.CaughtHere.Contains(pet) && objective.Matches(pet)));
        }

        public override bool CheckRelationTo(CharacterModel character) =>
            IsAtLocation && objective.Filter.Check(character) && CreatureFilter.IsCatchTarget(character, World);

        public override bool CheckRelationTo(AvatarDescription kind) =>
            IsAtLocation && kind.PetSkin is not null && objective.Filter.Allows(kind);

        private void OnPetAdded(PetModel pet)
        {
            if (objective.Matches(pet) && IsAtLocation)
                Add(1);
        }

        private void OnEnterLocation(LocationModel location) => Recount();
    }
}
