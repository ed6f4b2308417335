using Murvel.Client.Characters;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A decoration at which a character takes its place and plays an animation, until it is used again.</summary>
public sealed class InteractibleDecorationWithCharacterAnimationsBuildingController : InteractibleDecorationBuildingController
{
    [Authored] private Animator? _decorAnimator;

    /// <summary>Where the character stands, and which way it faces.</summary>
    [Authored] private Transform _idlePoint;
    [Authored] private string _animationId = "";
    [Authored] private float _moveSpeed = 0.5f;
    [Authored] private string _startInteractDecorName = "ActionStartInteract";
    [Authored] private string _stopAnimationId = "interaction_stop";

    private CharacterPlace? _place;

    public override void DoAction(GameCharacterController character) => _place?.Use(character);

    protected override void OnAttach() => _place = new CharacterPlace(
        _idlePoint, _animationId, _stopAnimationId, _moveSpeed, () => _decorAnimator?.SetTrigger(_startInteractDecorName));

    protected override void OnDispose() => _place?.Close();
}
