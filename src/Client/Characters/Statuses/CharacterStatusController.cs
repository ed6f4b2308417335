using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Shows a character's condition: shivering and sweating, hiding in bushes, and its status effects.</summary>
public sealed class CharacterStatusController
{
    /// <summary>Metres within which the player sees whoever hides.</summary>
    private const float DiscoveryDistance = 3;

    private readonly GameCharacterController _character;
    private readonly StatusEffectsController _statusEffectsController;
    private readonly Subscriptions _subscriptions = new();

    public CharacterStatusController(GameManager manager, GameCharacterController character)
    {
        _character = character;
        var model = character.Model;
        if (model.IsPlayer)
        {
            _subscriptions.Add(model.Temperature, nameof(model.Temperature.OnDebuffChanged), UpdateColdState);
            UpdateColdState();
        }
        else if (!model.IsPet)
        {
            _subscriptions.Add(character.Visibility, nameof(CharacterVisibility.OnHideZoneChanged), UpdateMobStealth);
            _subscriptions.Add(model.States.Agro, nameof(State.Changed), (State _) => UpdateMobStealth());
            _subscriptions.Add(model, nameof(model.OnChangePosition), (Vector3 _, Vector3 _, bool _) => UpdateMobStealth());
            _subscriptions.Add(model, nameof(model.OnChangeBehaviourRelation), UpdateMobStealth);
            _subscriptions.Add(model, nameof(model.OnDeath), UpdateMobStealth);
        }

        _statusEffectsController = new StatusEffectsController(manager, character);
    }

    public void Dispose()
    {
        _statusEffectsController.Dispose();
        _subscriptions.End();
    }

    private void UpdateColdState()
    {
        var temperature = _character.Model.Temperature;
        var effect = temperature.IsFreezing ? AnimationEffectType.Freezing
            : temperature.IsBoiling ? AnimationEffectType.Boiling
            : AnimationEffectType.None;
        foreach (var skeleton in _character.CharacterContainer.SkeletonContainers)
            skeleton.AnimatorController.MovementAnimationController.SetStatusEffect(effect);
    }

    private void UpdateMobStealth()
    {
        var (model, player) = (_character.Model, _character.World.Player.Character);
        model.States.MobStealth.Set(
            _character.Visibility.IsInHideZone && !model.IsDead && !model.States.Agro.Activated
            && Vector3.Distance(model.Position, player.Position) > DiscoveryDistance
            && model.GetRelationTo(player).Attitude != Attitude.Friendly);
    }
}
