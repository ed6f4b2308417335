using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>The login's result and the id under which others know the player here.</summary>
[MessagePackObject]
public sealed class ComAnswerLogin : BaseCommand
{
    [Key(0)] public bool Result;
    [Key(1)] public string? ErrorCode;
    [Key(2)] public int UidHash;
}
