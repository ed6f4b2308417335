using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Home;

/// <content>
/// A timed construction runs on the world's clock, a manual one on the work done. Both count from the saved start, in seconds.
/// </content>
public abstract partial class BuildingModel
{
    /// <summary>The fraction that is taken off the construction time.</summary>
    public float ConstructionTimeReduction { get; private set; }

    private bool IsManualConstruction => Description.Construction is { ManualConstruction: true };

    public void SetConstructionTimeReduction(float reduction) => ConstructionTimeReduction = reduction;

    public void StartConstruction()
    {
        _data.ConstructionStartTs = _world.TsNow.Now;
        _data.ConstructionProcessedTime = 0;
        _data.IsUnderConstruction = true;
    }

    /// <summary>Completes the construction, whatever time is left.</summary>
    public void StopConstruction()
    {
        _data.ConstructionPauseTs = 0;
        _data.IsUnderConstruction = false;
    }

    public bool IsUnderConstruction() => GetConstructionRemainingTime() > 0;

    public float GetConstructionTime() => Description.GetConstructionTime(ConstructionTimeReduction);

    public double GetOrUpdateConstructionLocalTime()
    {
        if (!IsManualConstruction)
            _data.ConstructionProcessedTime = _world.TsNow.Now - _data.ConstructionStartTs;
        return _data.ConstructionStartTs + _data.ConstructionProcessedTime;
    }

    public double GetConstructionRemainingTime()
    {
        if (!_data.IsUnderConstruction)
            return 0;

        double localTime = _data.ConstructionPauseTs != 0 ? _data.ConstructionPauseTs : GetOrUpdateConstructionLocalTime();
        return Math.Max(_data.ConstructionStartTs + GetConstructionTime() - localTime, 0);
    }

    public void AddManualConstructionTime(double dt)
    {
        if (IsManualConstruction)
            _data.ConstructionProcessedTime += dt;
        else
            GameLog.Warning($"building '{Description.Id}' 'manual_construction' is false. AddManualConstructionTime operation failed");
    }

    /// <summary>The time done, at the speed of the present workers.</summary>
    public double GetConstructionProcessedTime() => AtWorkSpeed(_data.ConstructionProcessedTime);

    /// <summary>The whole time, at the speed of the present workers.</summary>
    public double CalculateConstructionTime() => AtWorkSpeed(GetConstructionTime());

    public float GetTimeSinceConstructionFinished() =>
        _data.IsUnderConstruction ? 0 : (float)(_world.TsNow.Now - _data.ConstructionStartTs - GetConstructionTime());

    /// <summary>Whether the player can pay to skip the rest.</summary>
    public bool CheckConstructionRemainingPrice(Player player, out TimePriceCalculator.State state) =>
        player.Description.SkipBuildingUpgradeTimePrice.CheckTime((uint)GetConstructionRemainingTime(), player, out state);

    public int GetAdditionalConstructPriority() =>
        Work is { PlayerIsInWorkers: true } ? Description.Construction?.WorkTask?.PlayerAddPriority ?? 0 : 0;

    private double AtWorkSpeed(double time) => Work?.CalculateTimeModifiedByWorkSpeedOrReturnOriginalTime(time) ?? time;

    private void SetConstructionPaused(bool paused)
    {
        if (!IsUnderConstruction() || paused == (_data.ConstructionPauseTs != 0))
            return;

        double localTime = GetOrUpdateConstructionLocalTime();
        if (paused)
        {
            _data.ConstructionPauseTs = localTime;
            return;
        }

        // Neither the time nor the work of the pause counts.
        double pause = localTime - _data.ConstructionPauseTs;
        _data.ConstructionStartTs += pause;
        _data.ConstructionProcessedTime -= pause;
        _data.ConstructionPauseTs = 0;
    }
}
