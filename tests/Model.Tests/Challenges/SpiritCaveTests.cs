/*
 * Checks a spirit cave run from its start to its end, and the abilities learned on the way. A room
 * follows a fixed order: an ability is rolled and learned, the altar activated, the mob waves
 * spawned and the room completed. Learn and ClearRoom shorten these steps. The effects of
 * abilities are read from the Modifiers, which must be neutral again once the run is over.
 */
using Murvel.Model.Challenges;

namespace Murvel.Model.Tests.Challenges;

public sealed class SpiritCaveTests
{
    /// <summary>The kinds for shotguns, with numbers of their own.</summary>
    private const string Shotguns = """
        {
          "weapons": { "blunderbuss": {
            "tags": ["ranged", "shotgun"], "speed_modifier": 1, "hit_states": { "type": "serial", "states_count": [0] },
            "attack_action": { "type": "cone", "radius": 4, "angle": 40 } } },
          "spirit_cave_abilities": {
            "shotgun": {
              "type": "shotgun", "max_level": 2, "shotgun_additional_max_damage": 0.5, "shotgun_radius_modifier": 0.5,
              "upgraded_shotgun_damage_modifier": 0.25
            },
            "fire_shotgun": { "type": "fire_shotgun", "damage_modifier": 0.1, "duration": 3, "period": 1 },
            "double_shot": { "type": "double_shot", "attack_override": { "type": "double_cone", "radius": 4, "angle": 40 } }
          }
        }
        """;

    /// <summary>
    /// Not readonly, since the test of the shotguns puts a world with its own kinds here.
    /// </summary>
    private TestWorld _test = new();

    /// <summary>
    /// Looked up at each use, so that after a reload no test goes on with the model from before it.
    /// </summary>
    private SpiritCaveModel Cave => _test.Player.SpiritCaveModel;

    private SpiritCaveModifiers Modifiers => Cave.Abilities.Modifiers;

    [Fact]
    public void ARunWithItsOffersGoesOnAfterEveryRestart()
    {
        Cave.Activate();
        int choices = 0;
        while (Cave.IsActive)
        {
            var offer = Cave.Abilities.Roll();
            Assert.True(offer.Count >= 3 && offer.Distinct().Count() == offer.Count);
            _test.Reload();
            // The offer is saved: a restart must not be a way to roll a better one. It is gone as
            // soon as one of its abilities is learned.
            Assert.Equal(offer, Cave.Abilities.Roll());
            Cave.Abilities.Learn(offer[0], _test.Clock.Now);
            Assert.Empty(Cave.Abilities.Roll());

            Cave.ActivateAltar();
            Cave.SetMobWaveSpawned();
            // This restart falls in the middle of a room, with one wave already out. The point
            // spent is kept, and ClearRoom activates the altar once more and plays the room
            // through.
            _test.Reload(10);
            Assert.Equal(++choices, Cave.Abilities.SpentPoints);
            Assert.True(Cave.CheckAltarActive(choices));
            ClearRoom();
        }

        Assert.Equal((5, true, 0, 550), (choices, Cave.IsComplete, Cave.Abilities.SpentPoints, Cave.GetCooldown()));
        Cave.ResetCooldown();
        Assert.Equal(0, Cave.GetCooldown());
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    [InlineData(4, true)]
    public void FallingInTheOptionalTailOfTheLastRoomStillWins(int wavesOut, bool wins)
    {
        // In room 5 the third wave is the border: a fall after two cancels the run, a fall after
        // three or four completes it. CancelRoom then comes too late to end the run a second time,
        // so the two events together fire once.
        Cave.Activate();
        Cave.CheatSetRoomNumber(5);
        Cave.ActivateAltar();
        for (int i = 0; i < wavesOut; i++)
            Cave.SetMobWaveSpawned();

        int endings = 0;
        Cave.OnFinish += () => endings++;
        Cave.OnCancel += () => endings++;
        Cave.HandleDeathDuringChallenge();
        Cave.CancelRoom();
        Assert.Equal((wins, !wins, 1), (Cave.IsComplete, Cave.IsCanceled, endings));
    }

    [Fact]
    public void ARevivalSavesTheRunOnce()
    {
        Cave.Activate();
        Learn("revive");
        Cave.HandleDeathDuringChallenge();
        // The run survives the death because the revival is used before anything else happens. Its
        // protection has worn off after 4.5 seconds, and the next death is final.
        Cave.Abilities.Get<ReviveSpiritCaveAbilityModel>()!.Use(_test.Clock.Now);
        Assert.True(Cave.IsActive && Modifiers.IsInvulnerable());
        _test.Advance(4.5);
        Assert.False(Modifiers.IsInvulnerable());
        Cave.HandleDeathDuringChallenge();
        Assert.True(Cave.IsCanceled);
    }

    [Fact]
    public void AnAbilityIsOfferedOnceWhatItNeedsIsMasteredAndUntilItIs()
    {
        Cave.Activate();
        Assert.Equal((true, false, false), (IsOffered("archer"), IsOffered("tnt_archer"), IsOffered("summon")));
        Learn("archer", "archer");
        // Two levels of archer master it, so it is no longer offered, but that alone doesn't open
        // tnt_archer. The lesson in hunter_traps and the higher division are both in place before
        // the second look.
        Assert.False(IsOffered("tnt_archer"));
        Learn("hunter_traps");
        Cave.CheatSetDivision(2);
        Assert.Equal((false, true, true), (IsOffered("archer"), IsOffered("tnt_archer"), IsOffered("summon")));

        bool IsOffered(string id) => Cave.Abilities.CheckAbilityAvailableToLearn(_test.References.SpiritCaveAbilities[id], ["main"]);
    }

    [Fact]
    public void AbilitiesChangeOnlyTheirOwnWeaponsAndEndWithTheRun()
    {
        var weapons = _test.References.Weapons;
        var (sword, bow, pistol) =
            (weapons["mur_weapon_melee_sword_1_common"], weapons["mur_weapon_range_bow_1_common"],
                weapons["mur_weapon_range_pistol_1_common"]);
        var stun = _test.References.StatusEffectTypes["stun"];
        // Taken before the run, so that the last line can demand the very same object back and not
        // merely an equal one.
        var punch = _test.Character.Weapon.Description.AttackActionDescription;
        Cave.Activate();
        Learn("spirit_weapon", "spirit_weapon", "archer", "critical_shot", "cold_shot", "cold_shot", "status_effect_immunity");
        // The pistol stays at 1 while sword and bow change; below, the critical chance goes to the
        // pistol and passes the bow by.
        Assert.Equal(
            (1.4f, 0.75f, 1f), (Modifiers.GetDamageModifier(sword), Modifiers.GetDamageModifier(bow), Modifiers.GetDamageModifier(pistol)));
        Assert.Equal((1, 0), (Modifiers.GetCriticalChanceIncrement(pistol), Modifiers.GetCriticalChanceIncrement(bow)));
        Assert.Equal((20, true), (Modifiers.GetPenetratingDamage(), Modifiers.CheckStatusEffectImmunity(stun)));
        Assert.Equal("cone", Cave.Abilities.AttackActionResolver.ModifyAttackActionType(punch).Type);

        // Entering a location ends the run, and the learned abilities must lose their effect with
        // it.
        _test.EnterLocation();
        Assert.False(Cave.IsActive);
        Assert.Equal((1, 0, false),
            (Modifiers.GetDamageModifier(sword), Modifiers.GetPenetratingDamage(), Modifiers.CheckStatusEffectImmunity(stun)));
        Assert.Same(punch, Cave.Abilities.AttackActionResolver.ModifyAttackActionType(punch));
    }

    [Fact]
    public void TheKindsForShotgunsWidenDoubleAndBurn()
    {
        _test = new TestWorld(Shotguns);
        var weapon = _test.References.Weapons["blunderbuss"];
        var target = _test.Spawn("mur_avatar_machine_crawler");
        Cave.Activate();
        Learn("shotgun", "shotgun", "fire_shotgun", "double_shot");

        var (radius, angle, budget) = (4f, 40f, 1f);
        // The modifiers change the variables in place. Half is added to the radius, the angle and
        // the budget: 4 becomes 6, 40 becomes 60 and 1 becomes 1.5. The second level of the
        // shotgun adds 0.25 to the damage modifier, which gives 1.25.
        Modifiers.TryModifyConeAttack(weapon, ref radius, ref angle);
        Modifiers.TryModifyMaxDamage(weapon, ref budget);
        Assert.Equal((6, 60, 1.5f, 1.25f), (radius, angle, budget, Modifiers.GetDamageModifier(weapon)));
        Assert.Equal("double_cone", Cave.Abilities.Get<DoubleShotSpiritCaveAbilityModel>()?.TryOverrideAttackActionType(weapon)?.Type);

        // No blow is struck, so lost health can come from the burning alone. Four seconds outlast
        // its duration of 3.
        Modifiers.ApplyStatusEffects(target, weapon);
        _test.Advance(4);
        Assert.True(target.Stats.Health.Amount < target.Stats.Health.Maximum);
    }

    [Fact]
    public void EveryTextShowsItsNumbers()
    {
        Cave.Activate();
        foreach (var ability in _test.References.SpiritCaveAbilities.Values)
        {
            // The pattern rejects an empty text, a placeholder left open and a zero that stands as
            // a word of its own. "10" passes, while "0" fails and so does "0.5", as the point ends
            // the word.
            for (int level = 1; level <= ability.MaxLevel; level++)
                Assert.Matches(@"^(?!.*(\{|\b0\b)).+", ability.GetDescriptionText(level, _test.World));
            Assert.DoesNotContain("{", ability.GetShortUpgradedDescriptionText(2, _test.World));
        }
    }

    private void Learn(params string[] ids)
    {
        foreach (string id in ids)
            Cave.Abilities.Learn(_test.References.SpiritCaveAbilities[id], _test.Clock.Now);
    }

    private void ClearRoom()
    {
        Cave.ActivateAltar();
        Assert.NotEmpty(Cave.CurrentRoomMobWaves);
        // The room can be completed once its waves are out; the check above makes sure that it has
        // some.
        while (!Cave.IsRoomSpawned())
            Cave.SetMobWaveSpawned();
        Cave.CompleteRoom();
    }
}
