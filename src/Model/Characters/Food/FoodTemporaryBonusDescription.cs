using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>A bonus to one stat, named by the type, that lasts while a food digests. Times are seconds.</summary>
public sealed class FoodTemporaryBonusDescription(string id, RawNode node) : TypedDescription(id, node)
{
    public float Amount { get; } = node.GetFloat("amount");
    public int Period { get; } = node.GetInt("period");

    /// <summary>The tags of the slots that accept a food whose first bonus this is.</summary>
    public IReadOnlyList<string> Tags { get; } = node.GetStringList("tags");

    /// <summary>The smallest change of the fading amount that is worth applying.</summary>
    public float Epsilon => Amount >= 1 ? 1 : 0.01f;

    public string TooltipStatId { get; } = node.GetString("tooltip_stat_id", node.GetString("type"));

    public float GetPeriod(float periodMod) => (periodMod + 1) * Period;

    public bool IsFading(int remainingTime, float fadeStartPoint, float periodMod) =>
        fadeStartPoint >= remainingTime / GetPeriod(periodMod);

    public float CalculateActualAmount(int remainingTime, float fadeStartPoint, float periodMod)
    {
        if (remainingTime <= 0)
            return 0;

        var share = remainingTime / GetPeriod(periodMod);
        return share >= fadeStartPoint ? Amount : Amount * CharacterMath.Clamp01(share / fadeStartPoint);
    }
}
