/*
 * Projects a character's position onto the screen and shows or hides the marker through its canvas
 * group. Follow must supply the target, player and camera first; after Dispose these are null and
 * UpdatePosition returns early. A living cutscene camera replaces the original one and lifts the
 * distance limit.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Keeps a marker over its character, and hides it far from the player unless a cutscene's camera looks on.</summary>
public sealed class CharacterMarkerFollowUi : ControllerBase
{
    [Authored] private CanvasGroup _canvasGroup;

    private Transform? _target;
    private CharacterModel? _player;
    private Camera? _originalCamera;
    private Camera? _cutsceneCamera;
    private Vector3 _offset;
    private float _distanceFromPlayer;

    /// <summary>
    /// Stays true for a point behind the camera, where only the alpha drops to 0.
    /// </summary>
    [NotAuthored]
    public bool IsVisibleOnScreen { get; private set; }

    public void Follow(Transform target, Vector3 offset, CharacterModel player, float distanceFromPlayer, Camera camera)
    {
        (_target, _offset, _player, _distanceFromPlayer, _originalCamera) = (target, offset, player, distanceFromPlayer, camera);
        UpdatePosition();
    }

    public void SetCutsceneCamera(Camera? camera) => _cutsceneCamera = camera;

    public void Dispose()
    {
        (_target, _player, _originalCamera, _cutsceneCamera) = (null, null, null, null);
        Show(false);
    }

    public void UpdatePosition()
    {
        var camera = _cutsceneCamera.Alive() ? _cutsceneCamera : _originalCamera;
        if (!_target.Alive() || _player is null || !camera.Alive())
            return;
        // Height is left out, so a character straight above the player counts as near.
        var apart = (_target.Position - _player.Position) with { Y = 0 };
        // Squares are compared to spare a root: with a limit of 7, offsets of 3 and 6 give 45,
        // which is within 49.
        Show(camera != _originalCamera || apart.LengthSquared() <= _distanceFromPlayer * _distanceFromPlayer);
        if (!IsVisibleOnScreen)
            return;
        var point = camera.WorldToScreen(_target.Position + _offset);
        Transform.Position = point with { Z = 0 };
        // A point behind the camera would appear mirrored.
        _canvasGroup.Alpha = point.Z > 0 ? 1 : 0;
    }

    private void Show(bool show) => (IsVisibleOnScreen, _canvasGroup.Alpha) = (show, show ? 1 : 0);
}
