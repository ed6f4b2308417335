using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player is in a division of the spirit cave's ladder.</summary>
[TypeKey<IRequirement>("spirit_cave_division")]
public sealed class SpiritCaveDivisionRequirement(RawNode node) : Requirement(node)
{
    private readonly int _division = node.GetInt("division");

    public override bool Check(IEntity entity, World world) => world.Player.SpiritCaveModel.GetCurrentDivisionFromLadder() == _division;
}
