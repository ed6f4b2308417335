using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>The battle pass that tells how far a player has come, since data version 57.</summary>
internal static class StoryBattlepass
{
    public static RawNode Of(RawNode data) => data.TryGetPath("player", "battlepasses", "story_battlepass", "battlepass");

    public static int Level(RawNode data) => Of(data).GetInt("level");

    /// <summary>The task on the player's screen.</summary>
    public static RawNode PinnedTask(RawNode data) => data.TryGetPath("player", "battlepasses", "pinned_task");
}
