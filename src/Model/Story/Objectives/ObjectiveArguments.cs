/*
 * Gathers the names and numbers that replace tokens in an objective's text. Objective.Describe
 * creates one per call, adds the first location, lets the kind add its own values, then hands
 * Tokens to the replacement. A token set twice keeps the later value, and one never set stays in
 * braces.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Story;

/// <summary>Collects the values of the tokens in an objective's text.</summary>
public sealed class ObjectiveArguments(References references, LocalizationProvider localization)
{
    public Dictionary<string, string> Tokens { get; } = [];

    public References References { get; } = references;

    public void AddNumber(string token, int value) => Tokens[token] = value.ToStringLookup();

    public void AddTerm(string token, string term) => Tokens[token] = localization.GetTermTranslation(term);

    public void AddLocation(string locationId)
    {
        // The global map's name wins; the location history is asked only when that gives none.
        string? name = References.GlobalMapLocations.GetValueOrDefault(locationId)?.Name
            ?? References.LocationsHistories.GetValueOrDefault(locationId)?.Name;
        if (name is not null)
            AddTerm("locationId", name);
    }

    public void CollectStackFilterArguments(InventoryStackFilterMultiDescription filter)
    {
        // A filter without a single stack id leaves the token unset.
        if (filter.TryGetSingleStackId(out string? stackId) && !string.IsNullOrEmpty(stackId))
            AddTerm("stackId", References.InventoryStacks[stackId].Name);
    }

    public void CollectAvatarFilterArguments(AvatarFilterMultiDescription filter)
    {
        // The level falls back to 0, so its token is set either way, while an empty avatar list
        // leaves the avatar token unset.
        AddNumber("minLevel", filter.TryGetSingleMinLevel(out int level, 0) ? level : 0);
        if (filter.AvatarIds is [var avatarId, ..])
            AddTerm("avatarId", References.AvatarsView[References.Avatars[avatarId].AvatarViewId].Name);
    }
}
