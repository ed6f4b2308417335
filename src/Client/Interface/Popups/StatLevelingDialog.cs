/*
 * Asks for confirmation in one of two layouts: plain header and description terms, or the caption
 * and description of a stat's tooltip. Show stores its arguments before the window opens, because
 * OnShow picks the layout from them. Confirming runs the stored action, and hiding forgets it.
 */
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
    [Authored] private Text _statHeaderLabel;
    [Authored] private Text _statDescriptionLabel;
    [Authored] private Button _cancelButton;

    private string _headerId = "";
    private string _descriptionId = "";
    /// <summary>
    /// Null if Show got no model or one that isn't a TooltipModel; the two terms are shown then.
    /// </summary>
    private TooltipModel? _tooltipModel;
    private Action? _confirmAction;

    /// <param name="tooltipModel">The stat's; its caption and description are shown in place of the two terms.</param>
    public void Show(string headerId, string descriptionId, ITooltipModel? tooltipModel, Action? onConfirm)
    {
        (_headerId, _descriptionId, _tooltipModel, _confirmAction) = (headerId, descriptionId, tooltipModel as TooltipModel, onConfirm);
        Show();
    }

    protected override void OnInit() => Listen(_cancelButton, nameof(Button.Clicked), Hide);

    protected override void OnShow()
    {
        // Of each pair exactly one label is active, so the two layouts never overlap.
        foreach (var (plain, ofStat) in ((Text, Text)[])[(_headerLabel, _statHeaderLabel), (_descriptionLabel, _statDescriptionLabel)])
        {
            plain.Owner.SetActive(_tooltipModel is null);
            ofStat.Owner.SetActive(_tooltipModel is not null);
        }
        if (_tooltipModel is null)
        {
            (_headerLabel.Term, _descriptionLabel.Term) = (_headerId, _descriptionId);
            return;
        }

        _statHeaderLabel.SetLocalizedText(_tooltipModel.Caption);
        var rows = _tooltipModel.Items.Values.OfType<TooltipProperty>();
        // Takes the first row of type Description, if there is one, and formats it without bold
        // type or colours.
        if (rows.FirstOrDefault(static row => row.StatType == TooltipStatPropertyType.Description) is { } description)
            _statDescriptionLabel.SetLocalizedText(description.FormatNameValue(bold: false, colorize: false));
    }

    protected override void OnHide() => _confirmAction = null;

    protected override void OnConfirmButtonClick()
    {
        // Called before the base handler, because closing runs OnHide, which sets the field to
        // null. The action therefore runs while the window is still open.
        _confirmAction?.Invoke();
        base.OnConfirmButtonClick();
    }
}
