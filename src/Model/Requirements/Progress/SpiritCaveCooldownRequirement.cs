namespace Murvel.Model.Requirements.Progress;

/// <summary>The player must still wait for the next run of the spirit cave.</summary>
[TypeKey<IRequirement>("spirit_cave_cooldown")]
public sealed class SpiritCaveCooldownRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => world.Player.SpiritCaveModel.GetCooldown() > 0;
}
