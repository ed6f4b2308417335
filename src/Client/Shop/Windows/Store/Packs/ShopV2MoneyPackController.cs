/*
 * Shows an amount of one currency, with the bonus split off from the main number. Gold comes
 * first: donuts are shown only when the pack gives no gold.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The card of an amount of gold or donuts.</summary>
public class ShopV2MoneyPackController : ShopV2StandardPackController
{
    [Authored] private Image _largeIcon;
    [Authored] private Image _currencyIcon;
    [Authored] private Text _moneyAmount;
    [Authored] private Text _bonusAmount;

    public override ShopV2PackType Type => ShopV2PackType.Money;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        var (design, gold) = (pack.Description, pack.GetGoldAmount());
        // Must choose by the same test as the amount below, or the icon and the number would
        // disagree.
        var currency = _manager.RunningWorld.References.ResourceViewDescriptions[gold > 0 ? Player.GoldResourceId : Player.DonutResourceId];
        _largeIcon.SetSprite(design.SmallIcon.Or(pack.GetPicture()));
        _currencyIcon.SetSprite(currency.IconSmall);
        // The pack's amount includes the bonus. For 1200 gold with a bonus of 200 it shows 1000,
        // and the bonus label shows 200.
        _moneyAmount.SetNumber((gold > 0 ? gold : pack.GetDonutAmount()) - design.BonusAmount);
        _bonusAmount.Owner.SetActive(design.BonusAmount > 0);
        _bonusAmount.SetLocalizedText("ui_shop_v2_money_pack_bonus_format".ToLocalized(design.BonusAmount));
    }
}
