namespace Murvel.Client.Battle.Zones;

/// <summary>Runs the zones that cover a whole location: its own, and that of its difficulty.</summary>
public sealed class LocationZoneTriggerController(BattleController battle)
{
    private readonly ZoneTriggerHandler[] _handlers =
    [
        .. new[] { battle.Location.Description.ZoneTrigger, battle.Location.CurrentDifficulty?.ZoneTrigger }
            .OfType<ZoneTriggerDescription>().Select(zone => ZoneTriggerHandler.Create(battle, zone)),
    ];

    public void ProcessCharacterTrigger(GameCharacterController character, bool enter)
    {
        foreach (var handler in _handlers)
        {
            if (handler.IsMeantFor(character.Model))
                handler.Process(character.Model, enter);
        }
    }
}
