/*
 * Asks for the clan's PvP state without parameters; ClanPvPStateResponse answers it.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class ClanPvPStateRequest : ClanRequestBase;
