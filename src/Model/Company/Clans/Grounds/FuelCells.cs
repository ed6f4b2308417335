using Murvel.Model.Items;

namespace Murvel.Model.Company;

/// <summary>How fuel leaves the player's inventory.</summary>
internal static class FuelCells
{
    /// <summary>The last item takes its stack with it.</summary>
    public static void Take(IInventoryCell cell, int amount)
    {
        var isAll = amount >= cell.Stack?.GetAmount();
        cell.Stack?.ChangeAmount(-amount);
        if (isAll && cell.Stack is not null)
            cell.Remove();
    }
}
