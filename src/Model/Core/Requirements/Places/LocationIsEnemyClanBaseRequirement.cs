using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The location is the base of an enemy clan.</summary>
[TypeKey<IRequirement>("location_is_enemy_clan_base")]
public sealed class LocationIsEnemyClanBaseRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => ((LocationModel)entity).IsEnemyClanBase;
}
