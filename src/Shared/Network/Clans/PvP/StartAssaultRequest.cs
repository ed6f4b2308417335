using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

/// <summary>Asks for an opponent.</summary>
[MessagePackObject]
public sealed class StartAssaultRequest : ClanRequestBase;
