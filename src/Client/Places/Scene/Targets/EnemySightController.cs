using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>
/// Opens the leaves in front of whoever the player fights, as they open for the player. The player's murvel thins out there too.
/// </summary>
public sealed class EnemySightController(BattleController battle) : IBattlePart
{
    /// <summary>Of the tunnel, compared with the player's.</summary>
    private const float Width = 2.5f;

    /// <summary>Seconds in which it opens and closes.</summary>
    private const float OpeningTime = 0.3f;

    private static readonly PropertyId EnemyPosition = "_LeavesSeeThroughEnemyPosition";
    private static readonly PropertyId SeeThrough = "_SeeThrough";

    private Vector3 _enemy;
    private float _width;

    /// <summary>The murvel that can be seen through at present.</summary>
    private List<Renderer>? _thin;

    public void OnFrame()
    {
        var enemy = battle.PlayerController.TargetDetection.EnemyTarget is { Model.States.Agro.Activated: true } target ? target : null;
        if (enemy is not null)
            _enemy = enemy.Transform.Position + new Vector3(0, enemy.Model.AvatarDescription.Height / 2, 0);
        var step = Width * battle.Stage.Time.Delta / OpeningTime;
        _width = Math.Clamp(_width + (enemy is null ? -step : step), 0, Width);
        battle.Stage.Rendering.Globals.Set(EnemyPosition, new Vector4(_enemy, _width));
        ThinOut(_width > 0 && battle.Player.Pets.Pets.PetCharacter is { } pet && battle.Characters.TryGetValue(pet, out var view)
            ? view.ActiveSkeleton.AllRenderers
            : null);
    }

    private void ThinOut(List<Renderer>? body)
    {
        if (body == _thin)
            return;
        _thin?.ForEach(static renderer => renderer.RemoveOverride(SeeThrough));
        body?.ForEach(static renderer => renderer.OwnOverrides().Set(SeeThrough, 2));
        _thin = body;
    }

    public void Dispose()
    {
        ThinOut(null);
        battle.Stage.Rendering.Globals.Remove(EnemyPosition);
    }
}
