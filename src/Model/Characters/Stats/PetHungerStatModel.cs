using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>A pet's hunger: 0 is fully fed, <see cref="Maximum"/> is starving.</summary>
public sealed class PetHungerStatModel(PetHungerStatData? data)
{
    private readonly PetHungerStatData _data = data ?? new PetHungerStatData();

    /// <summary>Raised with the old and the new amount.</summary>
    public event Action<double, double>? AmountChanged;

    public int Maximum { get; private set; }

    /// <summary>Hunger removed per second of eating.</summary>
    public int EatingSpeed { get; private set; }

    public double Amount
    {
        get => _data.Amount;
        set
        {
            var old = Amount;
            _data.Amount = Math.Clamp(value, 0, Math.Max(Maximum, 0));
            if (Math.Abs(Amount - old) > float.Epsilon)
                AmountChanged?.Invoke(old, Amount);
        }
    }

    /// <summary>How full the pet is, from 0 to 1.</summary>
    public float Percent => Maximum < 1 ? 1 : 1 - (float)(Amount / Maximum);

    public bool IsWarning => Percent <= 0.2f;
    public bool IsCritical => Percent <= 0.1f;
    public bool IsHungry => Percent <= float.Epsilon;

    public void Init(int capacity, int eatingSpeed)
    {
        SetMax(capacity);
        EatingSpeed = Math.Max(1, eatingSpeed); // At 0 a meal would never end.
    }

    public void SetMax(int capacity)
    {
        Maximum = capacity;
        Amount = Math.Min(Amount, capacity);
    }

    /// <summary>Lets hunger grow. Listeners hear only of whole points, not of every tick.</summary>
    public void Update(double seconds, double hungerPerSecond)
    {
        var old = Amount;
        _data.Amount = Math.Min(old + seconds * hungerPerSecond, Maximum);
        if (Math.Floor(old) != Math.Floor(Amount))
            AmountChanged?.Invoke(old, Amount);
    }

    /// <summary>Seconds until the pet is full or the food is gone.</summary>
    public double CalculatePredictionTimeToEatEnd(double foodAmount) => Math.Min(foodAmount, Amount) / EatingSpeed;
}
