/*
 * Asks for a new clan name; ClanNameChangeResponse tells whether it was taken.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class ClanNameChangeRequest : ClanRequestBase
{
    [Key(0)] public string? Name;
}
