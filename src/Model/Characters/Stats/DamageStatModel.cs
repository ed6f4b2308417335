/*
 * Sums three perk shares into a damage bonus that the base class caches and keeps at 0 or above.
 * Resets go through the setters with 0, so they recompute Amount as well.
 */
namespace Murvel.Model.Characters;

/// <summary>The share by which perks raise the damage that a character deals.</summary>
public sealed class DamageStatModel : ClampedSumStatModel
{
    private float _perk;
    private float _aura;
    private float _twin;

    public void SetModifierFromPerkDamage(float value) => SetInput(ref _perk, value);
    public void ResetModifierFromPerkDamage() => SetModifierFromPerkDamage(0);
    public void SetModifierFromPerkAuraDamage(float value) => SetInput(ref _aura, value);
    public void ResetModifierFromPerkAuraDamage() => SetModifierFromPerkAuraDamage(0);
    public void SetModifierFromPerkTwinDamage(float value) => SetInput(ref _twin, value);
    public void ResetModifierFromPerkTwinDamage() => SetModifierFromPerkTwinDamage(0);

    protected override float Sum() => _perk + _aura + _twin;
}
