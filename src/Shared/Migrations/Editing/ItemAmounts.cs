using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// Objects whose keys are item ids. The amount of an item is the value itself or, in a warehouse, the "amount" of the cell
/// under the id.
/// </summary>
internal static class ItemAmounts
{
    /// <summary>Keeps an item under another id from now on, added to what is there already.</summary>
    public static void Move(RawNode items, string id, string newId)
    {
        if (!items.Remove(id, out object? moved))
            return;

        items.TryGetValue(newId, out object? present);
        if (present is null)
            items[newId] = moved;
        else if (present is RawNode cell)
            cell["amount"] = cell.GetInt("amount") + ((RawNode)moved!).GetInt("amount");
        else
            items[newId] = RawValue.ToInt(present) + RawValue.ToInt(moved);
    }
}
