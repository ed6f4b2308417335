/*
 * Shows leaderboards, ladder rewards and challenge results with a made-up crowd around the player.
 * Season builds the data; ModelOf turns it into a separate model for dialogs that take one, while
 * Rank writes it into the game's own canyon ladder. Arena polls the server first and then calls
 * Rank, and OpenAnd does the same kind of change inside an open leaderboard, redrawing its page
 * afterwards. ShowPage and Offline force states that the server would not normally give.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Shared.Data;

namespace Murvel.Playing.Visits;

/// <summary>The ladders, and the windows of the challenges that count for them.</summary>
internal static class LadderVisits
{
    /// <summary>
    /// Season picks from these by place modulo the length, so 24 members reuse the 9 names in turn.
    /// </summary>
    private static readonly string[] Names = ["Marlin", "Odo's Hat", "Bracken", "Squall", "Juniper", "Wren", "Isobar", "Pip", "Tansy"];

    private static T Dialog<T>(this PlaySession play) where T : DialogController => play.Game.DialogsManager.Get<T>()!;

    /// <summary>A season with a crowd in it, the player in that place; 0 for not ranked.</summary>
    private static LadderData Season(PlaySession play, int place, int division = 2, string viewId = "canyon")
    {
        // Scores and levels fall as the place number rises, so the order is consistent: place 1
        // has 4090 points and level 57, place 24 has 1560 and level 34. The old place differs by
        // -2 to +2: place 4 was 6, place 5 was 3.
        var members = Enumerable.Range(1, 24).Select(at => new LadderScoreData
        {
            LadderMemberId = $"m{at}", Name = at == place ? play.Player.Name : Names[at % Names.Length], Place = at,
            OldPlace = at + at % 5 - 2, Level = 58 - at, Score = 4200 - at * 110, IsQualified = true,
        }).ToList();
        // One day before now. It serves below as the season's end, with the start a day earlier,
        // so the season is already over.
        var start = play.Game.TsNow.Now - TimeSpan.SecondsPerDay;
        // MyScore is the same object as the player's row. With place 0 the index is -1,
        // ElementAtOrDefault gives null, and an empty score stands in for an unranked player.
        return new LadderData
        {
            LadderId = $"past_{viewId}", Division = division, Members = members, LadderStartTs = start - TimeSpan.SecondsPerDay,
            LadderEndTs = start, MyScore = members.ElementAtOrDefault(place - 1) ?? new(), Config = new() { LadderName = viewId },
        };
    }

    private static LadderModel ModelOf(PlaySession play, LadderData data) => LadderFactory.CreateModel(data, play.World)!;

    /// <summary>
    /// Use this where no leaderboard window has loaded the ladders: Rank needs the canyon model to
    /// exist already.
    /// </summary>
    private static LadderModel Arena(PlaySession play, int place = 0)
    {
        play.Game.LadderManager.PollingManager.Poll(force: true);
        // Waits for the poll to end, so that its answer does not overwrite the records that Rank
        // puts in.
        play.Until(() => play.Game.LadderManager.PollingManager.State == LoadingProcessState.Idle);
        return Rank(play, place);
    }

    private static LadderModel Rank(PlaySession play, int place)
    {
        var (ladder, data) = (play.Game.LadderManager.GetLadderModelByViewId("canyon")!, Season(play, place));
        var records = LadderFactory.CreateRecords(data.Members);
        // The player's record is made from the same data and the same record list, so it agrees
        // with the crowd's ranking.
        ladder.UpdateRecords(records, LadderFactory.CreatePlayerRecord(data, records));
        return ladder;
    }

    /// <summary>Changes what the server said, and has the window show that.</summary>
    private static void OpenAnd(PlaySession play, Action change)
    {
        play.Open(new LeaderboardDialogContext("canyon"));
        // The change must wait for the window to load, or the arriving server data could replace
        // it.
        play.Until(() => play.Window<LeaderboardDialog>().IsFullyLoaded());
        change();
        var page = play.All<LeaderboardMainState>()[0];
        // Hiding and showing the page makes it read the changed model again.
        page.Hide();
        page.Show();
    }

    [Visit("leaderboard.qualification")]
    private static void Qualification(PlaySession play) =>
        play.Open(new LeaderboardDialogContext("spirit_cave")).Until(() => play.Window<LeaderboardDialog>().IsFullyLoaded()).Frames(2);

    [Visit("leaderboard")]
    private static void Ranking(PlaySession play) => OpenAnd(play, () =>
    {
        var ladder = Rank(play, 5);
        // Changes just the state type; the start and end times are carried over from the present
        // state.
        ladder.UpdateState(new LadderState(LadderStateType.Participation, ladder.State.StartTs, ladder.State.EndTs));
    });

    [Visit("leaderboard.alone")]
    private static void Alone(PlaySession play) => OpenAnd(play, () =>
    {
        // Place 1 is chosen because the list is next cut down to the player's record, which should
        // then read as first of one.
        var ladder = Rank(play, 1);
        ladder.UpdateRecords([ladder.PlayerRecord], ladder.PlayerRecord);
        ladder.UpdateState(new LadderState(LadderStateType.Participation, ladder.State.StartTs, ladder.State.EndTs));
    });

    [Visit("leaderboard.history")]
    private static void History(PlaySession play)
    {
        // The past season goes into the history before the button that leads to it is clicked, two
        // frames later.
        OpenAnd(play, () => play.Game.LadderManager.HistoryModel.AddLadder(Season(play, 20)));
        play.Frames(2).Click("toHistoryLadderButton");
    }

    [Visit("leaderboard.rules")]
    private static void Rules(PlaySession play)
    {
        Ranking(play);
        play.Frames(2).Click("rulesButton");
    }

    [Visit("leaderboard.offline")]
    private static void Offline(PlaySession play)
    {
        // Announced before the network goes down, so the error that follows counts as expected.
        play.ExpectError("The network is down");
        play.Network.IsDown = true;
        play.Open(new LeaderboardDialogContext());
        play.Game.LadderManager.PollingManager.Poll(force: true);
        // The network stays down until polling has reported the error, and is restored afterwards
        // for later visits.
        play.Until(() => play.Game.LadderManager.PollingManager.State == LoadingProcessState.Error, 60);
        play.Network.IsDown = false;
    }

    [Visit("leaderboard.loading")]
    private static void Loading(PlaySession play) => ShowPage<LeaderboardLoadingState>(play);

    [Visit("leaderboard.empty")]
    private static void Empty(PlaySession play) => ShowPage<LeaderboardNoLadderState>(play);

    /// <summary>The game's own server answers too quickly, and always has a season.</summary>
    private static void ShowPage<T>(PlaySession play) where T : LeaderboardState
    {
        // Opens the real window, waits until it has settled, then switches its pages by hand.
        // Doing this earlier would let loading choose the page again.
        play.Open(new LeaderboardDialogContext());
        var window = play.Window<LeaderboardDialog>();
        play.Until(window.IsFullyLoaded);
        // Inactive pages are included, because the wanted one is usually not the page on display.
        var pages = window.Owner.Down<LeaderboardState>(inactive: true);
        pages.ForEach(static page => page.Root.SetActive(page is T));
        window.OnClose += Restore;

        // Runs once, as it unsubscribes itself first. It switches the collected pages off, so the
        // forced page does not linger when the window opens again.
        void Restore()
        {
            window.OnClose -= Restore;
            pages.ForEach(static page => page.Root.SetActive(false));
        }
    }

    [Visit("ladder_rewards_list")]
    private static void Prizes(PlaySession play)
    {
        var ladder = Arena(play, 5);
        // The player stands at place 5, while the tier asked for is that of position 2.
        play.Dialog<LadderRewardsListDialog>().Show(ladder, ladder.GetTierByPosition(2));
    }

    [Visit("ladder_get_reward")]
    private static void Paid(PlaySession play)
    {
        var data = new RewardedLadderData { Ladder = Season(play, 2), Rewards = ["ladder_donuts_podium", "ladder_canyon_2_podium"] };
        var ladder = ModelOf(play, data.Ladder);
        // The reward must be set before Award is called on it. The new Guid gives each run its own
        // reward id.
        ladder.SetCompleteReward(new LadderCompleteReward(data, Guid.NewGuid().ToString(), play.World));
        ladder.CompleteReward!.Award();
        play.Dialog<LadderGetRewardDialog>().Show(ladder, null);
    }

    [Visit("leaderboard_get_reward")]
    private static void Previewed(PlaySession play)
    {
        var window = play.Dialog<LeaderboardGetRewardDialog>();
        // Reward and tier sprite are set before Show, which takes no arguments.
        window.SetReward(play.References.Rewards["ladder_canyon_1_first"].Reward, 40);
        window.SetTierSprite("icon/place_1");
        window.Show();
    }

    /// <summary>
    /// From first place in division 2 to division 3, where place 0 leaves the player unranked.
    /// </summary>
    [Visit("ladder_promotion")]
    private static void Promoted(PlaySession play) =>
        play.Dialog<LadderPromotionDialog>().Show(ModelOf(play, Season(play, 1)), ModelOf(play, Season(play, 0, 3)), null);

    /// <summary>
    /// The same step in the cave's ladder, from division 1 to 2.
    /// </summary>
    [Visit("spirit_cave_ladder_promotion")]
    private static void PromotedInCave(PlaySession play) => play.Dialog<SpiritCaveLadderPromotionDialog>()
        .Show(ModelOf(play, Season(play, 1, 1, "spirit_cave")), ModelOf(play, Season(play, 0, 2, "spirit_cave")), null);

    /// <summary>
    /// The time lies 7000 seconds ahead, a little under two hours.
    /// </summary>
    [Visit("spirit_cave_ladder_notify")]
    private static void Late(PlaySession play) =>
        play.Dialog<SpiritCaveLadderNotifyDialog>().Show(new LadderStartedButNeedRestartSpiritCaveNotify(play.Game.TsNow.Now + 7000, 2));

    [Visit("ladder_challenge_finish")]
    private static void CaveRun(PlaySession play) => play.Dialog<LadderChallengeFinishDialog>().Show(3900, Arena(play, 9));

    [Visit("canyon_challenge")]
    private static void Altar(PlaySession play)
    {
        // Called for its polling; the returned ladder is not needed here.
        Arena(play);
        play.Game.LadderManager.CanyonLadderManager.SendGetConfig(null, silent: true);
        // The context is created from the game right after this, so the config has to have
        // arrived.
        play.Until(() => play.Game.LadderManager.CanyonLadderManager.Model.GotConfig);
        play.Dialog<CanyonChallengeDialog>().Show(CanyonChallengeDialogContextFactory.Create(play.Game)!);
    }

    [Visit("canyon_challenge_ring")]
    private static void Ring(PlaySession play)
    {
        var ring = play.References.InventoryStacks.Values.First(static item => item.Id.Contains("_ring_"));
        var window = play.Dialog<CanyonChallengeRingDialog>();
        // The cell is given the game by Init before it is asked to show a stack.
        window.Container.RingCell.Init(play.Game);
        window.Container.RingCell.ShowStackReward(ring, 1, Rarity.Rare);
        window.Container.RingName.Term = ring.GetName(play.Player.BattlepassLevel);
        window.Show();
    }

    [Visit("canyon_challenge_result")]
    private static void Waves(PlaySession play)
    {
        // Shown without a result; the first row is then filled by hand with 12 of one item.
        play.Dialog<CanyonChallengeResultDialog>().Show(null);
        var item = play.References.InventoryStacks["mur_resourse_secondary_scrap_1"];
        play.All<CanyonChallengeRowController>()[0].GetOrAddItem(0).Setup(item.Sprite, 12, highlight: true, null, null, item.Id);
    }

    /// <summary>
    /// 3870 is the score that Season gives place 3: 4200 - 3 * 110. Change both together.
    /// </summary>
    [Visit("canyon_challenge_finish")]
    private static void Ranked(PlaySession play) =>
        play.Dialog<CanyonChallengeFinishDialog>().Show(new RatingContext(Arena(play, 3), 3870, 412));

    /// <summary>
    /// Arena's default place 0 keeps the player unranked, which suits a result from before
    /// qualification.
    /// </summary>
    [Visit("canyon_challenge_finish.short")]
    private static void Short(PlaySession play) =>
        play.Dialog<CanyonChallengeFinishDialog>().Show(new BeforeQualificationContext(Arena(play), 2, 310, 65));
}
