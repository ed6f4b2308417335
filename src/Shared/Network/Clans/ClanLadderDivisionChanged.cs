/*
 * Carries a new division number and derives from the request base, which adds no keys.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class ClanLadderDivisionChanged : ClanRequestBase
{
    [Key(0)] public int Division;
}
