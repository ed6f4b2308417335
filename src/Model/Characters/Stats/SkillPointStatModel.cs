/*
 * Holds a charge between 0 and a maximum that grows with level. SetupDefaults and SetLevel supply
 * the parts from which Maximum and GetRecoverSpeed are computed on each read. Update adds the
 * recovery for the elapsed seconds while the Agro state is activated, and SetAmount keeps the
 * result in range.
 */
namespace Murvel.Model.Characters;

/// <summary>The charge that special attacks spend. It refills only in combat and is not saved.</summary>
public sealed class SkillPointStatModel
{
    private double _maxDefaultAmount;
    private double _recoverSpeed;
    private int _level;
    private double _maxAmountPerLevel;
    private double _recoverPerLevel;
    private double _masteryRecoverSpeedModifier;

    public double Amount { get; private set; }
    public double Maximum => _maxDefaultAmount + _maxAmountPerLevel * _level;

    public void SetupDefaults(double maximum, double recoverSpeed) => (_maxDefaultAmount, _recoverSpeed) = (maximum, recoverSpeed);

    public void SetLevel(int level, double maximumPerLevel, double recoverPerLevel) =>
        (_level, _maxAmountPerLevel, _recoverPerLevel) = (level, maximumPerLevel, recoverPerLevel);

    /// <summary>
    /// The inner Max guards against a negative Maximum, for which Clamp would throw.
    /// </summary>
    public void SetAmount(double amount) => Amount = Math.Clamp(amount, 0, Math.Max(Maximum, 0));
    public void ResetAmount() => Amount = 0;
    public void SetModifierFromMasteryAbilitySkillPointRecoverSpeed(double value) => _masteryRecoverSpeedModifier = value;

    /// <summary>Points per second.</summary>
    public double GetRecoverSpeed() => Math.Max(0, (1 + _masteryRecoverSpeedModifier) * (_recoverSpeed + _recoverPerLevel * _level));

    /// <summary>
    /// At 2 points per second, half a second in combat adds 1 point.
    /// </summary>
    public void Update(double seconds, CharacterModel character)
    {
        if (character.States.Agro.Activated)
            SetAmount(Amount + GetRecoverSpeed() * seconds);
    }
}
