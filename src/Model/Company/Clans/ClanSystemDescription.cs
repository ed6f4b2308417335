/*
 * Turns one node of the game's data into the rules for clans, all at construction: whole sections
 * become descriptions of their own, the rest are kept as plain numbers and ids. No property has a
 * setter, so later code can only read the rules.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The rules of clans.</summary>
public sealed class ClanSystemDescription(RawNode node, References references)
{
    public ClanCustomizationDescription Customization { get; } = new(node.GetNode("customization"), references);

    public ClanNetworkDescription Network { get; } = new(node.GetNode("network"));

    public ClanHudDescription HudDescription { get; } = new(node.GetNode("hud"));

    public ClanScoreDescription Score { get; } = new(node.TryGetNode("score"));

    /// <summary>The locations in which the game connects to the clan server.</summary>
    public IReadOnlySet<string> SafeLocations { get; } = node.GetIds<GlobalMapLocationDescription>("safe_locations").ToHashSet();

    /// <summary>
    /// Only the id is kept here; whoever checks the requirement has to look it up.
    /// </summary>
    public string FeatureActiveRequirement { get; } = node.GetId<RequirementContainer>("feature_enabled_requirement_id");

    public int MinClanNameCharactersCount { get; } = node.GetInt("min_clan_name_characters_count");

    public int MaxClanNameCharactersCount { get; } = node.GetInt("max_clan_name_characters_count");

    /// <summary>Seconds until a leader may throw out the next member.</summary>
    public int KickCooldown { get; } = node.GetInt("kick_cooldown");

    /// <summary>
    /// Ids of item descriptions, not stacks that the player holds.
    /// </summary>
    public IReadOnlyList<string> StacksToRemoveOnLeave { get; } = node.GetIds<InventoryStackDescription>("stacks_to_remove_on_leave");
}
