using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <content>Films those who talk.</content>
public sealed partial class CameraSystemController
{
    private ClearView? _clearView;

    /// <summary>Those who talk, and who had to be seen, from where, when the view was cleared; none while nobody talks.</summary>
    private (ConversationCast Cast, IReadOnlyList<CharacterModel>? Seen, Vector3 Watched)? _talk;

    /// <summary>Turns to two who talk, and watches <see cref="FollowPosition"/> until <see cref="LeaveConversation"/>.</summary>
    public void EnterConversation(Component owner, CameraConversationSetting setting, float speed, ConversationCast cast, Vector3 player, Vector3 speaker)
    {
        FollowCharacter = false;
        LockCameraDistance(owner, setting.Distance);
        SetCameraSpeed(speed);
        SetCameraRotationType(
            setting, setting.Type == CameraConversationRotation.FocusOnTarget ? GetFocusAngle(setting.Angle, player, speaker) : setting.Angle);
        // A fixed view shows something else, such as the barge that they talk of, whoever stands behind it.
        _talk = setting.Type == CameraConversationRotation.FocusOnTarget ? (cast, null, default) : null;
    }

    public void LeaveConversation()
    {
        FollowCharacter = true;
        LockCameraDistance(null, 0);
        ResetCameraSpeed();
        SetCameraDefaultRotation();
        _talk = null;
        _clearView?.Close();
    }

    /// <summary>The view is cleared anew whenever the camera goes to another point, or somebody else speaks.</summary>
    private void UpdateClearView()
    {
        if (_talk is var (cast, seen, watched) && (watched != FollowPosition || seen != cast.InView))
        {
            _talk = (cast, cast.InView, FollowPosition);
            var back = Vector3.Transform(-Vector3.UnitZ, Angles.FromEuler(PitchAngle, _yaw, 0));
            (_clearView ??= new ClearView(LocationCamera)).Open(ClampCameraPosition(FollowPosition) + back * CameraDistance, cast.InView);
        }

        _clearView?.Advance(Stage.Time.Delta);
    }

    /// <summary>Across the line between the two, and by the angle towards the back of the player, so that the speaker's face is seen.</summary>
    private static float GetFocusAngle(float angle, Vector3 player, Vector3 speaker)
    {
        var right = Vector3.Transform(Vector3.UnitX, Angles.FromEuler(0, UsualYaw, 0));
        var way = (speaker - player) with { Y = 0 };
        var isPlayerOnRight = Vector3.Dot(way, right) < 0;
        var view = Vector3.Cross(isPlayerOnRight ? -way : way, Vector3.UnitY);
        var across = way == Vector3.Zero ? 0 : Angles.Delta(UsualYaw, float.RadiansToDegrees(MathF.Atan2(view.X, view.Z)));
        return isPlayerOnRight ? across - angle : across + angle;
    }
}
