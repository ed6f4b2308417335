/*
 * Brings an assault's whole data rather than a list of differences.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class AssaultChanged
{
    [Key(0)] public AssaultPvPData? Assault;
}
