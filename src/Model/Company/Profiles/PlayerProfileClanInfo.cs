/*
 * Reads a clan's name and icon from the profile's "clan_info" node at construction; an empty name
 * marks a player without a clan.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>Another player's clan.</summary>
public sealed class PlayerProfileClanInfo(RawNode node)
{
    public string Name { get; } = node.GetString("name");

    /// <summary>
    /// Null when the node has no "clan_icon", so check it separately from IsEmpty.
    /// </summary>
    public ClanIconData? IconData { get; } = node.GetNode("clan_icon", noFail: true) is { } icon
        ? new ClanIconData
        {
            FlagId = icon.GetInt("flag_id"),
            FlagColorId = icon.GetInt("flag_color_id"),
            EmblemId = icon.GetInt("emblem_id"),
            EmblemColorId = icon.GetInt("emblem_color_id"),
        }
        : null;

    /// <summary>The player is in no clan.</summary>
    public bool IsEmpty => Name.Length == 0;
}
