/*
 * Hands the amount, as seconds, to the localization provider and asks for the long form.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Writes seconds as a duration.</summary>
[TypeKey<IAmountFormatter>("time")]
public sealed class TimeAmountFormatter(double amount, World world) : IAmountFormatter
{
    public string GetFormattedAmount() => world.Providers.Localization.ParsTime(amount, isShort: false);
}
