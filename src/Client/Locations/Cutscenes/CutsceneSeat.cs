namespace Murvel.Client.Locations.Cutscenes;

/// <summary>Carries a character's body along while it is switched on. The character itself stays where it stood.</summary>
public sealed class CutsceneSeat : Component
{
    [Authored] private CutsceneObjectController _cutscene;

    /// <summary>Without one it is the player's seat.</summary>
    [Authored] private string? _avatarId;

    private Transform? _body;
    private (Vector3 Position, Quaternion Rotation) _rest;

    protected override void OnEnable()
    {
        _body = _cutscene.BattleController.Characters.Values.FirstOrDefault(IsPassenger)?.ActiveSkeleton.Transform;
        if (_body is not null)
            _rest = (_body.LocalPosition, _body.LocalRotation);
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
        _body = null;
    }

    private bool IsPassenger(GameCharacterController one) => _avatarId is null ? one.Model.IsPlayer : one.Model.AvatarId == _avatarId;
}
