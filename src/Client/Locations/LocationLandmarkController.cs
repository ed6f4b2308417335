namespace Murvel.Client.Locations;

/// <summary>Ticks a landmark while its cell is awake, so that it can be discovered and completed.</summary>
public sealed class LocationLandmarkController : MetronomeItem, IMetronomeFollower
{
    private readonly LocationLandmarkModel _landmark;
    private readonly GridPosition _gridPosition;

    public LocationLandmarkController(LocationGrid grid, LocationLandmarkModel landmark)
    {
        (_landmark, _gridPosition) = (landmark, grid.CreateFollowerPosition(this));
        FollowPosition();
        landmark.OnPositionChanged += FollowPosition;
        // Awaits MinimapSpriteRendererController: show the landmark's icon and pin, anew when it is discovered or completed.
        GameLog.Info($"Landmark initialized:{landmark.Description?.Id} pos:{landmark.Position}");
    }

    public override void Tick(double period) => _landmark.Tick();

    public void Dispose()
    {
        _landmark.OnPositionChanged -= FollowPosition;
        _gridPosition.Reset();
    }

    private void FollowPosition() => _gridPosition.SetPosition(_landmark.Position);
}
