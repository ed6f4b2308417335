using Murvel.Model.Core;

namespace Murvel.Client.Places;

/// <summary>Lets the period of the difficulties roll over, but never under the feet of a player in a place that has them.</summary>
public sealed class LocationDifficultiesController(BattleController battle) : BattleBehaviour(battle), IBattlePart
{
    /// <summary>Seconds.</summary>
    private const double Period = 1;

    private double _lastTs;

    public void EngineBasedUpdate(double dt)
    {
        if (Manager.TsNow.Now <= _lastTs + Period)
            return;

        _lastTs = Manager.TsNow.Now;
        if (!Battle.Location.Description.HasDifficulties)
            World.LocationDifficulties.PopulatePeriod();
    }
}
