using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <summary>The time of day in the game. It passes only while the player is in a location.</summary>
public sealed class DayNightTimeModel
{
    public const int HoursPerDay = 24;

    /// <summary>An in-game day, in seconds of play.</summary>
    public const int SecondsPerDay = 3600;

    private readonly DayNightTimeData _data;
    private int _level;
    private float? _customTime;
    private double? _unixTime;
    private float _time24;

    public DayNightTimeModel(PlayerData data, DayNightTimeDescription description)
    {
        Description = description;
        _data = data.DayNightTime ??= new DayNightTimeData { Time = description.InitialTime * SecondsPerDay / HoursPerDay };
    }

    public event Action<DayNightTimeLogicStateDescription>? CurrentLogicStateChanged;

    public event Action? HourChanged;

    public DayNightTimeDescription Description { get; }

    public DayNightTimeLogicStateDescription? CurrentLogicState { get; private set; }

    public DayNightState CurrentState { get; private set; }

    /// <summary>The hour of day, from 0 to below 24.</summary>
    public float CurrentTime { get; private set; }

    /// <summary>The time of day stands still for beginners.</summary>
    public bool IsForceDayTime => _level < Description.FixedTimeUntilLevel;

    /// <summary>From 0 to 1.</summary>
    public float DayProgressPercent => CurrentTime / HoursPerDay;

    public static float Clamp24Hours(float value)
    {
        while (value < 0)
            value += HoursPerDay;
        while (value >= HoursPerDay)
            value -= HoursPerDay;
        return value;
    }

    /// <summary>Takes the level of the story battle pass.</summary>
    public void SetLevel(int level)
    {
        _level = level;
        UpdateTime();
    }

    public void AddTime(double deltaTime)
    {
        if (IsForceDayTime)
            return;

        _data.Time += deltaTime;
        UpdateTime();
    }

    /// <summary>Shows an hour of day of one's own until it is reset.</summary>
    public void SetCustomTime(float hour)
    {
        _customTime = hour;
        UpdateTime();
    }

    public void ResetCustomTime()
    {
        if (_customTime is null)
            return;

        _customTime = null;
        UpdateTime();
    }

    /// <summary>Takes the time of day from a timestamp until it is reset.</summary>
    public void SetUnixTime(double time)
    {
        _unixTime = time;
        UpdateTime();
    }

    public void ResetUnitTime()
    {
        if (_unixTime is null)
            return;

        _unixTime = null;
        UpdateTime();
    }

    /// <summary>The hour of day some seconds ago.</summary>
    public float CalculateHistoricalTime24(double timePass) => ToHour((_time24 / HoursPerDay * SecondsPerDay) - timePass);

    public void UpdateTime()
    {
        var previousHour = (int)CurrentTime;
        _time24 = _customTime is { } hour ? Clamp24Hours(hour) : ToHour(_unixTime ?? _data.Time);
        CurrentTime = _time24;
        if ((int)CurrentTime != previousHour)
            HourChanged?.Invoke();

        CurrentState = Description.SearchViewState(CurrentTime).Flag;
        var logicState = Description.SearchLogicState(CurrentTime);
        if (logicState == CurrentLogicState)
            return;

        CurrentLogicState = logicState;
        CurrentLogicStateChanged?.Invoke(logicState);
    }

    private static float ToHour(double seconds) => Clamp24Hours((float)(seconds % SecondsPerDay / SecondsPerDay * HoursPerDay));
}
