/*
 * Asks the ads provider anew at each check about the placement read from the node, so the answer
 * can change between checks.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>An ad placement can be shown.</summary>
[TypeKey<IRequirement>("ad_enable")]
public sealed class AdEnableRequirement(RawNode node) : Requirement(node)
{
    private readonly string _placementId = node.GetString("placement_id");

    public override bool Check(IEntity entity, World world) => world.Providers.Ads.CheckEnable(_placementId);
}
