/*
 * Sends the request to the player controller's quest pool behaviour with a null pool id, and fails
 * if the variable holds no character.
 */
namespace Murvel.Client.Characters;

/// <summary>Opens a character's own pool of quests.</summary>
public sealed class BrkShowQuestPool : InstantAction
{
    public SharedBrkCharacterModelVariable character = new();

    protected override bool Try()
    {
        if (character.Unwrap is not { } giver)
            return false;
        Context.BattleController.PlayerController.UseBehaviors.UseQuestPoolBehaviour.RequestQuestPool(giver, null);
        return true;
    }
}
