/*
 * Opens the customization dialog in barber mode on each use, and after it a notice that is shown
 * once, remembered by a flag in World.Tutorial.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Lets the player change looks.</summary>
[TypeKey<UseBehaviorBase>("personal_tent")]
public sealed class UsePersonalTentBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override string Verb => "ui_hud_restyle";

    protected override void Open(IBuildingUseTarget target)
    {
        Manager.DialogsManager.ShowFullscreenDialog(new CustomizationDialogContext(isBarber: true));
        // If the notice dialog can't be had, the flag stays unset, so a later use tries again.
        if (World.Tutorial.FreeCustomizationNotificationShown || Manager.DialogsManager.Get<ShowMessageNotifyDialog>() is not { } message)
            return;

        World.Tutorial.FreeCustomizationNotificationShown = true;
        message.InitDefaults();
        message.SetText("mur_customize_window_header", "mur_customize_window_description");
        message.Show();
    }
}
