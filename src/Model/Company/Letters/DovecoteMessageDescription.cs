using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>One letter.</summary>
public sealed class DovecoteMessageDescription(string id, RawNode node) : Description(id)
{
    public string Header { get; } = node.GetTerm("header");

    public string Description { get; } = node.GetTerm("description");

    public string Icon { get; } = node.GetAddress("icon");

    /// <summary>A resource whose amount is the time at which the letter arrives; may be empty.</summary>
    public string ResourceId { get; } = node.GetId<ResourceDescription>("resource_id");
}
