/*
 * Fills the common pack window with the state of the player's global VIP and the length of time on
 * sale. Setup writes the labels, while OnInit wires the two links and the restore button, which
 * read the VIP only when clicked. Restoring keeps a waiting mark on the shop until the payments
 * manager calls back.
 */
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Sells VIP time, once or as a subscription, and lists what it brings.</summary>
[TypeKey<DialogController>("shop_v2_vip_pack")]
public sealed class ShopV2VipPackDialog : ShopV2CommonPackDialog
{
    [Authored] private Text _timerLabel;
    [Authored] private Text _vipDurationLabel;
    [Authored] private SceneObject _subscriptionRoot;
    [Authored] private Text _landingSubscriptionPolicyInfoLabel;
    [Authored] private Button _privacyPolicy;
    [Authored] private Button _termsAndConditions;
    [Authored] private Button _restoreTransactions;

    /// <summary>
    /// Looked up at each use, so the handlers wired once in OnInit still find the VIP of the player
    /// who is running at the click.
    /// </summary>
    private VipModel Vip => _manager.RunningPlayer.Vips.Global;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        // Goes by the kind of the main payment alone.
        _subscriptionRoot.SetActive(pack.Description.Payment is ShopV2SubscriptionPaymentDescription);
        _landingSubscriptionPolicyInfoLabel.ShowTerm(Vip.Description.View?.LandingSubscriptionPolicyInfoTerm);
        _timerLabel.Owner.SetActive(Vip.IsActive);
        // Taken once per Setup; this class doesn't count it down. A VIP without a time counts as
        // 0, and the label is hidden anyway while the VIP isn't active.
        _timerLabel.SetTimePeriod(Vip.Time?.GetRemainingTimeForUi() ?? 0, "ui_window_vip_time_left", isShort: true);
        // The length that the pack sells, not what the player has left.
        var seconds = ShopV2VipPeriodController.GetSeconds(pack, _manager.RunningWorld.References);
        _vipDurationLabel.SetTimePeriod(seconds, "ui_window_vip_buy_button", isShort: true);
    }

    protected override void OnInit()
    {
        base.OnInit();
        Listen(_privacyPolicy, nameof(Button.Clicked), () => OpenPage(Vip.Description.View?.PrivacyPolicyLink));
        Listen(_termsAndConditions, nameof(Button.Clicked), () => OpenPage(Vip.Description.View?.TermsAndConditionsLink));
        Listen(_restoreTransactions, nameof(Button.Clicked), OnRestoreTransactionsClick);
    }

    private static void OpenPage(string? link) => StoreConfig.OpenUrl(StoreConfig.GetAddress(link ?? ""));

    private void OnRestoreTransactionsClick()
    {
        var waiting = _manager.IngameMaintenance;
        // Added before the restore starts, so a callback that comes at once still finds something
        // to remove. Add and remove must name the same use case.
        waiting.AddActionInProgress(waiting.UseCases.Shop, delay: 0);
        _manager.PaymentsManager.RestoreSubscriptions(() =>
        {
            GameLog.Info("Restore completed");
            waiting.RemoveActionInProgress(waiting.UseCases.Shop);
        });
    }
}
