using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>One slot of a character's stomach. It digests by the clock, so also while the game is closed. Times are seconds.</summary>
public sealed class FoodSlotModel
{
    private readonly FoodSlotData _data;
    private readonly DynamicStatModel _warmModifier;
    private readonly DynamicStatModel _coolModifier;
    private readonly World _world;
    private float _lastAmount;
    private bool _isFading;
    private float _locationTemperatureLevel;

    public FoodSlotModel(
        FoodSlotData data, FoodSlotDescription description, DynamicStatModel warmModifier, DynamicStatModel coolModifier, World world)
    {
        _data = data;
        Description = description;
        _warmModifier = warmModifier;
        _coolModifier = coolModifier;
        _world = world;
        Validate();
    }

    public event Action? OnFoodChanged;
    public event Action? OnFadingChanged;
    public event Action? OnFadingStarted;

    public FoodSlotDescription Description { get; }
    public InventoryStackDescription? CurrentStack { get; private set; }

    /// <summary>The food's first bonus, which decides how long it digests.</summary>
    public FoodTemporaryBonusDescription? CurrentBonus => CurrentStack?.AnyFoodTemporaryBonusDescription;

    public bool IsDrink => Description.IsDrink;
    public bool IsFood => !IsDrink;

    /// <summary>The share by which food lasts longer.</summary>
    public float PeriodMod => _data.PeriodMod;

    /// <summary>How long the slot has been empty.</summary>
    public double TimeSinceEnded => _data.EndTs > 0 ? _world.TsNow.Now - _data.EndTs : 0;

    private CookingDescription Cooking => _world.References.Cooking;

    public bool IsEmpty() => string.IsNullOrEmpty(_data.StackId);
    public void SetFood(InventoryStackDescription stack) => Fill(stack, startTs: _world.TsNow.Now, endTs: 0);
    public void Reset() => Reset(_world.TsNow.Now);
    public void Reset(double endTs) => Fill(null, startTs: 0, endTs);

    public int GetTotalTime() => CurrentBonus is { } bonus ? (int)Math.Max(bonus.GetPeriod(PeriodMod), 1) : 0;
    public double CalculateEndTs() => CurrentBonus == null ? 0 : _data.StartTs + GetTotalTime() - _data.AddedTime;
    public int GetRemainingTime() => (int)Math.Max(0, CalculateEndTs() - _world.TsNow.Now);

    /// <summary>The time left if the temperature stays as it is.</summary>
    public int GetRemainingTimeEstimation() => (int)(GetRemainingTime() / (1 + GetAddedTimePerSec()));

    /// <summary>Cold uses up food faster, and heat drinks, as far as the character isn't protected.</summary>
    public float GetAddedTimePerSec() => _locationTemperatureLevel switch
    {
        < 0 when IsFood => Math.Max(0, -_locationTemperatureLevel - _warmModifier.Amount) * Cooking.ColdTimeModifier,
        > 0 when IsDrink => Math.Max(0, _locationTemperatureLevel - _coolModifier.Amount) * Cooking.HeatTimeModifier,
        _ => 0,
    };

    /// <summary>A second in the cold or the heat.</summary>
    public void UpdateAddedTime() => _data.AddedTime += GetAddedTimePerSec();

    public bool IsFading() => CurrentBonus?.IsFading(GetRemainingTime(), Cooking.FadeStartPoint, PeriodMod) == true;
    public void SetLocation(float temperatureLevel) => _locationTemperatureLevel = temperatureLevel;
    public void ResetLocation() => SetLocation(0);
    public void UpdatePeriodMod(float periodMod) => _data.PeriodMod = periodMod;

    /// <summary>One second of digestion.</summary>
    public void Update()
    {
        if (CurrentBonus is not { } bonus)
            return;

        UpdateAddedTime();
        if (GetRemainingTime() < 1)
        {
            // Hunger counts from the real end, which may have passed while the game was closed.
            Reset(CalculateEndTs());
            return;
        }

        if (!IsFading())
            return;

        RecalculateFading(bonus);
        if (!_isFading)
            OnFadingStarted?.Invoke();
        _isFading = true;
    }

    private void RecalculateFading(FoodTemporaryBonusDescription bonus)
    {
        var amount = bonus.CalculateActualAmount(GetRemainingTime(), Cooking.FadeStartPoint, PeriodMod);
        if (Math.Abs(amount - _lastAmount) < bonus.Epsilon)
            return;

        _lastAmount = amount;
        OnFadingChanged?.Invoke();
    }

    private void Fill(InventoryStackDescription? stack, double startTs, double endTs)
    {
        (_data.StackId, _data.StartTs, _data.EndTs, _data.AddedTime) = (stack?.Id, startTs, endTs, 0);
        CurrentStack = stack;
        _isFading = false;
        OnFoodChanged?.Invoke();
    }

    private void Validate()
    {
        if (_world.References.InventoryStacks.GetValueOrDefault(_data.StackId ?? "") is { AnyFoodTemporaryBonusDescription: not null } food)
            CurrentStack = food;
        else if (!IsEmpty() || _data.EndTs == 0)
            Reset();
    }
}
