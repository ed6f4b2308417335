using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Opens the settings. Nobody is hurt while they are open, or while the game asks whether to leave.</summary>
public sealed class SettingsController : HudPart
{
    [Authored] private Button _settingsButton;

    protected override void OnInit() =>
        Listen(_settingsButton, nameof(Button.Clicked), () => Manager.DialogsManager.Get<SettingsDialog>()?.Show());

    protected override void OnUpdate()
    {
        if (IsInited)
            Hero.Immortal.SetImmortalMenu(Manager.DialogsManager.GetTopmostModalDialog() is SettingsDialog or KeysDialog or SystemMessageDialog);
    }
}
