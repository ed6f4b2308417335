using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>Has a code, but neither side sends it.</summary>
[MessagePackObject]
public sealed class TestClanMessage : ClanRequestBase
{
    [Key(0)] public string? Message;
}
