/*
 * Replaces the position once, at the spawn, with the terrain sample for it; without a battle the
 * effect stays where it is.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Puts the effect on the ground.</summary>
public sealed class SnapToGroundFxComponent : FxComponent
{
    public override void OnSpawn(GameManager? gameManager, FxObject fxObject)
    {
        base.OnSpawn(gameManager, fxObject);
        if (BattleController is { } battle)
            Transform.Position = battle.LocationController.LocationTerrain.SampleTerrain3(Transform.Position);
    }
}
