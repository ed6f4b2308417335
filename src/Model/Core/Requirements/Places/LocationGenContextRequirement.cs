using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A condition of generation held when the location where the player is was generated.</summary>
[TypeKey<IRequirement>("location_gen_context")]
public sealed class LocationGenContextRequirement(RawNode node) : Requirement(node)
{
    private readonly string _requirementId = node.GetString("requirement_id");

    public override bool Check(IEntity entity, World world)
    {
        var movement = world.GlobalMapMovement;
        return world.GlobalMap.CheckLocationGenContext(movement.GlobalMapLocationDescription.Id, movement.CurrentLevel, _requirementId);
    }
}
