/*
 * Moves the player from chunk to chunk of a loaded location and records what is measured at each.
 * Visit teleports, lets the scene settle, clears the metrics, waits and then records. On request
 * it first hides everything but the ground, once for each visit.
 */
using System.Collections;
using Murvel.Client.Places;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Shows each chunk of the playable ground for a while.</summary>
[TypeKey<BenchmarkScenario>("location_chunks")]
public sealed class LocationChunksBenchmarkScenario(LocationChunksBenchmarkScenarioDescription description) : LocationsBenchmarkScenario(description)
{
    /// <summary>Seconds for the camera and what appears around the player.</summary>
    private const float SettlingTime = 0.5f;

    protected override IEnumerator Visit(BattleController battle, string layout)
    {
        if (description.EmptyLocation)
            HideAllButGround(battle);
        foreach (var chunk in battle.LocationController.LocationTerrain.Chunks)
        {
            if (chunk.IsBorder)
                continue;

            // Nobody shall kill the player on the way.
            battle.Player.Character.Immortal.SetImmortalAfterTeleportation(true);
            // A chunk's position needn't be a place to stand on, so the nearest fitting point of
            // the navigation mesh is asked for.
            var place = battle.Manager.PathfindingManager.SnapOnNavMesh(chunk.Transform.Position);
            battle.TeleportController.InstantTeleport(battle.PlayerCharacter, place, lookAt: null, lookToTeleportDirection: false);
            yield return Wait.RealSeconds(SettlingTime);
            // Drops what the teleport and the settling cost, so that the record holds only the
            // time spent standing there.
            ResetMetrics();
            // A wait of 0 still measures for one second.
            yield return Wait.RealSeconds(Math.Max(1, description.WaitAfterLoad));
            Recorder.Record("Chunk shown", $"{layout}, {chunk.X} {chunk.Z}");
        }
    }

    private static void HideAllButGround(BattleController battle)
    {
        var ground = battle.LocationController.LocationTerrain.Chunks.Cast<LocationChunk>().Select(static chunk => chunk.Renderer).ToHashSet();
        // Sets every renderer below the location, on or off: a chunk's own mesh renderer is
        // switched on, and any other is switched off.
        foreach (var renderer in battle.LocationController.LocationContainer.LocationTransform.Owner.Down<Renderer>())
            renderer.Enabled = renderer is MeshRenderer mesh && ground.Contains(mesh);
    }
}
