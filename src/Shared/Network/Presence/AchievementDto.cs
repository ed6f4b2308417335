using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>An achievement that a player shows to others, with the index of its current stage.</summary>
[MessagePackObject]
public sealed class AchievementDto
{
    [Key(0)] public string? AchievementId;
    [Key(1)] public int Stage;
}
