using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Writes an amount for the player.</summary>
[TypeFamily(typeof(double), typeof(World))]
public interface IAmountFormatter
{
    string GetFormattedAmount();
}
