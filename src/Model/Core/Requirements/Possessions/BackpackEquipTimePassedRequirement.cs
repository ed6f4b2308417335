using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The largest backpack that the player ever wore has so many cells, and was first put on so many seconds ago.</summary>
[TypeKey<IRequirement>("backpack_equip_time_passed")]
public sealed class BackpackEquipTimePassedRequirement(RawNode node) : Requirement(node)
{
    private readonly int _minCellsCount = node.GetInt("min_cells_count");
    private readonly double _tsPassed = node.GetDouble("ts");

    public override bool Check(IEntity entity, World world)
    {
        world.Player.EquipHistory.GetBestBackpackCellsCount(out var cellsCount, out var ts);
        return cellsCount >= _minCellsCount && _tsPassed <= world.TsNow.Now - ts;
    }
}
