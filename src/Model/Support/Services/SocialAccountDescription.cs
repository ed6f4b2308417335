using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>How a kind of account appears in the settings.</summary>
public sealed class SocialAccountDescription(string id, RawNode node) : Description(id)
{
    public string Name { get; } = node.GetTerm("name");

    public string Icon { get; } = node.GetAddress("icon");
}
