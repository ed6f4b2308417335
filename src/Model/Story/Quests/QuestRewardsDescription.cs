using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>What the quest with the same id gives when it is handed in.</summary>
public sealed class QuestRewardsDescription(string id, List<RawNode> nodes) : Description(id)
{
    public IReadOnlyList<RewardDescription> Rewards { get; } = nodes.ConvertAll(node => new RewardDescription(node));

    public void CacheDependencies(References references)
    {
        foreach (var reward in Rewards)
            reward.CacheDependencies(references);
    }
}
