/*
 * Checks how status effects on a character start, share or refuse a slot, tick, and give back the
 * stats they changed. The constructor makes an arena with a dummy and records the damage of its
 * hits in _hits, so tick tests can compare whole sequences. Tests apply effects by id with a
 * callback that fills in the settings, then let time pass through StatusEffects.Update or through
 * the world's Advance. Fill supplies settings that suit many kinds at once.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Company;

namespace Murvel.Model.Tests.Characters;

public class StatusEffectTests
{
    private readonly TestWorld _test = Arena.Create();
    private readonly CharacterModel _dummy;
    private readonly List<int> _hits = [];

    public StatusEffectTests()
    {
        _dummy = _test.Dummy();
        _dummy.OnHit += hit => _hits.Add(hit.Damage);
    }

    private IEnumerable<StatusEffectTypeDescription> Types => _test.References.StatusEffectTypes.Values;

    /// <summary>
    /// Except leaves the factory keys that no content type uses, so a kind added to the factory
    /// fails here until the content has a type for it. The reverse is not checked.
    /// </summary>
    [Fact]
    public void TheContentHasATypeForEveryKind() =>
        Assert.Empty(StatusEffectFactory.Keys.Except(_test.References.StatusEffectTypes.Values.Select(type => type.Type)));

    [Fact]
    public void EveryEffectRunsOutAndLeavesNoTrace()
    {
        // One snapshot serves the whole loop, so a stat left changed by one type fails at that
        // type. The type id stands on both sides of the comparison merely to name the culprit in
        // the failure message.
        var before = _dummy.Snapshot();
        foreach (var type in Types)
        {
            var effect = _dummy.Apply(type.Id, 2, Fill);
            Assert.Contains(effect, _dummy.StatusEffects.Effects);
            _dummy.StatusEffects.ApplyEffectIncrements(effect);
            // Four seconds are twice the duration given above. The removal by type that follows
            // runs for each type, so it must also do no harm when no such effect is present.
            _dummy.StatusEffects.Update(4);
            _dummy.StatusEffects.RemoveStatusEffect<CatchSystemCatchStasisStatusEffect>();

            Assert.Equal((type.Id, 0, before), (type.Id, _dummy.StatusEffects.Count, _dummy.Snapshot()));
        }
    }

    [Fact]
    public void TheFirstOfLikeEffectsToEndResetsAValueButTakesOnlyItsOwnIncrement()
    {
        _dummy.Apply("slowdown", 5, effect => effect.Modifier = 0.5f);
        var root = (SlowdownStatusEffect)_dummy.Apply("perk_root", 1, effect => effect.Modifier = 1);
        _dummy.Apply("increase_damage", 5, effect => effect.Modifier = 0.5f);
        _dummy.Apply("brave", 1, effect => effect.Modifier = 0.25f);
        Assert.Equal((true, 1.75f), (root.IsRoot, _dummy.Stats.DmgModifier.Amount));

        // The root and "brave" end after one second, the other two have three seconds left. Ending
        // the root puts speed back to the full 5 although the slowdown still runs, whereas damage
        // loses just brave's 0.25 and goes from 1.75 to 1.5.
        _test.Advance(2);

        Assert.Equal((5.0, 1.0, 1.5f), (_dummy.Stats.MoveSpeed.Amount, _dummy.Stats.AttackSpeedModifier.Amount, _dummy.Stats.DmgModifier.Amount));
    }

    [Fact]
    public void ASlotRefusesReplacesOrShares()
    {
        // ToList applies the effects at once and in order; without it the lazy query would apply
        // them only when read, and again at each reading.
        var held = new[] { "stun", "stun", "silence", "silence", "health_regeneration", "health_regeneration" }
            .Select(id => _dummy.Apply(id, 5, Fill)).ToList();

        // The second stun is refused, the second silence replaces the first, and both
        // regenerations stay side by side. They are also what survives the clearing of
        // non-persistent effects.
        Assert.Equal([held[0], held[3], held[4], held[5]], _dummy.StatusEffects.Effects);
        _dummy.StatusEffects.ClearNonPersistentStatusEffects();
        Assert.Equal([held[4], held[5]], _dummy.StatusEffects.Effects);
    }

    [Theory]
    [InlineData("damage_over_time", 100, 0.1, "20 20 20 20 20")]
    [InlineData("damage_over_time", 7, 0.1, "1 1 1 2 2")]
    [InlineData("damage_over_time", 100, 3.2, "60 40")]
    [InlineData("damage_per_delay", 10, 2.5, "20 30")]
    public void DamageComesInTicksHoweverLongTheFrames(string type, int amount, double step, string ticks)
    {
        // For damage_over_time the amount is the total, and each tick takes the rest divided by
        // the ticks left, rounded down: 7/5, 6/4, 5/3, 4/2, 2/1 gives 1 1 1 2 2. For
        // damage_per_delay it is the damage of one tick. Ticks due in the same frame arrive as one
        // hit, so a step of 3.2 gives three ticks, then the last two: 60 and 40.
        _dummy.Apply(type, 5, effect => (effect.TickPeriod, effect.Amount) = (1, amount));
        _test.Advance(10, step);
        Assert.Equal(ticks, string.Join(' ', _hits));
    }

    [Theory]
    [InlineData(1 / 32.0)]
    [InlineData(0.25)]
    public void FireBurnsByItsPeriodAndThenSmolders(double step)
    {
        var fire = (FireDamageOverTimeStatusEffect)_dummy.Apply(
            "fire_damage_over_time", 4, effect =>
                (effect.TickPeriod, effect.Amount, effect.SecondaryTickPeriod, effect.SecondaryAmount) = (1, 10, 2, 3));

        // While a source is present the fire outlives its duration of 4, burning 10 each second
        // for five seconds. After Clear it lasts four more seconds with the secondary values, 3
        // every two seconds, hence two small hits. The list just needs some object, so the test
        // adds itself.
        fire.EffectSources.Add(this);
        _test.Advance(5, step);
        fire.EffectSources.Clear();
        _test.Advance(5, step);

        Assert.Equal([10, 10, 10, 10, 10, 3, 3], _hits);
        Assert.Equal(0, _dummy.StatusEffects.Count);
    }

    [Fact]
    public void HealingItemsTakeTurnsStrongestFirst()
    {
        _dummy.Stats.Health.Set(100);
        _dummy.HealRegen(30, 3);
        _dummy.HealRegen(300, 3);
        Assert.Equal(330, _dummy.StatusEffects.CalculateRemainingRegenAmountFromHealItem());

        _test.Advance(2.9);
        // 400 is the starting 100 plus the whole 300, so the 30 that was given first is still
        // waiting; it brings the total to 430 later.
        Assert.Equal(400, _dummy.Stats.Health.Amount);
        _test.Advance(5);
        Assert.Equal((430, false), (_dummy.Stats.Health.Amount, _dummy.StatusEffects.HasHealItemRegenEffect));
    }

    [Fact]
    public void APerksStacksGrowWithEachHitToTheirLimitAndSpread()
    {
        _test.Character.Perks.AddPersistantPerk(_test.References.Perks["perk_vulnerability_common"]);
        for (var i = 0; i < 7; i++)
            new WeaponHit(_test.Character, _test.References.Weapons["test_simple"], null, _test.World).HitTargetBehaviour(_dummy);
        // Adding the remainder rounds odd damage up to even, which forgives a point lost to
        // truncation. The first hit lands before there is a stack, then each stack adds 2 percent
        // until five are reached, so the sixth and seventh are equal.
        Assert.Equal([100, 102, 104, 106, 108, 110, 110], _hits.Select(hit => hit + hit % 2));

        var next = _test.Dummy();
        // If the effect were missing, the null-conditional call would skip the transfer and the
        // next assertion would fail. The full 10 percent moves to the new target.
        _dummy.StatusEffects.GetByType<StackingVulnerabilityStatusEffect>()?.Transfer(next);
        Assert.Equal(0.1, next.Stats.Vulnerability.Amount, 1e-6);
        Assert.Equal(next.InstanceId, _test.Character.Taunt.TaunterByVulnerabilityCharacterInstanceId);
    }

    [Fact]
    public void ATauntEndsWhenTheTaunterIsWoundedAndThenCoolsDown()
    {
        var pet = _test.GivePet("lizard_1").CharacterModel;
        pet.Perks.AddPersistantPerk(_test.References.Perks["perk_taunt"]);
        _dummy.Apply("taunt", 60, effect => (effect.Attacker, effect.Cooldown) = (pet, 10));
        Assert.False(_dummy.Taunt.IsPossibleToTauntByWeaponAttack(pet, out _));

        pet.States.Wounded.Activate();
        _dummy.StatusEffects.Update(0.1);
        Assert.Equal((0, 10), (_dummy.StatusEffects.Count, _dummy.Taunt.TauntCooldown));
        Assert.False(_dummy.Taunt.IsPossibleToTauntByWeaponAttack(pet, out _));
        // Moving the clock alone ends the cooldown, with no further Update: it is measured against
        // the world's time. Before that, the running taunt and then the cooldown each refuse a new
        // one.
        _test.Clock.Now += 10;
        Assert.True(_dummy.Taunt.IsPossibleToTauntByWeaponAttack(pet, out _));
    }

    [Fact]
    public void AWeaponsStacksHoldOnlyWhileItsWielderStandsAndFights()
    {
        _test.Wear("mur_weapon_melee_sword_4_common");
        _test.Duel(_test.Character, _test.Spawn("mur_npc_odo", Vector3.UnitZ * 1.5f), maxSeconds: 1.4);
        var stacks = _test.Character.StatusEffects.GetByType<WeaponStackingStatusEffect>();

        Assert.Equal(0.04, _test.Character.Weapon.DamageModifier.Amount, 1e-6);
        Assert.True(stacks?.IsStackValid());
        // A change of position is enough to make the collected stacks invalid.
        _test.Character.SyncPosition(Vector3.UnitX);
        Assert.False(stacks?.IsStackValid());
    }

    /// <summary>Gives every kind something to work with; the strength differs from type to type.</summary>
    private void Fill(StatusEffectSettings settings)
    {
        // Steps of 1/128 are exact in binary floating point, so adding a strength and taking it
        // away again can restore the old value without a rounding remainder that the snapshot
        // would show.
        var strength = _test.References.StatusEffectTypes.IndexOf(settings.TypeDescription.Id) / 128f + 0.25f;
        (settings.Modifier, settings.SecondaryModifier, settings.ThirdModifier, settings.FourthModifier) = (strength, 0.25f, 0.5f, 0.125f);
        (settings.TickPeriod, settings.SecondaryTickPeriod, settings.Amount) = (1, 1, 1);
        settings.Attacker = _test.Character;
        settings.Perk = _test.References.Perks["perk_stacking_damage_epic"];
        settings.WeaponDescription = _test.References.Weapons["mur_weapon_melee_sword_4_common"];
        settings.BuildingDefenceSlotDescription = _test.References.BuildingDefenceSlotDescriptions["gate"];
        settings.StatsBuildingGlobalDefenceBonusDescription =
            (StatsBuildingGlobalDefenceBonusDescription)_test.References.BuildingGlobalDefenceBonusDescriptions["torches"];
    }
}
