/*
 * Asks the ad provider about its placement anew on each check, so the answer can change; the
 * entity is ignored.
 */
namespace Murvel.Model.Requirements.Configuration;

/// <summary>An ad placement can be shown.</summary>
[TypeKey<IRequirement>("ad_enable")]
public sealed class AdEnableRequirement(RawNode node) : Requirement(node)
{
    private readonly string _placementId = node.GetString("placement_id");

    public override bool Check(IEntity entity, World world) => world.Providers.Ads.CheckEnable(_placementId);
}
