using Murvel.Platform.Stages;

namespace Murvel.Platform.Navigation;

/// <summary>Sees when obstacles came, went or were moved, and waits until they rest.</summary>
internal sealed class ObstacleWatch(Clock time)
{
    private const double RestSeconds = 0.5;

    private readonly List<NavMeshObstacle> _obstacles = [];
    private NavMeshSource[] _known = [];
    private NavMeshSource[] _seen = [];
    private double _movedAt;

    /// <summary>Those that the ground was last built with.</summary>
    public ReadOnlySpan<NavMeshSource> Known => _known;

    public void Add(NavMeshObstacle obstacle) => _obstacles.Add(obstacle);

    public void Remove(NavMeshObstacle obstacle) => _obstacles.Remove(obstacle);

    /// <summary>For the rebuild that begins now.</summary>
    public NavMeshSource[] Sources() => _known = _seen = Look();

    public bool HaveSettled()
    {
        if (_obstacles.Count == 0 && _known.Length == 0)
            return false;
        var now = Look();
        if (!now.AsSpan().SequenceEqual(_seen))
        {
            _seen = now;
            _movedAt = time.Now;
        }
        return time.Now - _movedAt >= RestSeconds && !_seen.AsSpan().SequenceEqual(_known);
    }

    private NavMeshSource[] Look()
    {
        if (_seen.Length == _obstacles.Count && !_obstacles.Exists(static obstacle => obstacle.HasMoved()))
            return _seen;
        return _obstacles.ConvertAll(static obstacle => obstacle.Source()).ToArray();
    }
}
