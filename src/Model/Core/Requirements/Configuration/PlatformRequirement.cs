/*
 * Compares the running instance's platform with the node's string. The comparison is exact, so a
 * difference in case makes the rule fail.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The game runs on a platform.</summary>
[TypeKey<IRequirement>("platform")]
public sealed class PlatformRequirement(RawNode node) : Requirement(node)
{
    private readonly string _platform = node.GetString("platform");

    public override bool Check(IEntity entity, World world) => world.InstanceInfo.CurrentPlatform == _platform;
}
