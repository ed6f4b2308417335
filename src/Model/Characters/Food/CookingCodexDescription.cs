using System.Globalization;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The headings of the cooking codex, by item tier.</summary>
public sealed class CookingCodexDescription(RawNode node)
{
    public OrderedDictionary<int, CookingTierViewDescription> Tiers { get; } = new(
        node.GetNode("tiers").ToDescriptions((_, child) => new CookingTierViewDescription(child))
            .Select(tier => KeyValuePair.Create(int.Parse(tier.Key, CultureInfo.InvariantCulture), tier.Value)));
}

/// <summary>The heading of one tier.</summary>
public sealed class CookingTierViewDescription(RawNode node)
{
    public string Icon { get; } = node.GetAddress("icon");
    public string Title { get; } = node.GetTerm("title");
}
