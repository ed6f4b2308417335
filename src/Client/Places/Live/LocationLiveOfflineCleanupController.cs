/*
 * Removes expired live objects from locations other than the current one, in passes that are
 * spaced out by a timestamp. Update returns at once until that time has come, then clears and
 * works out the next time from the saved layers. A location with a GenContext clears itself
 * through its live part; for one without, the objects are matched to their layers and removed
 * here. The current location is fixed at construction.
 */
using System.Diagnostics;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Places;

/// <summary>Clears the expired live objects of the locations that the player is not in, where no live cell ticks.</summary>
public sealed class LocationLiveOfflineCleanupController(World world, LocationModel current)
{
    /// <summary>Seconds between two passes, at least and at most.</summary>
    private const double ShortestWait = 300;
    private const double LongestWait = 7 * 24 * 3600;

    private const int SlowPassMilliseconds = 400;

    /// <summary>
    /// Zero at the start, so the first Update makes a pass without waiting.
    /// </summary>
    private double _clearTs;

    private IEnumerable<LocationModel> OfflineLocations =>
        world.GlobalMap.GetLocations().Where(other => other != current && other.Live is not null);

    public void Update()
    {
        if (world.TsNow.Now < _clearTs)
            return;
        ClearOfflineLiveCells();
        _clearTs = CalculateClearTs();
    }

    /// <summary>Five minutes after the first expiry, so that what expires at about the same time goes in one pass.</summary>
    public double CalculateClearTs()
    {
        var now = world.TsNow.Now;
        // The appended value keeps Min from failing when there are no layers, and caps how far
        // ahead the first expiry can lie.
        var first = OfflineLocations.SelectMany(static location => location.SavedLiveLayers).Select(static layer => layer.GetOfflineEndTs())
            .Append(now + LongestWait).Min();
        // At 1000 a first expiry at 1100 is less than 300 away, so the next pass is at 1300; an
        // expiry at 2000 puts it at 2300.
        return (first < now + ShortestWait ? now : first) + ShortestWait;
    }

    private static IEnumerable<(LocationObjectModel Item, LocationLiveCellLayerModel Layer)> LiveObjectsOf(LocationModel location)
    {
        // Copied into an array because the caller removes objects from the location while it is
        // still walking this sequence.
        LocationObjectModel[] all = [.. location.Characters.GetValues(), .. location.ResourceObjects.ToList(),
            .. location.LootObjects.GetValues()];
        foreach (var item in all)
        {
            if (item.LocationObjectLivePlacer is { } placer && placer.TryFindCellLayerForOfflineLocationObject(location, out var layer))
                yield return (item, layer);
        }
    }

    private static void ClearExpiredInUnloadedLocation(LocationModel location)
    {
        // Spares the walk over all objects when no layer has run out.
        if (!location.SavedLiveLayers.Any(static layer => layer.IsLifeTimeEnded()))
            return;

        // Several objects may share a landmark; the set lets it be removed once, after the
        // objects.
        var landmarks = new HashSet<LocationLandmarkModel>();
        foreach (var (item, _) in LiveObjectsOf(location).Where(static live => live.Layer.IsLifeTimeEnded()))
        {
            if (item.LocationObjectLivePlacer is { } placer && placer.TryFindLandmarkForOfflineLocationObject(location, out var landmark))
                landmarks.Add(landmark);
            location.RemoveLocationObject(item);
        }
        foreach (var landmark in landmarks)
            location.RemoveLocationObject(landmark);
    }

    private void ClearOfflineLiveCells()
    {
        var watch = Stopwatch.StartNew();
        foreach (var location in OfflineLocations)
        {
            if (location.GenContext is null)
                ClearExpiredInUnloadedLocation(location);
            else
                location.Live?.ClearExpired();
        }

        var message = $"ClearOfflineLiveCells: {watch.ElapsedMilliseconds}";
        if (watch.ElapsedMilliseconds > SlowPassMilliseconds)
            GameLog.Info(message);
        else
            DevelopmentBuild.Info(message);
    }
}
