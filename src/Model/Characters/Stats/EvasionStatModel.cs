/*
 * Adds the perk, aura, twin and food contributions to the dodge chance. A setter overwrites its
 * own field and triggers the base class's UpdateAmount, which calls Sum and caches the total with
 * a floor of 0.
 */
namespace Murvel.Model.Characters;

/// <summary>The chance to dodge a hit, from 0 to 1.</summary>
public sealed class EvasionStatModel : ClampedSumStatModel, IFoodBoostedStat
{
    private float _perk;
    private float _aura;
    private float _twin;
    private float _permanentFood;
    private float _temporaryFood;

    public void SetModifierFromPerkEvasion(float value) => SetInput(ref _perk, value);
    public void SetModifierFromPerkAuraEvasion(float value) => SetInput(ref _aura, value);
    public void ResetModifierFromPerkAuraEvasion() => SetModifierFromPerkAuraEvasion(0);
    public void SetModifierFromPerkTwinEvasion(float value) => SetInput(ref _twin, value);
    public void ResetModifierFromPerkTwinEvasion() => SetModifierFromPerkTwinEvasion(0);
    public void SetPermanentIncrementFromFood(float value) => SetInput(ref _permanentFood, value);
    public void SetTemporaryIncrementFromFood(float value) => SetInput(ref _temporaryFood, value);

    /// <summary>
    /// Negative inputs offset positive ones before the floor applies: 0.2 and -0.05 give 0.15.
    /// </summary>
    protected override float Sum() => _perk + _aura + _twin + _permanentFood + _temporaryFood;
}
