/*
 * Formats with the invariant culture, so 1234.5 has a point as its separator in each language.
 */
using System.Globalization;

namespace Murvel.Model.Rewards.Previews;

/// <summary>Writes a plain number.</summary>
[TypeKey<IAmountFormatter>("simple")]
public sealed class SimpleAmountFormatter(double amount) : IAmountFormatter
{
    public string GetFormattedAmount() => amount.ToString(CultureInfo.InvariantCulture);
}
