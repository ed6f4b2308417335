using Murvel.Platform.Objects;

namespace Murvel.Client.Home;

/// <summary>On something in the player's house that a quest has brought home.</summary>
public sealed class Keepsake : Component
{
    public string QuestId { get; set; } = "";

    /// <summary>What is said of it when the player first finds it at home.</summary>
    public string Term { get; set; } = "";
}
