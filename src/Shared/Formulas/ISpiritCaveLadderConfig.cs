namespace Murvel.Shared.Formulas;

/// <summary>What the score of a spirit cave challenge depends on.</summary>
public interface ISpiritCaveLadderConfig
{
    ISpiritCaveLadderMobConfig GetMobConfig();
}

public interface ISpiritCaveLadderMobConfig
{
    int KillScore { get; }

    float GetMultiplier(int division);
}

public interface ISpiritCaveLadderRoomState
{
    int KillStatesCount { get; }
}

public interface ISpiritCaveLadderChallengeState
{
    IEnumerable<ISpiritCaveLadderRoomState> Rooms { get; }
}
