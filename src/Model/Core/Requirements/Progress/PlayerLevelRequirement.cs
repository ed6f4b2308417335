/*
 * Compares the player's current level with a minimum, so a level of 10 fails at 9 and holds from
 * 10 on.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player has reached a level.</summary>
[TypeKey<IRequirement>("level")]
public sealed class PlayerLevelRequirement(RawNode node) : Requirement(node)
{
    public int Level { get; } = node.GetInt("level");

    public override bool Check(IEntity entity, World world) => world.Player.Level >= Level;
}
