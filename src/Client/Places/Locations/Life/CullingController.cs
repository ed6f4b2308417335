using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>
/// Tells the plants' shaders who pushes them aside: the player, and the nearest others in view, as many as the quality allows.
/// </summary>
public sealed class CullingController(BattleController battle) : IBattlePart
{
    /// <summary>Metres from the player beyond which nobody is in view.</summary>
    private const float Range = 25;

    /// <summary>Somebody who hides moves the grass up to so many metres from their true place, there and back in so many seconds.</summary>
    private const float HideJitter = 0.5f;
    private const float HideJitterPeriod = 1.4f;

    private static readonly Vector4 HiddenPosition = new(999, 0, 999, 0);

    private readonly Vector4[] _positions = new Vector4[QualityManager.MaxBendingTargetCount];
    private readonly List<GameCharacterController> _near = [];
    private Vector2 _jitterTarget;
    private int _jitterRound;

    public void OnFrame()
    {
        var (stage, center) = (battle.Stage, battle.Player.Character.Position);
        var jitter = Jitter(stage);
        Array.Fill(_positions, HiddenPosition);
        _positions[0] = new Vector4(center, 0);
        var (count, budget) = (1, battle.Manager.QualityManager.BendingTargetCount);
        if (budget > count)
            battle.LocationGrid.QueryCharacters(center, Range, _near);
        while (count < budget && TakeNearest(center) is { } character)
        {
            var position = character.Transform.Position;
            if (character.Model.IsPlayer || character.Model.IsDead || !battle.CameraSystemController.SphereInCameraFrustum(position, 1))
                continue;
            if (character.Visibility.IsInHideZone)
                position += count % 2 == 1 ? jitter : -jitter;
            _positions[count++] = new Vector4(position, 0);
        }
        _near.Clear();
        stage.Rendering.Globals.Set(ShaderProperties.BendingTargetPositions, _positions);
        stage.Rendering.Globals.Set(ShaderProperties.BendingTargetCount, count);
    }

    public void Dispose() => battle.Stage.Rendering.Globals.Remove(ShaderProperties.BendingTargetCount);

    private Vector3 Jitter(Stage stage)
    {
        var rounds = stage.Time.Now / HideJitterPeriod;
        if ((int)rounds != _jitterRound)
            (_jitterRound, _jitterTarget) = ((int)rounds, stage.Random.InCircle(HideJitter));
        return _jitterTarget.ToV3(0) * (1 - MathF.Abs(2 * (float)(rounds % 1) - 1));
    }

    private GameCharacterController? TakeNearest(Vector3 center)
    {
        GameCharacterController? nearest = null;
        foreach (var character in _near)
        {
            if (nearest is null || Vector3.DistanceSquared(character.Transform.Position,
                center) < Vector3.DistanceSquared(nearest.Transform.Position, center))
                nearest = character;
        }
        if (nearest is not null)
            _near.Remove(nearest);
        return nearest;
    }
}
