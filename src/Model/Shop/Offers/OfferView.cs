/*
 * Reads an offer's presentation once into read-only properties: art as addresses, texts as
 * localisation terms, and the locations as a list. Nothing here loads art or translates text.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The art and the texts of an offer's window and widget.</summary>
public sealed class OfferView(string id, RawNode node) : Description(id)
{
    public string DialogArtId { get; } = node.GetAddress("dialog_art_id");
    /// <summary>
    /// The key has to match the spelling in the data, so it can't be changed here alone.
    /// </summary>
    public string DialogBackgroundId { get; } = node.GetAddress("dialog_backgound_id");
    public string WidgetArtId { get; } = node.GetAddress("widget_art_id");
    public string HeaderLocalisationId { get; } = node.GetTerm("header_localisation_id");
    public string TitleLocalisationId { get; } = node.GetTerm("title_localisation_id");
    public string DescLocalisationId { get; } = node.GetTerm("desc_localisation_id");
    public string ItemDescLocalisationId { get; } = node.GetTerm("item_desc_localisation_id");
    public string BackpackInfoLabel { get; } = node.GetTerm("backpack_info_label");
    /// <summary>
    /// Taken as plain strings; this class only carries the list and leaves it to its users to apply
    /// it.
    /// </summary>
    public IReadOnlyList<string> ShowOnlyOnLocations { get; } = node.GetStringList("show_only_on_locations");
}
