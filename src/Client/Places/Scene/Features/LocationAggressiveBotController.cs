using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Sends a hunter after the player from time to time, while the location has any left.</summary>
public sealed class LocationAggressiveBotController(BattleController battle, LocationAggressiveBotModel bot) : BattleBehaviour(battle), IBattlePart
{
    private double _nextUpdateTs = battle.Manager.TsNow.Now + bot.Description.SpawnInterval;

    public void EngineBasedUpdate(double dt)
    {
        if (Manager.TsNow.Now < _nextUpdateTs)
            return;

        _nextUpdateTs = Manager.TsNow.Now + bot.Description.SpawnInterval;
        if (!bot.ActualizeBudget())
            return;

        Battle.Undertaker.ForceBuryAll();
        bot.SpawnAggressiveBot();
    }
}
