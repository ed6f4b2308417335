using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class ClanIconData
{
    [Key(0)] public int FlagId;
    [Key(1)] public int FlagColorId;
    [Key(2)] public int EmblemId;
    [Key(3)] public int EmblemColorId;
}
