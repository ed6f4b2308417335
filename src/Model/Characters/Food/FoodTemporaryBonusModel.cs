namespace Murvel.Model.Characters;

/// <summary>Writes the sum of the digesting bonuses of one type into the stat that they raise.</summary>
public sealed class FoodTemporaryBonusModel(string type, IFoodBoostedStat stat)
{
    public string Type { get; } = type;

    /// <summary>Replaces the previous sum; 0 removes the bonus.</summary>
    public void Apply(float totalAmount) => stat.SetTemporaryIncrementFromFood(totalAmount);
}
