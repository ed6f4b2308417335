using Murvel.Client.Characters;
using Murvel.Model.Characters;

namespace Murvel.Client.Pets;

/// <summary>Putting a character out of sight and taking it out again, without making its view anew.</summary>
internal static class ParkingExtension
{
    /// <summary>Seconds in which a creature goes into a ball or comes out of it.</summary>
    public const double EffectSeconds = 1;

    /// <summary>It forgets its fight and stops whatever it does.</summary>
    public static void Calm(this GameCharacterController view)
    {
        view.Model.ResetLastHit();
        view.Model.States.Agro.Set(false);
        view.Model.Actions.Clear();
        view.Model.Movement.Reset();
        view.Command.Stop();
    }

    /// <summary>Its trees are stopped, so that they begin anew instead of going on with an old plan.</summary>
    public static void Park(this GameCharacterController view)
    {
        view.BehaviorTrees?.SetBehaviourEnabled(false);
        view.Calm();
        view.SetPetPooled(true);
        view.Movement.SetCinematicMotionMode(navMeshAgentActive: false);
        view.SetGameObjectActive(false);
    }

    public static void Unpark(this GameCharacterController view)
    {
        view.SetGameObjectActive(true);
        view.SetPetPooled(false);
        view.Movement.FinishAnyUnmoveMotionMode();
        view.Movement.ForceSyncModelRotation();
        view.BehaviorTrees?.SetBehaviourEnabled(true);
    }

    public static StatusEffect ApplyBallEffect(this CharacterModel character, StatusEffectTypeDescription type) =>
        character.StatusEffects.ApplyStatusEffect(
            new StatusEffectSettings { TypeDescription = type, Character = character, Duration = EffectSeconds });
}
