/*
 * Checks three independent sets of formulas: the fuel and remaining time of a clan defence slot,
 * the start of the daily assault period, and the rating of a pet. All take the current time or
 * score as an argument and read no clock, so each row is fully determined by its numbers.
 */
using System.Globalization;
using Murvel.Shared.Formulas;

namespace Murvel.Shared.Tests.Formulas;

/// <summary>
/// In the third fuel row 1120 - 990 = 130 seconds have passed; the 10 before the assignment leave
/// 90 free, so 40 seconds burn 4 of 5 units.
/// </summary>
public class SharedFormulaTests
{
    // Assigned at 1000 with 100 free seconds, 10 seconds per fuel.
    [Theory]
    [InlineData(1050, 1000, 5)] // still free
    [InlineData(1120, 1000, 3)] // 20 seconds beyond the free time
    [InlineData(1120, 990, 1)] // what passed before the assignment shortens the free time
    [InlineData(9000, 1000, 0)]
    [InlineData(1050, 2000, 5)] // a count from the future
    public void FuelBurnsAfterTheFreeTime(double now, double lastFuelTs, float expected) =>
        Assert.Equal(expected, ClanSharedFormulas.GetDefenceSlotFuelAmount(now, lastFuelTs, 1000, 5, 10, 100));

    /// <summary>
    /// At 1050 there are 50 free seconds left plus 5 * 10 from fuel. At 2000 the free time is used
    /// up and adds 0, not a negative number.
    /// </summary>
    [Theory]
    [InlineData(1050, 100)]
    [InlineData(2000, 50)]
    public void RemainingTimeCountsFuelAndFreeTime(double now, int expected) =>
        Assert.Equal(expected, ClanSharedFormulas.GetDefenceSlotRemainingTime(now, 1000, 5, 10, 100));

    /// <summary>
    /// The offset of 3600 seconds puts the start at 01:00. The exact moment still belongs to the
    /// period of the day before; the new one counts from a second later.
    /// </summary>
    [Theory]
    [InlineData("2024-05-02 00:30:00", "2024-05-01 01:00:00")]
    [InlineData("2024-05-02 01:00:00", "2024-05-01 01:00:00")]
    [InlineData("2024-05-02 01:00:01", "2024-05-02 01:00:00")]
    public void TheAssaultPeriodBeginsDaily(string now, string expected) =>
        Assert.Equal(
            DateTime.Parse(expected, CultureInfo.InvariantCulture),
            ClanSharedFormulas.CalculatePvpInformerResetTimeOfCurrentPeriod(DateTime.Parse(now, CultureInfo.InvariantCulture), 3600));

    /// <summary>
    /// Among equal thresholds the later entry wins, so 20 gives "d". A score below all thresholds
    /// also ends at the last entry.
    /// </summary>
    [Theory]
    [InlineData(15, "b")]
    [InlineData(20, "d")]
    [InlineData(-3, "d")]
    public void APetGetsTheHighestRatingItReaches(int score, string expected)
    {
        var info = new PetRatingFormulas.RatingInfo([new(0, "a"), new(10, "b"), new(20, "c"), new(20, "d")]);
        Assert.Equal(expected, PetRatingFormulas.FindRatingScore(info, score).RatingId);
    }
}
