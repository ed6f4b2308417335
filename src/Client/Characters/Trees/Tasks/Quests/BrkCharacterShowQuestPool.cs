using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Opens a pool of quests, by default the character's own.</summary>
public sealed class BrkCharacterShowQuestPool : OwnerAction
{
    public SharedString questPoolId = new();

    protected override void Apply(CharacterModel character) =>
        Context.BattleController.PlayerController.UseBehaviors.UseQuestPoolBehaviour.RequestQuestPool(
            character, questPoolId.IsEmpty() ? null : questPoolId.Value);
}
