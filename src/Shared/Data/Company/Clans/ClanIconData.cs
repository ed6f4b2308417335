/*
 * Stores a clan's emblem as four ids, for the flag, the emblem and their colours.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ClanIconData
{
    [JsonName("flag_id")] public int FlagId;
    [JsonName("flag_color_id")] public int FlagColorId;
    [JsonName("emblem_id")] public int EmblemId;
    [JsonName("emblem_color_id")] public int EmblemColorId;
}
