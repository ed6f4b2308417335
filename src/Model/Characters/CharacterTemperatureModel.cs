/*
 * Derives the cold and heat states from the location's temperature, the character's warm and cool
 * modifiers, and its hunger and thirst. Recalculate does all the work, and runs when the location,
 * the food or either modifier changes. Only a change in the debuff flags reaches the movement
 * speed, stealth and listeners.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>Whether a character is too cold or too hot. Cold with an empty stomach, or heat without a drink, slows it down.</summary>
public sealed class CharacterTemperatureModel
{
    private readonly DigestionModel _digestion;
    private readonly CharacterModel _character;
    private readonly CookingDescription _description;

    // Below 0 is cold, above 0 is hot.
    private float _locationTemperatureLevel;

    /// <summary>
    /// Only subscribes; the flags stay false until the first change or SetLocation.
    /// </summary>
    public CharacterTemperatureModel(DigestionModel digestion, CharacterModel character, World world)
    {
        _digestion = digestion;
        _character = character;
        _description = world.References.Cooking;
        digestion.OnFoodChanged += Recalculate;
        character.Stats.WarmModifier.AmountChanged += Recalculate;
        character.Stats.CoolModifier.AmountChanged += Recalculate;
    }

    public event Action? OnDebuffChanged;

    public bool IsCold { get; private set; }
    public bool IsHot { get; private set; }
    public bool IsFreezing { get; private set; }
    public bool IsBoiling { get; private set; }
    public bool IsDebuffActive => IsCold || IsHot;
    public bool IsHardDebuffActive => IsFreezing || IsBoiling;

    public void SetLocation(float temperatureLevel)
    {
        _locationTemperatureLevel = temperatureLevel;
        Recalculate();
    }

    public void ResetLocation() => SetLocation(0);

    private void Recalculate()
    {
        var before = (IsDebuffActive, IsHardDebuffActive);
        var (level, stats) = (_locationTemperatureLevel, _character.Stats);
        // The modifier weakens the cold before the comparison: a level of -5 with a warmth of 2
        // leaves 3, which is cold if the threshold is 2 but not if it is 3.
        IsCold = level < 0 && -level - stats.WarmModifier.Amount > _description.ColdDiffForFreezingState;
        IsHot = level > 0 && level - stats.CoolModifier.Amount > _description.HeatDiffForBoilingState;
        IsFreezing = IsCold && _digestion.IsHungry;
        IsBoiling = IsHot && _digestion.IsThirsty;
        if (before == (IsDebuffActive, IsHardDebuffActive))
            return;

        if (IsHardDebuffActive)
            _character.States.Stealth.Deactivate();
        // Cold and heat share this one modifier, and 1 restores the normal speed once neither hard
        // state holds.
        stats.MoveSpeed.SetColdModifier(
            IsFreezing ? _description.ColdMoveSpeedModifier : IsBoiling ? _description.HeatMoveSpeedModifier : 1);
        // Comes last, so that listeners find the flags and the speed already updated.
        OnDebuffChanged?.Invoke();
    }
}
