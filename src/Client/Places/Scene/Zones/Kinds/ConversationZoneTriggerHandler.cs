/*
 * Opens the conversation that the description names by ConversationId, through the battle's UI
 * container; nothing is remembered here, so each further entry of the player asks for it again.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Starts a conversation when the player comes.</summary>
[TypeKey<ZoneTriggerHandler>("conversation")]
public sealed class ConversationZoneTriggerHandler(BattleController battle, ConversationZoneTriggerDescription zone)
    : ZoneTriggerHandler(battle, zone)
{
    public override void Process(CharacterModel target, bool enter)
    {
        if (enter && target.IsPlayer)
            Battle.BattleUiController.Container.ConversationController.Show(zone.ConversationId);
    }
}
