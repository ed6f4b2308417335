/*
 * Draws a journey with one RoadController for each part, taken in order from a list that grows
 * when a journey needs more. Init has to come first, since the road model, the clock and the
 * pathfinder are reached through the manager. Generate files the roads in use by the id of their
 * target, and GetPosition finds them by it.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Draws the player's journey: a road for each stop on the way. Roads are kept for the next journey.</summary>
public sealed class MultipartRoadController : ControllerBase
{
    private readonly List<RoadController> _roadControllers = [];
    private readonly Dictionary<string, RoadController> _currentRoad = [];

    [Authored] private RoadController _roadPrefab;

    private GameManager? _manager;

    private GlobalMapRoadModel Road => _manager!.RunningWorld.GlobalMapMovement.RoadModel;

    public void Init(GameManager manager) => _manager = manager;

    public void Generate(IReadOnlyList<RoadPart> roadParts)
    {
        _currentRoad.Clear();
        // The target's id is the key below, and Add would throw on a second part with the same
        // one; the first is drawn.
        foreach (var part in roadParts.DistinctBy(static part => part.TargetPoint.Id))
        {
            // The number of roads laid so far is also the next index. With two roads in the list,
            // the third part gets index 2, which equals the list's count, so a copy is made.
            var index = _currentRoad.Count;
            if (index == _roadControllers.Count)
                _roadControllers.Add(_roadPrefab.Copy(Owner));
            var road = _roadControllers[index];
            road.Owner.SetActive(true);
            road.Generate(
                part.StartPoint.Position, part.TargetPoint.Position, Road.SignA,
                !Road.CanSpeedupFromWalkToRun(), _manager!.PathfindingManager);
            _currentRoad.Add(part.TargetPoint.Id, road);
        }

        // Switched off but kept: after a journey of three parts, one of a single part leaves two
        // spare.
        foreach (var spare in _roadControllers.Skip(_currentRoad.Count))
            spare.Owner.SetActive(false);
    }

    /// <summary>The player has begun to run, or to walk.</summary>
    public void UpdateBoostState()
    {
        foreach (var road in _currentRoad.Values)
            road.SetState(isRun: !Road.CanSpeedupFromWalkToRun());
    }

    public void Clear() => _roadControllers.ForEach(static road => road.Clear());

    /// <summary>Where the player is now; null without a drawn road.</summary>
    public Vector3? GetPosition(RoadPart? part) =>
        part is not null && _currentRoad.TryGetValue(part.TargetPoint.Id, out var road)
            ? road.GetPosition(part.GetNormalizedPositionFromStartLocation(_manager!.TsNow.Now))
            : null;

    public void Dispose()
    {
        _manager = null;
        _currentRoad.Clear();
    }
}
