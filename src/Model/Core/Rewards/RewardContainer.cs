using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A named reward.</summary>
public sealed class RewardContainer(string id, RawNode node, References references) : Description(id)
{
    public IReward Reward { get; } = references.BuildTypedDescription<IReward>(node);

    /// <summary>The named rewards that this one uses.</summary>
    internal List<string> UsedIds { get; } = node.FindTexts("reward_id");
}
