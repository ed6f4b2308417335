using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>The button of the trader window.</summary>
[TypeKey<RightPanelButtonDescription>("trader")]
public sealed class TraderRightPanelButtonDescription(string id, RawNode node) : RightPanelButtonDescription(id, node)
{
    /// <summary>Shown while the trader is the dovecote.</summary>
    public string DovecoteIcon { get; } = node.GetAddress("dovecote_icon");
}
