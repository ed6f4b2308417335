using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>Base of what the client sends to the clan server.</summary>
[MessagePackObject]
public class ClanRequestBase;
