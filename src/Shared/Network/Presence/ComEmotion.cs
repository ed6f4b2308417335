using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>A player plays an emotion.</summary>
[MessagePackObject]
public sealed class ComEmotion : BaseCommand
{
    [Key(0)] public byte EmotionId;
    [Key(1)] public int UidHash;
}
