/*
 * Adds a name, a description and one selectable item to the priced card. Only the first of the
 * pack's potential items is shown.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The card of a pack in the builder's menu.</summary>
public sealed class ShopV2BuilderPackController : ShopV2PricedPackController
{
    [Authored] private Text _name;
    [Authored] private Text _description;
    [Authored] private ShopV2PackItemController _item;

    public override ShopV2PackType Type => ShopV2PackType.Builder;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _item.Init(manager);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _name.SetTerm(pack.Description.Name);
        // The description here comes from the first ribbon text.
        _description.SetTerm(pack.Description.RibbonText1);
        // The texts are set by now; a pack with no potential items skips only the item.
        if (pack.GetPotentialItems() is not [var first, ..])
            return;
        _item.Setup(first, allowSelection: true, pack);
        // Reflects whether the pack could be bought at the time of Setup.
        _item.UpdateState(pack.IsAvailableForPurchase());
    }
}
