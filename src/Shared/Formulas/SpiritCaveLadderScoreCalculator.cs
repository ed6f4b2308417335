namespace Murvel.Shared.Formulas;

public static class SpiritCaveLadderScoreCalculator
{
    public static int GetScore(ISpiritCaveLadderConfig config, ISpiritCaveLadderChallengeState state, int division) =>
        state.Rooms.Sum(room => GetRoomScore(config, room, division));

    /// <summary>Cut to a whole number once, so it can exceed the sum of its kills' scores.</summary>
    public static int GetRoomScore(ISpiritCaveLadderConfig config, ISpiritCaveLadderRoomState room, int division)
    {
        var mob = config.GetMobConfig();
        return (int)(mob.GetMultiplier(division) * (room.KillStatesCount * mob.KillScore));
    }

    public static int GetMobScore(ISpiritCaveLadderMobConfig mob, int division) =>
        (int)(mob.GetMultiplier(division) * mob.KillScore);
}
