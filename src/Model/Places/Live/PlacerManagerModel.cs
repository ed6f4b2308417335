using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>The budget of one placer manager: kills and harvests use it up, time grows it back.</summary>
public sealed class PlacerManagerModel
{
    private readonly PlacerManagerData _data;
    private readonly World _world;

    public PlacerManagerModel(PlacerManagerDescription description, PlacerManagerData data, World world)
    {
        Description = description;
        _data = data;
        _world = world;
        ValidateData();
    }

    public PlacerManagerDescription Description { get; }

    /// <summary>Negative when more objects died than it allowed.</summary>
    public int Budget => _data.Budget;

    /// <summary>The start of the current growth period.</summary>
    public double LastTs => _data.BudgetTs;

    public void ValidateData() => _data.Budget = Math.Min(_data.Budget, Description.MaxBudget);

    public void Init()
    {
        _data.BudgetTs = _world.TsNow.Now;
        _data.Budget = Description.MaxBudget;
    }

    public void ActualizeBudget()
    {
        var period = Description.BudgetGrowPeriod;
        if (period <= 0 || _data.Budget >= Description.MaxBudget)
            return;

        var periods = Math.Truncate((_world.TsNow.Now - _data.BudgetTs) / period);
        if (periods < 1)
            return;

        _data.Budget = (int)Math.Min(_data.Budget + periods, Description.MaxBudget);
        _data.BudgetTs += periods * period;
    }

    /// <returns>The budget before the take.</returns>
    public int TakeBudget()
    {
        // The growth clock stands still while the budget is full.
        if (_data.Budget >= Description.MaxBudget)
            _data.BudgetTs = _world.TsNow.Now;
        return _data.Budget--;
    }
}
