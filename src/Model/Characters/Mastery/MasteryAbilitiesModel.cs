/*
 * Stores the level of each mastery ability and carries out the purchase of the next one. LevelUp
 * takes the price from MasteringSystemDescription, checks and withdraws the player's tokens, and
 * then calls SetAbilityLevel, which caps the level and announces a rise. An ability without a
 * record has level 0. The catch chance and the display texts are worked out from the stored levels
 * at each call.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Characters;

/// <summary>The levels of the abilities that strengthen all pets of an element.</summary>
public sealed class MasteryAbilitiesModel(MasteryAbilitiesData data, World world)
{
    private const string CatchChance = "catch_chance";

    private readonly MasteringSystemDescription _systemDescription = world.References.MasteringSystem;

    public event Action? Changed;

    public int GetAbilityLevel(MasteryAbilityDescription ability) => data.Abilities.GetValueOrDefault(ability.Id)?.Level ?? 0;

    /// <summary>
    /// Holds only abilities that have a record, so an absent key means level 0.
    /// </summary>
    public Dictionary<MasteryAbilityDescription, int> GetAbilityLevels() => world.References.MasteryAbilities.Values
        .Where(ability => data.Abilities.ContainsKey(ability.Id))
        .ToDictionary(ability => ability, GetAbilityLevel);

    public bool IsAbilityMaxed(MasteryAbilityDescription ability) => GetAbilityLevel(ability) >= _systemDescription.MaxAbilityLevel.Level;

    public void SetAbilityLevel(MasteryAbilityDescription ability, int level)
    {
        int oldLevel = GetAbilityLevel(ability);
        data.Abilities[ability.Id] = new MasteryAbilityData { Level = Math.Min(level, _systemDescription.MaxAbilityLevel.Level) };
        // Compares the stored level, after the cap: with a maximum of 10, setting 12 on an ability
        // at 10 stores 10 and announces nothing. A lower level is stored too, but silently.
        if (GetAbilityLevel(ability) <= oldLevel)
            return;

        world.WorldEventBus.SendLevelUpAbility(ability);
        NotifyChanged();
    }

    public void NotifyChanged() => Changed?.Invoke();

    public bool CanLevelUpAbility(MasteryAbilityDescription ability) =>
        !IsAbilityMaxed(ability)
        && world.Player.MasteryTokens.IsEnoughCurrencyForLevel(ability, GetAbilityLevel(ability), GetAbilityLevel(ability) + 1);

    /// <summary>Empty at the highest level.</summary>
    public void PopulateAbilityLevelUpCost(MasteryAbilityDescription ability, MasteryAbilityLevelUpCost cost)
    {
        // AddCost adds to what is there, so a reused cost object must be emptied first.
        cost.Clear();
        _systemDescription.AddCost(cost, ability, GetAbilityLevel(ability) + 1);
    }

    /// <summary>Pays the tokens for the next level. Its gold has been paid by then, so nobody asks how much of that is left.</summary>
    /// <param name="level">The ability's level when the purchase began.</param>
    /// <returns>False if the ability has grown since, or if tokens are missing.</returns>
    public bool LevelUp(MasteryAbilityDescription ability, int level)
    {
        var (tokens, cost) = (world.Player.MasteryTokens, new MasteryAbilityLevelUpCost());
        PopulateAbilityLevelUpCost(ability, cost);
        // Both checks come before the first withdrawal, so a refused purchase takes no tokens at
        // all.
        if (GetAbilityLevel(ability) != level || !cost.Tokens.All(need => tokens.CanWithdraw(need.Key, need.Value)))
            return false;

        foreach (var (token, amount) in cost.Tokens)
        {
            tokens.Withdraw(token, amount);
            world.Providers.Analytics.SendResourceSpendFromMasteryTokens(ability.Id, token.Id, amount, level);
        }

        // The level rises only after the tokens are paid, and the analytics above report the level
        // before the rise.
        SetAbilityLevel(ability, level + 1);
        return true;
    }

    public double GetCatchChanceModifier(ElementDescription? element)
    {
        // Without LINQ: the enemy's bar asks at every blow.
        double sum = 0;
        // For a null element the comparison with null is false, so the loop doesn't run and the
        // result is 0.
        for (var i = 0; i < element?.MasteryAbilities.Count; i++)
        {
            // Each ability counts once per level: values of 0.02 at level 3 and 0.01 at level 5
            // give 0.06 + 0.05 = 0.11.
            if (element.MasteryAbilities[i] is { Type: CatchChance } ability)
                sum += ability.Value * GetAbilityLevel(ability);
        }

        return sum;
    }

    public string GetAbilityDisplayValue(MasteryAbilityDescription ability) => GetAbilityDisplayValue(ability, GetAbilityLevel(ability));

    /// <summary>
    /// A percent ability stores a fraction: 0.015 at level 4 becomes 6 before formatting. Other
    /// values are only multiplied by the level.
    /// </summary>
    public string GetAbilityDisplayValue(MasteryAbilityDescription ability, int level) =>
        $"+{(ability.Value * level * (ability.IsPercent ? 100 : 1)).ToStringLookup(2)}%";

    /// <summary>
    /// At the highest level there is no next one, so the current value is shown again.
    /// </summary>
    public string GetAbilityNextLevelDisplayValue(MasteryAbilityDescription ability) =>
        GetAbilityDisplayValue(ability, GetAbilityLevel(ability) + (IsAbilityMaxed(ability) ? 0 : 1));
}
