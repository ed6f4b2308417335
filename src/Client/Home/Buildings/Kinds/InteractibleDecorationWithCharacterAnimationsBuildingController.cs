using Murvel.Client.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>A decoration at which a character takes its place and plays an animation, until it is used again.</summary>
public sealed class InteractibleDecorationWithCharacterAnimationsBuildingController : InteractibleDecorationBuildingController
{
    /// <summary>Metres: how near the character walks, and how near it must have come.</summary>
    private const float ArrivalRange = 0.05f;
    private const float Precision = 0.1f;

    [Authored] private Animator? _decorAnimator;

    /// <summary>Where the character stands, and which way it faces.</summary>
    [Authored] private Transform _idlePoint;
    [Authored] private string _animationId = "";
    [Authored] private float _moveSpeed = 0.5f;
    [Authored] private string _startInteractDecorName = "ActionStartInteract";
    [Authored] private string _stopAnimationId = "interaction_stop";

    private GameCharacterController? _character;

    public override void DoAction(GameCharacterController character)
    {
        _character = character;
        var state = character.Animation.LowLevel.InteractionState;
        if (state == InteractionState.Active)
            AnimateCharacter(character, _stopAnimationId);
        else if (state == InteractionState.Inactive)
            character.Model.Movement.SetDestination(_idlePoint.Position, _moveSpeed, ArrivalRange, OnMovementComplete);
    }

    protected override void OnDispose()
    {
        if (!_character.Alive())
            return;
        if (_character.Animation.LowLevel.InteractionState == InteractionState.Active)
            AnimateCharacter(_character, _stopAnimationId);
        _character.Animation.LowLevel.InteractionAction = null;
    }

    private void OnMovementComplete()
    {
        if (!IsAttached || !_character.Alive() || !_character.Model.Position.IsInRangeXZ(_idlePoint.Position, Precision))
            return;
        _character.Model.SetDirectionTo(_idlePoint.Position + _idlePoint.Forward);
        AnimateCharacter(_character, _animationId);
        _character.Animation.LowLevel.InteractionAction = () => _decorAnimator?.SetTrigger(_startInteractDecorName);
    }

    private void AnimateCharacter(GameCharacterController character, string viewId) =>
        character.Animation.LowLevel.Animate(World.References.AnimationViews[viewId]);
}
