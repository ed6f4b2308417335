/*
 * Adds a VIP tag to the money card, with a tooltip that names the daily coin multiplier. The tag
 * depends on the pack and the multiplier on the player's global VIP description, so both are read
 * again on each Setup.
 */
using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The card of the daily gold, of which a VIP gets more.</summary>
public sealed class ShopV2VipDailyMoneyPackDialog : ShopV2MoneyPackController
{
    [Authored] private VipTagController _vipTag;
    [Authored] private Button _packButton;

    public override ShopV2PackType Type => ShopV2PackType.VipDailyMoney;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _vipTag.Init(manager);
        Listen(_packButton, nameof(Button.Clicked), manager.SoundManager.PlayClickSound);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        var world = _manager.RunningWorld;
        var bonus = new TooltipPropertyList(world);
        // Without daily coins in the description the multiplier is 1, which means no bonus.
        bonus.Add("vip_daily_coins", world.Player.Vips.Global.Description.DailyCoins?.CoinsRewardMultiplier ?? 1);
        // Shown only if some wallet has a VIP amount; the comparison turns a missing pay item into
        // false.
        _vipTag.Owner.SetActive(pack.Description.ServerPayItem?.Wallets.Any(static wallet => wallet.VipWalletAmount is not null) == true);
        _vipTag.SetTooltip(new VipTooltipModel("daily_coins", bonus, world));
        _vipTag.Show();
    }
}
