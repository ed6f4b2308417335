/*
 * Checks the numbers behind a blow: how defences reduce it, how levels, elements, stealth and
 * speed change it, and what happens when it is dodged or reflected. Some tests call
 * BattleSystemFormulas directly with chosen inputs. The others go through Strike, which lands a
 * blow at once, without a swing or any passing of time, and then read the hit that the target
 * remembers.
 */
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Model.Tests.Characters;

public class DamageTests
{
    private readonly TestWorld _test = Arena.Create();

    private CharacterModel Player => _test.Character;

    [Fact]
    public void EachLayerOfDefenceWorksOnWhatTheLastLetThrough()
    {
        _test.Wear("mur_armor_body_4_common");
        var satellite = (DurabilityInventoryStack)_test.Wear("mur_armor_murvel_satellite_4_common");
        // The penetrating 7 is kept apart from the 1020 and passes the layers below unreduced.
        var resolution = new DamageResolution { AttackerDamage = 1020, AttackerPenetratingDamage = 7 };
        // The remarks give what is left of the 1020 after each layer, so moving a layer changes
        // the result. The satellite takes a flat 16, a negative absorb adds damage, and the
        // resistance of 200 lets a third of 300 through.
        var defences = new DamageVolumeParameters
        {
            TargetLocationTierDamageAbsorb = 0.2f, // 816
            SatelliteEquip = Player.Equip,
            SatelliteStack = satellite, // 800
            TargetElementResistanceStat = 0.5f, // 400
            TargetEquip = Player.Equip,
            DefModifier = 1, // The coat halves its half: 300
            TargetVulnerability = 1, // 600
            TargetStatsDamageAbsorb = 5, // Capped at three quarters: 150
            TargetStatsTypedAbsorb = -1, // 300
            TargetResistance = 200, // 100
            UseEquipDurability = true,
        };

        BattleSystemFormulas.CalculateDamageVolumeToTarget(ref resolution, defences, _test.World);

        // Penetrated is the 100 left plus the penetrating 7. Absorbed adds up as 204 + 16 + 400 +
        // 100 + 450 - 150 + 200; the 300 that vulnerability adds is not taken off, while the 150
        // from the negative absorb is.
        Assert.Equal((107, 1220), (resolution.DamagePenetrated, resolution.DamageAbsorbed));
        // Wear equals what each piece absorbed: 16 for the satellite, 100 for the coat.
        Assert.Equal([16, 100], resolution.StackCorruption?.Select(wear => wear.DurabilityDamage));
    }

    [Fact]
    public void ArmourAbsorbsNoMoreThanItsDurabilityPaysFor()
    {
        var coat = (DurabilityInventoryStack)_test.Wear("mur_armor_body_4_common");
        // Leaves a durability of 3, which pays for 3 of the 100 damage; the other 97 reach the
        // player and the coat breaks.
        coat.ChangeDurability(3 - coat.Durability);

        Strike(_test.Dummy(), Player);

        Assert.Equal((97, true), (Player.Lost(), coat.IsBroken));
    }

    [Theory]
    [InlineData(3, 1, 1.5)]
    [InlineData(0, 1, 1.5)]
    [InlineData(-1, 0.974, 1.45)]
    [InlineData(-5, 0.87, 1.25)]
    [InlineData(-9, 0.654, 1.05)]
    [InlineData(-19, 0.105, 0.55)]
    [InlineData(-29, 0.05, 0.05)]
    [InlineData(-40, 0.05, 0)]
    public void ALowerLevelCostsDamageAndExperience(int levelDiff, double damage, double experience)
    {
        // Being higher in level brings nothing extra. Damage falls to a floor of 0.05, whereas
        // experience loses 0.05 per level from 1.5 and reaches 0: at -9 it is 1.5 - 0.45 = 1.05.
        Assert.Equal(damage, BattleSystemFormulas.CalculateDamageLevelDiffModifier(levelDiff, playerProfile: true), 1e-5);
        // Without the player profile the level difference does not matter.
        Assert.Equal(1, BattleSystemFormulas.CalculateDamageLevelDiffModifier(levelDiff, playerProfile: false));
        Assert.Equal(experience, BattleSystemFormulas.CalculateExpWithLevelDiffModifier(levelDiff), 1e-5);
    }

    [Theory]
    [InlineData(-3, 0)]
    [InlineData(40, 400)]
    [InlineData(61, 840)]
    [InlineData(150, 3200)]
    public void LevelsAddEverMoreHealth(int level, int bonus) =>
        Assert.Equal(bonus, BattleSystemFormulas.CalculatePartialSumHealthBonus(level));

    [Theory]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    [InlineData(false, false, false)]
    public void ABlowFromHidingIsCriticalUnlessTheTargetIsAlert(bool sneaking, bool alert, bool critical)
    {
        var target = _test.Dummy();
        Player.States.Stealth.Set(sneaking);
        target.States.Agro.Set(alert);

        var hit = Strike(Player, target, "fist");

        Assert.Equal((critical, critical ? 16 : 9), (hit.IsCritical, hit.Damage));
    }

    [Fact]
    public void AnElementBeatsOnlyTheNextAndABorrowedFormBringsItsOwnNumbers()
    {
        var (earth, fire) = (_test.Spawn(Arena.Lizard), _test.References.Avatars.Values.First(avatar => avatar.Element?.Id == "fire"));
        // The strength is replaced by 100 so that the expected damage does not depend on which
        // fire avatar comes first.
        Player.SetFormCombatStats(MurvelFormCombatStats.FromAvatar(fire, 1) with { Strength = 100 });

        var (effective, plain) =
            (Strike(Player, earth, "murvel_brawler_fire"), Strike(Player, _test.Spawn(Arena.Lizard), "murvel_brawler_water"));

        // Adding the resisted part back gives the damage before the lizard's own resistance: 140,
        // or 1.5 times that, 210, when the element is effective.
        Assert.Equal((true, 210), (effective.IsEffective, effective.Damage + effective.ResistedAmount));
        Assert.Equal((false, 140), (plain.IsEffective, plain.Damage + plain.ResistedAmount));
    }

    [Fact]
    public void ADodgedHitBringsNoEffectsAndALandedOneCanComeBack()
    {
        var (nimble, prickly) = (_test.Dummy(), _test.Dummy());
        // A modifier of 2 is well above certainty, so the dodge does not depend on a roll.
        nimble.Stats.Evasion.SetModifierFromPerkEvasion(2);
        prickly.Apply("damage_reflection", 5, effect => effect.Modifier = 0.25f);

        Assert.True(Strike(Player, nimble, "test_torch").IsMiss);
        Strike(Player, prickly, "test_torch");

        Assert.Equal((0, 0), (nimble.Lost(), nimble.StatusEffects.Count));
        // The landed torch adds its burn and slowdown after the reflection that was already there.
        Assert.Equal(
            ["damage_reflection", "burn_damage_over_time", "slowdown"],
            prickly.StatusEffects.Effects.Select(effect => effect.TypeDescription.Id));
        // A quarter of the 100 comes back, and the player's last hit names the dummy as its
        // attacker.
        Assert.Equal((25, true, prickly), (Player.Lost(), Player.LastHit.IsReflect, Player.LastHit.Attacker));
    }

    [Fact]
    public void AFoeThatDiesOfItsOwnReflectedBlowPaysLikeAnyOther()
    {
        _test.SetStoryLevel(10);
        var foe = _test.Dummy();
        // Leaves 10 health, less than the 25 that the reflection sends back.
        foe.Stats.Health.Hit(Arena.DummyHealth - 10);
        Player.Apply("damage_reflection", 5, effect => effect.Modifier = 0.25f);
        bool isPaid = false;
        _test.Player.OnExpGained += (_, _) => isPaid = true;

        Strike(foe, Player);

        Assert.Equal((true, true), (foe.IsDead, isPaid));
    }

    [Fact]
    public void ASatelliteAddsItsPointsToTheRatingOfThePetAtThePlayersSide()
    {
        _test.EnterLocation();
        var pet = _test.GiveCompanion("lizard_1").CharacterModel;
        var (toKill, power) = (Rate(), BattleSystemFormulas.CalculateCombatPower(pet, _test.World));

        _test.Wear("mur_armor_murvel_satellite_4_common");

        // The same 16 points that the satellite takes off a blow are added to the damage needed to
        // kill the pet.
        Assert.Equal(toKill + 16, Rate());
        Assert.InRange(BattleSystemFormulas.CalculateCombatPower(pet, _test.World), power, power + 2);

        int Rate() => BattleSystemFormulas.CalculateDamageToKillForInspect(pet, _test.World, useCurrentHealthAmount: false);
    }

    [Fact]
    public void DexterityAndEffectsShortenASwing()
    {
        float Period() =>
            BattleSystemFormulas.CalculateAttackSpeed(Player.Weapon, _test.References.Weapons["test_simple"], null, _test.World).Period;

        // 0.5 up to the blow and 0.75 after it make 1.25, or 0.8 swings per unit of time.
        Assert.Equal(1.25f, Period());
        Player.Stats.Dexterity.SetIncrementFromCheats(1);
        Player.Apply("speedup", 5, effect => effect.Modifier = 1);
        // One point of dexterity raises the rate from 0.8 to 0.812, and the speedup of 1 doubles
        // it, so a swing takes about 0.616.
        Assert.Equal(1 / (0.812 * 2), Period(), 1e-5);
    }

    private HitParams Strike(CharacterModel attacker, CharacterModel target, string weapon = "test_simple")
    {
        // Goes straight to the hit, so range, walls and timing play no part and the result can be
        // read right away. A reflected blow is not in the returned value: look for it in the
        // attacker's LastHit.
        new WeaponHit(attacker, _test.References.Weapons[weapon], null, _test.World).HitTargetBehaviour(target);
        return target.LastHit;
    }
}
