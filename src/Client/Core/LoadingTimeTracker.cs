/*
 * Measures a switch of scenes for the log and for analytics. Start clears the records and restarts
 * the watch, each Step notes the time since the one before, and Finish adds a last step and
 * reports the total. The visit counts outlast the switch, while Records holds the latest one only.
 */
using System.Diagnostics;
using Murvel.Client.Support;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Core;

/// <summary>Times the steps of a switch of scenes, and counts the visits to each place.</summary>
public sealed class LoadingTimeTracker
{
    private readonly Stopwatch _watch = new();
    private readonly Dictionary<string, int> _visitCount = [];
    private (string Scene, string MapLocation, string Location) _target = ("", "", "");
    private long _lastStepMs;

    public List<(string Name, long Milliseconds)> Records { get; } = [];

    private string Title => $"#SwitchLevel# {_target.Scene}, global_map_location_id {_target.MapLocation}, location_id {_target.Location}";

    public void Start(string sceneId, string globalMapLocationId, string locationId)
    {
        Records.Clear();
        (_target, _lastStepMs) = ((sceneId, globalMapLocationId, locationId), 0);
        GameLog.Info(Title + ", start");
        _watch.Restart();
    }

    public void Step(string step)
    {
        // With the watch at 500 and then at 800 ms, the records get 500 and 300.
        var now = _watch.ElapsedMilliseconds;
        Records.Add(($"{_target.Scene}_{step}", now - _lastStepMs));
        _lastStepMs = now;
    }

    public void Finish(string globalMapSceneId, AnalyticsManager analytics)
    {
        // Has to come first: it brings _lastStepMs up to the whole time since Start, which is
        // reported below.
        Step("finish");
        var isMap = _target.Scene == globalMapSceneId;
        var place = isMap ? globalMapSceneId : _target.MapLocation;
        // Read before counting, so a first visit sends 0.
        var earlierVisits = _visitCount.GetValueOrDefault(place);
        _visitCount[place] = earlierVisits + 1;
        GameLog.Info($"{Title}, total {_lastStepMs}ms");
        GameLog.Info($"SwitchLevel elapsed: {_lastStepMs} ms");
        if (isMap)
            analytics.SendGlobalMapLoadingTime(earlierVisits, _lastStepMs / 1000.0);
        else
            analytics.SendLocationLoadingTime(_target.Location, earlierVisits, _lastStepMs / 1000.0);
    }
}
