/*
 * Runs the dialog in which a safe is opened slowly for one price or at once for another. OnShow
 * fills the fixed texts and calls ShowState, which picks the buttons for the safe's state and runs
 * CountDown while cracking lasts. The buttons ask the donut dealer for payment and pass Crack or
 * FastCrack as the follow-up. Progress is read from the Safecracker model and not kept here, so a
 * dialog shown again picks up the time that is left.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>The safecracker's bench: he opens a safe slowly for a few donuts, or at once for more.</summary>
[TypeKey<DialogController>(SafecrackerDialog.Id)]
public sealed class SafecrackerDialog : DialogPanelController
{
    public const string Id = "safecracker";

    [Authored] private SceneObject _timerRoot;
    [Authored] private ProgressBar _progress;
    [Authored] private Text _header;
    [Authored] private Text _timer;
    [Authored] private Text _timerDescription;
    [Authored] private Text _slowUnlockTime;
    [Authored] private Text _fastUnlockPrice;
    [Authored] private Text _slowUnlockPrice;
    [Authored] private Text _speedupPrice;
    [Authored] private Button _crackButton;
    [Authored] private Button _crackWithCoinsButton;
    [Authored] private Button _speedupButton;
    [Authored] private CurrencyController _currencyController;

    /// <summary>
    /// Null unless a safe was being cracked when ShowState last ran.
    /// </summary>
    private Routine? _countdown;

    private SafecrackerModel Model => _manager.RunningWorld.Safecracker;

    protected override void OnInit()
    {
        Listen(_crackButton, nameof(Button.Clicked), OnCrackButtonClick);
        Listen(_crackWithCoinsButton, nameof(Button.Clicked), OnCrackFastButtonClick);
        Listen(_speedupButton, nameof(Button.Clicked), OnCrackFastButtonClick);
    }

    protected override void OnShow()
    {
        _currencyController.Init(_manager);
        _currencyController.Show();
        _header.Term = Model.Description.DialogHeader;
        _slowUnlockTime.Value = TextHelper.ParsTime(Model.Description.UnlockTime, isShort: true);
        _slowUnlockPrice.SetNumber(Model.Description.SlowUnlockPrice.Price);
        ShowState();
    }

    protected override void OnHide()
    {
        _countdown?.Stop();
        _currencyController.Hide();
        _currencyController.Dispose();
    }

    private void ShowState()
    {
        // The two exclude each other; when neither holds, all three buttons are hidden.
        var (isWaiting, isCracking) = (Model is { HasSafe: true, IsSafeOpen: false, IsSafeCracking: false }, Model.IsSafeCracking);
        _crackButton.Owner.SetActive(isWaiting);
        _crackWithCoinsButton.Owner.SetActive(isWaiting);
        _speedupButton.Owner.SetActive(isCracking);
        _timerRoot.SetActive(isCracking);
        _timerDescription.Term = isCracking ? Model.Description.ActiveTimerDescription : Model.Description.InactiveTimerDescription;
        ShowTimeLeft();
        // The old routine is stopped first, so two countdowns never run at once.
        _countdown?.Stop();
        _countdown = isCracking ? Run(CountDown()) : null;
    }

    private void ShowTimeLeft()
    {
        var left = Model.GetRemainingTime();
        Model.CheckRemainingPrice(_manager.RunningPlayer, out var state);
        _timer.Value = TextHelper.ParsTime(left, isShort: false);
        // With 3600 seconds in all and 900 left, the bar stands at 0.75. Max avoids a division by
        // zero when the unlock time is 0.
        _progress.Value = 1 - (float)left / Math.Max(1, Model.Description.UnlockTime);
        // Both labels get the same price, as their buttons are never shown together.
        _fastUnlockPrice.SetNumber(state.Price);
        _speedupPrice.SetNumber(state.Price);
    }

    private IEnumerator CountDown()
    {
        // Refreshes before each wait, so the texts are right at once, and closes the dialog when
        // no time is left.
        do
        {
            ShowTimeLeft();
            yield return Wait.Seconds(1);
        }
        while (Model.GetRemainingTime() > 0);

        Hide();
    }

    private void OnCrackButtonClick() =>
        _manager.DialogsManager.DonutDealer.Handle("safecracker_slow_unlock", Model.Description.SlowUnlockPrice, Crack);

    private void OnCrackFastButtonClick() => _manager.DialogsManager.DonutDealer.Handle(
        "safecracker_fast_unlock", Model.Description.FastUnlockPrice, FastCrack, new() { Seconds = Model.GetRemainingTime() });

    private void Crack()
    {
        Model.StartCracking();
        // The payment may be settled after the dialog was closed; then the cracking has started
        // but there is nothing to redraw.
        if (IsRunning)
            ShowState();
    }

    private void FastCrack()
    {
        // The time may have run out while the question was on the screen; the safe is filled only once.
        if (!Model.IsSafeOpen)
            Model.FinishCracking();
        Hide();
    }
}
