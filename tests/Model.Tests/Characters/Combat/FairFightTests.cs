using System.Numerics;
using Murvel.Model.Characters;

namespace Murvel.Model.Tests.Characters;

/// <summary>Holds the numbers of creatures and gear to one curve. The player stands still, without a pet, food or healing, and nobody is ever off guard.</summary>
public class FairFightTests
{
    private static readonly string[] Weapons = ["melee_sword", "melee_spear", "range_bow", "range_pistol", "range_rifle"];

    /// <summary>The middle of each tier, with the rank of what lives there.</summary>
    public static TheoryData<int, int, int> Tiers => new() { { 1, 10, 1 }, { 2, 30, 4 }, { 3, 50, 7 }, { 4, 70, 10 } };

    [Theory]
    [MemberData(nameof(Tiers))]
    public void EveryWeaponOfATierBeatsAnEqualInSeconds(int tier, int level, int rank)
    {
        var test = Outfit(tier, level);
        foreach (var weapon in Weapons)
        {
            test.Wear($"mur_weapon_{weapon}_{tier}_common");
            var (seconds, cost) = Fight(test, "mur_avatar_machine_tripod", level, rank);
            Assert.True(seconds is > 4 and < 18 && cost is > 0.1 and < 0.55, $"{weapon}: {seconds:F1} s for {cost:P0} of the health");
        }
    }

    [Theory]
    [MemberData(nameof(Tiers))]
    public void NoOrdinaryEnemyIsTrivialOrDeadly(int tier, int level, int rank)
    {
        var test = Outfit(tier, level);
        string[] enemies =
            ["machine_drone", "machine_crawler", "machine_sentry", "murvel_01_lizard_1", "murvel_03_lizard_3", "murvel_37_cat_1"];
        foreach (var enemy in enemies)
        {
            var (seconds, cost) = Fight(test, $"mur_avatar_{enemy}", level, rank);
            Assert.True(seconds is > 3 and < 18 && cost is > 0.05 and < 0.65, $"{enemy}: {seconds:F1} s for {cost:P0} of the health");
        }
    }

    /// <summary>Without the slams, which its behaviour tree adds in the scene. All blows of the first can be stepped away from.</summary>
    [Theory]
    [InlineData(1, 18, 4)]
    [InlineData(2, 38, 2)]
    [InlineData(3, 58, 2)]
    [InlineData(4, 80, 2)]
    public void ABossTakesDodgingAPetOrAFewTonics(int tier, int level, double most)
    {
        var (seconds, cost) = Fight(Outfit(tier, level), $"mur_avatar_boss_{tier}", level, rank: 1);
        Assert.True(seconds is > 20 and < 60 && cost > 0.6 && cost < most, $"{seconds:F1} s for {cost:P0} of the health");
    }

    [Fact]
    public void BareHandsAreEnoughForTheFirstMurvel()
    {
        var (_, cost) = Fight(TestWorld.EmptyHanded(), "mur_avatar_murvel_01_lizard_1", 1, 1);
        Assert.InRange(cost, 0.3, 0.9);
    }

    private static TestWorld Outfit(int tier, int level)
    {
        var test = TestWorld.EmptyHanded();
        test.Player.SetLevel(level);
        foreach (var item in new[] { "armor_hat", "armor_body", "armor_boots", "weapon_melee_sword" })
            test.Wear($"mur_{item}_{tier}_common");
        return test;
    }

    /// <summary>Fights to the enemy's death, however many of the player's health bars that takes.</summary>
    private static (double Seconds, double Cost) Fight(TestWorld test, string avatarId, int level, int rank)
    {
        var (health, taken) = (test.Character.Stats.Health, 0);
        void Tally(HitParams hit)
        {
            taken += hit.Damage;
            health.FullHeal(notify: false);
        }

        health.FullHeal(notify: false);
        test.Character.States.AttackPressed.Activate();
        test.Character.OnHit += Tally;
        var seconds = test.Duel(test.Character, test.Spawn(avatarId, test.Character.Position + Vector3.UnitZ, level, rank));
        test.Character.OnHit -= Tally;
        test.Character.Actions.Clear();
        return (seconds, (double)taken / health.Maximum);
    }
}
