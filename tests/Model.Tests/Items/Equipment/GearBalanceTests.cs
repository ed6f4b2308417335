/*
 * Guards the balance of the game's content: it puts weapons and armour of a tier on a bare
 * character and runs the battle formulas on them. Nothing is actually fought, so a failure points
 * to item or creature numbers, or to the formulas.
 */
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Model.Tests.Items;

/// <summary>The curves of gear against those of creatures, in the middle of each tier.</summary>
public class GearBalanceTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void EveryWeaponFellsAMurvelOfItsTierInSomeSecondsAndLastsForManyFights(int tier)
    {
        var test = TestWorld.EmptyHanded();
        // The levels are 10, 30, 50 and 70 for tiers 1 to 4.
        var (player, murvel) = (test.Character, test.Spawn("mur_avatar_murvel_01_lizard_1", level: 20 * tier - 10));
        foreach (var item in test.References.InventoryStacks.Values.Where(item => item.Tier == tier && item.Tags.Contains("weapon")))
        {
            var stack = (DurabilityInventoryStack)test.Wear(item.Id);
            // Built after `Wear`, because it reads the weapon the player now holds.
            var parameters = new CalculateDamageParameters(player.Weapon.Description, stack);
            double toKill = BattleSystemFormulas.CalculateDamageToKillForInspect(murvel, test.World, useCurrentHealthAmount: false);
            double seconds = toKill / BattleSystemFormulas.CalculateDpsForInspect(player, parameters, test.World);
            // Total damage over the weapon's life, taking one hit per point of durability, divided
            // by the damage one kill needs.
            double kills = stack.Durability * BattleSystemFormulas.CalculateAttackerDamageR2(player, parameters, test.World) / toKill;

            Assert.True(seconds is > 3 and < 16, $"{item.Id}: {seconds} s");
            Assert.True(kills > 25, $"{item.Id}: {kills} kills");
        }
    }

    [Theory]
    [InlineData(1, 0.2)]
    [InlineData(4, 0.5)]
    public void AFullSuitAbsorbsAFifthAtFirstAndHalfInTheEnd(int tier, double share)
    {
        var test = TestWorld.EmptyHanded();
        foreach (string piece in (string[])["hat", "body", "boots"])
            test.Wear($"mur_armor_{piece}_{tier}_common");

        Assert.Equal(share, BattleSystemFormulas.CalculateDamageAbsorb(test.Character, test.World), 0.03);
    }
}
