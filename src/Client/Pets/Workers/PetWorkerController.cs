/*
 * A small state machine around one worker's view: Visible, Despawning, Stashed, Spawning and back
 * to Visible. Update reads the wounded state of the model and moves on only when the timer of the
 * running transition is out. The constructor goes straight to Visible or Stashed, without a ball
 * effect. Dispose takes back what was set on the model, which outlives this controller.
 */
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Lets one worker vanish into its ball while it is wounded, and come out again when it has healed.</summary>
internal sealed class PetWorkerController
{
    private readonly GameCharacterController _view;
    private Presence _presence;
    /// <summary>
    /// Seconds left of the running transition; zero while the worker is at rest.
    /// </summary>
    private double _timer;

    public PetWorkerController(PetModel pet, GameCharacterController view)
    {
        (Pet, _view) = (pet, view);
        if (IsWounded)
            StashCharacter();
        else
            TakeCharacter();
    }

    private enum Presence
    {
        Visible,
        Despawning,
        Stashed,
        Spawning,
    }

    public PetModel Pet { get; }

    private CharacterModel Character => Pet.CharacterModel;

    private bool IsWounded => Character.States.Wounded.Activated;

    /// <summary>A transition that has begun is finished before the next one starts.</summary>
    public void Update(double dt)
    {
        _timer = Math.Max(0, _timer - dt);
        if (_timer > 0)
            return;

        var effects = Character.References.BuiltinStatusEffectTypes;
        switch (_presence)
        {
            // The wound is not checked again here: a worker that healed during the effect is
            // stashed first and comes out with the next update.
            case Presence.Despawning:
                StashCharacter();
                break;
            // The condition holds for both states. It must stand before the plain Spawning case,
            // so that a worker wounded while coming out goes back in instead of becoming Visible.
            case Presence.Visible or Presence.Spawning when IsWounded:
                // Set before the effect starts and not only on stashing, so that it cannot die
                // while it vanishes.
                Character.Immortal.SetImmortalPetWorker(true);
                _view.Calm();
                Begin(Presence.Despawning, effects.DespawnCatchingBall);
                break;
            case Presence.Stashed when !IsWounded:
                // This sets the state to Visible, which Begin then replaces with Spawning, so the
                // order of the two calls matters.
                TakeCharacter();
                Begin(Presence.Spawning, effects.SpawnCatchingBall);
                break;
            case Presence.Spawning:
                _presence = Presence.Visible;
                break;
        }
    }

    public void Dispose()
    {
        Character.Immortal.SetImmortalPetWorker(false);
        Pet.Worker.SetEnabledForMasterMind(false);
    }

    private void Begin(Presence transition, StatusEffectTypeDescription effect)
    {
        (_presence, _timer) = (transition, ParkingExtension.EffectSeconds);
        Character.ApplyBallEffect(effect);
    }

    private void StashCharacter()
    {
        _presence = Presence.Stashed;
        Character.Immortal.SetImmortalPetWorker(true);
        Pet.Worker.SetEnabledForMasterMind(false);
        _view.EmojiController?.HideCurrentEmoji();
        _view.Park();
    }

    private void TakeCharacter()
    {
        _presence = Presence.Visible;
        Character.Immortal.SetImmortalPetWorker(false);
        _view.Unpark();
    }
}
