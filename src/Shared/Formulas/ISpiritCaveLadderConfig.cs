/*
 * Describes the rates and the room states from which SpiritCaveLadderScoreCalculator computes a
 * score. One mob config serves all rooms, and the player's division picks the multiplier.
 */
namespace Murvel.Shared.Formulas;

/// <summary>What the score of a spirit cave challenge depends on.</summary>
public interface ISpiritCaveLadderConfig
{
    ISpiritCaveLadderMobConfig GetMobConfig();
}

public interface ISpiritCaveLadderMobConfig
{
    int KillScore { get; }

    IEnumerable<ISpiritCaveLadderMobDivisionConfig> Multipliers { get; }

    /// <summary>1 for a division without a multiplier.</summary>
    float GetMultiplier(int division);
}

public interface ISpiritCaveLadderMobDivisionConfig
{
    int Division { get; }

    float KillScoreMultiplier { get; }
}

public interface ISpiritCaveLadderRoomState
{
    int RoomNumber { get; }

    /// <summary>Seconds.</summary>
    double RoomStartTs { get; }

    double RoomEndTs { get; }

    /// <summary>
    /// The score does not ask for this: kills in an unfinished room count as well.
    /// </summary>
    bool IsComplete { get; }

    IEnumerable<ISpiritCaveLadderMobKillState> KillStates { get; }

    /// <summary>
    /// The score multiplies this number and never walks KillStates, so an implementation has to
    /// keep the two in step.
    /// </summary>
    int KillStatesCount { get; }
}

public interface ISpiritCaveLadderMobKillState
{
    string AvatarId { get; }

    /// <summary>Seconds.</summary>
    double KillTs { get; }
}

public interface ISpiritCaveLadderChallengeState
{
    IEnumerable<ISpiritCaveLadderRoomState> Rooms { get; }
}
