/*
 * Checks that a saved game made by the model player can be continued in a real client session. The
 * first test plays the model chapter by chapter, writes each state to its own folder and opens
 * that folder in a new PlaySession, then compares level, quests and gold. The second hands over
 * the live model world without a save and waits for the raid to enter preparation. Each test
 * instance has its own temporary folder, deleted on disposal.
 */
using Murvel.Playing.Story;
using Murvel.Worlds.Story;

namespace Murvel.Client.Tests.Story;

public sealed class ChapterSaveTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel-chapters").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>All chapters under ./test; otherwise the second.</summary>
    [Fact]
    public async Task TheGameGoesOnFromEachChapterWithTheGoldThatItsServerHasGranted()
    {
        var last = Environment.GetEnvironmentVariable("MURVEL_WHOLE_STORY") == "1" ? StoryPlayer.Chapters : 2;
        // One player serves the whole loop, so chapter 3 continues from the state reached for
        // chapter 2.
        var player = new ModelStoryPlayer();
        for (var chapter = 2; chapter <= last; chapter++)
        {
            var folder = Path.Combine(_folder, $"{chapter}");
            player.PlayToChapter(chapter);
            await Task.Run(() => ChapterSave.Write(player, folder), TestContext.Current.CancellationToken);

            using var play = new PlaySession(new() { Folder = folder, Tutorial = true, StartTs = player.Test.Clock.Now + 600 }).Pass(3);

            Assert.Equal(player.Level, play.Player.BattlepassLevel);
            Assert.Contains(play.World.QuestSystem.GetActiveQuests(), quest => quest.Id.Contains($"_story_t{chapter}_"));
            Assert.Equal(player.Ledger.Sum(entry => entry.Gold), play.GoldOnServer);
            // The wallet in the world must hold at least 1 gold but no more than the server has
            // granted.
            Assert.InRange(play.World.ServerWallets.GoldAmount, 1, play.GoldOnServer);
            // In the third valley, an offer for who has no pickaxe left may greet the player.
            Assert.Equal((0, 0), (play.Hud.PetConsoleHudButton.Count, play.Player.ShopInbox.GetNewItemsCount(isShop: true)));
            Assert.InRange(play.Hud.ShopV2HudButton.Count, 0, chapter > 2 ? 1 : 0);
        }
    }

    [Fact]
    public void TheRaidThatTheSecondChapterAnnouncesComes()
    {
        var player = new ModelStoryPlayer();
        player.Play(until: () => player.Test.World.QuestSystem.GetActiveQuests().SelectMany(quest => quest.Subjects)
            .Any(step => step.IsActive && step.Description.Id.EndsWith("context_invasion_subject_defend")));
        // Not yet ready in the model, so the preparation awaited below has to begin in the client
        // session.
        Assert.False(player.Test.Player.Invasion.IsReadyForPreparation);

        using var play = new PlaySession(new() { From = player.Test, Tutorial = true });

        play.Until(() => play.Player.Invasion.IsPreparation, 10);
    }
}
