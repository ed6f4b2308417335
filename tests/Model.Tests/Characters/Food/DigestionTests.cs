/*
 * Follows food from the bite to hunger: which slot it takes, what it adds to the stats, how fast
 * it is used up and what a save keeps. Most tests feed the character through `Eat`, let time pass
 * with `Advance` or `Reload`, and then read the slots or the stats. First tastes are a separate
 * matter: they belong to the player and not to the slots, and they last.
 */
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Characters;

public class DigestionTests
{
    private const string Meat = "mur_consumable_secondary_meat_1";
    private const string Egg = "mur_consumable_secondary_egg_1";
    private const string Stew = "mur_consumable_secondary_stew_2";
    private const string Compote = "mur_consumable_secondary_compote_1";

    private readonly TestWorld _test = TestWorld.EmptyHanded();

    private DigestionModel Digestion => _test.Character.Digestion;
    private StatsModel Stats => _test.Character.Stats;

    [Fact]
    public void AMealDigestsFadesAndEndsInHungerAcrossReloads()
    {
        _test.Player.SetLevel(14);
        var (health, strength) = (Stats.Health.Maximum, Stats.Strength.Amount);

        // Each state is checked twice, the second time after a reload with no time away. A bonus
        // that was saved into the stats and then added again would show in that second round.
        void Expect(double secondsAway, int healthBonus, int strengthBonus, bool hungry)
        {
            for (var reloads = 0; reloads < 2; reloads++)
            {
                _test.Reload(reloads == 0 ? secondsAway : 0);
                Digestion.Update();
                Assert.Equal((health + healthBonus, strength + strengthBonus), (Stats.Health.Maximum, Stats.Strength.Amount));
                Assert.Equal((hungry, hungry ? 0.9f : 1), (Digestion.Hunger?.IsActive, Digestion.DamageModifier));
                Assert.Equal(hungry ? 80 : 100, _test.Character.CalculateAppliedHeal(100));
            }
        }

        Eat(Meat);
        Expect(300, 30, 3, hungry: false);
        // The seconds add up over the calls. Meat lasts 600 s, so after 300 + 294 only 6 are left
        // and the bonus has faded to half: 15 of 30 health, and 1.5 strength cut down to 1. At 940
        // s the bonus is gone but hunger has not begun; at 1800 s it has.
        Expect(294, 15, 1, hungry: false);
        Expect(346, 0, 0, hungry: false);
        Expect(860, 0, 0, hungry: true);
        Eat(Meat);
        Assert.False(Digestion.Hunger?.IsActive);
        Expect(0, 30, 3, hungry: false);
    }

    [Fact]
    public void AFoodTakesItsOwnSlotThenAnEmptyOneThenTheOldest()
    {
        foreach (var food in new[] { Stew, Meat, Compote, Stew })
        {
            Eat(food);
            _test.Advance(5);
        }

        Assert.Equal([Stew, Meat, Compote], Digestion.Slots.Select(slot => slot.CurrentStack?.Id));
        Assert.Equal(new FoodBonusAmount("health", 90, 2), Digestion.GetCurrentBonusAmounts(false, "view")[0]);
        Assert.False(Digestion.CanConsumeToSlot(_test.Item(Meat), Digestion.Slots[0]));
        Assert.True(Digestion.IsSlotFoodBetter(_test.Item(Egg), Digestion.Slots[0]));
        // The second stew went back to slot 0 and renewed it, so it is 5 s old, the compote 10 and
        // the meat 15. The egg has no slot of its own and none is empty, so it gets the meat's.
        Assert.Same(Digestion.Slots[1], Digestion.SelectSlotForFood(_test.Item(Egg)));
    }

    /// <summary>
    /// Both start with 600 s, and 100 s pass. At 8 degrees each loses 100. At -10 the food goes
    /// twice as fast and loses 200, and at 13 the drink loses 150.
    /// </summary>
    [Theory]
    [InlineData(-10, 400, 500)]
    [InlineData(13, 500, 450)]
    [InlineData(8, 500, 500)]
    public void ColdUsesUpFoodAndHeatDrinks(float temperature, int foodLeft, int drinkLeft)
    {
        Eat(Meat);
        Eat(Compote);
        Digestion.ApplyBonuses();
        Digestion.SetLocation(temperature);

        _test.Advance(100, step: 1);

        // The drink is in slot 2 although slot 1 is still empty.
        Assert.Equal((foodLeft, drinkLeft), (Digestion.Slots[0].GetRemainingTime(), Digestion.Slots[2].GetRemainingTime()));
    }

    [Fact]
    public void AHealthBonusLostAtDeathStaysLostAfterASave()
    {
        // Taken before the meal, so a load that gave the meat's bonus back to the dead character
        // would show as a higher maximum.
        var health = Stats.Health.Maximum;
        Eat(Meat);
        _test.Advance(1);

        Stats.Health.Kill();
        _test.Reload();

        Assert.Equal(health, Stats.Health.Maximum);
    }

    [Fact]
    public void AFirstTasteIsRewardedOnceAndForGood()
    {
        var (strength, taste) = (Stats.Strength.Amount, _test.Item(Meat).FoodPermanentBonusDescription!);
        var (bonuses, received) = (_test.Player.Cooking.FoodPermanentBonuses, 0);
        bonuses.PermanentBonusReceived += _ => received++;

        bonuses.OnFoodConsumed(taste);
        bonuses.OnFoodConsumed(taste);
        // A record whose id the content doesn't know must be passed over on loading, so the count
        // below stays 1.
        _test.Profile.Player.CookingData.FoodPermanentBonuses.Records["gone"] = new FoodPermanetntBonusData { Ts = 1 };
        _test.Reload();

        // Read again from the player, because the variable still holds the model from before the
        // reload.
        bonuses = _test.Player.Cooking.FoodPermanentBonuses;
        Assert.Equal((1, strength + 1, 1), (received, Stats.Strength.Amount, bonuses.BonusesCount()));
        Assert.Equal([taste], bonuses.GetNotNotifiedBonuses());
    }

    [Fact]
    public void AFirstTasteIsThePlayersWhoeverEats()
    {
        // Someone else eats from their own inventory. Their stack is used up, yet the taste is
        // counted for the player.
        var stranger = _test.Spawn("mur_npc_odo");
        stranger.Inventories.Add(_test.Item(Meat).CreateStack(_test.World));
        var cell = stranger.Inventories.Cells.First(static cell => cell.Stack is not null);

        new ItemUse(stranger, stranger.Inventories, cell, cell.Stack!).Eat(slot: null, _test.World);

        Assert.Equal((true, 1), (cell.IsEmpty(), _test.Player.Cooking.FoodPermanentBonuses.BonusesCount()));
    }

    [Fact]
    public void EveryBonusRaisesAStatAndEveryLevelHasItsDebuffs()
    {
        // A bonus type in the content for which the factory gives null fails here, before anyone
        // eats such a food.
        Assert.All(
            _test.References.FoodTemporaryBonuses.Values,
            bonus => Assert.NotNull(FoodTemporaryBonusModelFactory.Create(bonus.Type, _test.Character)));
        Assert.All(_test.References.Cooking.Debuffs.Values, debuff => debuff.Validate());
    }

    /// <summary>
    /// Goes straight to the digestion, so no stack is needed or used up.
    /// </summary>
    private void Eat(string id) => Digestion.OnFoodConsumed(_test.Item(id));
}
