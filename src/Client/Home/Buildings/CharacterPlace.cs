using Murvel.Client.Characters;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>Where a character takes its place and plays an animation, until it is sent there again or walks off.</summary>
/// <param name="idlePoint">Where the character stands, and which way it faces.</param>
/// <param name="onTaken">Called by the animation as soon as it has begun.</param>
internal sealed class CharacterPlace(Transform idlePoint, string animationId, string stopAnimationId, float moveSpeed, Action? onTaken)
{
    /// <summary>Metres: how near the character walks, and how near it must have come.</summary>
    private const float ArrivalRange = 0.05f;
    private const float Precision = 0.1f;

    private GameCharacterController? _character;
    private bool _isClosed;

    public void Use(GameCharacterController character)
    {
        _character = character;
        var state = character.Animation.LowLevel.InteractionState;
        if (state == InteractionState.Active)
            Animate(character, stopAnimationId);
        else if (state == InteractionState.Inactive)
            character.Model.Movement.SetDestination(idlePoint.Position, moveSpeed, ArrivalRange, Take);
    }

    /// <summary>Whoever is there gets up.</summary>
    public void Close()
    {
        _isClosed = true;
        if (!_character.Alive())
            return;
        if (_character.Animation.LowLevel.InteractionState == InteractionState.Active)
            Animate(_character, stopAnimationId);
        _character.Animation.LowLevel.InteractionAction = null;
    }

    private void Take()
    {
        if (_isClosed || !_character.Alive() || !_character.Model.Position.IsInRangeXZ(idlePoint.Position, Precision))
            return;
        _character.Model.SetDirectionTo(idlePoint.Position + idlePoint.Forward);
        Animate(_character, animationId);
        _character.Animation.LowLevel.InteractionAction = onTaken;
    }

    private static void Animate(GameCharacterController character, string viewId) =>
        character.Animation.LowLevel.Animate(character.Model.References.AnimationViews[viewId]);
}
