/*
 * Shows one fixed text, set by its localization term at each opening, and hides when the player
 * confirms; it keeps no state, so init and hide have nothing to do.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>What the steamer's captain has to say.</summary>
[TypeKey<DialogController>("steamship_captain_informer")]
public sealed class CaptainInformerDialog : ModalDialogController
{
    [Authored] private Text _description;

    protected override void OnInit()
    {
    }

    protected override void OnShow() => _description.Term = "ui_captain_dialog_finished_text";

    protected override void OnHide()
    {
    }

    protected override void OnConfirmButtonClick() => Hide();
}
