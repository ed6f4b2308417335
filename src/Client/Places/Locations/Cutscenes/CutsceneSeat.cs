using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Carries a character's body along while it is switched on. The character itself stays where it stood.</summary>
public sealed class CutsceneSeat : Component
{
    [Authored] private CutsceneObjectController _cutscene;

    /// <summary>Without one it is the player's seat.</summary>
    [Authored] private string? _avatarId;

    /// <summary>What the passenger does there, if anything; an animation view.</summary>
    [Authored] private string? _animationId;

    private GameCharacterController? _passenger;
    private Transform? _body;
    private (Vector3 Position, Quaternion Rotation) _rest;

    protected override void OnEnable()
    {
        _passenger = _cutscene.BattleController.Characters.Values.FirstOrDefault(IsPassenger);
        _body = _passenger?.ActiveSkeleton.Transform;
        if (_body is not null)
            _rest = (_body.LocalPosition, _body.LocalRotation);
        if (_animationId is not null)
            _passenger?.Model.CallAnimation(_animationId);
    }

    protected override void OnLateUpdate()
    {
        if (_body.Alive())
            _body.SetWorld(Transform.Position, Transform.Rotation);
    }

    protected override void OnDisable()
    {
        if (_body.Alive())
            (_body.LocalPosition, _body.LocalRotation) = _rest;
        if (_animationId is not null && _body.Alive())
            _passenger?.Model.CallAnimation("interaction_stop");
        (_passenger, _body) = (null, null);
    }

    private bool IsPassenger(GameCharacterController one) => _avatarId is null ? one.Model.IsPlayer : one.Model.AvatarId == _avatarId;
}
