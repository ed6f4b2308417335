namespace Murvel.Model.Requirements.Places;

/// <summary>The location is the base of an enemy clan.</summary>
[TypeKey<IRequirement>("location_is_enemy_clan_base")]
public sealed class LocationIsEnemyClanBaseRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => ((LocationModel)entity).IsEnemyClanBase;
}
