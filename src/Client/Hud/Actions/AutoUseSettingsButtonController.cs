namespace Murvel.Client.Hud.Actions;

/// <summary>Opens the settings of auto mode; it is there while that runs.</summary>
public sealed class AutoUseSettingsButtonController : HudPart
{
    [Authored] private Button _button;

    protected override void OnInit()
    {
        var auto = Hero.States.Auto;
        Listen(auto, nameof(auto.Changed), (State _) => SetWanted(auto.Activated));
        Listen(_button, nameof(Button.Clicked), () => Manager.DialogsManager.Get<AutoUseSettingsDialog>()?.Show());
        SetWanted(auto.Activated);
    }
}
