/*
 * Steers a pet by repeated checks of its horizontal distance from the owner. Inside the ring it is
 * left alone; too near or too far, it gets a destination and walks there between checks. It stops
 * when the owner is no longer active in the battle, and on Dispose.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Company;

/// <summary>Keeps another player's pet in a ring around its owner, on the side where it is. Lengths are metres.</summary>
public sealed class NetworkPetBehaviour(BattleController battle, CharacterModel owner, CharacterModel pet)
{
    private const float SpeedModifier = 1;
    private const float FollowRadius = 2;
    private const float InsideRange = 1.5f;
    private const float OutsideRange = 1;

    public void Update()
    {
        if (!battle.TryGetActiveCharacterController(pet, out var view))
            return;

        if (!battle.CheckCharacterIsActiveInBattle(owner))
        {
            Stop();
            return;
        }

        var radius = owner.AvatarDescription.Radius;
        var follow = radius + FollowRadius;
        // With an owner radius of 0.5, follow is 2.5, so the ring reaches from 1 to 3.5.
        var isInside = pet.Position.IsInRangeXZ(owner.Position, follow - InsideRange);
        var isNear = pet.Position.IsInRangeXZ(owner.Position, follow + OutsideRange);
        if (isNear && !isInside)
            return;

        var away = pet.Position - owner.Position;
        // Normalizing a zero vector gives NaN, so a pet within 0.1 of its owner takes a fixed
        // side.
        var side = away.LengthSquared() < 0.01f ? Vector3.UnitX : Vector3.Normalize(away);
        if (!isNear && view.CurrentMetronome is null)
        {
            ClientPlayerNetwork.PutAt(pet, battle.Manager.PathfindingManager.SnapOnNavMesh(owner.Position + (side * FollowRadius)));
            return;
        }

        // The offset is counted from the owner. In the example a pet too near is sent out to 3 and
        // one too far is called in to 2, both inside the ring.
        pet.Movement.SetDestination(owner, SpeedModifier, side * (isNear ? follow + 0.5f : FollowRadius), radius + 0.1f);
    }

    public void Dispose() => Stop();

    private void Stop()
    {
        if (pet.Movement.Destination is not null)
            pet.Movement.Reset();
    }
}
