using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>
/// Tells the plants' shaders who pushes them aside: the player, and those others who came into view first, as many as the quality
/// allows. They keep their places until they are out of view.
/// </summary>
public sealed class CullingController(BattleController battle) : IBattlePart
{
    /// <summary>Metres from where the camera looks beyond which nobody is in view.</summary>
    private const float Range = 40;

    /// <summary>Somebody who hides moves the grass up to so many metres from their true place, there and back in so many seconds.</summary>
    private const float HideJitter = 0.5f;
    private const float HideJitterPeriod = 1.4f;

    private static readonly Vector4 HiddenPosition = new(999, 0, 999, 0);

    private readonly Vector4[] _positions = new Vector4[QualityManager.MaxBendingTargetCount];
    private readonly List<GameCharacterController> _near = [];
    private readonly List<GameCharacterController> _bending = [];
    private Vector2 _jitterTarget;
    private int _jitterRound;

    public void OnFrame()
    {
        var stage = battle.Stage;
        var jitter = Jitter(stage);
        var (player, count) = (battle.PlayerCharacter, 0);
        Array.Fill(_positions, HiddenPosition);
        if (IsInView(player))
            _positions[count++] = new Vector4(player.Transform.Position, 0);
        UpdateBending(battle.CameraSystemController.Transform.Position, battle.Manager.QualityManager.BendingTargetCount - count);
        foreach (var character in _bending)
        {
            var position = character.Transform.Position;
            if (character.Visibility.IsInHideZone)
                position += count % 2 == 1 ? jitter : -jitter;
            _positions[count++] = new Vector4(position, 0);
        }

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

    private void UpdateBending(Vector3 center, int budget)
    {
        for (var i = _bending.Count - 1; i >= 0; i--)
        {
            if (!IsInView(_bending[i]))
                _bending.RemoveAt(i);
        }

        if (_bending.Count > budget)
            _bending.RemoveRange(0, _bending.Count - budget);
        if (_bending.Count == budget)
            return;

        battle.LocationGrid.QueryCharacters(center, Range, _near);
        foreach (var character in _near)
        {
            if (_bending.Count < budget && !character.Model.IsPlayer && !_bending.Contains(character) && IsInView(character))
                _bending.Add(character);
        }

        _near.Clear();
    }

    private bool IsInView(GameCharacterController character) =>
        character is { IsDestroyed: false, Owner.ActiveInTree: true, Model.IsDead: false }
        && battle.CameraSystemController.SphereInCameraFrustum(character.Transform.Position, 1);
}
