using Murvel.Model.Characters;
using Murvel.Model.Pets;

namespace Murvel.Client.Characters;

/// <summary>
/// The player could catch it, and it can hardly stand. Whom the followed task wants is spared sooner, and for later, if there is nothing to throw.
/// </summary>
public sealed class BrkIsReadyToCatch : OwnerCondition
{
    private const float SparedShare = 0.6f;

    protected override bool Holds(CharacterModel character) => Context.Player.Pets.CatchSystem.PredictCatchChance(character) is { } chance
        ? chance.Result == CatchResult.Undefined && character.Stats.Health.Amount == 1
        : character.Stats.Health.Percent <= SparedShare && IsWanted(character);

    private bool IsWanted(CharacterModel character) =>
        character.AvatarDescription.PetSkin is not null && Context.BattleController.Characters.TryGetValue(character, out var view)
        && Context.BattleController.PlayerController.PinnedTaskBehaviour?.IsFollowing(view) == true;
}
