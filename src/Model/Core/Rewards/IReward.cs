using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>
/// What the game grants or does when something happens. Rewards nest: calculating one resolves its draws and requirements into
/// leaves and changes nothing, so a caller may inspect the leaves before it awards each of them.
/// </summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public interface IReward
{
    /// <summary>The key of the kind.</summary>
    string Type { get; }

    /// <summary>Applies the reward. The entity is usually the player; some kinds need a character or a location.</summary>
    IRewardResult Award(IEntity entity, World world);

    /// <summary>Appends the leaves that this reward resolves to now.</summary>
    void CalculateRewards(List<IReward> promises, IEntity entity, World world);

    /// <summary>The leaves that this reward resolves to now.</summary>
    List<IReward> CalculateRewards(IEntity entity, World world);
}

