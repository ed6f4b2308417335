/*
 * Adds up critical chance contributions from perks, mastery and food, each kept in its own field
 * so that one can change without disturbing the others. A setter stores its input through
 * SetInput, which calls the base class's UpdateAmount; that calls Sum and caches the result,
 * floored at 0.
 */
namespace Murvel.Model.Characters;

/// <summary>The character's own chance of a critical hit, from 0 to 1.</summary>
public sealed class CriticalChanceStatModel : ClampedSumStatModel, IFoodBoostedStat
{
    private float _perk;
    private float _aura;
    private float _twin;
    private float _mastery;
    private float _permanentFood;
    private float _temporaryFood;

    public void SetModifierFromPerkCriticalChance(float value) => SetInput(ref _perk, value);
    public void SetModifierFromPerkAuraCriticalChance(float value) => SetInput(ref _aura, value);
    public void ResetModifierFromPerkAuraCriticalChance() => SetModifierFromPerkAuraCriticalChance(0);
    public void SetModifierFromPerkTwinCriticalChance(float value) => SetInput(ref _twin, value);
    public void ResetModifierFromPerkTwinCriticalChance() => SetModifierFromPerkTwinCriticalChance(0);
    public void SetModifierFromMasteryAbilityCriticalChance(float value) => SetInput(ref _mastery, value);
    public void SetPermanentIncrementFromFood(float value) => SetInput(ref _permanentFood, value);
    public void SetTemporaryIncrementFromFood(float value) => SetInput(ref _temporaryFood, value);

    /// <summary>
    /// May be negative here, as the base class applies the floor: 0.1 from a perk and -0.3 from
    /// food sum to -0.2, and Amount becomes 0.
    /// </summary>
    protected override float Sum() => _perk + _aura + _twin + _mastery + _permanentFood + _temporaryFood;
}
