/*
 * Picks text and colour for a label from a banner type and a flag for new. Show takes both from a
 * pack, while Setup can be called directly with values from elsewhere.
 */
using Murvel.Model.Shop;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The label in the corner of a pack or a tab: hot, limited, bonus, or else new.</summary>
public sealed class ShopV2BannerController : ShopV2PackPart
{
    [Authored] private Image _plate;
    [Authored] private Text _text;

    /// <summary>
    /// With a view, its setting alone decides, whether or not the pack was watched. Without one,
    /// the pack has to be unwatched and its slot without rerolls.
    /// </summary>
    public static bool CheckNew(ShopV2PackModel pack) =>
        pack.Description.View is { } view ? !view.IgnoreNewBadge : !pack.IsWatched && !pack.Description.Slot.RerollEnabled;

    public void Setup(ShopV2BannerType type, bool isNew)
    {
        var (term, color) = type switch
        {
            ShopV2BannerType.Hot => ("ui_shop_banner_hot", "danger"),
            ShopV2BannerType.Limited => ("ui_shop_banner_limited", "epic"),
            ShopV2BannerType.Bonus => ("ui_shop_banner_bonus", "rare"),
            _ => ("ui_shop_banner_new", "good"),
        };
        // A set type wins over new, so a new pack that is hot says hot. With no type and nothing
        // new, the label is hidden.
        Owner.SetActive(type != ShopV2BannerType.None || isNew);
        _text.Term = term;
        _plate.Color = Stage.Ui.Theme.Color(color);
    }

    protected override void Show(ShopV2PackModel pack) => Setup(pack.Description.Banner, CheckNew(pack));
}
