using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Shows a dove while the trader is the dovecote.</summary>
[TypeKey<RightPanelButtonModel>("trader")]
public sealed class TraderRightPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    public override string GetIcon() =>
        Contexts.TemporaryContext is TraderDialogContext { IsDovecote: true } && Description is TraderRightPanelButtonDescription trader
            ? trader.DovecoteIcon
            : base.GetIcon();
}
