/*
 * Gives a remote player at most one pet, keyed by the owner's uid hash in two collections that are
 * filled and emptied together: the pet's model and the behaviour that makes it follow. A removed
 * pet leaves both at once but waits in a pending list, and so stays in the location until its
 * despawn effect has ended. The frame update drains that list, while the metronome item at the end
 * drives the following.
 */
using System.Numerics;
using Murvel.Client.Pets;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Network.Presence;

namespace Murvel.Client.Company;

/// <content>The other players' pets.</content>
public sealed partial class ClientPlayerNetwork
{
    private readonly Dictionary<int, CharacterModel> _petCache = [];
    private readonly OrderedDictionary<int, NetworkPetBehaviour> _petBehaviours = [];
    private readonly List<PendingPetDespawn> _pendingPetDespawns = [];
    private readonly NetworkBehavioursMetronomeItem _behavioursMetronomeItem;

    /// <param name="pet">None if it was put away.</param>
    public void ChangePet(int uidHash, PetCharacter? pet)
    {
        if (GetCharacter(uidHash) is not { } owner)
            return;

        // Removing first also covers a null pet: CreatePet then returns at its first check and the
        // owner is left without one.
        RemovePet(uidHash);
        CreatePet(uidHash, owner, pet);
    }

    private void CreatePet(int uidHash, CharacterModel owner, PetCharacter? description)
    {
        // A null description, an empty avatar id and an id missing from the references all end
        // here, before anything is created.
        if (description is not { AvatarId.Length: > 0 } || !World.References.Avatars.TryGetValue(description.AvatarId, out var avatar))
            return;

        var pet = Battle.Location.CreateCharacter(new CharacterSettingsProvider
        {
            World = World,
            Location = Battle.Location,
            AvatarDescription = avatar,
            Position = owner.Position + Vector3.UnitX,
            CustomBehaviour = Description.PetBehaviour,
            MemberUid = $"{uidHash}_pet",
            LootDroppingSuppression = true,
            NetSerialization = true,
        });
        if (pet is null)
            return;

        pet.Inventories.ClearCells();
        pet.NetworkModel.SetIsPet(true);
        pet.SetName(description.Name);
        pet.States.Agro.Activate();
        pet.States.Wounded.Set(description.IsWounded);
        owner.Taming.AddDefender(pet, skipWisdomCost: true);
        // Add throws on a key already present, so no pet may be left under this id. ChangePet
        // removes the old one first, and Spawn only gets here for an id without a character.
        _petCache.Add(uidHash, pet);
        _petBehaviours.Add(uidHash, new NetworkPetBehaviour(Battle, owner, pet));
        pet.ApplyBallEffect(World.References.BuiltinStatusEffectTypes.SpawnCatchingBall);
    }

    /// <summary>It is still seen while it goes into its ball.</summary>
    private void RemovePet(int uidHash)
    {
        if (_petBehaviours.Remove(uidHash, out var behaviour))
            behaviour.Dispose();
        if (!_petCache.Remove(uidHash, out var pet))
            return;

        var effect = pet.ApplyBallEffect(World.References.BuiltinStatusEffectTypes.DespawnCatchingBall);
        _pendingPetDespawns.Add(new PendingPetDespawn(pet, effect));
    }

    private void UpdatePendingPetDespawns()
    {
        // Runs backwards so that RemoveAt shifts only entries already visited: of three, removing
        // index 1 moves the last one down, and the loop goes on to 0.
        for (var i = _pendingPetDespawns.Count - 1; i >= 0; i--)
        {
            var (pet, effect) = _pendingPetDespawns[i];
            // A null effect doesn't match the pattern, so a pet without one is removed on the next
            // pass.
            if (effect is { IsActive: true })
                continue;

            _pendingPetDespawns.RemoveAt(i);
            RemoveFromLocation(pet);
        }
    }

    private void ClearPets()
    {
        foreach (var behaviour in _petBehaviours.Values)
            behaviour.Dispose();
        _petBehaviours.Clear();
        // Pets still in their despawn effect go too, without waiting for it. Concat is lazy, so
        // both collections must stay filled until the loop is over.
        foreach (var pet in _pendingPetDespawns.Select(static despawn => despawn.Model).Concat(_petCache.Values))
            RemoveFromLocation(pet);
        _pendingPetDespawns.Clear();
        _petCache.Clear();
    }

    private void MetronomeUpdateBehaviours()
    {
        for (var i = 0; i < _petBehaviours.Count; i++)
            _petBehaviours.GetAt(i).Value.Update();
    }

    private readonly record struct PendingPetDespawn(CharacterModel Model, StatusEffect? DespawnEffect);

    /// <summary>Once a second is enough: in between a pet walks by itself.</summary>
    private sealed class NetworkBehavioursMetronomeItem(ClientPlayerNetwork network) : MetronomeItem
    {
        public override void Tick(double period) => network.MetronomeUpdateBehaviours();
    }
}
