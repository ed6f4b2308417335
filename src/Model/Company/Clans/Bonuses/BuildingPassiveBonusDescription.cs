using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>An amount that a clan building or module adds, for all members, to the effect that its type names.</summary>
public sealed class BuildingPassiveBonusDescription(string id, RawNode node) : TypedDescription(id, node)
{
    public float Amount { get; } = node.GetFloat("amount");

    public bool ShowOnDefenceTab { get; } = node.GetBool("show_on_defence_tab");
}
