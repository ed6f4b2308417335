using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The player could catch it, and it has no more than this share of its health.</summary>
public sealed class BrkIsReadyToCatch : OwnerCondition
{
    public SharedFloat health = new();

    protected override bool Holds(CharacterModel character) =>
        character.Stats.Health.Percent <= health.Value
        && Context.Player.Pets.CatchSystem.PredictCatchChance(character) is { Result: CatchResult.Undefined };
}
