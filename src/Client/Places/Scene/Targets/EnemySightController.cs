using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>Opens the leaves in front of whoever the player fights, as they open for the player.</summary>
public sealed class EnemySightController(BattleController battle) : IBattlePart
{
    /// <summary>Of the tunnel, compared with the player's.</summary>
    private const float Width = 2.5f;

    /// <summary>Seconds in which it opens and closes.</summary>
    private const float OpeningTime = 0.3f;

    private static readonly PropertyId EnemyPosition = "_LeavesSeeThroughEnemyPosition";

    private Vector3 _enemy;
    private float _width;

    public void OnFrame()
    {
        var enemy = battle.PlayerController.TargetDetection.EnemyTarget is { Model.States.Agro.Activated: true } target ? target : null;
        if (enemy is not null)
            _enemy = enemy.Transform.Position + new Vector3(0, enemy.Model.AvatarDescription.Height / 2, 0);
        var step = Width * battle.Stage.Time.Delta / OpeningTime;
        _width = Math.Clamp(_width + (enemy is null ? -step : step), 0, Width);
        battle.Stage.Rendering.Globals.Set(EnemyPosition, new Vector4(_enemy, _width));
    }

    public void Dispose() => battle.Stage.Rendering.Globals.Remove(EnemyPosition);
}
