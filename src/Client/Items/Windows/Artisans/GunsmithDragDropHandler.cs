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
        if (to.Cell.Stack is not { } paid || paid != gunsmith.GetPriceStack())
            return;
        if (paid.GetAmount() - gunsmith.GetRepairPrice() is not (> 0 and var excess) || excess == paid.GetAmount())
            return;

        var change = paid.Clone().WithAmount(excess);
        if (from.Cell.Stack is not { } rest)
        {
            from.Cell.Add(change);
            paid.ChangeAmount(-excess);
        }
        else if (rest.CheckMerge(change))
        {
            rest.Merge(change);
            paid.ChangeAmount(change.GetAmount() - excess);
        }
    }
}
