/*
 * Follows a run through the arena and writes it straight into the player data it was given.
 * SetConfig has to come before the waves; StartChallenge opens the run, StartWave and FinishWave
 * enclose the kills and hits of each wave, CompleteChallenge closes the record, and Reset clears
 * it for the next one. State.CurrentWave is the stored record of the open wave and _wave the
 * working model around it; FinishWave needs both. Within a run the predicted total changes only
 * when a wave ends or a lost attempt is dropped.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Challenges;

/// <summary>Records a run in the arena for the ladder. Its score is a prediction: the server counts the record itself.</summary>
public sealed class LadderCanyonChallengeModel(LadderCanyonChallengePlayerData data, World world)
{
    private HashSet<string> _bossAvatarIds = [];
    /// <summary>
    /// Null between waves, and after a restart until SetConfig rebuilds it, even while
    /// State.CurrentWave is set.
    /// </summary>
    private LadderCanyonChallengeWaveModel? _wave;
    private bool _isPreview;

    public event Action? OnChallengeStart;

    public event Action? OnChallengeFinish;

    public event Action? OnReset;

    public event Action? OnStateChanged;

    public event Action<LadderCanyonChallengeWaveModel>? OnWaveStart;

    /// <summary>With the wave's score.</summary>
    public event Action<LadderCanyonChallengeWaveModel, int>? OnWaveFinish;

    public ICanyonLadderConfig? Config { get; private set; }

    public bool GotConfig => Config is not null;

    /// <summary>The configuration came with the start of a challenge, and not only to be shown.</summary>
    public bool GotNonPreviewConfig => GotConfig && !_isPreview;

    public bool IsChallengeStarted => State.ChallengeStartTs > 0;

    /// <summary>The record is closed.</summary>
    public bool IsComplete => State.IsComplete;

    /// <summary>The fighting is over, and the record is due to be sent.</summary>
    public bool IsChallengeFinished => State.IsChallengeFinished;

    public bool LadderWasActive => State.LadderWasActive;

    public string? ParticipateLadderId => State.LadderId;

    public int Score => data.CachedScore.TotalScore;

    public int TotalRunsCount => data.TotalRunsCount;

    /// <summary>Runs in this season.</summary>
    public int CycleRunsCount => data.CycleRunsCount;

    /// <summary>
    /// Counts the waves that have ended, lost ones included.
    /// </summary>
    public int CompletedWavesCount => State.CompletedWaves.Count;

    /// <summary>
    /// Read through data each time, because Reset puts a new state object there.
    /// </summary>
    private LadderCanyonChallengeStateData State => data.State;

    /// <summary>A wave that a restart has interrupted ends as lost.</summary>
    public void SetConfig(ICanyonLadderConfig config, bool previewConfig, IEnumerable<string> bossAvatarIds)
    {
        (Config, _isPreview, _bossAvatarIds) = (config, previewConfig, [.. bossAvatarIds]);
        if (State.CurrentWave is not { WaveId.Length: > 0 } open || config.GetWaveConfig(open.WaveNumber) is not { } waveConfig)
            return;

        _wave = new LadderCanyonChallengeWaveModel(open, waveConfig);
        FinishWave(false, world.TsNow.Now);
    }

    /// <summary>
    /// False for every id while there is no configuration or only a preview.
    /// </summary>
    public bool IsBoss(string avatarId) => GotNonPreviewConfig && _bossAvatarIds.Contains(avatarId);

    /// <summary>A run that goes on after a restart only takes the new id.</summary>
    public void StartChallenge(string guid, double ts, bool isLadderActive, string? ladderId)
    {
        State.ChallengeGuid = guid;
        // A start time above 0 marks the run as started, so ts has to be positive. A resumed run
        // raises no events here.
        if (IsChallengeStarted)
            return;

        (State.ChallengeStartTs, State.LadderWasActive, State.LadderId) = (ts, isLadderActive, ladderId);
        // Example: after 4 runs in one season, the first run in another sets the count to 0, and
        // CompleteChallenge makes it 1.
        if (data.LastLadderId != ladderId)
            (data.LastLadderId, data.CycleRunsCount) = (ladderId, 0);

        OnChallengeStart?.Invoke();
        OnStateChanged?.Invoke();
    }

    /// <summary>A lost attempt at the same wave stops counting.</summary>
    public void StartWave(int waveNumber, double ts)
    {
        GameLog.Info("[START]");
        if (_wave is not null)
            FinishWave(false, ts);

        // Recorded even if the configuration lacks the wave; _wave then stays null, and kills and
        // hits are ignored.
        State.CurrentWave = new() { WaveId = Guid.NewGuid().ToString("N"), WaveNumber = waveNumber, StartTs = ts };
        if (Config?.GetWaveConfig(waveNumber) is not { } waveConfig)
            return;

        // An attempt that was still open has just been closed as lost above, so it is dropped here
        // too. Example: 100 points and 40 from a lost wave 3 make 140; starting wave 3 again
        // brings back 100. FindAll returns a list of its own, so removing inside the loop is
        // allowed.
        foreach (var lost in State.CompletedWaves.FindAll(wave => wave.WaveNumber == waveNumber && !wave.IsComplete))
        {
            // Worked out again from the record, which takes off what FinishWave added as long as
            // Config gives the same points.
            data.CachedScore.TotalScore -= CanyonLadderScoreCalculator.GetWaveScore(Config, new LadderCanyonWaveState(lost));
            State.CompletedWaves.Remove(lost);
        }

        _wave = new LadderCanyonChallengeWaveModel(State.CurrentWave, waveConfig);
        OnWaveStart?.Invoke(_wave);
    }

    public void FinishWave(bool isComplete, double ts)
    {
        GameLog.Info("[FINISH]");
        // Having no open wave is normal: CompleteChallenge calls this in any case.
        if (_wave is not { } wave || State.CurrentWave is not { } record)
            return;
        if (Config is null)
        {
            GameLog.Error("Config null");
            return;
        }

        // The wave has to be finished before its state is scored.
        wave.Finish(isComplete, ts);
        var score = CanyonLadderScoreCalculator.GetWaveScore(Config, wave.WaveState);
        data.CachedScore.TotalScore += score;
        State.CompletedWaves.Add(record);
        (State.CurrentWave, _wave) = (null, null);
        // Raised last, so listeners find the wave among the completed ones and its score in the
        // total.
        OnWaveFinish?.Invoke(wave, score);
    }

    public void AddKill(string avatarId, double ts)
    {
        // A boss counts by the hits it takes, through AddHit, and not by its death.
        if (!IsBoss(avatarId))
            _wave?.AddKill(avatarId, ts);
    }

    public void AddHit(CharacterModel character, double ts)
    {
        if (!character.IsPlayer && IsBoss(character.AvatarDescription.Id))
            _wave?.AddBossHit(character, ts);
    }

    /// <summary>
    /// Only sets the flag; the record stays open and the run uncounted until CompleteChallenge.
    /// </summary>
    public void FinishChallenge() => State.IsChallengeFinished = true;

    public void CompleteChallenge()
    {
        // Keeps a second call from counting the run twice.
        if (IsComplete)
            return;

        // A wave still open is lost, and has to be in the record before it closes and listeners
        // are told.
        FinishWave(false, world.TsNow.Now);
        (State.ChallengeEndTs, State.IsComplete) = (world.TsNow.Now, true);
        data.TotalRunsCount++;
        data.CycleRunsCount++;
        OnChallengeFinish?.Invoke();
        OnStateChanged?.Invoke();
    }

    /// <summary>What the server gets.</summary>
    public LadderCanyonChallengeStateData GetChallengeState() => new()
    {
        ChallengeGuid = State.ChallengeGuid,
        IsComplete = IsComplete,
        ChallengeStartTs = State.ChallengeStartTs,
        ChallengeEndTs = State.ChallengeEndTs,
        CompletedWaves = [.. State.CompletedWaves],
    };

    public LadderCanyonChallengeWaveModel? GetWaveModel(int waveNumber)
    {
        // The open wave goes first, so a repeat hides an earlier win of the same number. The model
        // is made anew on each call and isn't _wave.
        var record = State.CurrentWave?.WaveNumber == waveNumber
            ? State.CurrentWave
            : State.CompletedWaves.Find(wave => wave.WaveNumber == waveNumber);
        return record is not null && Config?.GetWaveConfig(waveNumber) is { } waveConfig ? new(record, waveConfig) : null;
    }

    /// <summary>Seconds of the waves that have ended.</summary>
    public double GetTotalTime() => State.CompletedWaves.Sum(wave => wave.EndTs - wave.StartTs);

    /// <summary>The counts of runs stay.</summary>
    public void Reset()
    {
        (data.State, data.CachedScore, Config, _wave) = (new(), new(), null, null);
        // Config is gone as well, so SetConfig has to come before the next wave. LastLadderId
        // stays, which lets CycleRunsCount go on within the same season.
        OnReset?.Invoke();
        OnStateChanged?.Invoke();
    }
}
