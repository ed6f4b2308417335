/*
 * Shows the days of the reward calendar and claims the current one, by button or by closing. What
 * depends on the calendar or VIP state is drawn by Refresh, which reads the model anew on showing,
 * on a VIP change and after a claim made while shown. Claim hands the granted rewards to a
 * purchase dialog. While a free VIP pack is on offer and VIP is inactive, closing also starts its
 * payment, which has Claim as its callback.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Model.Support;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>The rewards for coming back each day. Closing it claims what can be claimed.</summary>
[TypeKey<DialogController>("reward_calendar")]
public sealed class RewardCalendarDialog : ModalDialogController
{
    private const string AnalyticsSource = "daily_reward";

    [Authored] private SceneObject _columnsRoot;
    [Authored] private RewardCalendarDayColumn _columnTemplate;
    [Authored] private TimerCoroutineController _timer;
    [Authored] private TimerCoroutineController _vipTimer;
    [Authored] private PetDetailsPanelController _finalReward;
    [Authored] private Button _claimButton;
    [Authored] private Button _getFreeVipButton;
    [Authored] private Button _getVipButton;
    [Authored] private Text _getVipLabel;

    private InstantiableUiList<RewardCalendarDayColumn> _columns = null!;

    private RewardCalendarModel Model => _manager.RunningPlayer.RewardCalendar;

    private ShopV2PackModel? VipPack => _manager.RunningPlayer.ShopV2Model.GetVipPack(skipFree: false);

    /// <summary>
    /// The pattern fails for a null pack too, so having no pack gives false.
    /// </summary>
    private bool IsFreeVipForced => !Model.IsVipActive() && VipPack is { Description.Payment.IsFreeOrAds: true };

    protected override void OnInit()
    {
        _columns = new(_columnTemplate, _columnsRoot, _manager);
        _finalReward.Init(_manager);
        Listen(_claimButton, nameof(Button.Clicked), Claim);
        Listen(_getFreeVipButton, nameof(Button.Clicked), RequestFreeVip);
        // The pack and the day are read when the button is clicked, not when the listener is
        // attached, so a changed offer is picked up.
        Listen(_getVipButton, nameof(Button.Clicked), () =>
            _manager.ShowPack(VipPack, AnalyticsSource, Model.GetCurrentDay().ToStringLookup()));
        Listen(Model, nameof(Model.OnRewardGranted), ReportReward);
    }

    protected override void OnShow()
    {
        // Comes before Refresh, which reads this timer's expiry and remaining time.
        Model.StartFakeTimerIfNeeded();
        ListenWhileShown(_manager.RunningPlayer.Vips.Global, nameof(VipModel.OnActiveChanged), Refresh);
        // Any missing link in this chain gives null, and the pet panel is then switched off
        // instead of being filled.
        var pet = Model.Description.GetMainReward()?.GetPetReward()?.PetPreset;
        _finalReward.Owner.SetActive(pet is not null);
        if (pet is not null)
        {
            _finalReward.SetPet(PetShopTooltipModelBuilder.Build(_manager.RunningWorld, pet, fromShop: true));
            _finalReward.Show();
        }

        Refresh();
    }

    protected override void OnHide()
    {
        _finalReward.Hide();
        _timer.Hide();
        _vipTimer.Hide();
    }

    protected override void OnBackgroundButtonClick()
    {
        // Read before closing and claiming, so that nothing those two calls change can alter the
        // decision below.
        var wantsFreeVip = IsFreeVipForced;
        base.OnBackgroundButtonClick();
        Claim();
        if (wantsFreeVip)
            RequestFreeVip();
    }

    protected override void OnNativeReturn() => OnBackgroundButtonClick();

    private void Refresh()
    {
        var isVip = Model.IsVipActive();
        _columns.Fill(Model.Days, static (column, day) => column.Setup(day));
        _timer.Owner.SetActive(!Model.IsFakeTimerExpired());
        _timer.Setup(Model.GetFakeTimerRemaining(), "ui_chainoffer_timer");
        _vipTimer.Owner.SetActive(isVip);
        _vipTimer.Setup(Model.GetVipRemainingTime(), "resource_vip_name");
        _getFreeVipButton.Owner.SetActive(IsFreeVipForced);
        // With a forced free offer only the free button is active. Otherwise the claim button is,
        // joined by this one if there is a pack at all.
        _getVipButton.Owner.SetActive(VipPack is not null && !IsFreeVipForced);
        _getVipLabel.SetTerm(isVip ? "ui_daily_rewards_extend_vip_button" : "ui_daily_rewards_get_vip_button");
        _claimButton.Owner.SetActive(!IsFreeVipForced);
        var refusal = Model.IsAllCollected() ? "ui_daily_rewards_all_taken" : "ui_daily_rewards_come_back";
        // A claimable reward passes null, meaning no refusal; otherwise the player gets a reason,
        // either that all is taken or to come back.
        _claimButton.SetBlocked(Model.HasClaimableReward() ? null : refusal.ToLocalized());
    }

    /// <summary>
    /// Reached from the button, from closing and from the free VIP payment. When the model returns
    /// null there was nothing to claim, and no dialog follows, so a repeated call ends quietly.
    /// </summary>
    private void Claim()
    {
        // Free VIP time may arrive after the game has ended.
        if (_manager?.World is null || Model.ClaimCurrentDay(AnalyticsSource) is not { } result)
            return;
        // The payment callback can arrive when the dialog is closed, and then there is nothing to
        // redraw; the rewards are still presented.
        if (IsShow)
            Refresh();
        _manager.DialogsManager.Get<ShopV2PurchaseCompleteDialog>()?.Show(result.Rewards, "ui_rewarding_head");
    }

    private void RequestFreeVip()
    {
        // The offer is looked up and checked again here, and the instance that passed the check is
        // the one paid for.
        if (VipPack is { Description.Payment.IsFreeOrAds: true } pack)
            pack.Payment.Pay(new ShopV2AnalyticsContext(AnalyticsSource, "get_free_vip", pack), Claim);
    }

    private void ReportReward(RewardDescription reward, int day)
    {
        // DNA goes to the species report and other rewards to the resource report. A pet preset
        // without DNA, or a reward whose analytics id is null or empty, is reported by neither.
        if (reward is { CodexPet: { } species, PetDnaAmount: > 0 })
        {
            _manager.AnalyticsManager.SendMurvelSpecies(AnalyticsMurvelSpeciesContext.FromDnaGained()
                .UpdateDnaFields(species, reward.PetDnaAmount, AnalyticsSource, day.ToStringLookup(), _manager.RunningWorld));
        }
        else if (reward.PetPreset is null && reward.GetClientAnalyticsResourceId() is [_, ..] id)
        {
            _manager.AnalyticsManager.SendResourceGainedFromRewardCalendar(AnalyticsSource, id, reward.GetAmount(), day);
        }
    }
}
