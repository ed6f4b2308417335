/*
 * ApplyTeleportation is the full jump: the model moves, the end effect plays, and the player's
 * spawned pet follows with an effect of its own. InstantTeleport just sets position and facing,
 * and brings the camera along for the player. The effects share PlayTeleportFx, which attaches
 * them to the transform of whoever moves.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Moves characters at once, with the effects that go with it.</summary>
public sealed class TeleportController(BattleController battle) : BattleBehaviour(battle), IBattlePart
{
    private TeleportDescription Description => World.References.Teleport;

    public void ApplyTeleportationPreparing(GameCharacterController character) =>
        PlayTeleportFx(Description.PreparingFx, character.Transform);

    /// <summary>The player's pet comes along.</summary>
    public void ApplyTeleportation(GameCharacterController character, Vector3 target)
    {
        // The move comes before the effect, which takes its position from the transform.
        character.Model.Teleport(target);
        PlayEndFx(character.Transform);
        if (!character.Model.IsPlayer || Player.Pets.Pets.SpawnedPet is not { CharacterModel: var pet })
            return;

        // The pet is placed around the target with the player's rotation. It moves even if it has
        // no active controller; then just its effect is left out.
        pet.Teleport(Battle.PetController.GetSpawnPosNear(rand: false, target, PlayerModel.Rotation));
        if (Battle.TryGetActiveCharacterController(pet, out var view))
            PlayEndFx(view.Transform);
    }

    public void PlayEndFx(Transform owner) => PlayTeleportFx(Description.EndFx, owner);

    /// <summary>Without effects, and without the pet; for scripted scenes.</summary>
    /// <param name="character">Who moves.</param>
    /// <param name="position">Where to.</param>
    /// <param name="lookAt">What it faces afterwards.</param>
    /// <param name="lookToTeleportDirection">It faces the way it jumped.</param>
    public void InstantTeleport(GameCharacterController character, Vector3 position, Vector3? lookAt, bool lookToTeleportDirection)
    {
        // Taken before the position is set; afterwards the difference would be zero.
        var jump = position - character.Model.Position;
        character.Model.SetPosition(position);
        // Facing the jump wins over lookAt. A jump from x = 0 to x = 2 faces x = 4, as far again
        // beyond the target. With neither given, the direction is left alone.
        if ((lookToTeleportDirection ? position + jump : lookAt) is { } facing)
            character.Model.SetDirectionTo(facing);
        if (character.Model.IsPlayer)
            Battle.CameraSystemController.InstantSetToFollowPosition();
    }

    private void PlayTeleportFx(FxView? effect, Transform owner)
    {
        // A description without this effect plays nothing.
        if (effect is null)
            return;

        Battle.FxManager.Spawn(new FxSpawnArgs
        {
            PrefabPath = effect.Prefab, Parent = owner, Position = owner.Position, Rotation = owner.Rotation, Scale = owner.LocalScale,
            SpawnIfOutOfCamera = true,
        });
    }
}
