using Murvel.Shared.Data;

namespace Murvel.Model.Items;

/// <summary>Remembers the largest backpack that the player has worn, and since when.</summary>
public sealed class EquipHistoryModel(EquipHistoryData data)
{
    public void AddBestEquipedBackpack(int cellsCount, double ts)
    {
        if (cellsCount > data.Backpack.MaxCellsCount)
            (data.Backpack.MaxCellsCount, data.Backpack.Ts) = (cellsCount, ts);
    }

    public void GetBestBackpackCellsCount(out int cellsCount, out double ts) =>
        (cellsCount, ts) = (data.Backpack.MaxCellsCount, data.Backpack.Ts);
}
