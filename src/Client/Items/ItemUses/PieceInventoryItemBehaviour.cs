/*
 * Offers the use only while `HasPieces` holds, then joins the pieces and gives notice.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Puts pieces together, from both sides of the open window.</summary>
[TypeKey<InventoryItemBehaviour>("piece")]
public sealed class PieceInventoryItemBehaviour(GameManager manager)
    : InventoryItemBehaviour<PieceInventoryItemBehaviourDescription>(manager)
{
    public override string? GetRefusal(ItemUse use) => use.HasPieces() ? null : "ui_use_blocked_pieces";

    public override bool UseInteractively(ItemUse use)
    {
        // Joining can still fail after the check has passed; then no notice appears and the item
        // counts as unused.
        if (!use.JoinPieces(World))
            return false;
        NotifyHud(use);
        return true;
    }
}
