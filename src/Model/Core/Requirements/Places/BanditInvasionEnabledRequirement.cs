/*
 * Reads the invasion flag of the world's player at each check and keeps no copy; the entity passed
 * in plays no part.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The home base is under attack.</summary>
[TypeKey<IRequirement>("bandit_invasion_enabled")]
public sealed class BanditInvasionEnabledRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => world.Player.Invasion.IsUnderAttack;
}
