using Murvel.Model.Items;

namespace Murvel.Model.Places;

/// <summary>Spreads what an object holds over its hit points, so that each unit is handed out exactly once.</summary>
public sealed class ResourceObjectDamageGathering
{
    /// <summary>One for each stack, then one for the experience.</summary>
    private readonly State[] _states;

    public ResourceObjectDamageGathering(
        IReadOnlyList<(InventoryStackDescription Stack, int Count)> stacks, int experience, int experiencePerResource)
    {
        int totalExperience = experience + experiencePerResource * stacks.Sum(entry => entry.Count);
        _states = [.. stacks.Select(entry => new State(entry.Count)), new State(totalExperience)];
    }

    /// <summary>How much of its full content an object still holds.</summary>
    public static int HealthToAmount(int health, int maxHealth, int maxAmount) => maxHealth < maxAmount
        ? Math.Min(Fit(maxAmount, maxHealth) * health, maxAmount)
        : Fit(health, Fit(maxHealth, maxAmount));

    /// <summary>Divides, rounding up; 0 for a divisor of 0.</summary>
    public static int Fit(int h, int r) => r == 0 ? 0 : (h + r - 1) / r;

    public void SetDefaults()
    {
        foreach (var state in _states)
            state.Available = state.Content = state.Max;
    }

    /// <summary>For a restored object, which owes nothing.</summary>
    public void SetCurrentAmount(int health, int maxHealth)
    {
        foreach (var state in _states)
            state.Available = state.Content = HealthToAmount(health, maxHealth, state.Max);
    }

    public void ApplyGathering(int health, int maxHealth)
    {
        foreach (var state in _states)
            state.Content = HealthToAmount(health, maxHealth, state.Max);
    }

    /// <summary>The units that hits have freed since the last call.</summary>
    public int Consume(int stackIndex)
    {
        var state = _states[stackIndex];
        int freed = Math.Max(0, state.Available - state.Content);
        state.Available = state.Content;
        return freed;
    }

    public int ConsumeExperience() => Consume(_states.Length - 1);

    private sealed class State(int max)
    {
        public int Max { get; } = max;

        public int Content { get; set; } = max;

        /// <summary>The content at the last hand-out.</summary>
        public int Available { get; set; } = max;
    }
}
