/*
 * Ties the settings button to its dialog; if the dialogs manager returns no dialog, the click does
 * nothing.
 */
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Opens the settings.</summary>
public sealed class SettingsController : HudPart
{
    [Authored] private Button _settingsButton;

    protected override void OnInit() =>
        Listen(_settingsButton, nameof(Button.Clicked), () => Manager.DialogsManager.Get<SettingsDialog>()?.Show());
}
