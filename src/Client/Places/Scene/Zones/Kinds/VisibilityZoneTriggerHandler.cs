/*
 * Overrides the view's overload, since hiding concerns the controller and not the model; exit
 * passes the same trigger as entry, which is null for a zone over the whole location.
 */
using Murvel.Client.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Hides those in it.</summary>
[TypeKey<ZoneTriggerHandler>("visibility")]
public sealed class VisibilityZoneTriggerHandler(BattleController battle, ZoneTriggerDescription zone) : ZoneTriggerHandler(battle, zone)
{
    public override void Process(GameCharacterController target, bool enter, TriggerEventManager? trigger)
    {
        if (enter)
            target.Visibility.AddHideZone(trigger);
        else
            target.Visibility.RemoveHideZone(trigger);
    }
}
