/*
 * Requests ladders and rewards from the server and folds the replies into World.Ladders. The
 * requests here go through Ask to the subclass's Send, and a reply goes through TryApply, which
 * applies it, raises OnLaddersUpdated and then calls the caller back. Ladder data ends in
 * CreateOrMergeLadderModel, which stamps the ladder with the time of the sync;
 * CleanupOutOfSyncLadders relies on these stamps to find the ones to remove. OnFrame waits for the
 * feature to become active and from then on leaves the timing to the polling manager.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Challenges;

/// <summary>Keeps the world's ladders in step with the server's. Subclasses do the talking; the polling manager decides when.</summary>
public abstract class AbstractLadderManager : IGamePart
{
    private readonly List<LadderModel> _laddersToStartNotify = [];
    /// <summary>
    /// Ids of ladders whose start the player has been told of. The list comes from the player data,
    /// and no copy is made here.
    /// </summary>
    private readonly List<string> _notified;
    /// <summary>
    /// Once true it stays so, and OnFrame no longer checks the requirement.
    /// </summary>
    private bool _lastFeatureState;
    private double _nextUpdateTs;

    /// <summary>
    /// Line and World are assigned first because the managers created below are handed this
    /// half-built object, and CanyonLadderManager reads both in its constructor.
    /// </summary>
    protected AbstractLadderManager(ServerLine line, World world, LadderPlayerData data)
    {
        (Line, World, _notified) = (line, world, data.ActiveNotifiedLadders);
        NotificationController = new GameNotificationController(line.Manager);
        HistoryModel = new LadderHistoryModel(world, data.History);
        PollingManager = new LadderPollingManager(this);
        CanyonLadderManager = new CanyonLadderManager(this, data.Canyon);
        SpiritCaveLadderManager = new SpiritCaveLadderManager(this, data.SpiritCave);
    }

    /// <summary>Raised once, when the player has come far enough for ladders.</summary>
    public event Action? OnFeatureStatusChanged;

    /// <summary>
    /// Raised after each reply that was applied, and before the caller's onSuccess.
    /// </summary>
    public event Action? OnLaddersUpdated;

    /// <summary>
    /// Raised for a known ladder that was merged with new data; a new ladder is announced by
    /// OnLaddersUpdated alone.
    /// </summary>
    public event Action<LadderModel>? OnLadderChanged;

    /// <summary>A season's reward was claimed; null for a ladder that wasn't known.</summary>
    public event Action<LadderModel?>? OnLadderUsed;

    public event Action<string>? OnLadderNotified;

    public ServerLine Line { get; }

    public World World { get; }

    /// <summary>Marks the ladders with changes that the player hasn't seen.</summary>
    public GameNotificationController NotificationController { get; }

    public LadderHistoryModel HistoryModel { get; }

    public LadderPollingManager PollingManager { get; }

    public CanyonLadderManager CanyonLadderManager { get; }

    public SpiritCaveLadderManager SpiritCaveLadderManager { get; }

    public LadderTopClansModel? TopClansLadderModel { get; private set; }

    /// <summary>The season that was running when it became known; none for a player who only has finished ones.</summary>
    public LadderModel? ClanLadderModel { get; private set; }

    public LadderViewDescription? ClanLadderDescription =>
        World.References.LadderViews.GetValueOrDefault(World.References.LadderSystem.ClanLadderViewId);

    public OrderedDictionary<string, LadderModel>.ValueCollection Ladders => World.Ladders.Ladders;

    public bool IsCheater => Ladders.Any(ladder => ladder.PlayerRecord.IsCheater);

    public bool IsFeatureActive => World.References.LadderSystem.FeatureActiveRequirement.Check(World.Player, World);

    public void Init(GameManager game)
    {
        PollingManager.Poll(force: true);
        // A run that was finished but is still held in the model goes to the background manager to
        // be sent.
        if (SpiritCaveLadderManager.Model.IsChallengeFinished)
            SpiritCaveLadderManager.FinishBackgroundManager.SendFinishLater();
    }

    public void OnFrame()
    {
        if (_lastFeatureState)
        {
            PollingManager.Poll(force: false);
        }
        else if (World.TsNow.Now >= _nextUpdateTs)
        {
            // Until the feature is active its requirement is checked once per period: with a rate
            // of 30, a check at 100 is followed by one at about 130.
            _nextUpdateTs = World.TsNow.Now + World.References.LadderSystem.UpdateRateInSeconds;
            _lastFeatureState = IsFeatureActive;
            if (_lastFeatureState)
                OnFeatureStatusChanged?.Invoke();
        }
    }

    public LadderModel? GetLadderModelById(string ladderId) =>
        World.Ladders.TryGetLadderByLadderId(ladderId, out var ladder) ? ladder : null;

    public LadderModel? GetLadderModelByViewId(string viewId) => World.Ladders.GetLadderModelByViewId(viewId);

    public void GetLadders(Action? onSuccess, Action? onError) => Ask(
        CommandType.get_ladders, new() { ["build_number"] = Line.BuildNumber }, reply =>
    {
        foreach (var ladder in reply.Nodes("data"))
            CreateOrMergeLadderModel(JsonToData.Deserealize<LadderData>(ladder));
    }, onSuccess, onError);

    public void GetCompletedLaddersRewards(Action? onSuccess, Action? onError) => Ask(CommandType.get_ladders_rewards, [], reply =>
    {
        foreach (var rewarded in reply.Nodes("data"))
            ProcessCompleteLadder(JsonToData.Deserealize<RewardedLadderData>(rewarded));
    }, onSuccess, onError);

    /// <summary>Claims a season's reward. On success the caller awards the ladder's <see cref="LadderModel.CompleteReward"/>.</summary>
    public virtual void UseLadder(string ladderId, Action? onSuccess, Action? onError)
    {
        var fields = new Dictionary<string, string?>
        {
            ["ladderId"] = ladderId,
            ["request_revision"] = Line.Revision,
            ["build_number"] = Line.BuildNumber,
        };
        Ask(CommandType.use_ladder_reward, fields, reply =>
        {
            Line.Manager.GoldShopManager.ServerWallets.UpdateWalletsFromServerResponse(
                reply.TryGetNode("wallets") ?? throw new FormatException("The wallets are null."));
            // Fetched before the removal, so that listeners still get the ladder. A reply without
            // wallets has thrown by now, which leaves the ladder in place and ends in onError.
            var ladder = GetLadderModelById(ladderId);
            RemoveLadder(ladderId);
            OnLadderUsed?.Invoke(ladder);
        }, onSuccess, onError);
    }

    /// <summary>
    /// A reply from which no model can be made leaves the previous one in place.
    /// </summary>
    public void GetTopClans(Action? onSuccess, Action? onError) => Ask(
        CommandType.get_ladders_top_clans,
        [],
        reply => TopClansLadderModel =
            LadderFactory.CreateLadderTopClansModel(JsonToData.Deserealize<LadderTopClansData>(reply.GetNode("data")), World)
            ?? TopClansLadderModel,
        onSuccess,
        onError);

    /// <summary>Removes the ladders that the server hasn't mentioned since then.</summary>
    public void CleanupOutOfSyncLadders(double syncTs)
    {
        // Copied to an array because RemoveLadder changes the collection being read. For a syncTs
        // of 100 a ladder stamped 99 goes and one stamped 100 stays.
        foreach (var ladder in Ladders.Where(ladder => ladder.State.SyncTs < syncTs).ToArray())
            RemoveLadder(ladder.Id);
        // Drops ids that RemoveLadder never met, such as a saved one whose ladder didn't come
        // back.
        _notified.RemoveAll(id => !World.Ladders.ContainsLadderId(id));
    }

    /// <summary>
    /// A start is announced only while the season runs, once per ladder, and if the view's own
    /// requirement is met.
    /// </summary>
    public bool NeedStartNotify(string ladderId) => GetLadderModelById(ladderId) is { State.IsRunning: true } ladder
        && !_notified.Contains(ladderId)
        && ladder.ViewDescription.StartNotification.ShowRequirement.Check(World.Player, World);

    /// <summary>The same list each time.</summary>
    public List<LadderModel> GetLaddersToNotifyStart()
    {
        _laddersToStartNotify.Clear();
        foreach (var ladder in Ladders)
        {
            if (NeedStartNotify(ladder.Id))
                _laddersToStartNotify.Add(ladder);
        }

        return _laddersToStartNotify;
    }

    public void SetStartLadderNotified(LadderModel? ladder)
    {
        if (ladder is not { State.IsRunning: true } || _notified.Contains(ladder.Id))
            return;

        _notified.Add(ladder.Id);
        OnLadderNotified?.Invoke(ladder.Id);
    }

    /// <summary>Sends a command of the ladders or their challenges, and calls back once: with the reply, or null for a failure.</summary>
    public abstract void Send(CommandType command, Dictionary<string, string?> fields, Action<RawNode?> onReply);

    protected void RemoveLadder(string ladderId)
    {
        if (ClanLadderModel?.Id == ladderId)
            ClanLadderModel = null; // Nobody is to show the division of a clan that the player has left.
        World.Ladders.RemoveLadderByLadderId(ladderId);
        _notified.Remove(ladderId);
        NotificationController.RemoveNotification(ladderId);
    }

    private void Ask(CommandType command, Dictionary<string, string?> fields, Action<RawNode> apply, Action? onSuccess, Action? onError) =>
        Send(command, fields, reply =>
        {
            if (reply is null || !TryApply(reply, apply, onSuccess))
                onError?.Invoke();
        });

    /// <summary>
    /// An exception from a listener or from onSuccess is caught here as well and counts as a
    /// failure. Nothing is rolled back: if the third ladder of a reply throws, the first two stay
    /// merged, and OnLaddersUpdated isn't raised.
    /// </summary>
    private bool TryApply(RawNode reply, Action<RawNode> apply, Action? onSuccess)
    {
        try
        {
            apply(reply);
            OnLaddersUpdated?.Invoke();
            onSuccess?.Invoke();
            return true;
        }
        catch (Exception e)
        {
            Line.Log.Exception(e);
            return false;
        }
    }

    private void ProcessCompleteLadder(RewardedLadderData data)
    {
        // The server lists a season until it has the save with its reward.
        if (World.Player.Deliveries.Contains(data.Ladder.LadderId ?? string.Empty))
            return;

        var ladder = CreateOrMergeLadderModel(data.Ladder);
        HistoryModel.AddLadder(data.Ladder);
        // Fails for a ladder that couldn't be created and for one whose reward is set already, so
        // a repeated listing keeps the first reward object.
        if (ladder is { CompleteReward: null })
            ladder.SetCompleteReward(new LadderCompleteReward(data, ladder.Id, World));
    }

    private LadderModel? CreateOrMergeLadderModel(LadderData data)
    {
        if (GetLadderModelById(data.LadderId ?? string.Empty) is { } known)
        {
            Merge(known, data);
            return known;
        }

        if (LadderFactory.CreateModel(data, World) is not { } ladder)
            return null;

        // Without the stamp the next CleanupOutOfSyncLadders could take the new ladder for one
        // that the server has dropped.
        ladder.State.SetSyncTs(World.TsNow.Now);
        World.Ladders.AddLadderModel(ladder);
        if (ladder.State.StateType == LadderStateType.Complete)
            MarkUnseen(ladder);
        else if (ladder.LadderViewId == World.References.LadderSystem.ClanLadderViewId)
            ClanLadderModel = ladder;
        return ladder;
    }

    private void Merge(LadderModel ladder, LadderData data)
    {
        var state = LadderFactory.CreateState(data, World);
        state.SetSyncTs(World.TsNow.Now);
        var isComplete = state.StateType == LadderStateType.Complete;
        // Has to be compared before UpdateState overwrites the old state.
        if (isComplete || state.StateType != ladder.State.StateType)
            MarkUnseen(ladder);

        ladder.UpdateDivision(data.Division);
        ladder.UpdateState(state);
        ladder.UpdateDivisionChangeModels(
            LadderFactory.CreateDivisionChangeModel(data.Config.PromoteConfig),
            LadderFactory.CreateDivisionChangeModel(data.Config.DemoteConfig));
        // Until the server has processed the places again, the local records are kept. If the
        // ladder holds 200, data with 200 changes no records and data with 260 replaces them. The
        // new time is stored only further down, after this comparison; a finished season takes the
        // server's records regardless.
        if (isComplete || data.LastPlacesProcessingTs > ladder.ServerProcessingTs)
        {
            var records = LadderFactory.CreateRecords(data.Members);
            ladder.UpdateRecords(records, LadderFactory.CreatePlayerRecord(data, records));
        }

        // Predictions come after the records, for they start from the player's record as it now
        // stands.
        ladder.PredictQualificationState(ladder.PlayerRecord.Score);
        ladder.PredictPlayerRecord(World.Player.Name, World.Player.Level);
        ladder.UpdateServerProcessingTs(data.LastPlacesProcessingTs);
        ladder.UpdateStartTs(data.LadderStartTs);
        ladder.UpdateEndTs(data.LadderEndTs);
        OnLadderChanged?.Invoke(ladder);
    }

    private void MarkUnseen(LadderModel ladder)
    {
        // Merge asks for this each time it meets a finished ladder, so one that is marked already
        // isn't added twice.
        if (!NotificationController.HasNotification(ladder.Id))
            NotificationController.AddNotification(new NotificationBypass(ladder.Id));
    }
}
