namespace Murvel.Model.Requirements.Progress;

/// <summary>The story pass has reached a level.</summary>
[TypeKey<IRequirement>("bp_level")]
public sealed class BattlepassLevelRequirement(RawNode node) : Requirement(node)
{
    public int Level { get; } = node.GetInt("level");

    public override bool Check(IEntity entity, World world) => world.Player.BattlepassLevel >= Level;
}
