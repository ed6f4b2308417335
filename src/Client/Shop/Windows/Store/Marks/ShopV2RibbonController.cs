/*
 * Decides from a pack's design which ribbon lines show, whether the ribbon shows at all, and its
 * colour and picture. Everything is worked out anew in Show, so nothing is carried over from the
 * last pack.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>One or two lines that praise a pack, on a ground that tells its kind.</summary>
public sealed class ShopV2RibbonController : ShopV2PackPart
{
    [Authored] private Image _background;
    [Authored] private Image _customBackground;
    [Authored] private Text _text1;
    [Authored] private Text _text2;

    protected override void Show(ShopV2PackModel pack)
    {
        var design = pack.Description;
        // Null if the bonus should be coins but the pack holds none. Null is not above zero, so
        // the first line then stays hidden.
        var coins = design.ShowCoinAsRibbonBonus ? pack.GetPotentialItems().OfType<ShopV2CoinItemModel>().FirstOrDefault()?.GetAmount() : 0;
        var hasFirstLine = design.RibbonText1.Length > 0 && (!design.ShowCoinAsRibbonBonus || coins > 0);
        _text1.Owner.SetActive(hasFirstLine);
        if (hasFirstLine)
        {
            // The coin that is drawn in a bonus's text has a picture of its own for ribbons.
            var line = design.RibbonText1.ToLocalized(coins ?? 0);
            _text1.SetLocalizedText(design.ShowCoinAsRibbonBonus ? line.Replace("coin_shop", "coin_gipsy", StringComparison.Ordinal) : line);
        }

        _text2.ShowTerm(design.RibbonText2);
        // A VIP pack and a free one keep their ribbon even without any text, for the colour alone.
        Owner.SetActive(hasFirstLine || design.RibbonText2.Length > 0 || design.RibbonBackground.Length > 0
            || design is { Type: ShopV2PackType.Vip } or { Payment.IsFreeOrAds: true });
        _customBackground.SetSprite(design.Type == ShopV2PackType.Vip ? null : design.RibbonBackground);
        // The first match wins: a free VIP pack is "epic", and a special pack that is free is
        // "good", not "rare".
        _background.Color = Stage.Ui.Theme.Color(design switch
        {
            { Type: ShopV2PackType.Vip } => "epic",
            { Payment.IsFreeOrAds: true } => "good",
            { IsSpecial: true } => "rare",
            _ => "button",
        });
    }
}
