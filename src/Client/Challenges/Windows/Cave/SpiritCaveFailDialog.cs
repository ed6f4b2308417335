/*
 * Shows the time left until the next run, read once from the player's cave model when the dialog
 * opens.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>Tells that the run is lost, and when the next may start.</summary>
[TypeKey<DialogController>("spirit_cave_fail")]
public sealed class SpiritCaveFailDialog : ModalDialogController
{
    [Authored] private Text _timeToRetry;

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
        var world = _manager.RunningWorld;
        var cooldown = world.Player.SpiritCaveModel.GetCooldown();
        // A cooldown below 1 hides the whole label, so no wait of zero is shown.
        _timeToRetry.Owner.SetActive(cooldown >= 1);
        _timeToRetry.SetLocalizedText(
            world.References.SpiritCave.TimeToRetryText.ToLocalized(TextHelper.ParsTime(cooldown, isShort: false)));
    }

    protected override void OnHide()
    {
    }

    /// <summary>
    /// Empty on purpose of the override: a click beside the dialog does nothing here.
    /// </summary>
    protected override void OnBackgroundButtonClick()
    {
    }

    /// <summary>
    /// Likewise, the native return does nothing here.
    /// </summary>
    protected override void OnNativeReturn()
    {
    }
}
