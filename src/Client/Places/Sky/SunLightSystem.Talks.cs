using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <content>While people talk, the sun stands beside the camera, as a film's lamp does: faces are lit, and nothing is seen against the light.</content>
public sealed partial class SunLightSystem
{
    /// <summary>Degrees above the ground. From higher up hats and brows would darken the eyes.</summary>
    private const float HighestInTalk = 42;

    /// <summary>Metres in which nothing should throw a shadow on a face.</summary>
    private const float ShadowReach = 12;

    private const float FaceHeight = 1.45f;
    private const float SecondsToTurn = 0.8f;

    /// <summary>Degrees between the sun and the camera, the best first.</summary>
    private static readonly float[] AnglesToCamera = [20, -20, 40, -40, 60, -60];

    private Quaternion _talkSun = Quaternion.Identity;
    private float _talkShare;
    private bool _wasTalking;

    private Quaternion LightFaces(Quaternion sun)
    {
        var isTalking = _battle is { BattleUiController.Container.ConversationController.IsActive: true };
        if (isTalking && !_wasTalking)
            _talkSun = ChooseSun(_battle!, Angles.ToEuler(sun));
        _wasTalking = isTalking;
        _talkShare = Math.Clamp(_talkShare + (isTalking ? 1 : -1) * Stage.Time.Delta / SecondsToTurn, 0, 1);
        return _talkShare > 0 ? Quaternion.Slerp(sun, _talkSun, _talkShare * _talkShare * (3 - 2 * _talkShare)) : sun;
    }

    private static Quaternion ChooseSun(BattleController battle, Vector3 sun)
    {
        var toScene = -battle.CameraSystemController.WayToCamera;
        var ahead = float.RadiansToDegrees(MathF.Atan2(toScene.X, toScene.Z));
        var face = battle.PlayerCharacter.Model.Position + Vector3.UnitY * FaceHeight;
        var sight = new SightLines(battle.Stage, Bounds.Around(face, new Vector3(2 * ShadowReach)), []);
        var (best, least) = (Quaternion.Identity, float.MaxValue);
        for (var i = 0; i < AnglesToCamera.Length; i++)
        {
            var turn = Angles.FromEuler(Math.Min(sun.X, HighestInTalk), ahead + AnglesToCamera[i], 0);
            var toSun = Vector3.Transform(-Vector3.UnitZ, turn);
            var isShaded = sight.IsBlocked(face + toSun, face + ShadowReach * toSun);
            // Rather where the sun is anyhow: then the shadows hardly move.
            var cost = (isShaded ? 1000 : 0) + 20 * i + Math.Abs(Angles.Delta(ahead + AnglesToCamera[i], sun.Y)) / 6;
            if (cost < least)
                (best, least) = (turn, cost);
        }

        return best;
    }
}
