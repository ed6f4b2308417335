using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>Which workbenches take an augmentation, and which of their products inherit it.</summary>
public sealed class AugmentationDescription(string id, RawNode node) : Description(id)
{
    /// <summary>Sub types of buildings.</summary>
    public IReadOnlyList<string> WorkbenchTypes { get; } = node.GetStringList("workbench_types");

    /// <summary>A product needs one of these tags to inherit it; any product does when there are none.</summary>
    public IReadOnlyList<string> StackTags { get; } = node.GetStringList("stack_tags");

    public bool ApplyToStack { get; } = node.GetBool("apply_to_stack");

    public bool AllowMultiple { get; } = node.GetBool("allow_multiple");

    /// <summary>The first tiers of the workbenches that take it.</summary>
    public IReadOnlyList<BuildingDescription> WorkbenchBuildings { get; private set; } = [];

    public void CacheDependencies(References references) => WorkbenchBuildings =
        [.. WorkbenchTypes.SelectMany(type => references.Buildings.Values.Where(building => building.Root && building.SubType == type))];
}
