/*
 * Copies a room's record into read-only values for the score calculator. Kills or an outcome
 * recorded afterwards do not show, so a finished room must be copied after its end is written.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Challenges;

/// <summary>A room's record at one moment, as the score formulas read it.</summary>
public sealed class LadderSpiritCaveRoomState(LadderSpiritCaveChallengeRoomStateData data) : ISpiritCaveLadderRoomState
{
    public int RoomNumber { get; } = data.RoomNumber;

    public double RoomStartTs { get; } = data.StartTs;

    public double RoomEndTs { get; } = data.EndTs;

    public bool IsComplete { get; } = data.IsComplete;

    /// <summary>
    /// Copied at once, which keeps this list in step with KillStatesCount below.
    /// </summary>
    public IEnumerable<ISpiritCaveLadderMobKillState> KillStates { get; } =
        data.KillStates.ConvertAll(kill => new SpiritCaveLadderMobKillState(kill.AvatarId ?? string.Empty, kill.KillTs));

    public int KillStatesCount { get; } = data.KillStates.Count;

    private sealed record SpiritCaveLadderMobKillState(string AvatarId, double KillTs) : ISpiritCaveLadderMobKillState;
}
