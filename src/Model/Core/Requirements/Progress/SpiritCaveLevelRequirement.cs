using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player is at a level of the spirit cave, counted from 1.</summary>
[TypeKey<IRequirement>("spirit_cave_level")]
public sealed class SpiritCaveLevelRequirement(RawNode node) : Requirement(node)
{
    public int Level { get; } = node.GetInt("level");

    public override bool Check(IEntity entity, World world) => world.Player.SpiritCaveModel.LevelIndex + 1 == Level;
}
