namespace Murvel.Model.Story;

/// <summary>The player's quota of questions, as the server last reported it.</summary>
public sealed record AIChatLimits(int TotalAmount, int TotalLimit, int DailyAmount, int DailyLimit, double NextDailyLimitResetTs)
{
    public override string ToString() => FormattableString.Invariant(
        $"TotalAmount: {TotalAmount}, TotalLimit: {TotalLimit}, DailyAmount: {DailyAmount}, DailyLimit: {DailyLimit}, ")
        + FormattableString.Invariant($"NextDailyLimitResetTs: {NextDailyLimitResetTs}");
}
