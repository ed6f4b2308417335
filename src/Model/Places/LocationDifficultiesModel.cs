using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>Counts how often each location has been passed in the current period; every pass makes it one level harder.</summary>
public sealed class LocationDifficultiesModel(LocationDifficultiesData data, World world)
{
    private readonly int _period = world.References.LocationCommon.DifficultiesRefreshPeriod;
    private readonly int _offset = world.References.LocationCommon.DifficultiesRefreshPeriodOffset;

    /// <summary>Without a period length the counts are never reset.</summary>
    public void PopulatePeriod()
    {
        if (_period > 0)
            SetPeriod(WeekTime.PeriodNumber(world.TsNow.Now, _period, _offset));
    }

    public void SetPeriod(int periodNumber)
    {
        if (periodNumber == data.PeriodNumber)
            return;

        data.PeriodNumber = periodNumber;
        data.Passes.Clear();
    }

    public int GetCurrentPeriodNumber() => data.PeriodNumber;

    /// <summary>Seconds; negative when the saved period is over.</summary>
    public double GetTimeToNextPeriod() => WeekTime.PeriodTime(data.PeriodNumber + 1, _period, _offset) - world.TsNow.Now;

    public void IncreaseDifficultyPassage(LocationDescription location) =>
        data.Passes[location.Id] = data.Passes.GetValueOrDefault(location.Id) + 1;

    public LocationDifficultyDescription? GetCurrentLocationDifficulty(LocationDescription location) => location.HasDifficulties
        ? location.Difficulties[Math.Min(data.Passes.GetValueOrDefault(location.Id), location.Difficulties.Count - 1)]
        : null;
}
