using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <content>Films those who talk, from a side on which nothing hides them.</content>
public sealed partial class CameraSystemController
{
    /// <summary>Metres above the ground.</summary>
    private const float FaceHeight = 1.35f;
    private const float WaistHeight = 0.8f;
    private const float KneeHeight = 0.3f;

    /// <summary>Metres from the middle of a person to a shoulder.</summary>
    private const float HalfWidth = 0.25f;

    /// <summary>Metres from the middle of a person to the rim of a hat.</summary>
    private const float WornRadius = 0.65f;

    /// <summary>Metres across the picture between two of whom neither covers the other's face.</summary>
    private const float ClearGap = 0.95f;

    /// <summary>What it costs when one covers the other whole, as for <see cref="CountHidden"/>.</summary>
    private const float Covered = 6;

    /// <summary>Metres between two who fill the picture. For those further apart the camera steps back.</summary>
    private const float UsualGap = 2;

    /// <summary>Of the usual distance, for whoever listens to the wireless.</summary>
    private const float AloneShare = 0.88f;

    /// <summary>Degrees that the camera turns more, or less, than it would like to.</summary>
    private static readonly float[] OtherAngles = [0, 15, -15, 30, -30, 50];

    /// <summary>The same, while the player talks with nobody who is there.</summary>
    private static readonly float[] OtherYaws = [0, 30, -30, 60, -60, 90, -90, 130, -130, 180];

    /// <summary>From those who talk to where the camera will stand, on the ground.</summary>
    public Vector3 WayToCamera => Vector3.Transform(-Vector3.UnitZ, Angles.FromEuler(0, _yaw, 0));

    /// <summary>Turns to two who talk, and watches <see cref="FollowPosition"/> until <see cref="LeaveConversation"/>.</summary>
    public void EnterConversation(Component owner, CameraConversationSetting setting, float speed, Vector3 player, Vector3 speaker)
    {
        FollowCharacter = false;
        var gap = Vector3.Distance(player, speaker);
        LockCameraDistance(owner, gap < 0.1f ? AloneShare * setting.Distance : setting.Distance + 1.2f * Math.Max(0, gap - UsualGap));
        SetCameraSpeed(speed);
        var bystanders = _battleController.Characters.Values.Select(static each => each.Model)
            .Where(each => Vector3.Distance(each.Position, player) > 0.1f && Vector3.Distance(each.Position, speaker) > 0.1f)
            .Select(static each => each.Position + Vector3.UnitY * each.Height / 2);
        var sight = new SightLines(Stage, Bounds.Around(speaker, new Vector3(2 * CameraDistance)), bystanders);
        var yaw = ChooseYaw(sight, setting, player, speaker);
        PitchAngle = setting.PitchAngle;
        _isRotating = true;
        if (IsWayClear(sight, Angles.FromEuler(PitchAngle, yaw, 0), setting.Time))
        {
            StartRotation(yaw, setting.Time);
            return;
        }

        StartRotation(yaw, 0);
        _tilt = 0;
        InstantSetToFollowPosition();
    }

    public void LeaveConversation()
    {
        FollowCharacter = true;
        LockCameraDistance(null, 0);
        ResetCameraSpeed();
        SetCameraDefaultRotation();
    }

    /// <summary>Whether the camera can fly there. Where a deck or a wall would fill the picture on the way, that changes at once.</summary>
    private bool IsWayClear(SightLines sight, Quaternion rotation, float seconds)
    {
        const int Steps = 8;
        var (last, goal) = (CameraTransform.Position, ClampCameraPosition(FollowPosition));
        for (var step = 1; step <= Steps; step++)
        {
            var share = (float)step / Steps;
            var nearness = 1 - MathF.Exp(-2 * CameraSpeed * seconds * share);
            var back = Vector3.Transform(-Vector3.UnitZ, Quaternion.Lerp(Transform.Rotation, rotation, share));
            var next = Vector3.Lerp(Transform.Position, goal, nearness) + back * float.Lerp(_depth, CameraDistance, nearness);
            if (sight.IsBlocked(last, next) || (2 * step >= Steps && sight.IsBlocked(next, Before(goal, next))))
                return false;
            last = next;
        }

        return true;
    }

    private float ChooseYaw(SightLines sight, CameraConversationSetting setting, Vector3 player, Vector3 speaker)
    {
        var isPair = Vector3.Distance(player, speaker) > 0.1f;
        var isFocused = setting.Type == CameraConversationRotation.FocusOnTarget;
        var usual = isFocused ? UsualYaw : setting.Angle;
        var (best, least) = (usual, float.MaxValue);
        if (isFocused && isPair)
        {
            var across = float.RadiansToDegrees(MathF.Atan2(speaker.X - player.X, speaker.Z - player.Z));
            foreach (var more in OtherAngles)
            {
                var fromLine = 90 - setting.Angle + more;
                var malus = more > 0 ? 2 * more : -more; // Rather the speaker's face than both from the side.
                Weigh(across + fromLine, malus);
                Weigh(across - fromLine, malus);
            }
        }
        else
        {
            foreach (var more in OtherYaws)
                Weigh(usual + more, 0);
        }

        return best;

        void Weigh(float yaw, float malus)
        {
            var turn = MathF.IEEERemainder(yaw - UsualYaw, 360);
            var cost = malus + Math.Abs(turn) / 6 + 40 * CountHidden(sight, setting, yaw, player, speaker);
            if (cost < least)
                (best, least) = (UsualYaw + turn, cost);
        }
    }

    private float CountHidden(SightLines sight, CameraConversationSetting setting, float yaw, Vector3 player, Vector3 speaker)
    {
        var back = Vector3.Transform(-Vector3.UnitZ, Angles.FromEuler(setting.PitchAngle, yaw, 0)) * CameraDistance;
        var camera = ClampCameraPosition(FollowPosition) + back;
        var right = Vector3.Transform(Vector3.UnitX, Angles.FromEuler(0, yaw, 0));
        var hidden = HowMuchOf(speaker) + InFront(-2, 3) + InFront(0, 3) + InFront(2, 3) + InFront(-1, 5) + InFront(1, 5);
        if (player == speaker)
            return hidden;
        var gap = Math.Abs(Vector3.Dot(right, speaker - player));
        return hidden + HowMuchOf(player) + IsHidden((player + speaker) / 2, FaceHeight) + Covered * Math.Max(0, 1 - gap / ClearGap);

        // A post hides half of somebody.
        float HowMuchOf(Vector3 person) => 2 * IsHidden(person, FaceHeight) + IsHidden(person, WaistHeight) + IsHidden(person, KneeHeight)
            + (IsHidden(person + right * HalfWidth, FaceHeight) + IsHidden(person - right * HalfWidth, FaceHeight)) / 2;

        // A rail or a roof before their feet fills half of the picture.
        float InFront(float aside, float ahead) => IsHidden(FollowPosition with { Y = speaker.Y }
            + Vector3.Transform(new Vector3(aside, 0, -ahead), Angles.FromEuler(0, yaw, 0)), KneeHeight) / 2;

        float IsHidden(Vector3 place, float height)
        {
            return sight.IsBlocked(camera, Before(place + Vector3.UnitY * height, camera)) ? 1 : 0;
        }
    }

    /// <summary>What a person wears and holds doesn't count.</summary>
    private static Vector3 Before(Vector3 person, Vector3 camera) => person + WornRadius * Vector3.Normalize(camera - person);
}
