using Murvel.Client.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>Lets only a worn item and its price in; of a larger stack the gunsmith keeps just the price.</summary>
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
    }
}
