/*
 * Asks to leave the clan; it has no fields, as its type says everything.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class LeaveClanRequest : ClanRequestBase;
