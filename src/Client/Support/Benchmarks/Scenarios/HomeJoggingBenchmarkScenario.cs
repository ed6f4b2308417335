/*
 * Sends the player's character round the home's buildings and makes one record for each lap. Run
 * leaves the current location, has ChooseWay pick and order the buildings once, and then walks the
 * same way in every lap. It starts a move, waits frame by frame until a callback reports its end,
 * and only then starts the next.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

[TypeKey<BenchmarkScenario>("home_jogging")]
public sealed class HomeJoggingBenchmarkScenario(HomeJoggingBenchmarkScenarioDescription description) : BenchmarkScenario(description)
{
    /// <summary>Metres from a building at which it counts as reached.</summary>
    private const float Range = 4;

    protected override IEnumerator Run()
    {
        yield return Context.LeaveLocation();
        var battle = Context.Battle!;
        var way = ChooseWay(battle);
        if (way.Count == 0)
            throw new InvalidDataException("The home has no building of these levels to run past");

        var count = Math.Max(1, description.LapsCount);
        for (var lap = description.StartFromIteration; lap < count; lap++)
        {
            Begin($"Lap {lap + 1}", lap, count);
            foreach (var place in way)
            {
                var arrived = false;
                // Both callbacks set the flag, so whichever of them comes, the lap goes on to the
                // next building.
                battle.Player.Character.Movement.SetDestination(
                    battle.Manager.PathfindingManager.SnapOnNavMesh(place), 1, Range, () => arrived = true, () => arrived = true);
                while (!arrived)
                    yield return null;
            }

            Recorder.Record("Lap finished", $"{lap + 1}");
        }
    }

    /// <summary>Clockwise round the middle of the buildings.</summary>
    private List<Vector3> ChooseWay(BattleController battle)
    {
        var places = battle.Location.Buildings.Values
            .Where(building => building.DisplayTier >= description.BuildingsLevelMin
                && (description.BuildingsLevelMax <= 0 || building.DisplayTier <= description.BuildingsLevelMax))
            .Select(static building => building.Position)
            .ToList();
        // The divisor is at least 1, so an empty list gives a zero middle and not NaN; Run then
        // rejects the empty way.
        var middle = places.Aggregate(Vector3.Zero, static (sum, place) => sum + place) / Math.Max(1, places.Count);
        // Falling angles run clockwise with X to the right and Z up: round a middle of 0, 0 a
        // building at 0, 1 has 90 degrees and comes before one at 1, 0 with 0 degrees.
        return [.. places.OrderByDescending(place => MathF.Atan2(place.Z - middle.Z, place.X - middle.X))];
    }
}
