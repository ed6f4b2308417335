using Murvel.Model.Company;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A building of the player's clan has a module of at least a tier. Checking it may load the clan's location.</summary>
[TypeKey<IRequirement>("clan_building_module_tier")]
public sealed class ClanBuildingModuleTierRequirement(RawNode node) : Requirement(node)
{
    public string BuildingSubType { get; } = node.GetString("building_sub_type");

    public string ModuleSubType { get; } = node.GetString("module_sub_type");

    public int MinTier { get; } = node.GetInt("min_tier");

    public override bool Check(IEntity entity, World world) =>
        world.Clans.MyClan is not null
        && world.GlobalMap.ReloadOrGenerateLocation(world.GlobalMapMovement.ClanLocationId, level: 0).Buildings.Get<ClanBuildingModel>()
            .Where(building => building.Description.SubType == BuildingSubType)
            .SelectMany(building => building.Modules.Values)
            .Any(module => module.Description.SubType == ModuleSubType && module.Description.Tier >= MinTier);
}
