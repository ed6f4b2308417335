using Murvel.Platform.Navigation;
using Murvel.Platform.Stages;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>Starts rebuilds of the walkable ground: one at a time, and one for a whole burst of changes.</summary>
public sealed class NavMeshUpdater(NavMeshGrid grid, Clock time)
{
    private const double QuietSeconds = 0.7;
    private const double SlowSeconds = 10;
    private const double LongBuildSeconds = 0.45;
    private const double Never = double.PositiveInfinity;

    private double _dueAt = Never;
    private double _slowDueAt = Never;
    private NavMeshBuild? _build;
    private double _startedAt;

    /// <summary>Asks for a rebuild soon. Each request postpones it.</summary>
    public void UpdateNavMesh() => _dueAt = time.RealNow + QuietSeconds;

    /// <summary>Asks for a rebuild that is in no hurry. Later requests don't postpone it.</summary>
    public void UpdateSlowNavMesh() => _slowDueAt = Math.Min(_slowDueAt, time.RealNow + SlowSeconds);

    public void Update()
    {
        if (_build is { IsDone: false })
            return;

        if (_build is not null && time.RealNow - _startedAt is > LongBuildSeconds and var took)
            GameLog.Info($"NavMeshGrid UpdateNavMesh async job time {(int)(took * 1000)}");
        _build = null;
        if (time.RealNow <= Math.Min(_dueAt, _slowDueAt))
            return;

        (_dueAt, _slowDueAt) = (Never, Never);
        (_build, _startedAt) = (grid.UpdateNavMesh(), time.RealNow);
    }
}
