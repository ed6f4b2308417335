/*
 * Reads the cooldown and the reset price when the dialog is shown, and passes a reset on to the
 * donut dealer. The dealer gets ProcessResetCooldown as its callback; that method clears the
 * cooldown and then asks the ladder manager to start a run.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>Tells how long the cave rests, and offers to start a run at once for donuts.</summary>
[TypeKey<DialogController>("spirit_cave_cooldown")]
public sealed class SpiritCaveCooldownDialog : ModalDialogController
{
    [Authored] private Button _waitButton;
    [Authored] private Button _resetCooldownButton;
    [Authored] private Text _timer;
    [Authored] private Text _resetPrice;

    private SpiritCaveModel Cave => _manager.RunningPlayer.SpiritCaveModel;

    protected override void OnInit()
    {
        Listen(_waitButton, nameof(Button.Clicked), Hide);
        Listen(_resetCooldownButton, nameof(Button.Clicked), OnResetCooldownButton);
    }

    protected override void OnShow()
    {
        // Called here for the price in its out value; the result itself isn't used.
        Cave.CheckResetCooldown(_manager.RunningPlayer, out var state);
        _timer.Value = TextHelper.ParsTime(Cave.GetCooldown(), isShort: false);
        _resetPrice.SetNumber(state.Price);
    }

    protected override void OnHide()
    {
    }

    private void OnResetCooldownButton()
    {
        Hide();
        // The dealer receives the price per hour together with the seconds left, which are read
        // anew at the click rather than taken from the label.
        _manager.DialogsManager.DonutDealer.Handle(
            "skip_spirit_cave_cooldown", _manager.RunningWorld.References.SpiritCave.ResetCooldownHourPrice, ProcessResetCooldown,
            new() { ModalDialogId = DialogId, Seconds = Cave.GetCooldown() });
    }

    private void ProcessResetCooldown()
    {
        // Cleared first, so that the start below is tried without the cooldown.
        Cave.ResetCooldown();
        Hide();
        _manager.LadderManager.SpiritCaveLadderManager.TryStartSpiritCave();
    }
}
