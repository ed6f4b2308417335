using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The highest tier among the home's buildings of a sub-type; -1 when there is none.</summary>
[TypeKey<IAmount>("furniture_tier")]
public sealed class FurnitureTierAmount(RawNode node) : Amount(node)
{
    private readonly string _buildingSubType = node.GetString("sub_type");

    public override double Generate(IEntity entity, World world) =>
        world.GlobalMap.GetHomeLocation()?.Buildings.GetMaxTierBuilding(_buildingSubType)?.Description.Tier ?? -1;
}
