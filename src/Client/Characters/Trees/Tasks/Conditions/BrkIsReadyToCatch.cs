using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The player could catch it, and it has no more than this share of its health.</summary>
public sealed class BrkIsReadyToCatch : OwnerCondition
{
    public SharedFloat health = new();

    /// <summary>
    /// The player's murvel asks, whose next blow mustn't kill it. More of its health is spared while it is off guard, if it has been in a
    /// ball already, and if the task that the player follows leads to it.
    /// </summary>
    public bool sparing;

    private const float ExtraCare = 0.2f;

    protected override bool Holds(CharacterModel character)
    {
        var chance = Context.Player.Pets.CatchSystem.PredictCatchChance(character);
        var isWanted = sparing && IsWanted(character);
        var spared = (health.Value + (isWanted ? ExtraCare : 0)) * (sparing ? 1 + Math.Max(character.Stats.Vulnerability.Amount, 0) : 1);
        // Whom a task wants is spared for later if there is nothing to throw.
        return character.Stats.Health.Percent <= spared && (chance is { Result: CatchResult.Undefined } || (isWanted && chance is null));
    }

    private bool IsWanted(CharacterModel character) =>
        Context.Player.Pets.CatchSystem.GetCatchingTries(character) > 0
        || (Context.BattleController.Characters.TryGetValue(character, out var view)
            && Context.BattleController.PlayerController.PinnedTaskBehaviour?.IsFollowing(view) == true);
}
