/*
 * Gives a reward whose optional requirement is tested by Check; Apply awards without testing, so
 * Check has to be asked first, and then reports the gain to analytics.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A reward for arriving in a location; its requirement says how often.</summary>
public sealed class LegacyDailyRewardDescription(RawNode node, References references)
{
    public const string ResourceValidationId = "daily_reward";

    private readonly IRequirement? _requirement = node.TryGetRule<IRequirement>("requirement", references);
    private readonly string _source = node.GetString("source");
    private readonly string _subSource = node.GetString("sub_source");

    public IReward Reward { get; } = node.GetRule<IReward>("reward", references);

    /// <summary>
    /// With no requirement the null falls through to true, so the reward is open.
    /// </summary>
    public bool Check(Player player, World world) => _requirement?.Check(player, world) ?? true;

    public void Apply(Player player, World world) =>
        world.Providers.Analytics.SendResourceGained(Reward.Award(player, world), _source, _subSource);
}
