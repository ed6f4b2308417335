using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The player could catch it, and it has no more than this share of its health.</summary>
public sealed class BrkIsReadyToCatch : OwnerCondition
{
    public SharedFloat health = new();

    /// <summary>Its health doesn't matter if it has been in a ball already, or the task that the player follows leads to it.</summary>
    public bool orWanted;

    protected override bool Holds(CharacterModel character)
    {
        var chance = Context.Player.Pets.CatchSystem.PredictCatchChance(character);
        // Whom a task wants is spared for later if there is nothing to throw.
        return orWanted && IsWanted(character)
            ? chance is null or { Result: CatchResult.Undefined }
            : character.Stats.Health.Percent <= health.Value && chance is { Result: CatchResult.Undefined };
    }

    private bool IsWanted(CharacterModel character) =>
        Context.Player.Pets.CatchSystem.GetCatchingTries(character) > 0
        || (Context.BattleController.Characters.TryGetValue(character, out var view)
            && Context.BattleController.PlayerController.PinnedTaskBehaviour?.IsFollowing(view) == true);
}
