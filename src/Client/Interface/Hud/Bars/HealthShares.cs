using Murvel.Model.Characters;

namespace Murvel.Client.Interface;

/// <summary>A character's health as parts of its maximum.</summary>
/// <param name="Healed">Where the healing that is under way will bring it.</param>
public readonly record struct HealthShares(float Current, float Healed)
{
    public static HealthShares Of(CharacterModel character)
    {
        var (amount, maximum) = (Math.Max(0, character.Stats.Health.Amount), Math.Max(1f, character.Stats.Health.Maximum));
        var pending = character.CalculateAppliedHeal(character.StatusEffects.CalculateRemainingRegenAmountFromHealItem());
        return new HealthShares(amount / maximum, Math.Min(amount + pending, maximum) / maximum);
    }
}
