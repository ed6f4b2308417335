namespace Murvel.Client.Hud.Actions;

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
            <= 0 => Actions.WearLevel.Broken,
            <= DamagedThreshold => Actions.WearLevel.Damaged,
            _ => Actions.WearLevel.Sound,
        };
}
