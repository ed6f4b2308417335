/*
 * Adds a multi-spin and a free spin for an advert to the basic wheel. Paid and free spins end in
 * the base class's Pay or Spin, which play the animation. ShowButtons records whether buttons may
 * be seen, and ShowAdsSpin combines that with the state of the advert to choose between the
 * ordinary and the free button. WatchAds repeats this choice each second while the window is open,
 * as the cooldown can run out at any moment.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>A wheel that can also be spun many times for one price, and now and then for an advert.</summary>
[TypeKey<DialogController>(MultiFortuneWheelDialog.Id)]
public sealed class MultiFortuneWheelDialog : FortuneWheelDialog
{
    /// <summary>
    /// Serves both as the type key of this window and as the id that FortuneWheelDialogContext
    /// picks for a model with MultiSpinEnabled.
    /// </summary>
    public const string Id = "multi_fortune_wheel";

    private const string AdsPlacement = "ads_rollmachine_roll";

    [Authored] private CurrencyController _currency;
    [Authored] private Text _spinLabel;
    [Authored] private Button _multiSpinButton;
    [Authored] private Text _multiSpinLabel;
    [Authored] private Text _multiSpinCostLabel;
    [Authored] private Text _discountLabel;
    [Authored] private Button _adsSpinButton;
    [Authored] private Text _adsSpinLabel;
    [Authored] private MainTimerController _adsTimer;

    /// <summary>
    /// Remembered for WatchAds, which also runs during a spin and would otherwise bring the buttons
    /// back while the wheel turns.
    /// </summary>
    private bool _areButtonsShown;

    protected override void OnInit()
    {
        base.OnInit();
        _currency.Init(_manager);
        Listen(_multiSpinButton, nameof(Button.Clicked), OnMultiSpinButtonClicked);
        Listen(_adsSpinButton, nameof(Button.Clicked), OnSpinForAdsButtonClicked);
    }

    protected override void OnDispose() => _currency.Dispose();

    protected override void OnShow()
    {
        base.OnShow();
        if (Model is not { } model)
            return;
        _currency.Show();
        _spinLabel.SetLocalizedText(Label(1));
        _adsSpinLabel.SetLocalizedText(Label(1));
        _multiSpinLabel.SetLocalizedText(Label(model.MultiSpinCount));
        _multiSpinCostLabel.SetNumber(model.MultiSpinCost);
        _discountLabel.Value = model.Description.MultiDiscountText;
        // Started after the check for a model, because ShowAdsSpin needs one. The base OnHide
        // stops it along with the other routines.
        Run(WatchAds());
    }

    protected override void OnHide()
    {
        base.OnHide();
        _currency.Hide();
    }

    protected override void ShowButtons(bool isIdle)
    {
        base.ShowButtons(isIdle);
        // The flag must be set before ShowAdsSpin reads it. That call comes last because it
        // overrules what the base method did with the ordinary spin button.
        _multiSpinButton.Owner.SetActive(_areButtonsShown = isIdle);
        ShowAdsSpin();
    }

    private static string Label(int spins) => "ui_shop_spin_fortune_wheel_button".ToLocalized(spins);

    private IEnumerator WatchAds()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            ShowAdsSpin();
        }
    }

    private void ShowAdsSpin()
    {
        // Without adverts there is only the ordinary button. While the cooldown runs, the timer
        // joins it; once the free spin is ready, its button replaces the ordinary one and the
        // timer goes.
        var hasAds = Model!.Description.AdsSpinCooldown > 0 && _manager.AdsManager.CheckEnable(AdsPlacement);
        var isFree = hasAds && Model.GotAdsSpin;
        _adsTimer.Owner.SetActive(hasAds && !isFree);
        _adsTimer.SetStatusTimer(red: false, Model.AdsCooldownLeft, "ui_fortune_wheel_free_spin_expire_timer");
        _adsSpinButton.Owner.SetActive(_areButtonsShown && isFree);
        _spinButton.Owner.SetActive(_areButtonsShown && !isFree);
    }

    private void OnMultiSpinButtonClicked()
    {
        if (!IsIdle || Model is not { } model)
            return;
        if (model.Mode == FortuneWheelMode.Token)
            RefuseTokens();
        else
            Pay(model.Description.MultiSpinPrice, model.MultiSpinCount, model.MultiRollReward);
    }

    private void OnSpinForAdsButtonClicked()
    {
        if (!IsIdle || Model is not { GotAdsSpin: true } model)
            return;
        _manager.AdsManager.ShowAdOrOffer("", AdsPlacement, null, () =>
        {
            // Checked a second time, since the free spin may have been used up between the click
            // and the end of the advert.
            if (!model.GotAdsSpin)
                return;
            // The time of the free spin is recorded before the prize is drawn.
            model.SetLastSpinTs(_manager.TsNow.Now);
            Spin([model.RollReward()]);
        }, serverValidate: false);
    }
}
