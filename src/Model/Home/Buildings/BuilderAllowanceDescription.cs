using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A square in which the player may build.</summary>
public sealed class BuilderAllowanceDescription(RawNode node)
{
    /// <summary>Its side in metres.</summary>
    public float Size { get; } = node.GetFloat("size");

    public static BuilderAllowanceDescription? ReadFrom(RawNode owner) =>
        owner.ContainsKey("builder_allowance") ? new(owner.GetNode("builder_allowance")) : null;
}
