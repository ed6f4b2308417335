/*
 * Looks for clans by language and text; SearchResponse brings the matches.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class SearchRequest : ClanRequestBase
{
    /// <summary>Null searches all languages.</summary>
    [Key(0)] public string? Language;

    [Key(1)] public string? Query;
    /// <summary>
    /// When false, clans at their member limit are left out.
    /// </summary>
    [Key(2)] public bool IncludeFullClans;
}
