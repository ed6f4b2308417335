using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>How many times a creature's drop collection is rolled when it dies.</summary>
public sealed class DropPowerStatModel(DropPowerStatData data)
{
    private double _defaultAmount;
    private double _perLevel;

    public int Amount => data.Amount;

    /// <summary>Takes effect with the next <see cref="SetLevel"/>.</summary>
    public void SetupDefaults(double defaultAmount, double perLevel) => (_defaultAmount, _perLevel) = (defaultAmount, perLevel);

    public void SetLevel(int level) => data.Amount = (int)(_defaultAmount + _perLevel * level);
}
