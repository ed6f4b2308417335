/*
 * Describes a clan's icon as a flag and an emblem, each with its own colour id, for messages and
 * JSON alike.
 */
using MessagePack;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class ClanIconData
{
    [Key(0), JsonName("flag_id")] public int FlagId;
    [Key(1), JsonName("flag_color_id")] public int FlagColorId;
    [Key(2), JsonName("emblem_id")] public int EmblemId;
    [Key(3), JsonName("emblem_color_id")] public int EmblemColorId;
}
