/*
 * Holds the informer's texts, price list and daily limit, read from the content node at
 * construction. The prices form a ladder: GetAssaultPrice uses the day's count of assaults as the
 * index of the step. The day starts at an offset from midnight, which
 * CalculateResetTimeOfCurrentPeriod turns into a moment by the formula in ClanSharedFormulas.
 */
using Murvel.Model.Core;
using Murvel.Shared.Formulas;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The informer, who sells assaults: each one of a day costs more.</summary>
public sealed class ClanPvPInformerDescription(RawNode node, References references)
{
    public string AvailableDescription { get; } = node.GetTerm("available_description");

    public string LimitReachedDescription { get; } = node.GetTerm("limit_reached_description");

    public string DailyLimitReachedDescription { get; } = node.GetTerm("daily_limit_reached_description");

    public string PvPUnavailableDescription { get; } = node.GetTerm("pvp_unavailable_description");

    public string PvPWrongVersionDescription { get; } = node.GetTerm("pvp_wrong_version_description");

    public string DailyLimitResetTimerFormat { get; } = node.GetTerm("daily_limit_reset_timer_format");

    public string CountFormat { get; } = node.GetTerm("count_format");

    public string ConfirmHeader { get; } = node.GetTerm("informer_confirm_header");

    public string ConfirmText { get; } = node.GetTerm("informer_confirm_text");

    public string FailHeader { get; } = node.GetTerm("informer_fail_header");

    public string FailText { get; } = node.GetTerm("informer_fail_text");

    public IReadOnlyList<ClanPvPAssaultPriceDescription> AssaultPrices { get; } =
        node.GetNodeList("assault_prices").ConvertAll(price => new ClanPvPAssaultPriceDescription(price, references));

    /// <summary>Assaults that a clan may start in a day.</summary>
    public int DailyAssaultsLimit { get; } = node.GetInt("daily_assaults_limit");

    /// <summary>Seconds after midnight (UTC) at which a day of assaults begins.</summary>
    public double DailyLimitResetTimeOffset { get; } = node.GetDouble("daily_limit_reset_time_offset");

    /// <summary>
    /// Static, so the caller has to pass the offset; DailyLimitResetTimeOffset holds it in seconds.
    /// </summary>
    public static DateTime CalculateResetTimeOfCurrentPeriod(DateTime utcNow, double offset) =>
        ClanSharedFormulas.CalculatePvpInformerResetTimeOfCurrentPeriod(utcNow, offset);

    /// <summary>
    /// With three prices, counts 0, 1 and 2 give the first, second and third, and 3 or more stays
    /// at the third. A negative count gets the last price too. The list needs at least one price,
    /// or the fallback throws.
    /// </summary>
    public ClanPvPAssaultPriceDescription GetAssaultPrice(int dailyAssaultsCount) =>
        AssaultPrices.ElementAtOrDefault(dailyAssaultsCount) ?? AssaultPrices[^1];
}
