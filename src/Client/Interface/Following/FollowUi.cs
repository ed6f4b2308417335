using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>Keeps an element of the interface over a thing in the world. It shows only while the player is near that thing.</summary>
public sealed class FollowUi : ControllerBase
{
    /// <summary>Metres along the ground.</summary>
    private const float DistanceFromPlayer = 7;

    private CharacterModel? _playerCharacter;
    private Camera? _camera;
    private Transform? _target;
    private SceneObject? _rootOwner;
    private Vector3 _offset;
    private bool _updatePos;
    private bool _checkTargetActivity;
    private bool _forceVisible;

    private CanvasGroup CanvasGroup => field ??= Get<CanvasGroup>() ?? Owner.Add<CanvasGroup>();

    public void Init(GameManager manager, Camera targetCamera)
    {
        (_playerCharacter, _camera) = (manager.Player?.Character, targetCamera);
        Show(true);
    }

    /// <summary>
    /// The root is hidden when the target is gone and, with <paramref name="checkTargetActivity"/>, while it is inactive.
    /// </summary>
    public void Follow(Transform target, Vector3 offset, SceneObject? root = null, bool checkTargetActivity = false)
    {
        (_offset, _rootOwner, _checkTargetActivity) = (offset, root, checkTargetActivity);
        Follow(target);
    }

    public void Follow(Transform target)
    {
        _updatePos = true;
        SetTarget(target);
    }

    public void SetTarget(Transform target)
    {
        _target = target;
        UpdatePosition();
    }

    /// <summary>From now on it shows at any distance.</summary>
    public void EnableForceVisibility() => _forceVisible = true;

    public void Stop() => _updatePos = false;

    public void Dispose() => (_updatePos, _camera, _target, _rootOwner, _playerCharacter) = (false, null, null, null, null);

    protected override void OnLateUpdate()
    {
        if (_updatePos)
            UpdatePosition();
    }

    private void UpdatePosition()
    {
        if (!_target.Alive())
        {
            Stop();
            _rootOwner?.SetActive(false);
            return;
        }

        if (_checkTargetActivity)
            _rootOwner?.SetActive(_target.Owner.ActiveSelf);

        var near = _forceVisible || _playerCharacter is null || _target.Position.IsInRangeXZ(_playerCharacter.Position, DistanceFromPlayer);
        var place = near && _camera is not null ? _camera.WorldToScreen(_target.Position + _offset) : default;

        // A point behind the camera would be mirrored onto the screen.
        Show(place.Z > 0);
        if (place.Z > 0)
            Transform.Position = place with { Z = 0 };
    }

    private void Show(bool shown)
    {
        if (shown != CanvasGroup.Interactable)
            (CanvasGroup.Alpha, CanvasGroup.Interactable, CanvasGroup.BlocksInput) = (shown ? 1 : 0, shown, shown);
    }
}
