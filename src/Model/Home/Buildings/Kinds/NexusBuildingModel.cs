using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>The heart of the home base. Its tier sets the level of the nexus tree as soon as it stands.</summary>
[TypeKey<BuildingModel>("nexus")]
public sealed class NexusBuildingModel : CollectionBuildingModel
{
    public NexusBuildingModel(NexusBuildingDescription description, string instanceId, BuildingData data, World world)
        : base(description, instanceId, data, world)
    {
        Description = description;
        if (description.NexusTreeDescription is { } level)
            world.NexusTree.SetLevel(level);
    }

    public new NexusBuildingDescription Description { get; }
}
