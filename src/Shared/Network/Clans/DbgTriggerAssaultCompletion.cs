using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>Debug trigger of the clan server.</summary>
[MessagePackObject]
public sealed class DbgTriggerAssaultCompletion : ClanRequestBase
{
    [Key(0)] public string? AssaultId;
}
