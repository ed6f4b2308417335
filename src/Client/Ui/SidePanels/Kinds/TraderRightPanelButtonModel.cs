/*
 * Chooses the icon anew at each call: the dovecote's needs both a dovecote context and a trader's
 * description, otherwise the base icon is used.
 */
namespace Murvel.Client.Ui.SidePanels.Kinds;

/// <summary>Shows a dove while the trader is the dovecote.</summary>
[TypeKey<RightPanelButtonModel>("trader")]
public sealed class TraderRightPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    public override string GetIcon() =>
        Contexts.TemporaryContext is TraderDialogContext { IsDovecote: true } && Description is TraderRightPanelButtonDescription trader
            ? trader.DovecoteIcon
            : base.GetIcon();
}
