/*
 * Swaps in the record's dovecote icon when the trader context at hand is marked as a dovecote, and
 * otherwise keeps the usual icon. The record must be a TraderRightPanelButtonDescription, or the
 * cast in the constructor throws.
 */
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Shows a dove while the trader is the dovecote.</summary>
[TypeKey<RightPanelButtonModel>("trader")]
public sealed class TraderRightPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    private readonly TraderRightPanelButtonDescription _description = (TraderRightPanelButtonDescription)description;

    public override string GetIcon() =>
        Contexts.TemporaryContext is TraderDialogContext { IsDovecote: true } ? _description.DovecoteIcon : base.GetIcon();
}
