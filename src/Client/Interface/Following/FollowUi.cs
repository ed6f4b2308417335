using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>Keeps an element of the interface over a thing in the world. It shows only while the player is near that thing.</summary>
public sealed class FollowUi : ControllerBase
{
    /// <summary>Metres along the ground.</summary>
    private const float DistanceFromPlayer = 7;

    /// <summary>Of the player's body with a hat, in metres.</summary>
    private const float PlayerHeight = 2.1f;

    /// <summary>Share of the way to its new height that it rises in a second.</summary>
    private const float RiseSpeed = 12;

    /// <summary>Units of the canvas: half of a name's height.</summary>
    private const float LabelFoot = 26;

    /// <summary>Units of the canvas from the middle of a name: as far as it and a body reach aside, and up to the counter over it.</summary>
    private static readonly Vector2 LabelReach = new(130, 95);

    /// <summary>It stays on the screen, and moves out from under what has its place there.</summary>
    [Authored] private Rect? _keptClear;

    /// <summary>It rises over the player's head instead of covering the player.</summary>
    [Authored] private bool _clearsPlayer;

    private CharacterModel? _playerCharacter;
    private Camera? _camera;
    private Transform? _target;
    private SceneObject? _rootOwner;
    private Vector3 _offset;
    private bool _updatePos;
    private bool _checkTargetActivity;
    private bool _forceVisible;
    private float _rise;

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
        (_updatePos, _rise) = (true, 0);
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
        {
            if (_clearsPlayer && _playerCharacter is not null)
                place.Y += _rise += (GetRise(place, _playerCharacter.Position) - _rise) * Math.Min(RiseSpeed * Stage.Time.Delta, 1);
            Transform.Position = place with { Z = 0 };
            if (_keptClear is not null && GameManager.Instance?.UiManager.Edges is { } edges)
                Transform.Position += new Vector3(edges.GetWayClear(_keptClear.ScreenArea(), Stage.Screen.Size), 0);
        }
    }

    private float GetRise(Vector3 place, Vector3 player)
    {
        var scale = ((Rect)Transform).Canvas?.Scale ?? 1;
        var (feet, head) = (_camera!.WorldToScreen(player), _camera.WorldToScreen(player + PlayerHeight * Vector3.UnitY));
        var rise = head.Y + LabelFoot * scale - place.Y;
        return rise > 0 && MathF.Abs(feet.X - place.X) < LabelReach.X * scale && feet.Y < place.Y + LabelReach.Y * scale ? rise : 0;
    }

    private void Show(bool shown)
    {
        if (shown != CanvasGroup.Interactable)
            (CanvasGroup.Alpha, CanvasGroup.Interactable, CanvasGroup.BlocksInput) = (shown ? 1 : 0, shown, shown);
    }
}
