using Murvel.Client.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>
/// Lets only a worn item and its price in; of a larger stack the gunsmith keeps just the price, which comes along with the item.
/// </summary>
public sealed class GunsmithDragDropHandler(GameManager manager, GunsmithModel gunsmith)
    : ArtisanDragDropHandler(manager, gunsmith.Inventories)
{
    protected override bool CanDrop(Slot from, Slot to) => base.CanDrop(from, to)
        && (IsArtisans(to) ? gunsmith.CanDrop(from.Cell.Stack, to.Cell)
            : !IsArtisans(from) || to.Cell.IsEmpty() || gunsmith.CanDrop(to.Cell.Stack, from.Cell));

    protected override void Drop(Slot from, Slot to)
    {
        base.Drop(from, to);
        if (to.Cell.Stack is { } paid && paid == gunsmith.GetPriceStack())
            gunsmith.ReturnChange(from.Cell);
        else if (IsArtisans(to) && !gunsmith.IsResultRepaired() && gunsmith.GetPriceStack() is null)
            Pay();
    }

    private void Pay()
    {
        var payment = Character.Inventories.Cells.FirstOrDefault(cell => cell.Stack?.Id == gunsmith.Description.PriceStack);
        if (FindSlot(payment) is { } from && FindSlot(gunsmith.Inventories.Cells.First()) is { } to && CanDrop(from, to))
            Drop(from, to);
    }
}
