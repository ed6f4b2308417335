/*
 * Leads through the steps of the player's current chain offer. OnShow selects the next step to buy
 * and starts the countdown; arrows, step buttons and AfterPurchase then change the step. All of
 * them end in TrySelectStep, which sets up the step's pack and redraws the window around it. The
 * offer is read afresh from the player's model each time, so it can turn null while the window is
 * open.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Packs that are bought one after another. All steps can be looked at; only the next can be bought.</summary>
[TypeKey<DialogController>("shop_v2_chain_offer")]
public sealed class ShopV2ChainOfferDialog : ShopV2PackDialog
{
    [Authored] private Text _title;
    [Authored] private TooltipProviderController _hint;
    [Authored] private MainTimerController _mainTimer;
    [Authored] private Button _buttonLeft;
    [Authored] private Button _buttonRight;
    [Authored] private SceneObject _stepsRoot;
    [Authored] private ShopV2ChainOfferStepButtonController _stepTemplate;
    [Authored] private Text _itemsTitle;
    [Authored] private Image _offerImage;
    [Authored] private Text _limitHint;
    [Authored] private SceneObject _paidMarker;
    [Authored] private SceneObject _itemsGlow;

    /// <summary>One for each step, ever grander; later steps keep the last.</summary>
    [Authored] private SceneObject[] _fireworksFx;

    private InstantiableUiList<ShopV2ChainOfferStepButtonController> _steps = null!;
    /// <summary>
    /// The step being looked at, which may differ from the offer's CurrentStep. The arrows count
    /// from it.
    /// </summary>
    private int _selectedStep;

    private ShopV2ChainOfferModel? Offer => _manager.RunningPlayer.ChainOffersModel.CurrentOffer;

    protected override void OnInit()
    {
        base.OnInit();
        _steps = new(_stepTemplate, _stepsRoot, _manager);
        Listen(_buttonLeft, nameof(Button.Clicked), () => TryChangeStep(-1));
        Listen(_buttonRight, nameof(Button.Clicked), () => TryChangeStep(1));
    }

    protected override void OnShow()
    {
        base.OnShow();
        _title.SetTerm(Offer?.Description.Title);
        // Passed as a function that looks up the offer when it is called, and gives null if there
        // is none by then.
        _hint.Setup(() => Offer is { Description: var chain } ? TooltipModel.BuildFromText("", chain.HintText.ToLocalized(), _manager.RunningWorld) : null);
        SelectNextStep();
        // SelectNextStep hides the window if it finds no pack, and then no countdown should start.
        if (IsShow)
            Run(CountDown());
    }

    protected override void OnHide()
    {
        StopAll();
        base.OnHide();
    }

    /// <summary>
    /// Without an offer this asks for step 0, which TrySelectStep refuses, so the window hides.
    /// </summary>
    public void SelectNextStep() => OnStepClick(Offer?.CurrentStep ?? 0);

    protected override void AfterPurchase() => SelectNextStep();

    /// <summary>After the last step there is nothing left to show.</summary>
    private void OnStepClick(int step)
    {
        if (!TrySelectStep(step))
            Hide();
    }

    /// <summary>
    /// Drops the result: an arrow past either end does nothing, whereas a failed OnStepClick closes
    /// the window.
    /// </summary>
    private void TryChangeStep(int amount) => TrySelectStep(_selectedStep + amount);

    /// <summary>
    /// Returns false before touching anything if the offer, the step or its pack is missing.
    /// </summary>
    private bool TrySelectStep(int step)
    {
        if (Offer is not { } offer || offer.Steps.GetValueOrDefault(step)?.Pack is not { } pack)
            return false;
        _selectedStep = step;
        // Keeps where the player came from, but names this step's pack in the analytics.
        Setup(pack, new(_analyticsContext?.Via, _analyticsContext?.SubVia, pack));
        var (view, isPaid) = (pack.GetOfferView(_manager), step < offer.CurrentStep);
        _itemsTitle.SetLocalizedText(view?.TitleLocalisationId is [_, ..] title ? title.ToLocalized() : pack.GetTitle());
        _offerImage.ShowSprite(view?.DialogArtId);
        _paidMarker.SetActive(isPaid);
        _itemsGlow.SetActive(!isPaid);
        // Follows the offer's progress, not the step looked at. With three effects, current step 2
        // lights the second, and 3 or above the third.
        foreach (var (index, fireworks) in _fireworksFx.Index())
            fireworks.SetActive(index + 1 == Math.Min(offer.CurrentStep, _fireworksFx.Length));
        _limitHint.Owner.SetActive(!isPaid);
        _limitHint.SetLocalizedText("ui_chainoffer_limit_title".ToLocalized(pack.GetRemainingLimit()));
        // A step behind the current one loses its buttons, one ahead keeps them disabled with a
        // reason, and the current one can be bought.
        if (isPaid)
            _payButtons?.SetButtonsVisible(false);
        else if (step > offer.CurrentStep)
            _payButtons?.SetUnavailable(
                "ui_chainoffer_purchase_button_disabled_tooltip_header", "ui_chainoffer_purchase_button_disabled_tooltip_desc");
        else
            _payButtons?.SetAvailable();
        // Refilled on each selection, since both the selected mark and the current step may have
        // moved.
        _steps.Fill(
            offer.Steps.Keys, (button, number) => button.Set(number, offer.CurrentStep, number == step, () => OnStepClick(number)));
        return true;
    }

    /// <summary>
    /// Looks at the offer once a second, and closes the window when it is gone. OnHide stops it.
    /// </summary>
    private IEnumerator CountDown()
    {
        while (Offer is { } offer)
        {
            // A chain that ends with a level instead of a date has no time worth telling.
            _mainTimer.Owner.SetActive(offer.GetExpiringTime() < ShopViews.LongestCountdown);
            _mainTimer.SetStatusTimer(red: false, offer.GetExpiringTime(), "ui_chainoffer_timer");
            yield return Wait.Seconds(1);
        }

        Hide();
    }
}
