/*
 * Previews rewards that are shown as an amount of some resource. Most kinds here only choose a
 * view id and a number and leave the entry to ResourceRewardInfo, which gives an empty list if the
 * id has no view.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows an amount of a resource, or nothing for one without a view.</summary>
public abstract class ResourceRewardInfo(string viewId, int amount, World world) : RewardInfo
{
    protected override IEnumerable<SingleRewardInfo> BuildEntries(bool rebuild) =>
        world.References.ResourceViewDescriptions.TryGetValue(viewId, out var view)
            ? [SingleRewardInfo.ForResource(view, amount, world)]
            : [];
}

[TypeKey<IRewardInfo>("static_resource")]
public sealed class StaticResourceRewardInfo(StaticResourceReward reward, World world)
    : ResourceRewardInfo(reward.Resource, reward.Amount, world);

/// <summary>
/// The number shown is the reward's period.
/// </summary>
[TypeKey<IRewardInfo>("cooldown_static_resource")]
public sealed class CooldownStaticResourceRewardInfo(CooldownStaticResourceReward reward, World world)
    : ResourceRewardInfo(reward.ResourceId, reward.Period, world);

[TypeKey<IRewardInfo>("donut")]
public sealed class DonutRewardInfo(DonutReward reward, World world) : ResourceRewardInfo(Player.DonutResourceId, reward.Amount, world);

/// <summary>
/// Reads its view by the indexer, so the "experience" view has to exist; there is no fallback to an
/// empty list.
/// </summary>
[TypeKey<IRewardInfo>("experience")]
public sealed class ExperienceRewardInfo(ExperienceReward reward, World world) : RewardInfo
{
    protected override IEnumerable<SingleRewardInfo> BuildEntries(bool rebuild) =>
        [SingleRewardInfo.ForResource(world.References.ResourceViewDescriptions["experience"], reward.Amount, world)];
}

/// <summary>
/// The reward's own type key serves as the view id: a "reset_stats" reward shows the view
/// "reset_stats" with an amount of 1.
/// </summary>
[TypeKey<IRewardInfo>("reset_stats")]
public sealed class TypeAsResourceRewardInfo(IReward reward, World world) : ResourceRewardInfo(reward.Type, 1, world);
