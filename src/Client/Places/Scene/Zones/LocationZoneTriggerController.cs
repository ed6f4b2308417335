using Murvel.Client.Characters;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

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
        // Who has died meanwhile is let go all the same, or the zone's effects would follow the player home.
        if (enter && (character.Model.IsDead || character.IsCharacterInPetPool))
            return;

        foreach (var handler in _handlers)
            handler.ProcessContact(character, enter, null);
    }
}
