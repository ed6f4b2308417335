using Murvel.Client.Tests.Places;
using Murvel.Worlds.Story;

namespace Murvel.Client.Tests.Story;

public sealed class StoryPlacesTests
{
    [Fact]
    public void AllThatTheStoryNeedsCanBeReachedInItsTurnAndAnswersToTheUseKey()
    {
        using var play = new PlaySession(new() { Tutorial = true }).Pass(5);
        var walk = new StoryWalk(play);

        walk.Play();
        walk.FinishLandmarks();

        var lost = walk.Lost.Where(static step => !IsFreeToWander(step)).ToList();
        Assert.True(lost.Count == 0, string.Join('\n', lost));
        Assert.True(walk.Faults.Count == 0, string.Join('\n', walk.Faults));
        Assert.True(walk.Gathered.Count == 0, string.Join('\n', walk.Gathered));
        Assert.Equal(StoryPlayer.LastLevel, play.Player.BattlepassLevel);
        Assert.Superset(
            new HashSet<string> { "mur_npc_odo", "mur_loot_object_cave_vault", "mur_avatar_boss_4", "mur_building_spaceship" },
            walk.Used.ToHashSet());
    }

    /// <summary>
    /// An incubator and a feeder were only granted to this walk, and the ring opens at level 5. Two steps at the fair wait for the
    /// Log's first catch, which the walk makes last. The diary's errands may wait for another day, any fight counts for a sum of damage,
    /// and some tasks are done in a window or in the arena.
    /// </summary>
    private static bool IsFreeToWander(string step) =>
        ((string[])
        [
            "tutorial_t1_incubator_2", "t1_murcatch_subject_feed", "t1_fair_subject_nexus", "t1_fair_subject_healer", "t1_arena_subject_arena", "t2_murcorp_subject_round",
            "quest_diary", "DealSumDamage", "CodexRankUp", "GetToken", "LevelUpAbility", "CanyonChallenge",
        ]).Any(step.Contains);
}
