using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player's level lies in a range; both ends are included.</summary>
[TypeKey<IRequirement>("level_range")]
public sealed class LevelRangeRequirement(RawNode node) : Requirement(node)
{
    public int LevelMin { get; } = node.GetInt("level_min");

    public int LevelMax { get; } = node.GetInt("level_max");

    public override bool Check(IEntity entity, World world) => LevelMin <= world.Player.Level && world.Player.Level <= LevelMax;
}
