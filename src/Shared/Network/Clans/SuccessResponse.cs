using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>Answers requests that have nothing to tell.</summary>
[MessagePackObject]
public sealed class SuccessResponse : ClanResponseBase;
