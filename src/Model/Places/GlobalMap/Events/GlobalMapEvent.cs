using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>The state of one event: idle, running until a time, or paused with some time left.</summary>
public sealed class GlobalMapEvent
{
    /// <summary>The least time that a paused event can have left, since none at all means that it isn't paused.</summary>
    private const float ShortestPause = 0.1f;

    private readonly GlobalMapEventData _data;
    private readonly World _world;

    public GlobalMapEvent(GlobalMapEventDescription description, GlobalMapEventData data, World world)
    {
        Description = description;
        _data = data;
        _world = world;
        LocationDescription = world.References.GlobalMapLocations.GetValueOrDefault(data.MapLocationId ?? "");
        Point = world.References.GlobalMapPoints.GetValueOrDefault(data.PointId ?? "");
        if (!description.IsPausable)
            data.PauseDeltaTime = 0;

        // It runs without a point where there was none to choose.
        if (LocationDescription is not null && (Point is not null || data is { PointId: null or "", Ts: > 0 }))
            return;

        LocationDescription = null;
        SetPoint(null);
        data.MapLocationId = null;
        data.Ts = data.PauseDeltaTime = 0;
    }

    public event Action<GlobalMapEvent>? Started;

    public event Action<GlobalMapEvent>? Ended;

    public event Action<GlobalMapEvent>? Paused;

    public event Action<GlobalMapEvent>? Resumed;

    public event Action<GlobalMapEvent>? Visited;

    public GlobalMapEventDescription Description { get; }

    /// <summary>Where it runs, or last ran.</summary>
    public GlobalMapLocationDescription? LocationDescription { get; private set; }

    public GlobalMapPointDescription? Point { get; private set; }

    /// <summary>When it was spawned, if that was in this session; else 0.</summary>
    public double StartTs { get; private set; }

    /// <summary>The map screen has announced this run.</summary>
    public bool IsNotified { get; private set; }

    /// <summary>When it ends; 0 while it is idle.</summary>
    public double Ts => _data.Ts;

    public double TotalPeriod => _data.TotalPeriod;

    public bool IsValid => Ts > 0;

    public bool IsPaused => _data.PauseDeltaTime != 0;

    public bool IsTimeOut => !IsPaused && Now > Ts;

    public bool IsVisible => !IsTimeOut;

    private double Now => _world.TsNow.Now;

    public void Setup(GlobalMapLocationDescription location, GlobalMapPointDescription? point, double period)
    {
        LocationDescription = location;
        SetPoint(point);
        _data.MapLocationId = location.Id;
        _data.StartTs = StartTs = Now;
        _data.Ts = Now + period;
        _data.TotalPeriod = period;
        _data.PauseDeltaTime = _data.VisitTime = 0;
        Description.PlayerReward.Award(_world.Player, _world);
        Started?.Invoke(this);
    }

    public void SetPoint(GlobalMapPointDescription? point)
    {
        Point = point;
        _data.PointId = point?.Id;
    }

    public void SetNotified() => IsNotified = true;

    public void CheckComplete()
    {
        if (IsValid && IsTimeOut)
            Complete();
    }

    public void Complete()
    {
        StartTs = _data.Ts = _data.PauseDeltaTime = 0;
        IsNotified = false;
        Ended?.Invoke(this);
    }

    public void Pause(double ts)
    {
        if (!IsValid || !Description.IsPausable)
            return;

        _data.PauseDeltaTime = Math.Min(Ts - ts, TotalPeriod);
        Paused?.Invoke(this);
    }

    /// <summary>An event that wasn't paused has no time put by, so it ends now.</summary>
    public void Resume()
    {
        if (!IsValid || !Description.IsPausable)
            return;

        _data.Ts = Now + _data.PauseDeltaTime;
        _data.PauseDeltaTime = 0;
        Resumed?.Invoke(this);
    }

    public void RecalculateTimer()
    {
        if (!Description.ShouldRecalculateTimer || !IsValid || LocationDescription is null)
            return;

        var left = Description.CalculateEventTime(LocationDescription, _world);
        _data.Ts = Now + left;
        if (IsPaused)
            _data.PauseDeltaTime = left > 0 ? left : ShortestPause;
    }

    /// <summary>Notes how long the player took to get there, once in a run.</summary>
    public void SetVisited()
    {
        if (_data.VisitTime > 0)
            return;

        var left = IsPaused ? _data.PauseDeltaTime : Ts - Now;
        _data.VisitTime = Math.Max(TotalPeriod - Math.Max(left, 0), 0);
        Visited?.Invoke(this);
    }
}
