namespace Murvel.Shared.Formulas;

/// <summary>
/// The fuel of clan defence slots, which burn nothing for a free time after they are assigned, and the daily period of
/// clan assaults. Timestamps and times are in seconds.
/// </summary>
public static class ClanSharedFormulas
{
    public static int GetDefenceSlotRemainingTime(
        double now, double assignTs, float fuelAmount, float secondsPerFuel, int freeTime)
    {
        var free = freeTime + assignTs - now;
        return (int)(fuelAmount * secondsPerFuel + (float)Math.Max(free, 0));
    }

    public static float GetDefenceSlotFuelAmount(
        double now, double lastFuelTs, double assignTs, float fuelAmount, float secondsPerFuel, int freeTime) =>
        Math.Max(0, fuelAmount - CalculateFuelSpend(now, Math.Min(now, lastFuelTs), assignTs, secondsPerFuel, freeTime));

    /// <summary>What a slot burnt since its fuel was last counted.</summary>
    public static float CalculateFuelSpend(
        double now, double lastFuelTs, double assignTs, float secondsPerFuel, int freeTime)
    {
        var beforeAssignment = Math.Max(0, (int)(assignTs - lastFuelTs));
        var free = Math.Min((double)freeTime - beforeAssignment, now - assignTs);
        var spent = (float)(now - lastFuelTs);
        if (free > 0)
            spent = (float)Math.Max(0, spent - free);
        return spent / Math.Max(secondsPerFuel, 1);
    }

    /// <summary>When the current period began, which does so every day, some seconds after midnight UTC.</summary>
    public static DateTime CalculatePvpInformerResetTimeOfCurrentPeriod(DateTime utcNow, double resetOffset)
    {
        var today = utcNow.Date.AddSeconds(resetOffset);
        return utcNow <= today ? today.AddDays(-1) : today;
    }
}
