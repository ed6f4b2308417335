using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>Base of the clan server's answers.</summary>
[MessagePackObject]
public class ClanResponseBase
{
    [Key(0)] public ResponseCode ResponseCode;
}
