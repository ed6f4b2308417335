/*
 * Lists the clans found; Clans may be null, so check it before iterating.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class SearchResponse : ClanResponseBase
{
    [Key(1)] public List<ClanInfoData>? Clans;
}
