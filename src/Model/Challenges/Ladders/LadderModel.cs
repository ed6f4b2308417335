/*
 * Holds one season's records, state, tiers and promotion rules, built from a server record and
 * then renewed piece by piece through the Update methods. The constructor makes PlayerRecord the
 * same object as the player's entry in Records if there is one, so a change to it shows in the
 * list. SetPlayerScore, PredictQualificationState and PredictPlayerRecord run ahead of the server.
 * Events come only from UpdateState, which PredictQualificationState goes through, and from
 * UpdateRecords.
 */
using Murvel.Shared.Data;

namespace Murvel.Model.Challenges;

/// <summary>One season of a ladder as the server last told it, and the player's own score before the server has.</summary>
public sealed class LadderModel
{
    private readonly Dictionary<int, LadderDivisionTiers> _divisionTiers = [];

    /// <exception cref="LadderException">The server names a division or a tier that the view lacks.</exception>
    public LadderModel(LadderData data, LadderViewDescription view, LadderState state)
    {
        (Id, ViewDescription, State, Division) = (data.LadderId ?? string.Empty, view, state, data.Division);
        QualificationScore = data.Config.QualificationScore;
        (ServerProcessingTs, StartTs, EndTs) = (data.LastPlacesProcessingTs, data.LadderStartTs, data.LadderEndTs);
        Records = LadderFactory.CreateRecords(data.Members);
        // Needs Records to be filled: the player is looked up there and that entry is shared.
        PlayerRecord = LadderFactory.CreatePlayerRecord(data, Records);
        PlayerRecordIfHasInLadderRecords = FindPlayer();
        PromotionModel = LadderFactory.CreateDivisionChangeModel(data.Config.PromoteConfig);
        DemotionModel = LadderFactory.CreateDivisionChangeModel(data.Config.DemoteConfig);
        foreach (var tiers in LadderFactory.CreateDivisionTiers(data.Config, view))
            _divisionTiers[tiers.Division] = tiers;
    }

    public event Action? OnStateChanged;

    public event Action? OnRecordsUpdated;

    public string Id { get; }

    public int Division { get; private set; }

    /// <summary>When the server worked out the places that this shows.</summary>
    public double ServerProcessingTs { get; private set; }

    public double StartTs { get; private set; }

    public double EndTs { get; private set; }

    public int QualificationScore { get; }

    public LadderState State { get; private set; }

    /// <summary>The ranked members, from the top.</summary>
    public List<LadderRecord> Records { get; private set; }

    public LadderRecord PlayerRecord { get; private set; }

    /// <summary>Null until the server has ranked the player.</summary>
    public LadderRecord? PlayerRecordIfHasInLadderRecords { get; private set; }

    public LadderViewDescription ViewDescription { get; }

    public string LadderViewId => ViewDescription.Id;

    /// <summary>
    /// Null when the view lacks this division: the constructor checks the divisions of the reward
    /// table, not this one.
    /// </summary>
    public LadderDivisionViewDescription? DivisionViewDescription => ViewDescription.GetDivisionDescription(Division);

    public LadderCompleteReward? CompleteReward { get; private set; }

    /// <summary>The player's score is enough, and the server has not ranked it yet.</summary>
    public bool IsWaitingForQualification => PlayerRecordIfHasInLadderRecords is null && PlayerRecord.Score >= QualificationScore;

    public LadderDivisionChangeModel PromotionModel { get; private set; }

    public LadderDivisionChangeModel DemotionModel { get; private set; }

    public LadderDivisionTiers? DivisionTiers => GetTiersByDivision(Division);

    public LadderDivisionTiers? GetTiersByDivision(int division) => _divisionTiers.GetValueOrDefault(division);

    public LadderTier? GetPlayerTier() => GetTierByPosition(PlayerRecord.Position);

    /// <summary>
    /// Null when the division has no tiers or none of its bands holds the place.
    /// </summary>
    public LadderTier? GetTierByPosition(int position) => DivisionTiers?.Tiers.Find(tier => tier.IsInBounds(position));

    /// <summary>
    /// Example with promotion down to place 10, and demotion of the latest 5 above a capacity of
    /// 20: of 30 members, place 10 goes up, 25 stays, and 26 goes down because 26 &gt; 30 - 5.
    /// </summary>
    public LadderPromotionType GetPromotionType(int place, int score) =>
        LadderDivisionChangeModel.GetPromotionType(PromotionModel, DemotionModel, place, score, Records.Count);

    public void UpdateState(LadderState state)
    {
        State = state;
        OnStateChanged?.Invoke();
    }

    /// <summary>A score that the server hasn't counted yet is kept.</summary>
    public void UpdateRecords(List<LadderRecord> records, LadderRecord playerRecord)
    {
        // Read before the swap, as the new record may carry a lower score. SetPlayerScore then
        // puts the higher one back and ranks again, or does nothing if the server has caught up.
        var predicted = PlayerRecord.Score;
        (Records, PlayerRecord) = (records, playerRecord);
        SetPlayerScore(predicted);
        PlayerRecordIfHasInLadderRecords = FindPlayer();
        OnRecordsUpdated?.Invoke();
    }

    /// <summary>Enters a finished run ahead of the server. The best run counts.</summary>
    public void SetPlayerScore(int score)
    {
        if (PlayerRecord.Score >= score)
            return;

        PlayerRecord.SetScore(score);
        var members = FindPlayer() is null ? Records.Append(PlayerRecord) : Records;
        // The sort is stable, so on equal scores the player stays behind those who were already
        // ahead.
        Records = [.. members.OrderByDescending(record => record.Score)];
        // The place held so far becomes the previous one. Example: behind 900 and 700, a player
        // with 500 who scores 800 moves from 3 to 2, and the member with 700 from 2 to 3.
        foreach (var (index, record) in Records.Index())
            record.SetPosition(index + 1, record.Position);
    }

    public void PredictQualificationState(int currentScore)
    {
        if (currentScore < QualificationScore || State.StateType != LadderStateType.Qualification)
            return;

        // StateType can't be changed in place, so a new state takes over the times. Its SyncTs
        // starts at 0 and has to be carried across before listeners hear of the change.
        var state = new LadderState(LadderStateType.Participation, State.StartTs, State.EndTs);
        state.SetSyncTs(State.SyncTs);
        UpdateState(state);
    }

    public void PredictPlayerRecord(string name, int level)
    {
        PlayerRecord.SetName(name);
        PlayerRecord.SetLevel(level);
    }

    public void UpdateServerProcessingTs(double ts) => ServerProcessingTs = ts;

    public void UpdateStartTs(double ts) => StartTs = ts;

    public void UpdateEndTs(double ts) => EndTs = ts;

    public void UpdateDivision(int division) => Division = division;

    public void UpdateDivisionChangeModels(LadderDivisionChangeModel promotion, LadderDivisionChangeModel demotion) =>
        (PromotionModel, DemotionModel) = (promotion, demotion);

    public void SetCompleteReward(LadderCompleteReward reward) => CompleteReward = reward;

    private LadderRecord? FindPlayer() => Records.Find(record => record.Uid == PlayerRecord.Uid);
}
