using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <content>Films those who talk.</content>
public sealed partial class CameraSystemController
{
    /// <summary>Turns to two who talk, and watches <see cref="FollowPosition"/> until <see cref="LeaveConversation"/>.</summary>
    public void EnterConversation(Component owner, CameraConversationSetting setting, float speed, Vector3 player, Vector3 speaker)
    {
        FollowCharacter = false;
        LockCameraDistance(owner, setting.Distance);
        SetCameraSpeed(speed);
        SetCameraRotationType(
            setting, setting.Type == CameraConversationRotation.FocusOnTarget ? GetFocusAngle(setting.Angle, player, speaker) : setting.Angle);
    }

    public void LeaveConversation()
    {
        FollowCharacter = true;
        LockCameraDistance(null, 0);
        ResetCameraSpeed();
        SetCameraDefaultRotation();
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
