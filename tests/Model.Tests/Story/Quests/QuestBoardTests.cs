/*
 * Covers how quest boards fill, hand out quests, limit and price them, and renew themselves. The
 * first test uses the shipped daily board; the others use pool "p", whose single slot holds quests
 * "q" and "r" under rules given by the test. PopulateQuests must run before a board offers
 * anything, and again after time has passed.
 */
using Murvel.Model.Story;
using static Murvel.Model.Tests.Story.QuestFixture;

namespace Murvel.Model.Tests.Story;

public class QuestBoardTests
{
    private const int Day = 86400;

    [Fact]
    public void TheDailyBoardOffersWhatSuitsThePlayerAndTurnsOver()
    {
        var test = new TestWorld();
        test.SetStoryLevel(25);
        test.StartBattle();
        var board = test.Player.QuestPoolCollection.GetBoardPool();
        board.PopulateQuests();
        var offered = board.QuestBoard.ToList();
        Assert.Equal([false, false, false, true], offered.Select(quest => quest.IsVipLocked));
        Assert.All(offered, quest => Assert.InRange(quest.Description.Tier, 1, 2));
        Assert.Equal(QuestRequirementResult.VipLock, offered[3].GetStartInactivityReason());

        // Taken, completed and paid, the quest leaves the board, and its place stays empty that
        // day.
        board.TakeQuest(offered[0].Id);
        offered[0].SetComplete();
        offered[0].AwardOnFinish();
        Assert.Equal(offered.Skip(1), board.QuestBoard);

        test.Restart(Day);
        board = test.Player.QuestPoolCollection.GetBoardPool();
        board.PopulateQuests();
        // Four quests carry a listing time exactly one day later, so the whole board was renewed,
        // including the slot freed above.
        Assert.Equal(4, board.QuestBoard.Count(quest => quest.ListedTs == offered[0].ListedTs + Day));
    }

    [Fact]
    public void ABoardFollowsQuestsThatWereTakenBeforeTheRestart()
    {
        var test = CreateBoard(""" "max_quests": 1, "return_canceled_on_board": true """);
        // The take comes before the restart and the cancellation after it, so the board must find
        // the reloaded quest again to take it back.
        Board(test).TakeQuest("q");
        test.Restart();
        test.Quest().Cancel(expire: false);
        Assert.Equal(["q"], Offered(test));

        Board(test).TakeQuest("q");
        Assert.Empty(Offered(test));
        test.Restart();
        test.Wave();
        test.Quest().AwardOnFinish();
        // The board has room for one, so "r" appears only when "q" has been paid.
        Assert.Equal(["r"], Offered(test));
    }

    [Fact]
    public void TakesAreLimitedAndPricedUntilTheSlotsOwnMidnight()
    {
        var test = CreateBoard("""
            "max_quests": 2, "daily_update": true, "daily_update_timer_offset": 3600, "max_quests_per_day": 2, "reuse_canceled": true,
            "retry_prices": ["spend_coin_soft_5"]
            """);
        var board = Board(test);
        List<string?> prices = [];
        // Cancelling makes "q" available again, so it can be taken twice: first for free, then at
        // the retry price. That uses up the two takes of the day.
        for (int take = 0; take < 2; take++)
        {
            board.PopulateQuests();
            prices.Add(board.GetTakeQuestPrice("q")?.Id);
            board.TakeQuest("q");
            test.Quest().Cancel(expire: false);
        }
        Assert.Equal([null, "spend_coin_soft_5"], prices);
        Assert.False(board.CheckIsActive(test.Player, out string? phrase));
        Assert.Equal("quest_board_later", phrase);
        // The update falls 3600 seconds after the day boundary, as the slot's offset says, and not
        // on the boundary itself.
        Assert.Equal(3600, (test.Clock.Now + board.GetTimeToNextUpdate()) % Day);

        // Moving the clock exactly to the update is enough to clear both the limit and the price.
        test.Clock.Now += board.GetTimeToNextUpdate();
        board.PopulateQuests();
        Assert.True(board.CheckIsActive(test.Player, out _));
        Assert.Null(board.GetTakeQuestPrice("q"));
    }

    /// <summary>
    /// The argument is a fragment of JSON keys for the slot. Quest "r" shares subject s0 with "q".
    /// </summary>
    private static TestWorld CreateBoard(string slot)
    {
        var test = Create(
            [Waves],
            otherQuests: """ "r": { "version": "1.0.0", "subjects": ["s0"] }, """,
            otherTables: $$"""
                "quest_pools": { "p": { "come_back_later_phrase": "quest_board_later",
                    "slots": { "default": { "quests": ["q", "r"], {{slot}} } } } }
                """);
        Board(test).PopulateQuests();
        return test;
    }

    /// <summary>
    /// Looked up on each call, so that no test keeps a pool from before a Restart.
    /// </summary>
    private static QuestPoolModel Board(TestWorld test) => test.Player.QuestPoolCollection.GetOrCreatePool("p");

    private static IEnumerable<string> Offered(TestWorld test) => Board(test).QuestBoard.Select(quest => quest.Id);
}
