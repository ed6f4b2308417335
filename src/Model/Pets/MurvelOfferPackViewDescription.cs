/*
 * Maps elements to background addresses, built once from the design list, so the element table
 * must be filled first.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The backgrounds before which the shop offers pets, by element.</summary>
public sealed class MurvelOfferPackViewDescription(RawNode node, References references)
{
    /// <summary>
    /// Two entries for one element make ToDictionary throw while loading.
    /// </summary>
    private readonly Dictionary<ElementDescription, string> _backgrounds = node.GetNodeList("backgrounds")
        .ToDictionary(entry => references.Elements[entry.GetString("element_id")], entry => entry.GetAddress("background"));

    /// <summary>
    /// Null for an element without an entry.
    /// </summary>
    public string? GetBackgroundImagePath(ElementDescription element) => _backgrounds.GetValueOrDefault(element);
}
