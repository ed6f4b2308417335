/*
 * Finds places around the player for a random choice of workers by sweeping a fan again and again,
 * with a growing reach. Angle and ring carry over from one worker to the next, so each try lies
 * further along the sweep. Workers may be missing from the result, so callers have to look them up
 * with care.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Mathematics;
using Murvel.Shared.Selection;

namespace Murvel.Client.Pets;

/// <summary>Where the workers gather around a player who wakes at home.</summary>
internal static class PetWorkersReviveSpawnBehaviour
{
    private const int MostWorkers = 6;
    private const int LastRing = 5;

    /// <summary>Degrees, from the world's forward direction to the left.</summary>
    private const int Fan = 200;

    public static Dictionary<PetModel, Vector3> CalculateSpawnPoses(
        IEnumerable<PetModel> workers, Vector3 player, PathfindingManager paths, UniformRandom random)
    {
        var poses = new Dictionary<PetModel, Vector3>();
        var (angle, ring) = (0, 0);
        foreach (var worker in random.Shuffle(workers.ToList()))
        {
            // A worker tries until a place is accepted. Once six have one or the last ring is used
            // up, the rest get none.
            while (ring <= LastRing && poses.Count < MostWorkers && !poses.ContainsKey(worker))
            {
                // From 180 a step of 40 gives 220, past the fan, so the sweep goes on at 20 in the
                // next ring.
                angle += random.Range(19, 76);
                if (angle > Fan)
                    (angle, ring) = (angle - Fan, ring + 1);

                // At rank 1 the distance runs from 0.7 to 2.7 in ring 0 and to 3.7 in ring 1. Only
                // the far limit grows.
                var distance = random.Range(-0.1f, ring + 0.9f + worker.Rank) + 0.8f;
                var candidate = player + Vector3.Transform(Vector3.UnitZ * distance, Euler.Yaw(-angle));
                if (paths.CorrectCandidatePosition(player, candidate, 1, out var point, paths.Passabilities.AllyAreaMask))
                    poses[worker] = point;
            }
        }

        return poses;
    }
}
