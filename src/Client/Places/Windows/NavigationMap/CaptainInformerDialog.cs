using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>What the steamer's captain has to say.</summary>
public sealed class CaptainInformerDialog : ModalDialogController
{
    [Authored] private Text _description;

    public override string DialogId => "steamship_captain_informer";

    protected override void OnInit()
    {
    }

    protected override void OnShow() => _description.Term = "ui_captain_dialog_finished_text";

    protected override void OnHide()
    {
    }
}
