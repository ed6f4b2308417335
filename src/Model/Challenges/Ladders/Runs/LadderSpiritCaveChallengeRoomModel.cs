/*
 * Writes the kills, end time and outcome of one room attempt into the record it is given, and
 * tells listeners of each kill once it is stored. It keeps no copy, so the owner of the record
 * sees each change at once.
 */
using Murvel.Shared.Data;

namespace Murvel.Model.Challenges;

public delegate void OnSpiritCaveLadderKillHandler(LadderSpiritCaveChallengeKillStateData kill, bool isBoss);

/// <summary>Records one attempt at a room.</summary>
public sealed class LadderSpiritCaveChallengeRoomModel(LadderSpiritCaveChallengeRoomStateData data)
{
    public event OnSpiritCaveLadderKillHandler? OnKill;

    public bool IsComplete => data.IsComplete;

    public int RoomNumber => data.RoomNumber;

    /// <summary>
    /// A fresh copy on each read; take it after Finish to score the outcome.
    /// </summary>
    public LadderSpiritCaveRoomState RoomState => new(data);

    public int KillsAmount => data.KillStates.Count;

    public void AddKill(string avatarId, double ts)
    {
        var kill = new LadderSpiritCaveChallengeKillStateData { AvatarId = avatarId, KillTs = ts };
        data.KillStates.Add(kill);
        OnKill?.Invoke(kill, false);
    }

    public void Finish(bool isComplete, double ts) => (data.EndTs, data.IsComplete) = (ts, isComplete);
}
