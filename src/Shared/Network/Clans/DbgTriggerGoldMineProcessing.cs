using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>Debug trigger of the clan server.</summary>
[MessagePackObject]
public sealed class DbgTriggerGoldMineProcessing : ClanRequestBase;
