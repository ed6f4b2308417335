/*
 * Adds the jeweler's rules to artisan drag and drop: CanDrop judges the move, and Drop plays a
 * fitting sound before the base carries it out.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>Lets only matching jewellery in, and nothing be swapped out.</summary>
public sealed class JewelerDragDropHandler(GameManager manager, JewelerModel jeweler) : ArtisanDragDropHandler(manager, jeweler.Inventories)
{
    protected override bool CanDrop(Slot from, Slot to) =>
        base.CanDrop(from, to) && (IsArtisans(to) ? jeweler.CanDrop(from.Cell, to.Cell) : !IsArtisans(from) || to.Cell.IsEmpty());

    /// <summary>
    /// The sound is chosen first, while the source cell still holds the stack whose id decides
    /// between upgrade and craft.
    /// </summary>
    protected override void Drop(Slot from, Slot to)
    {
        var sounds = jeweler.Description;
        if (IsArtisans(to))
            Manager.SoundManager.PlaySound(jeweler.IsUpgradeMode(from.Cell.Stack?.Id) ? sounds.DropUpgradeSound : sounds.DropCraftSound);
        base.Drop(from, to);
    }
}
