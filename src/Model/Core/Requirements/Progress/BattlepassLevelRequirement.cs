/*
 * Compares the player's current pass level with a minimum at each check, so a level of 5 holds at
 * 5 and above.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The story pass has reached a level.</summary>
[TypeKey<IRequirement>("bp_level")]
public sealed class BattlepassLevelRequirement(RawNode node) : Requirement(node)
{
    public int Level { get; } = node.GetInt("level");

    public override bool Check(IEntity entity, World world) => world.Player.BattlepassLevel >= Level;
}
