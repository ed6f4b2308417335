using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>How hard a wild creature is for the player, by how far its level lies above the player's.</summary>
public sealed class PetDifficultyDescription(RawNode node)
{
    public string Difficulty { get; } = node.GetString("difficulty");

    /// <summary>The greatest that it covers.</summary>
    public int LevelDifference { get; } = node.GetInt("level_difference");

    public bool Dangerous { get; } = node.GetBool("dangerous");
}
