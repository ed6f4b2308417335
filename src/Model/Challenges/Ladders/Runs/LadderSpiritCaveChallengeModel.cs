/*
 * Drives a spirit cave run from start to close and keeps its predicted score in step with the
 * recorded rooms. SetConfig must come first, because rooms, kills and abilities are ignored with a
 * logged error until there is a config. StartRoom opens a record, AddKill fills it, and FinishRoom
 * scores it and moves it to the completed rooms; CloseChallenge ends whatever is still open. The
 * record and the cached score live in the player data, while the config and the room model are
 * held only here.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Challenges;

/// <summary>Records a run through the spirit cave for the ladder. Its score is a prediction: the server counts the record itself.</summary>
public sealed class LadderSpiritCaveChallengeModel(LadderSpiritCaveChallengePlayerData data, World world)
{
    /// <summary>
    /// Wraps State.CurrentRoom while a room is open. Both are set in StartRoom and cleared in
    /// FinishRoom, and SetConfig rebuilds this one from a stored record.
    /// </summary>
    private LadderSpiritCaveChallengeRoomModel? _room;

    public event Action? OnChallengeStart;

    public event Action? OnChallengeFinish;

    public event Action<LadderSpiritCaveChallengeRoomModel>? OnRoomStart;

    public event Action<LadderSpiritCaveChallengeRoomModel>? OnRoomFinish;

    public ISpiritCaveLadderConfig? Config { get; private set; }

    public int Division { get; private set; }

    public bool IsConfigured => Config is not null;

    /// <summary>
    /// The start time doubles as the flag, so StartChallenge needs a time above 0 to count as a
    /// start.
    /// </summary>
    public bool IsChallengeStarted => State.ChallengeStartTs > 0;

    /// <summary>The record is closed.</summary>
    public bool IsComplete => State.IsComplete;

    /// <summary>The run is over, and the record is due to be sent.</summary>
    public bool IsChallengeFinished => State.IsChallengeFinished;

    public bool LadderWasActive => State.LadderWasActive;

    public string? ParticipateLadderId => State.LadderId;

    /// <summary>
    /// Not recomputed on reading: FinishRoom adds a room's score and StartRoom takes back that of a
    /// dropped attempt.
    /// </summary>
    public int Score => data.CachedScore.TotalScore;

    private LadderSpiritCaveChallengeStateData State => data.State;

    /// <summary>A room that a restart has interrupted ends as failed.</summary>
    public void SetConfig(ISpiritCaveLadderConfig config, int division)
    {
        (Config, Division) = (config, division);
        if (State.CurrentRoom is not { RoomId.Length: > 0 } open)
            return;

        _room = new LadderSpiritCaveChallengeRoomModel(open);
        // Needs the config and division set above, since finishing the room also scores it.
        FinishRoom(false, world.TsNow.Now);
    }

    /// <summary>A run that goes on after a restart only takes the new id.</summary>
    public void StartChallenge(string guid, double ts, bool isLadderActive, string? ladderId)
    {
        State.ChallengeGuid = guid;
        if (IsChallengeStarted)
            return;

        (State.ChallengeStartTs, State.LadderWasActive, State.LadderId) = (ts, isLadderActive, ladderId);
        OnChallengeStart?.Invoke();
    }

    /// <summary>A failed attempt at the same room stops counting.</summary>
    public void StartRoom(int roomNumber, double ts)
    {
        if (RequireConfig() is not { } config)
            return;

        GameLog.Info("[START]");
        // Must run before the new record is stored, because FinishRoom clears CurrentRoom. The
        // abandoned attempt lands in CompletedRooms, where the loop below drops it again if it was
        // for the same room.
        if (_room is not null)
            FinishRoom(false, ts);

        State.CurrentRoom = new() { RoomId = Guid.NewGuid().ToString("N"), RoomNumber = roomNumber, StartTs = ts };
        // FindAll returns a separate list, which allows removal from CompletedRooms inside the
        // loop. Completed attempts at this room stay.
        foreach (var failed in State.CompletedRooms.FindAll(room => room.RoomNumber == roomNumber && !room.IsComplete))
        {
            // Takes back what FinishRoom added. If a failed attempt had added 30 to a total of
            // 100, the total returns from 130 to 100, provided that config and division are
            // unchanged.
            data.CachedScore.TotalScore -= SpiritCaveLadderScoreCalculator.GetRoomScore(
                config, new LadderSpiritCaveRoomState(failed), Division);
            State.CompletedRooms.Remove(failed);
        }

        _room = new LadderSpiritCaveChallengeRoomModel(State.CurrentRoom);
        OnRoomStart?.Invoke(_room);
    }

    public void FinishRoom(bool isComplete, double ts)
    {
        if (RequireConfig() is not { } config)
            return;

        GameLog.Info("[FINISH]");
        if (_room is not { } room || State.CurrentRoom is not { } record)
            return;

        // The end time and outcome must be in the record before RoomState copies it for the
        // calculator.
        room.Finish(isComplete, ts);
        data.CachedScore.TotalScore += SpiritCaveLadderScoreCalculator.GetRoomScore(config, room.RoomState, Division);
        State.CompletedRooms.Add(record);
        (State.CurrentRoom, _room) = (null, null);
        // Raised after the room is cleared and the score updated, so listeners see the new total
        // and may start the next room.
        OnRoomFinish?.Invoke(room);
        GameLog.Info($"current score:{Score}");
    }

    public void AddKill(string avatarId, double ts)
    {
        if (RequireConfig() is not null)
            _room?.AddKill(avatarId, ts);
    }

    public void AddAbility(SpiritCaveAbilityModel ability)
    {
        if (RequireConfig() is null)
            return;

        // One entry for each ability id; a repeated call only overwrites its level.
        if (State.Abilities.Find(known => known.Id == ability.Description.Id) is not { } entry)
            State.Abilities.Add(entry = new() { Id = ability.Description.Id });

        entry.Level = ability.Level;
    }

    public void FinishChallenge() => State.IsChallengeFinished = true;

    public void CloseChallenge()
    {
        if (IsComplete)
            return;

        // Does nothing to the score if no room is open. It runs before the record is marked
        // complete, and the check above keeps a second call from moving the end time or raising
        // the event again.
        FinishRoom(false, world.TsNow.Now);
        (State.ChallengeEndTs, State.IsComplete) = (world.TsNow.Now, true);
        GameLog.Info($"total score:{Score}");
        OnChallengeFinish?.Invoke();
    }

    /// <summary>What the server gets.</summary>
    public LadderSpiritCaveChallengeStateData GetChallengeState() => new()
    {
        ChallengeGuid = State.ChallengeGuid,
        IsComplete = IsComplete,
        ChallengeStartTs = State.ChallengeStartTs,
        ChallengeEndTs = State.ChallengeEndTs,
        CompletedRooms = [.. State.CompletedRooms],
        Abilities = [.. State.Abilities],
    };

    /// <summary>
    /// Replaces the state and score objects instead of emptying them, and drops the config, so
    /// SetConfig is needed before the next room.
    /// </summary>
    public void Reset() => (data.State, data.CachedScore, Config, _room) = (new(), new(), null, null);

    private ISpiritCaveLadderConfig? RequireConfig()
    {
        if (Config is null)
            GameLog.Error("ladder model is not configured. this happens when you use cheats");

        return Config;
    }
}
