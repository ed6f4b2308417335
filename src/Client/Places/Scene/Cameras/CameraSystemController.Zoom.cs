using Murvel.Client.Interface;

namespace Murvel.Client.Places;

/// <content>The wheel brings the camera nearer to the player, or away. The next location and the next start keep that.</content>
public sealed partial class CameraSystemController
{
    private const string ZoomKey = "camera_zoom";
    private const float Nearest = 0.42f;
    private const float Furthest = 1.3f;

    /// <summary>So near that fights and faces fill the picture, and all that threatens the player is still in it.</summary>
    private const float Usual = 0.82f;

    /// <summary>Degrees downwards from the nearest place, where houses are seen as one who walks past sees them, with the sky above.</summary>
    private const float NearestPitch = 14;

    /// <summary>How quickly it tilts.</summary>
    private const float TiltSpeed = 4;

    /// <summary>A notch of the wheel.</summary>
    private const float ZoomStep = 0.9f;

    /// <summary>Of the authored distance.</summary>
    private float _zoom = Usual;
    private float _tilt;

    /// <summary>Else a mode, a conversation or a cutscene has it.</summary>
    private bool IsWithPlayer => FollowCharacter && CameraDistance == _cameraDistanceDefault;

    private float ZoomedDistance => IsWithPlayer ? CameraDistance * _zoom : CameraDistance;

    /// <summary>Degrees by which the camera looks down less: the nearer it is, the lower it stands, and so it does before a sight.</summary>
    private float WantedTilt => ShowsSight ? PitchBeforeSight - PitchAngle : IsWithPlayer && Giant is null
        ? (NearestPitch - PitchAngle) * Math.Clamp((1 - _depth / (CameraDistance * FightScale)) / (1 - Nearest), 0, 1)
        : 0;

    private void LoadZoom() => _zoom = Math.Clamp(Stage.Preferences.GetFloat(ZoomKey, Usual), Nearest, Furthest);

    private void WatchWheel()
    {
        if (Stage.Input.Scroll.Y is not (not 0 and var notches) || !IsWithPlayer || _manager.DialogsManager.HasDialogs || Stage.AnyPointerOver())
            return;
        _zoom = Math.Clamp(_zoom * MathF.Pow(ZoomStep, notches), Nearest, Furthest);
        Stage.Preferences.Set(ZoomKey, _zoom);
        Stage.Preferences.Save();
    }
}
