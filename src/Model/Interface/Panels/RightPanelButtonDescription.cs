using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>A button of the panels beside a fullscreen window.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<RightPanelButtonDescription>("default")]
public class RightPanelButtonDescription(string id, RawNode node) : TypedDescription(id, node)
{
    public string Icon { get; } = node.GetAddress("icon");

    /// <summary>Chooses the class of the button's model.</summary>
    public string ButtonType { get; } = node.GetString("button_type");

    /// <summary>The window that it opens.</summary>
    public string DialogId { get; } = node.GetString("dialog_id");

    public string Name { get; } = node.GetTerm("name");

    public bool OnlyOnHome { get; } = node.GetBool("only_on_home");

    /// <summary>It works on the context of the window that is shown.</summary>
    public bool IsLeft { get; } = node.GetBool("is_left");

    public bool VisibleUnderInvasion { get; } = node.GetBool("visible_under_invasion");

    public bool IgnoreTemporaryContext { get; } = node.GetBool("ignore_temporary_context");
}
