using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>How often a location sends hostile creatures at the player. Times are in seconds.</summary>
public sealed class LocationAggressiveBotDescription(RawNode node)
{
    private readonly string _avatarContainerId = node.GetId<AvatarContainerDescription>("avatar_container_id");

    public AvatarContainerDescription AvatarContainer { get; private set; } = null!;

    public int SpawnInterval { get; } = node.GetInt("spawn_interval");

    public int MaxBudget { get; } = node.GetInt("max_budget");

    /// <summary>0 if the budget never grows.</summary>
    public int BudgetGrowPeriod { get; } = node.GetInt("budget_grow_period");

    /// <summary>Older bots are gone when the location is entered again; 0 for never.</summary>
    public int ExpireTime { get; } = node.GetInt("expire_time");

    public void CacheDependencies(References references) => AvatarContainer = references.AvatarContainers[_avatarContainerId];
}
