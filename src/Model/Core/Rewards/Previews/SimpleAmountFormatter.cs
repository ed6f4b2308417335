/*
 * Formats the amount with the invariant culture, so the decimal separator is the same in every
 * locale.
 */
using System.Globalization;
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Writes a plain number.</summary>
[TypeKey<IAmountFormatter>("simple")]
public sealed class SimpleAmountFormatter(double amount) : IAmountFormatter
{
    public string GetFormattedAmount() => amount.ToString(CultureInfo.InvariantCulture);
}
