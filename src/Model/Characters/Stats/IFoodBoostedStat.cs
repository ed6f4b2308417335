namespace Murvel.Model.Characters;

/// <summary>A stat that food raises: for good the first time a dish is eaten, and for a while as it digests.</summary>
public interface IFoodBoostedStat
{
    void SetPermanentIncrementFromFood(float value);

    void SetTemporaryIncrementFromFood(float value);
}
