/*
 * Works out how much of a pack's limit is left, and hides the mark at zero or once the pack has
 * expired.
 */
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>How often a pack can still be bought.</summary>
public sealed class ShopV2LimitController : ShopV2PackPart
{
    [Authored] private Text _text;

    protected override void Show(ShopV2PackModel pack)
    {
        var design = pack.Description;
        // The slot's limit counts what was sold in the slot: with a maximum of 5 and 2 sold, 3 are
        // left.
        var left = design.ShowMaxSoldInSlotAsLimit
            ? design.MaxSoldInSlotExclusive - Manager.RunningPlayer.ShopV2Model.GetSoldInSlot(design.Slot.Id)
            : pack.GetRemainingLimit();
        Owner.SetActive(design is { ShowLimit: true, Slot.RerollEnabled: false } && left > 0 && !pack.IsExpired() && !pack.IsHangedOffer());
        _text.SetLocalizedText("ui_shop_only_remaining".ToLocalized(left));
    }
}
