using Murvel.Model.Items;

namespace Murvel.Client.Interface;

/// <summary>How worn a piece of equipment is.</summary>
public enum WearLevel
{
    Sound,
    Damaged,
    Broken,
}

public static class WearLevels
{
    /// <summary>Part of the full durability.</summary>
    private const float DamagedThreshold = 0.25f;

    /// <summary>What has no durability is sound.</summary>
    public static WearLevel WearLevel(this IInventoryStack? stack) =>
        (stack is DurabilityInventoryStack worn ? (float)worn.NormalizedDurability : 1) switch
        {
            <= 0 => Interface.WearLevel.Broken,
            <= DamagedThreshold => Interface.WearLevel.Damaged,
            _ => Interface.WearLevel.Sound,
        };
}
