/*
 * Compares the player's level with a minimum that itself counts: level 5 passes a minimum of 5.
 */
namespace Murvel.Model.Requirements.Progress;

/// <summary>The player has reached a level.</summary>
[TypeKey<IRequirement>("level")]
public sealed class PlayerLevelRequirement(RawNode node) : Requirement(node)
{
    public int Level { get; } = node.GetInt("level");

    public override bool Check(IEntity entity, World world) => world.Player.Level >= Level;
}
