/*
 * Holds the look of one division together with two separate lookups: bands of places, searched by
 * place, and tiers, searched by id. LadderDivisionDescription uses the tiers to attach prizes to
 * places.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>How a division is shown, with the rewards of its places.</summary>
public sealed class LadderDivisionViewDescription(RawNode node, References references)
{
    /// <summary>
    /// Searched in listed order, so the first band that holds a place wins. With bands for 1 to 3
    /// and 4 to 10, place 12 gets a new band from 12 to 12.
    /// </summary>
    private readonly List<LadderPlacesViewDescription> _places =
        node.GetNodeList("places").ConvertAll(band => new LadderPlacesViewDescription(band));

    /// <summary>
    /// Tier ids must be unique within the division, or ToDictionary throws while loading.
    /// </summary>
    private readonly Dictionary<string, LadderTierViewDescription> _tiers =
        node.GetNodeList("tiers").Select(tier => new LadderTierViewDescription(tier, references)).ToDictionary(tier => tier.Id);

    public string DivisionSpriteId { get; } = node.GetAddress("division_sprite_id");

    public string DivisionNumberSpriteId { get; } = node.GetAddress("division_number_sprite_id");

    public string DivisionSpriteSmallId { get; } = node.GetAddress("division_sprite_id_small");

    public string DivisionNumberSpriteSmallId { get; } = node.GetAddress("division_number_sprite_id_small");

    public string DivisionNameTerm { get; } = node.GetTerm("division_name_term");

    public string AnalyticsId { get; } = node.GetString("analytics_id");

    public LadderDivisionColor Color { get; } = node.GetEnum<LadderDivisionColor>("color");

    public int Digit { get; } = node.GetInt("digit");

    public LadderRulesDescription Rules { get; } = new(node.GetNode("rules"));

    /// <summary>
    /// Null for an unknown id, which LadderDivisionDescription turns into a loading error.
    /// </summary>
    public LadderTierViewDescription? GetTierDescription(string id) => _tiers.GetValueOrDefault(id);

    /// <summary>A place outside all bands gets one of its own, without a sprite.</summary>
    public LadderPlacesViewDescription GetOrCreatePlaceDescription(int place) =>
        _places.Find(band => band.IsInBounds(place)) ?? new LadderPlacesViewDescription(place, place, string.Empty);
}

/// <summary>The metal of a division's badge.</summary>
public enum LadderDivisionColor
{
    Unknown = 0,
    Bronze = 1,
    Silver = 2,
    Gold = 3,
}
