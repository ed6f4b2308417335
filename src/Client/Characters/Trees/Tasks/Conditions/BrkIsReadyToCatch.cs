using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The player could catch it, and it has no more than this share of its health.</summary>
public sealed class BrkIsReadyToCatch : OwnerCondition
{
    public SharedFloat health = new();

    /// <summary>More of it is spared if it has been in a ball already, or the task that the player follows leads to it.</summary>
    public bool orWanted;

    private const float ExtraCare = 0.2f;

    protected override bool Holds(CharacterModel character)
    {
        var chance = Context.Player.Pets.CatchSystem.PredictCatchChance(character);
        // Whom a task wants is spared for later if there is nothing to throw.
        return orWanted && IsWanted(character)
            ? character.Stats.Health.Percent <= health.Value + ExtraCare && (chance is null or { Result: CatchResult.Undefined })
            : character.Stats.Health.Percent <= health.Value && chance is { Result: CatchResult.Undefined };
    }

    private bool IsWanted(CharacterModel character) =>
        Context.Player.Pets.CatchSystem.GetCatchingTries(character) > 0
        || (Context.BattleController.Characters.TryGetValue(character, out var view)
            && Context.BattleController.PlayerController.PinnedTaskBehaviour?.IsFollowing(view) == true);
}
