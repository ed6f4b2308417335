using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Asks whether to raise a stat.</summary>
[TypeKey<DialogController>("stat_leveling")]
public sealed class StatLevelingDialog : ModalDialogController
{
    [Authored] private Text _headerLabel;
    [Authored] private Text _descriptionLabel;
    [Authored] private Button _cancelButton;

    private Action? _confirmAction;

    /// <param name="tooltipModel">The stat's; its caption and description are shown in place of the two terms.</param>
    public void Show(string headerId, string descriptionId, ITooltipModel? tooltipModel, Action? onConfirm)
    {
        (_headerLabel.Term, _descriptionLabel.Term, _confirmAction) = (headerId, descriptionId, onConfirm);
        if (tooltipModel is TooltipModel stat)
        {
            _headerLabel.SetLocalizedText(stat.Caption);
            var rows = stat.Items.Values.OfType<TooltipProperty>();
            if (rows.FirstOrDefault(static row => row.StatType == TooltipStatPropertyType.Description) is { } description)
                _descriptionLabel.SetLocalizedText(description.FormatNameValue(bold: false, colorize: false));
        }

        Show();
    }

    protected override void OnInit() => Listen(_cancelButton, nameof(Button.Clicked), Hide);

    protected override void OnShow()
    {
    }

    protected override void OnHide() => _confirmAction = null;

    protected override void OnConfirmButtonClick()
    {
        _confirmAction?.Invoke();
        base.OnConfirmButtonClick();
    }
}
