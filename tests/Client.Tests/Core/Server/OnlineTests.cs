/*
 * Plays online features from end to end: ladders, gifts, purchases, exchanges, VIP time and
 * profiles, against a server in the same process. A test changes the account with AtServer, lets
 * NetworkRoad lose requests or replies, and runs frames until the client has caught up. A crash is
 * imitated by Snapshot and Reload: the game goes back to an earlier save while the server keeps
 * what it has done. The checks then ask whether gold and rewards came exactly once, and often how
 * many requests that took.
 */
using Microsoft.Extensions.Time.Testing;
using Murvel.Client.Challenges;
using Murvel.Client.Core;
using Murvel.Client.Shop;
using Murvel.Model.Challenges;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Server;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

/// <summary>The whole game against a server whose clock the test moves.</summary>
public sealed class OnlineTests : IAsyncLifetime
{
    /// <summary>The server takes no run for honest that was much faster.</summary>
    private static readonly TimeSpan _stageTime = TimeSpan.FromSeconds(5);

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;
    /// <summary>
    /// The server's time stands still unless a test advances it, so seasons and end times can be
    /// checked to the second.
    /// </summary>
    private readonly FakeTimeProvider _time = new(new DateTimeOffset(2027, 2, 1, 12, 0, 0, TimeSpan.Zero));
    private GameServer _server = null!;
    private StartedGame _run = null!;

    private GameManager Game => _run.Game;

    private Player Player => Game.Player!;

    private int Gold => Game.GoldShopManager.ServerWallets.GoldAmount;

    /// <summary>
    /// It is looked up anew at each use, since a poll can bring other models, and is null as long
    /// as no poll has brought the ladder.
    /// </summary>
    private LadderModel? Arena => Game.LadderManager.GetLadderModelByViewId("canyon");

    public async ValueTask InitializeAsync()
    {
        _server = await GameServer.StartAsync(
            new() { DataFolder = Path.Combine(_folder, "server"), Design = TestContent.References, Time = _time });
        _run = new StartedGame(_server.Address, Path.Combine(_folder, "game")).AcceptTerms().UntilLoaded();
        // The first poll must be over, or it would mix with those the tests start and count.
        _run.Until(() => Arena is not null && Game.LadderManager.PollingManager.State == LoadingProcessState.Idle);
    }

    public async ValueTask DisposeAsync()
    {
        // The game stops before its server, and the folder that both write to goes last.
        _run.Dispose();
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void TheStartIsAnsweredInFullAndAReloadFetchesTheGoldAgain()
    {
        string[] commands =
            ["sync_vip", "get_wallets_state", "get_gold_shop", "get_user_state", "transactions_unused_get", "get_compensation"];
        // The count must be exactly one: a command sent twice would keep this condition from
        // coming true.
        _run.Until(() => !Game.ServerTraderManager.HasUnfinishedTransactions() && commands.All(command => Sent(command) == 1));
        Assert.DoesNotContain(_run.Log, line => line.Contains("Error result"));

        // The client isn't told of this booking, so it can show the 70 only by asking for its
        // wallet again.
        AtServer(account => account.Wallet.Book("test", "1", 70));
        Reload(Snapshot());
        _run.Until(() => Gold == 70);
    }

    [Fact]
    public void ASeasonEndsItsRewardIsReceivedOnceAndTheNextBegins()
    {
        const string Tin = "mur_donut_tin_1";
        var canyon = Game.LadderManager.CanyonLadderManager;
        Assert.True(Await(canyon.StartChallenge));
        for (var wave = 1; wave <= 4; wave++)
            WinWave();
        // The client's own score, to be compared with what the server makes of the same run.
        var predicted = canyon.Model.Score;
        // The server ends the challenge but the client takes it for failed. The second attempt
        // must be accepted and leave one record with an unchanged score.
        LoseNextReply("canyon_challenge_end");
        Assert.False(Await(canyon.FinishChallengeWithLadder));
        Assert.True(Await(canyon.FinishChallengeWithLadder));

        var season = Poll();
        Assert.Equal(
            (LadderStateType.Participation, predicted, 1), (season.State.StateType, season.PlayerRecord.Score, season.Records.Count));

        _time.Advance(TimeSpan.FromDays(1));
        // A day later the season is over: the next one begins in division 2, and the player hasn't
        // yet taken part in it.
        Assert.Equal((2, LadderStateType.Qualification), (Poll().Division, Arena!.State.StateType));
        // This save is older than the claim, so loading it forgets the claim while the server
        // remembers it.
        var (beforeClaim, tins) = (Snapshot(), CountTins());
        Assert.True(Await(done => Game.LadderManager.UseLadder(season.Id, () => done(true), () => done(false))));

        // The game ends here, with the gold paid and the rest not awarded.
        Reload(beforeClaim);
        Poll();
        var again = Game.LadderManager.GetLadderModelById(season.Id)!;
        // Claiming again must succeed, or the rest of the reward would be lost, but the gold stays
        // at 40 and doesn't become 80.
        Assert.True(Await(done => Game.LadderManager.UseLadder(season.Id, () => done(true), () => done(false))));
        // The gold comes from the server, and this hands out the other part, here three tins.
        again.CompleteReward!.Award();
        Poll();
        Assert.Equal((40, tins + 3, null), (Gold, CountTins(), Game.LadderManager.GetLadderModelById(season.Id)));

        // An award can land in the inventory or in the inbox, so both are counted.
        int CountTins() => Player.Character.Inventories.StackAmount(Tin)
            + Player.ShopInbox.GetStackItems(Tin).Sum(static gift => gift.Count);
    }

    [Fact]
    public void ARunThroughTheCaveIsSentUntilItArrives()
    {
        var (ladder, cave) = (Game.LadderManager.SpiritCaveLadderManager, Player.SpiritCaveModel);
        ladder.TryStartSpiritCave();
        _run.Until(() => cave.IsActive);
        cave.StartRoom();
        Game.World!.GlobalMap.Current!.GlobalState.Int["spirits"] = 1; // The cave's own behaviour marks it.
        Kill("mur_avatar_machine_drone");
        _time.Advance(_stageTime);
        LoseNextReply("spirit_cave_challenge_end");
        // Leaving the room ends the run and sends its result, whose first reply is lost.
        cave.CancelRoom();

        _run.Until(() => !ladder.Model.IsChallengeStarted);
        Poll();
        // Sent twice, once for the lost reply and once more, and the score stands in the record.
        Assert.Equal((2, 10), (Sent("spirit_cave_challenge_end"), ladder.GetSpiritCaveLadderModel()!.PlayerRecord.Score));
    }

    [Fact]
    public void GiftsAndPurchasesOutliveACrashAndComeOnce()
    {
        // Taken before the gifts are sent, this save knows nothing of them.
        var (empty, item) = (Snapshot(), "mur_donut_tin_1");
        AtServer(account =>
            account.Gifts.Send(new() { Gifts = [new() { ItemId = item, Count = 2 }, new() { ItemId = "gold", Count = 9 }] }));
        AtServer(account => account.Purchases.Record("order", Game.References!.Preregister.TransactionId, ""));
        // A save that lists deliveries never reaches the server, so the server doesn't learn that
        // the client has stored them and has to go on offering them.
        _run.Road.Troubles = command => command == "save" && Game.CryptoManager.InternalData!.Player.Deliveries.Count > 0
            ? new(TroubleKind.Away)
            : null;

        // Twice from a save that lacks them, and then from one that has them.
        foreach (var fromOldSave in (bool[])[true, true, false])
        {
            Reload(fromOldSave ? empty : Snapshot());
            // One delivery is the gift and the other the purchase.
            _run.Until(() => Game.CryptoManager.InternalData!.Player.Deliveries.Count == 2 && Gold == 9);
            var frames = 0;
            // A hundred more frames give a second delivery time to arrive; without them the checks
            // could pass too early.
            _run.Until(() => ++frames > 100);
            Assert.True(Game.World!.Preregister.Granted);
            Assert.Equal(2, Player.ShopInbox.GetStackAmount(item));
        }
    }

    [Fact]
    public void WithGoldAndVipDueBothAreFetched()
    {
        AtServer(account =>
        {
            // 86,400 seconds are one day.
            account.Vips.Extend("global", 86400);
            return account.Wallet.Book("test", "1", 5);
        });
        // Both are marked as due before the one synchronization, which must then fetch the two and
        // not stop after the first.
        Game.World!.ServerWallets.CallSyncStateRequired();
        Player.Vips.CallSyncStateRequired();
        Await(done =>
        {
            // The handler is attached before the call, so that the event can't be missed.
            Game.TransactionSyncStateListener.OnPostTransactionsUseStateSynced += () => done(true);
            Game.TransactionSyncStateListener.SyncWallets();
        });
        Assert.Equal((5, true), (Gold, Player.Vips.Global.IsActive));
    }

    [Fact]
    public void TheTrialBringsItsGiftAndTheStoryItsGold()
    {
        LoseNextReply("apply_free_vip");
        Assert.True(Await(done => Game.VipsManager.RequestApplyFreeVip(() => done(true), () => done(false))));
        _run.Until(() => Gold == 10);
        // The command went out twice because the first reply was lost, yet the VIP time ends three
        // days from now and not six: the repetition adds nothing.
        Assert.Equal((2, _time.GetUtcNow().AddDays(3).ToUnixTimeSeconds()), (Sent("apply_free_vip"), Player.Vips.Global.Time!.EndTs));

        var levels = Game.World!.BattlepassSystem.BattlepassStory.BattlepassModel.Levels;
        var rewards =
            Enumerable.Range(1, 80).SelectMany(level => levels.GetLevel(level).Lines.Values).SelectMany(line => line.Rewards).ToList();
        // A reward without a description or without gold counts as zero.
        var gold = rewards.Sum(reward => reward.GetDescriptionOrNull()?.Reward.GoldAmount ?? 0);
        // The same rewards are claimed twice. Both requests must succeed, but only the first may
        // pay.
        for (var time = 0; time < 2; time++)
            Assert.True(Await(done =>
                Game.GoldShopManager.ServerWallets.RequestGetBattlepassLevelReward(rewards, () => done(true), () => done(false))));
        // The first value makes sure that there was gold to win at all; otherwise a wallet that
        // stays at 10 would pass.
        Assert.Equal((true, 10 + gold), (gold > 0, Gold));
    }

    [Fact]
    public void AnExchangeThatWasNotAnsweredIsFinishedByTheNextStart()
    {
        AtServer(account => account.Wallet.Book("test", "1", 100));
        _run.Until(() => !Game.ServerTraderManager.HasUnfinishedTransactions());
        var lot = Game.ServerTraderManager.GetServerTraderModel("gold_post")!.MakeLots().First(each => each.PriceGold > 0);
        // The server carries out each exchange, but the client never hears of it.
        _run.Road.Troubles = command => command == "trader_exchange" ? new(TroubleKind.LostReply) : null;
        Assert.False(Await(done =>
        {
            Game.ServerTraderManager.OnTransactionFinished += (success, _) => done(success);
            Game.ServerTraderManager.StartTransaction("gold_post", lot);
        }));
        // After five attempts without a reply the client gives up for this session and reports a
        // failure.
        Assert.Equal(5, Sent("trader_exchange"));

        _run.Road.Troubles = _ => null;
        Reload(Snapshot());
        // The save still holds the open transaction, and the next start finishes it. The price is
        // taken once, although the server has now been asked six times or more.
        _run.Until(() => !Game.ServerTraderManager.HasUnfinishedTransactions() && Gold == 100 - lot.PriceGold);
        Assert.Equal(1, Player.Character.Inventories.StackAmount(lot.ResultStackId));
    }

    [Fact]
    public void APurchaseWhoseRepliesWereAllLostIsNotChargedAgain()
    {
        AtServer(account => account.Wallet.Book("test", "1", 200));
        var pack = Game.References!.ShopV2Packs["pack_donuts_50"];
        _run.Road.Troubles = command => command == "spend_money" ? new(TroubleKind.LostReply) : null;
        // The client reports a failure, although the server has already taken the 60.
        Assert.False(Await(Buy));

        _run.Road.Troubles = _ => null;
        Reload(Snapshot());
        Assert.True(Await(Buy));
        // 200 - 60 = 140: after the restart the same purchase is recognized as the one already
        // paid, and is delivered without a second charge.
        Assert.Equal(140, Gold);

        // Two at once are two purchases.
        Buy(_ => { });
        Assert.True(Await(Buy));
        // Two new purchases cost 120, which leaves 20. The protection against double charging must
        // not merge them into one.
        Assert.Equal(20, Gold);

        void Buy(Action<bool> done) => Game.GoldShopManager.ServerWallets.RequestBuyShopPack(pack, 60, () => done(true), () => done(false));
    }

    [Fact]
    public void AnExchangeOfGoldThatARestartCutShortIsChargedOnce()
    {
        AtServer(account => account.Wallet.Book("test", "1", 60));
        Game.ResetAndRequireGetWallets(null);
        // The price has to be loaded as well, since the payments below depend on the shop's data.
        _run.Until(() => Gold == 60 && Game.GoldShopManager.GetPrice("pack_donuts_50") == 60);
        // This payment fails and must cost nothing, because the next one needs all 60.
        Assert.False(Await(done => Pay("pack_vip", done)));

        string? interrupted = null;
        Assert.True(Await(done =>
        {
            Pay("pack_donuts_50", done);
            // Taken after the payment has begun and before Await runs the frames that bring its
            // answer, so this save contains the transaction as still open.
            interrupted = Snapshot();
        }));
        Reload(interrupted!);

        _run.Until(() => Sent("gold_exchange") == 2 && Game.CryptoManager.InternalData!.Player.GoldShop.StoredTransactions.Count == 0);
        Assert.Equal(0, Gold);
        // The wallet is already at zero, so the gold alone wouldn't show an attempt to charge
        // again; an error in the log would.
        Assert.DoesNotContain(_run.Log, line => line.Contains("Error result"));

        void Pay(string item, Action<bool> done) => Game.GoldShopManager.PayItem(
            new() { TransactionId = item, Item = new() { ShopItemId = item } }, () => done(true), () => done(false));
    }

    [Fact]
    public void AnAwaitedRewardIsAskedForUntilItComesOrSevenTimes()
    {
        var requester = new CompensationRequester(Game.ServerLine, Game.TransactionManager);
        // The start asks once by itself. Waiting for that keeps the count below exact.
        _run.Until(() => Sent("get_compensation") == 1);
        Assert.False(Await(Ask));
        // One request from the start and seven from the requester make eight, and as nothing came,
        // nothing was used.
        Assert.Equal((8, 0), (Sent("get_compensation"), Sent("use_compensation")));

        AtServer(account => account.Gifts.Send(new() { OfferwallReward = true, Gifts = [new() { ItemId = "gold", Count = 3 }] }));
        Assert.True(Await(Ask));
        _run.Until(() => Gold == 3);

        void Ask(Action<bool> done) =>
            requester.RequestResult(CompensationRequester.GetOwnGifts(Game.ServerLine), CompensationRequester.OfferwallRewardContext, () => done(true), () => done(false));
    }

    [Fact]
    public void FailedPollsComeEverLaterAndKeepTheLadders()
    {
        var (polling, times) = (Game.LadderManager.PollingManager, new List<int>());
        // Notes the waiting time after each poll, failed or not.
        polling.OnPollingComplete += () => times.Add(polling.ErrorTimeoutInSeconds);
        _run.Road.Troubles = command => command == "get_ladders_rewards" ? new(TroubleKind.Away) : null;
        for (var poll = 0; poll < 3; poll++)
        {
            polling.Poll(force: true);
            // A second poll during the first must not count as another failure: three rounds give
            // three entries and not six.
            polling.Poll(force: true);
            _run.Until(() => polling.State == LoadingProcessState.Error);
        }

        // Without force the manager keeps to its waiting time, so the state remains Error, and the
        // ladders of the last good poll are still there.
        polling.Poll(force: false);
        Assert.Equal((LoadingProcessState.Error, true), (polling.State, Arena is not null));

        _run.Road.Troubles = _ => null;
        Poll();
        // The waiting time grows with each failure, 5, 30, 60, and a success sets it back to 5.
        Assert.Equal([5, 30, 60, 5], times);
    }

    [Fact]
    public void AComplaintReachesTheServerAndANewPlayerHasTheTrialOfASubscription()
    {
        Game.ComplaintsManager.SendAssaultComplaint("assault", "replay");
        _run.Until(() => AtServer(account => account.Sql.Value<string>($"SELECT replay_id FROM complaints")) == "replay");

        // The answer is read within the callback, when the states have been loaded.
        Assert.True(Await(done => Game.SubscriptionManager.LoadStates(() => done(Game.SubscriptionManager.IsTrialAvailable))));
    }

    [Fact]
    public void AProfileIsFetchedOnce()
    {
        var (profiles, uid) = (new PlayerProfileManager(Game.ServerLine, Game.World!), Account.PublicUidOf(Game.PlayerUid));
        PlayerProfileModel? own = null;
        for (var time = 0; time < 2; time++)
            Assert.True(Await(done => profiles.GetProfile(uid, profile => done((own = profile) is not null))));
        Assert.Equal((Player.Level, 3), (own!.Player.Level, own.Ladders.Count));
        Assert.False(Await(done => profiles.GetProfile("nobody", profile => done(profile is not null))));
        // One request for the player's own profile, whose second use needs none, and one for the
        // unknown id.
        Assert.Equal(2, Sent("get_public_profile_view"));
    }

    private void WinWave()
    {
        var challenge = Player.CanyonChallengeModel;
        challenge.NextWave();
        // A group of three becomes three entries, so each opponent is killed one by one.
        foreach (var group in challenge.GetCurrentWave()!.MobPack.MobWaves.SelectMany(group => Enumerable.Repeat(group, group.Amount)))
            Kill(group.AvatarId);
        _time.Advance(_stageTime);

        var startTs = Game.TsNow.Now;
        // The server's clock has been moved, but the game's own time advances with its frames. It
        // has to pass too, so that the wave doesn't end at the instant it began.
        _run.Until(() => Game.TsNow.Now > startTs + 0.01);
        challenge.CompleteWave();
    }

    /// <summary>
    /// There is no fight: the avatar's death reward is given directly, with all that depends on it.
    /// </summary>
    private void Kill(string avatarId) => Game.References!.Avatars[avatarId].DeathReward!.Award(Player, Game.World!);

    private LadderModel Poll()
    {
        var polling = Game.LadderManager.PollingManager;
        // A poll that is under way would swallow the new one, so its end is awaited first. A
        // failed poll ends in Error and not in Idle, so no test may call this while polls are
        // being refused.
        _run.Until(() => polling.State != LoadingProcessState.Loading);
        _time.Advance(TimeSpan.FromSeconds(1));
        polling.Poll(force: true);
        _run.Until(() => polling.State == LoadingProcessState.Idle);
        return Arena!;
    }

    /// <summary>Fails if the callback comes more than once.</summary>
    private bool Await(Action<Action<bool>> request)
    {
        var answers = new List<bool>();
        // The callback may come during this call or in a later frame; its value becomes the
        // result.
        request(answers.Add);
        _run.Until(() => answers.Count > 0);
        return Assert.Single(answers);
    }

    /// <summary>
    /// Runs the work on the player's account in the server's database and blocks until it is done,
    /// so no frame of the game passes meanwhile.
    /// </summary>
    private T AtServer<T>(Func<PlayerAccount, T> work) => _server.Economy.RunAsync(Game.PlayerUid, work).GetAwaiter().GetResult();

    /// <summary>
    /// The road records a command before it asks for trouble, so the count is 1 for the first
    /// request and 2 for its repetition, which passes. This works only for a command not yet sent
    /// in the test, and it replaces any earlier trouble.
    /// </summary>
    private void LoseNextReply(string lost) =>
        _run.Road.Troubles = command => command == lost && Sent(lost) == 1 ? new(TroubleKind.LostReply) : null;

    private int Sent(string command)
    {
        // Requests are recorded on other threads under this same lock, and a list can't be counted
        // while it is being changed.
        lock (_run.Road.Sent)
            return _run.Road.Sent.Count(command.Equals);
    }

    /// <summary>
    /// A string is a frozen copy: what happens to the profile later doesn't change it.
    /// </summary>
    private string Snapshot() => DataUtil.DataToJsonStr(DataToJsonGen.SerializeProfileData, Game.CryptoManager.InternalData!);

    private void Reload(string save)
    {
        // The old player may still be there for some frames. Without the comparison the wait could
        // end at once, and the test would go on with the old progress.
        var old = Player;
        Game.ReloadProgress(JSONUtil.ReadJsonUnwrap(save));
        _run.Until(() => Game.Player is not null && Game.Player != old);
    }
}
