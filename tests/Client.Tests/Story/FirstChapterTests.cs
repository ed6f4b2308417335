/*
 * Plays the opening of the game through the screen with ScreenStoryPlayer and checks the guidance
 * given on the way. While it plays, one collector notes overlapping texts and another notes the
 * conversations shown; both are judged once the last quest is done. IsWhole decides how far the
 * run goes.
 */
using Murvel.Client.Characters;
using Murvel.Model.Story;
using Murvel.Platform.Input;
using Murvel.Playing.Story;

namespace Murvel.Client.Tests.Story;

/// <summary>A new player's first hours in the real game, by keys and clicks alone.</summary>
public sealed class FirstChapterTests
{
    internal const string LastLesson = "tutorial_t1_murcatch";

    internal static bool IsWhole => Environment.GetEnvironmentVariable("MURVEL_WHOLE_CHAPTER") == "1";

    /// <summary>Through all lessons; with MURVEL_WHOLE_CHAPTER=1 on to the first pin, which takes some minutes.</summary>
    [Fact]
    public void ANewPlayerLearnsTheGameByPlayingIt()
    {
        var last = IsWhole ? "story_t1_voltaskden" : LastLesson;
        using var play = new PlaySession(new() { Tutorial = true, Intro = true });
        // The character dialog comes first and has to be confirmed before the story player can
        // take over.
        play.Until(() => play.TopWindow is CustomizationDialog, seconds: 16).Pass(0.5).Press(Key.Y).UntilPlaying();
        var player = new ScreenStoryPlayer(play);
        var overlaps = new TextOverlaps(play);

        HashSet<string> talks = [];
        // Runs after each frame; the set counts a talk once, however many frames it stays open.
        play.FrameEnded += () => talks.Add(play.Game.BattleController?.BattleUiController.Container.ConversationController.Current?.Id ?? "");

        player.Play(until: () => IsDone(play, last));

        TestContext.Current.TestOutputHelper?.WriteLine(
            $"{player.Time / 60:0} minutes to level {player.Level}, {player.Deaths} deaths; setbacks: {string.Join("; ", player.Setbacks)}");
        Assert.True(overlaps.Found.Count == 0, string.Join("\n", overlaps.Found));
        // Only the short run is held to at most six quest talks.
        Assert.True(IsWhole || talks.Count(static talk => talk.StartsWith("mur_quest_", StringComparison.Ordinal)) <= 6, string.Join("\n", talks));
        string[] explained = ["walk_keys", "pick_up", "talk", "follow_line", "use_bench", "attack", "auto", "raise", "log_task", "catch"];
        string[] obeyed =
        [
            "open_backpack", "choose_item", "use_item", "open_craft", "craft", "summon", "take_all", "finish_collection", "open_builder",
            "choose_building", "place", "leave_builder", "order", "put_on", "drag_slot", "incubate", "take_murvel", "feed",
        ];

        // Except leaves the hints that were never seen, so a failure names them. The next line
        // does the same for those that must have been followed.
        Assert.Empty(explained.Select(TermOf).Except(player.HintsSeen));
        Assert.Empty(obeyed.Select(TermOf).Except(player.HintsFollowed));
    }

    /// <summary>
    /// A quest that isn't there yet gives null, which doesn't match the pattern and so counts as
    /// not done.
    /// </summary>
    internal static bool IsDone(PlaySession play, string quest) =>
        play.World.QuestSystem.GetQuest("mur_quest_" + quest) is { Status: QuestStatus.Complete or QuestStatus.RewardCollected };

    private static string TermOf(string hint) => "tutorial_" + hint;
}
