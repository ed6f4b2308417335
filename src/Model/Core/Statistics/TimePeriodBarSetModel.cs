using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <summary>The saved bars of one sliding window, oldest first. Values go into the last.</summary>
public sealed class TimePeriodBarSetModel
{
    private readonly TimePeriodBarSetData _data;
    private readonly BarAccessor _accessor;

    public TimePeriodBarSetModel(TimePeriodBarSetDescription description, TimePeriodBarSetData data)
    {
        (Description, _data) = (description, data);
        _accessor = BarAccessor.Open(data, description.UseCompactSerialization);
        FitToDescription();
    }

    public TimePeriodBarSetDescription Description { get; }

    /// <summary>Moves the window to a timestamp.</summary>
    public void UpdateBars(int time)
    {
        if (Description.UpdateSequential)
            throw new InvalidOperationException("UpdateBars by time is invalid for sequential barsets. Use SetNextPeriod");
        MoveBarSetTo(Description.PeriodIndex(time));
    }

    /// <summary>Drops the bars that fall out of the window, and appends as many empty ones.</summary>
    public void MoveBarSetTo(int periodIndex)
    {
        if (periodIndex < _data.PeriodIndex)
            throw new InvalidOperationException("time reverse is not supported for update barset (will not be)");

        _accessor.Shift(Math.Min(periodIndex - _data.PeriodIndex, _accessor.Count));
        _data.PeriodIndex = periodIndex;
    }

    public void SetNextPeriod() => MoveBarSetTo(_data.PeriodIndex + 1);

    public void AddValue(double value) => _accessor.Add(value);

    public void AddCounter(string key, double value) => _accessor.Add(key, value);

    public double GetValueSum() => _accessor.GetSum();

    public double GetCounterSum(string key) => _accessor.GetSum(key);

    public int GetUniqueKeys() => _accessor.CountUniqueKeys();

    /// <summary>When the period of the last bar began.</summary>
    public int GetTimeOfPeriod() => Description.PeriodIndexToTime(_data.PeriodIndex);

    /// <summary>Has the next update replace every bar.</summary>
    public void Clear() => _data.PeriodIndex = 0;

    private void FitToDescription()
    {
        var savedCount = _accessor.Count;
        if (savedCount == 0 || _data.PeriodRange / savedCount != Description.BarSize)
        {
            if (savedCount > 0 && !Description.LostHistoryOnTranslate)
                throw new NotImplementedException("TODO: make projection of barset from one period sizes to another");

            // The saved index counts bars of the old size: with larger bars it would lie in the future.
            _accessor.Resize(0);
            _data.PeriodIndex = 0;
        }

        _accessor.Resize(Description.BarCount);
        _data.PeriodRange = Description.PeriodRange;
    }
}
