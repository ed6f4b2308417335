using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Up to how many megabytes of memory a device counts as too weak for ads, by the player's days in the game.</summary>
public sealed class GpgsAdsPerformanceModeDescription(RawNode node)
{
    public bool IsEnabled { get; } = node.GetBool("enabled");

    public int Day1MemoryLimit { get; } = node.GetInt("day_1_memory_limit");

    public int Day2MemoryLimit { get; } = node.GetInt("day_2_memory_limit");

    public int PermanentMemoryLimit { get; } = node.GetInt("permanent_memory_limit");
}
