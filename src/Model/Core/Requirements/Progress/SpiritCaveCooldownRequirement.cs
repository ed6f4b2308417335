using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player must still wait for the next run of the spirit cave.</summary>
[TypeKey<IRequirement>("spirit_cave_cooldown")]
public sealed class SpiritCaveCooldownRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => world.Player.SpiritCaveModel.GetCooldown() > 0;
}
