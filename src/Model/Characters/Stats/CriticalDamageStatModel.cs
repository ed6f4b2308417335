/*
 * Sums the mastery, permanent food and temporary food shares of critical damage. Setting one
 * replaces its previous value and recomputes Amount through the base class, which turns a negative
 * total into 0.
 */
namespace Murvel.Model.Characters;

/// <summary>What the character adds to the multiplier of a critical hit.</summary>
public sealed class CriticalDamageStatModel : ClampedSumStatModel, IFoodBoostedStat
{
    private float _mastery;
    private float _permanentFood;
    private float _temporaryFood;

    public void SetModifierFromMasteryAbilityCriticalDamage(float value) => SetInput(ref _mastery, value);
    public void SetPermanentIncrementFromFood(float value) => SetInput(ref _permanentFood, value);
    public void SetTemporaryIncrementFromFood(float value) => SetInput(ref _temporaryFood, value);

    protected override float Sum() => _mastery + _permanentFood + _temporaryFood;
}
