namespace Murvel.Model.Rewards.Previews;

/// <summary>Writes an amount for the player.</summary>
[TypeFamily(typeof(double), typeof(World))]
public interface IAmountFormatter
{
    string GetFormattedAmount();
}
