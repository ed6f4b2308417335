/*
 * Checks the arithmetic of the stats in one StatsModel: how levels, ranks, modifiers and limits
 * combine, and which changes raise an event. The tests feed inputs through setters and read the
 * resulting amount, or collect what the events report. xUnit creates a new instance of the class
 * for each test case, so _stats starts fresh each time.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Characters;

public class StatTests
{
    private readonly StatsModel _stats = new(new StatsData());

    [Fact]
    public void LevelRankAndSpreadEnterEachKindInItsOwnOrder()
    {
        var resistance = _stats.Resistance;
        resistance.SetDefaultAmount(10);
        resistance.SetPowLevel(0.1f);
        resistance.SetLevel(2);
        resistance.SetPerLevel(3);
        resistance.SetBonusPerRank(50);

        var health = _stats.Health;
        health.SetMaximumDefault(100);
        health.SetMaxHealthPerLevel(10);
        health.SetLevel(5);
        health.SetBonusPerRank(20);
        health.SetHealthModifierFromHpFluct(10);
        health.SetHealthModifierFromHpPerk(0.1f);

        _stats.CatchResistance.SetDefaultAmount(40);
        _stats.CatchResistance.SetBonusPerRank(25);
        _stats.SetRank(3);

        Assert.Equal(30.1, resistance.Amount, 1e-4);
        // Rank 3 counts as two steps: 40 grows by 2 × 25 percent to 60. The health maximum agrees
        // with (100 + 5 × 10 + 2 × 20) × 1.2, where the two modifiers of a tenth are added before
        // multiplying.
        Assert.Equal((228, 60), (health.Maximum, _stats.CatchResistance.Amount));
        Assert.Equal(20, HardPointStatModel.CalculateBaseAmount(2, 10, 0.05f, 4, 1, 2, 10, 5));
    }

    [Fact]
    public void EachOwnerHasOneContribution()
    {
        var (armor, hat, coat, changes) = (_stats.Armor, new object(), new object(), 0);
        armor.AmountChanged += () => changes++;

        armor.SetIncrementFromEquip(hat, 9);
        armor.SetIncrementFromEquip(hat, 2);
        armor.SetIncrementFromEquip(hat, 2);
        armor.SetIncrementFromEquip(coat, 5);
        armor.ResetIncrementFromEquip(hat);
        armor.ResetIncrementFromEquip(hat);

        // A new value replaces the same owner's old one, so 5 from the coat is left. The events
        // come from 9, 2, the coat and the first reset; the repeated 2 and the second reset change
        // nothing.
        Assert.Equal((5, 4), (armor.Amount, changes));
    }

    [Fact]
    public void OnlyTheStrongestHindranceCountsAndWaterSetsALimit()
    {
        var speed = _stats.MoveSpeed;
        speed.SetDefaultAmount(5);
        speed.SetDragboxModifier(0.5);
        speed.SetStealthModifier(0.7);
        speed.SetSlowdownEffectModifier(0.8);
        speed.SetMoveSpeedPerkModifier(0.1);
        speed.SetRageEffectModifier(0.2);
        // The 0.4 is 0.5 × 0.8: the lower of the dragbox and stealth factors, times the slowdown.
        // The bonuses 0.1 and 0.2 are added to give 1.3.
        Assert.Equal(0.4 * 1.3 * 5, speed.Amount, 1e-9);

        speed.SetWaterPressureLimit(0.3);
        // The limit caps the hindrance factor before the bonuses: 0.3 × 1.3 × 5 = 1.95.
        Assert.Equal(1.95, speed.Amount, 1e-9);
    }

    [Fact]
    public void AnAuraThatComesAndGoesDoesNotDrainHealth()
    {
        var health = _stats.Health;
        health.SetMaximumDefault(100);
        health.Set(50);
        health.EnableCapAfterAllModifiersApplied();
        // Attached after Set(50), so it hears just the changes that follow from a new maximum.
        health.AmountChanged += (_, _) => Assert.True(health.IsUpdatingHealthMaximum);

        health.SetHealthModifierFromAuraHpPerk(0.5f);
        Assert.Equal(75, health.Amount);
        for (var i = 0; i < 100; i++)
        {
            health.SetHealthModifierFromAuraHpPerk(0.13f);
            health.ResetHealthModifierFromAuraHpPerk();
        }

        // Health keeps its share of the maximum, as 50 of 100 became 75 of 150. Losing a single
        // point to rounding in each of the hundred rounds would leave this range.
        Assert.InRange(health.Amount, 45, 55);
    }

    [Fact]
    public void HungerIsAnnouncedInWholePoints()
    {
        var (hunger, heard) = (_stats.PetHunger, new List<double>());
        hunger.Init(capacity: 6, eatingSpeed: 2);
        hunger.AmountChanged += (_, amount) => heard.Add(amount);

        foreach (var seconds in new[] { 4.5, 0.25, 0.5, 100 })
            hunger.Update(seconds, 1);

        // 4.75 is silent because it is still within the fourth point. The exact amount is
        // reported, and the last update stops at the capacity of 6.
        Assert.Equal([4.5, 5.25, 6], heard);
        Assert.True(hunger.IsHungry);
    }
}
