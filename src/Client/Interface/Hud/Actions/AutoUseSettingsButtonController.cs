/*
 * Follows the hero's Auto state to show or hide the button; OnInit also applies the current state,
 * since Changed tells only of later ones.
 */
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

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
