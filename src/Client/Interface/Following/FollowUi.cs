using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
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

    /// <summary>Pixels between the plate and a panel of the HUD.</summary>
    private const float PanelMargin = 8;

    /// <summary>Words that must stay readable: they move aside where the HUD's panels stand.</summary>
    [Authored] private Rect? _plate;

    /// <summary>How far it keeps from the upper and lower edge, in units of the canvas, for signs over what is higher than the screen.</summary>
    [Authored] private float? _edge;

    private GameManager? _manager;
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
        (_manager, _playerCharacter, _camera) = (manager, manager.Player?.Character, targetCamera);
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

    public void Dispose() => (_updatePos, _manager, _camera, _target, _rootOwner, _playerCharacter) = (false, null, null, null, null, null);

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
        if (place.Z <= 0)
            return;
        if (_edge is { } units)
        {
            var edge = units * (((Rect)Transform).Canvas?.Scale ?? 1);
            place.Y = Math.Clamp(place.Y, edge, Stage.Screen.Size.Y - edge);
        }

        Transform.Position = place with { Z = 0 };
        if (_plate.Alive() && _manager?.BattleController?.BattleUiController is { } ui)
            KeepClear(_plate, place.X, ui);
    }

    /// <summary>Moves words sideways: onto the screen, and beside the HUD's panels.</summary>
    /// <param name="plate">What the words stand on.</param>
    /// <param name="middle">Where its middle would be if nothing were in the way.</param>
    private static void KeepClear(Rect plate, float middle, BattleUiController ui)
    {
        var hud = ui.Container.MainUiController.Container;
        var area = plate.ScreenArea();
        var room = area.Size.X / 2 + PanelMargin;
        var width = plate.Owner.Stage.Screen.Size.X;
        // Of the buttons in a line from the edge inwards, so that it ends beside the last.
        foreach (var panel in (ReadOnlySpan<Component?>)[
            hud.HealthController, hud.QuestBookHudWidget, hud.MinimapController, hud.AIChatBattleUiController, ui.LevelUpPanel,
            hud.AttackController, hud.UseController, hud.AutoUseController, hud.CatchBallButtonController, hud.SneakController,
            hud.SettingsController, hud.ShopV2HudButton, hud.VipStatus, hud.EmotionsController, hud.CodexHudButtonController, hud.LeaderboardHudButton])
        {
            if (!panel.Alive() || !panel.Owner.ActiveInTree)
                continue;
            var taken = ((Rect)panel.Transform).ScreenArea();
            if (area.Max.Y < taken.Min.Y || area.Min.Y > taken.Max.Y
                || middle + room < taken.Min.X || middle - room > taken.Max.X)
                continue;
            middle = taken.Center.X < width / 2 ? taken.Max.X + room : taken.Min.X - room;
        }

        if (middle > 0 && middle < width && 2 * room < width)
            middle = Math.Clamp(middle, room, width - room);
        plate.Position += (middle - area.Center.X) * Vector3.UnitX;
    }

    private void Show(bool shown)
    {
        if (shown != CanvasGroup.Interactable)
            (CanvasGroup.Alpha, CanvasGroup.Interactable, CanvasGroup.BlocksInput) = (shown ? 1 : 0, shown, shown);
    }
}
