using Murvel.Model.Core;

namespace Murvel.Model.Interface;

/// <summary>The tooltip of a resource, such as energy or gold.</summary>
public static class ResourceTooltipModelBuilder
{
    public static TooltipModel Build(World world, ResourceViewDescription resource) =>
        TooltipModel.BuildFromTermText(resource.Name, resource.Description, world);
}
