using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

/// <summary>Travels in no message.</summary>
[MessagePackObject]
public sealed class ModulePvPData
{
    [Key(0)] public string? Id;
}
