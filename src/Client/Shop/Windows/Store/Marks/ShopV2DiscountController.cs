/*
 * Turns a discount number into a sticker with a main text, a caption and a colour. A listed pack
 * goes through its visibility check first, while SetupDiscount skips that and shows the design's
 * own discount. Both end in the private Show, which makes the sticker visible.
 */
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The sticker that names a discount, or says that a pack is free.</summary>
public sealed class ShopV2DiscountController : ShopV2PackPart
{
    [Authored] private Image _sticker;
    [Authored] private Text _text;
    [Authored] private Text _bottomText;

    /// <summary>Of a pack that isn't listed.</summary>
    public void SetupDiscount(ShopV2PackDescription design) => Show(design, design.Discount);

    protected override void Show(ShopV2PackModel pack)
    {
        // A hanged offer passes 0 whatever its discount, and so gets the text for free.
        if (pack.IsDiscountBadgeVisible())
            Show(pack.Description, pack.IsHangedOffer() ? 0 : pack.GetDiscount());
        else
            Owner.SetActive(false);
    }

    private void Show(ShopV2PackDescription design, int discount)
    {
        // The sign picks the caption: 30 takes the positive text, -20 the negative one, and 0 has
        // none.
        var caption = discount switch { > 0 => design.PositiveDiscountText, < 0 => design.NegativeDiscountText, _ => "" };
        Owner.SetActive(true);
        _text.SetLocalizedText(discount == 0 ? "ui_shop_free".ToLocalized() : design.GetFormattedDiscount(discount, Manager.RunningWorld));
        _bottomText.ShowTerm(caption);
        // The order matters: a named colour comes before the rest, and without one, free wins over
        // special. A pack that is both is "good", not "rare".
        _sticker.Color = Stage.Ui.Theme.Color(design switch
        {
            { DiscountStickerColor: DiscountStickerColor.Yellow } => "warning",
            { DiscountStickerColor: DiscountStickerColor.Green } => "good",
            { DiscountStickerColor: DiscountStickerColor.Blue } => "rare",
            { DiscountStickerColor: DiscountStickerColor.None, Payment.IsFreeOrAds: true } => "good",
            { DiscountStickerColor: DiscountStickerColor.None, IsSpecial: true } => "rare",
            _ => "epic",
        });
    }
}
