/*
 * Reads an amount of health and the period in which it is healed, and turns them into the rate
 * that VipBonusesModel gives out.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The player's health grows back.</summary>
public sealed class VipPlayerHealthRegenerationDescription(RawNode node, References references)
{
    public StatusEffectTypeDescription? StatusEffect { get; } = references.StatusEffectTypes.GetOptional(node, "status_effect_id");

    /// <summary>Seconds in which <see cref="Amount"/> is healed.</summary>
    public double Period { get; } = node.GetDouble("period");

    public int Amount { get; } = node.GetInt("amount");

    /// <summary>
    /// An Amount of 5 in a Period of 2 gives 2.5. A period of 0 or less counts as no healing, where
    /// dividing by 0 would give infinity.
    /// </summary>
    public double GetRegenerationPerSecond() => Period > 0 ? Amount / Period : 0;
}
