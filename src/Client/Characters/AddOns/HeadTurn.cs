using System.Numerics;
using Murvel.Client.Places;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>
/// Turns the head to whoever speaks. Otherwise all look at the player who comes near, and the player at what can be used. Like <see cref="JiggleSkin"/> it works on top of the pose.
/// </summary>
public sealed class HeadTurn : Component, IPoseListener
{
    /// <summary>Metres.</summary>
    private const float Notices = 6;

    /// <summary>Degrees from straight ahead. Nobody looks over the shoulder for what is further behind.</summary>
    private const float FurthestYaw = 55;
    private const float FurthestPitch = 25;
    private const float Behind = 110;

    /// <summary>A second.</summary>
    private const float Speed = 5;

    /// <summary>Metres above the player's head. Faces that are raised a little show from the camera.</summary>
    private const float Raised = 0.8f;

    /// <summary>Degrees.</summary>
    private const float Nod = 4;

    private GameCharacterController? _character;
    private Transform? _head;
    private Vector2 _turn;
    private double _lastTime;

    /// <summary>A point in the world; none leaves it to the character.</summary>
    [NotAuthored]
    public Vector3? Watched { get; set; }

    /// <summary>Until then, in the stage's time, the head moves as in speech.</summary>
    [NotAuthored]
    public double SpeaksUntil { get; set; }

    public void OnAnimatorIK(int layer)
    {
        if (_head is null)
            return;

        var delta = (float)(Stage.Time.Now - _lastTime);
        _lastTime = Stage.Time.Now;
        var wanted = WantedTurn();
        if (Stage.Time.Now < SpeaksUntil)
            wanted += new Vector2(MathF.Sin((float)(_lastTime * 9 % MathF.Tau)), MathF.Sin((float)(_lastTime * 4 % MathF.Tau))) * 2 * Nod;
        _turn = Vector2.Lerp(_turn, wanted, 1 - MathF.Exp(-Speed * Math.Clamp(delta, 0, 1)));
        if (_turn.LengthSquared() > 0.01f)
            _head.LocalRotation = Angles.FromEuler(_turn.X, _turn.Y, 0) * _head.LocalRotation;
    }

    protected override void OnStart()
    {
        _head = Get<Skeleton>()!.Find("head");
        _character = Owner.Up<GameCharacterController>();
    }

    /// <summary>Pitch and yaw in degrees, against the body.</summary>
    private Vector2 WantedTurn()
    {
        if (PointToWatch() is not { } point)
            return default;

        var way = Vector3.Transform(point - _head!.Position, Quaternion.Conjugate(Transform.Rotation));
        var yaw = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        var pitch = -float.RadiansToDegrees(MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()));
        return Math.Abs(yaw) > Behind
            ? default
            : new(Math.Clamp(pitch, -FurthestPitch, FurthestPitch), Math.Clamp(yaw, -FurthestYaw, FurthestYaw));
    }

    private Vector3? PointToWatch()
    {
        if (Watched is not null || _character is not { PreviewMode: false, IsDisposed: false, Model: { IsDead: false, Actions.IsEmpty: true } model })
            return Watched;

        var (battle, player) = (_character.BattleController, _character.World.Player.Character);
        if (model.IsPlayer)
            return model == player && battle.IsPlaying ? battle.PlayerController.TargetDetection.UseTarget?.GetOrigin().Position : null;

        return Vector3.Distance(player.Position, model.Position) < Notices
            ? player.Position + Vector3.UnitY * (player.Height + Raised)
            : null;
    }
}
