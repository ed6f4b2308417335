using Murvel.Shared.Data;

namespace Murvel.Model.Challenges;

/// <summary>Who leaves a division at the end of a season, in one direction.</summary>
/// <param name="Capacity">Nobody goes down from a group that has no more members than this.</param>
/// <param name="LatestPlayersAmount">So many from the bottom.</param>
public sealed record LadderDivisionChangeModel(int Score, int Capacity, int Place, int LatestPlayersAmount)
{
    /// <summary>The one rule by which the client marks members and the server moves them.</summary>
    public static LadderPromotionType GetPromotionType(
        LadderDivisionChangeModel promotion, LadderDivisionChangeModel demotion, int place, int score, int members)
    {
        if (promotion.Place >= place)
            return LadderPromotionType.Up;

        var isDown = demotion.Capacity < members && demotion switch
        {
            { Place: not 0 } => place >= demotion.Place,
            { LatestPlayersAmount: not 0 } => place > members - demotion.LatestPlayersAmount,
            _ => demotion.Score != 0 && score < demotion.Score,
        };
        return isDown ? LadderPromotionType.Down : LadderPromotionType.None;
    }

    public LadderDivisionMigrationConfigData ToData() =>
        new() { Score = Score, Capacity = Capacity, Place = Place, LatestPlayersAmount = LatestPlayersAmount };
}

/// <summary>Where a member goes at the end of a season.</summary>
public enum LadderPromotionType
{
    None = 0,
    Up = 1,
    Down = 2,
}
