/*
 * Builds a test world on top of extra content whose round numbers make the outcome of a fight easy
 * to work out by hand. Create loads the design, Dummy places targets in it, and Swing arms the
 * player and starts an attack that then plays out as the test advances the clock. Apply puts a
 * status effect on a character directly, without an attack. Lost and Snapshot read the result: the
 * first gives the health that is missing, the second a text to compare before and after.
 */
using System.Numerics;
using System.Text;
using Murvel.Model.Characters;

namespace Murvel.Model.Tests.Characters;

/// <summary>A training ground: dummies that have no defences, and a weapon of each kind that deals 100 after half a second.</summary>
internal static class Arena
{
    public const string Lizard = "mur_avatar_murvel_01_lizard_1";
    public const string Tripod = "mur_avatar_machine_tripod";
    /// <summary>
    /// Has to equal max_health of the dummy in the design below, since tests compute from it how
    /// much health to leave.
    /// </summary>
    public const int DummyHealth = 1000;

    /// <summary>
    /// The $for block yields one weapon per entry of w, named "test_" plus its id, so Swing("cone")
    /// finds "test_cone". They share damage 100, range 5 and a swing of 0.5 before the blow and
    /// 0.75 after it. Budget, combo and stats come from the entry and are given by only a few. A
    /// budget of 2.5 limits a swing to 2.5 times the damage, so three targets in reach take 100,
    /// 100 and 50. Changing a shared number changes the expected results in the attack and damage
    /// tests.
    /// </summary>
    private const string Design = """
        {
          "avatars": {
            "dummy": {
              "avatar_view_id": "mur_avatar_machine_tripod", "behaviour_relation_id": "machine", "max_health": 1000, "experience": 3,
              "stats": { "attack_speed_modifier": 1, "move_speed": 5, "skill_point": 10 }, "movement": { "mass": 1 },
              "mob_relation_cost": 2, "mob_relation_cost_per_level": 1,
              "weapon_1": { "weapon_id": "test_simple" }, "charge_attacks": ["test_charged"]
            }
          },
          "building_defence_slots": {
            "gate": {
              "type": "melee", "behaviour_id": "null",
              "stats": {
                "health_modifier_after_increment": 0.5, "view_range_modifier": 2, "attack_range_modifier": 1, "move_speed_modifier": 0.25
              }
            }
          },
          "building_global_defence_bonuses": { "torches": { "type": "stats", "stats": { "view_range_night_modifier": 3 } } },
          "attacks": { "test_charged": { "weapon_id": "test_simple", "skill_point_cost": 6 } },
          "weapon_combo_attacks": {
            "test_burst": { "attack_damage_time": 0.5, "attack_ending_time": 0.5, "shots": 3, "shot_interval": 0.25 }
          },
          "weapons": {
            "test_${w.id}": {
              "$for": {
                "w": [
                  { "id": "simple", "action": { "type": "simple" } },
                  { "id": "cone", "action": { "type": "cone", "radius": 5, "angle": 90 } },
                  { "id": "double_cone", "action": { "type": "double_cone", "radius": 5, "angle": 90, "delay": 0.4 } },
                  { "id": "line", "action": { "type": "line", "radius": 5, "width": 2 } },
                  { "id": "radius", "action": { "type": "radius", "radius": 2.5 } },
                  { "id": "blast", "action": { "type": "radius", "radius": 2.5, "center_at_target": true } },
                  { "id": "budget", "action": { "type": "cone", "radius": 5, "angle": 90 }, "budget": 2.5 },
                  { "id": "laser", "action": { "type": "laser" } },
                  { "id": "ricochet", "action": { "type": "ricochet", "ricochets_count": 9, "damage_modifier": 0.5,
                    "radius": 2.5, "ricochet_delay": 0.5 } },
                  { "id": "scenario", "action": { "type": "scenario", "projectile_scenarios": ["earth_bolt"] } },
                  { "id": "bow", "action": { "type": "bow", "min_charge_time": 0.5, "miss_overcharge_time": 1,
                    "runaway_range": 2, "survival_stretching_behaviour": true } },
                  { "id": "shove", "action": { "type": "simple", "knockback": 5, "stun_time": 1 } },
                  { "id": "burst", "action": { "type": "simple" }, "combo": ["test_burst"] },
                  { "id": "pulse", "action": { "type": "laser" }, "combo": ["test_burst"] },
                  { "id": "torch", "action": { "type": "simple" }, "stats": { "burn_dot_time": 4, "burn_dot_amount": 40,
                    "slow_time": 2, "slow_modifier": 0.5 } }
                ]
              },
              "damage": 100, "max_damage": "${w.budget}", "attack_range": 5,
              "attack_damage_time": 0.5, "attack_ending_time": 0.75, "speed_modifier": 1,
              "hit_states": { "type": "serial", "states_count": [0] }, "attack_action": "${w.action}",
              "combo_attacks": "${w.combo}", "stats": "${w.stats}"
            }
          }
        }
        """;

    /// <summary>
    /// The fixed default seed keeps random rolls the same from run to run.
    /// </summary>
    public static TestWorld Create(int seed = 1) => TestWorld.EmptyHanded(Design, seed);

    /// <summary>
    /// The default spot lies 2 ahead of a player at the origin, along +z, and so within the test
    /// weapons' range of 5. Spots are given on the ground plane, with the height left at 0.
    /// </summary>
    public static CharacterModel Dummy(this TestWorld test, float x = 0, float z = 2, int level = 1) =>
        test.Spawn("dummy", new Vector3(x, 0, z), level);

    /// <summary>
    /// Counts the damage taken rather than the health left, so an expected value reads as the sum
    /// of the hits: two blows of 100 give 200.
    /// </summary>
    public static int Lost(this CharacterModel character) => character.Stats.Health.DamagedHealth;

    /// <summary>Starts an attack of the player's with one of the test weapons, and with the button held.</summary>
    public static WeaponAttackAction Swing(this TestWorld test, string weapon, CharacterModel? target)
    {
        // The weapon has to be in place before the attack starts, because AttackTargetAction takes
        // no weapon and uses the one the player holds.
        test.Character.Weapon.Override(test.References.Weapons[$"test_{weapon}"]);
        // Nothing here lets go of the button: a laser goes on hitting while it is held, and a bow
        // shoots when the test deactivates this state.
        test.Character.States.AttackPressed.Activate();
        return test.Character.AttackTargetAction(test.Location, target);
    }

    public static StatusEffect Apply(
        this CharacterModel character, string typeId, double duration, Action<StatusEffectSettings>? fill = null)
    {
        var settings = new StatusEffectSettings { TypeDescription = character.References.StatusEffectTypes[typeId], Duration = duration };
        // Runs before the effect is applied, so the caller can add values such as Modifier to the
        // type and duration already set, or replace them.
        fill?.Invoke(settings);
        return character.StatusEffects.ApplyStatusEffect(settings);
    }

    /// <summary>Everything that effects and equipment may change for a while, in one comparable text.</summary>
    public static string Snapshot(this CharacterModel character)
    {
        var stats = character.Stats;
        var elements = character.References.Elements.Values;
        // Two snapshots are equal only if these values agree one by one, so a leftover modifier
        // shows up as a difference in the text. The elements and states are listed in the order of
        // their collections, which has to be the same in both snapshots. A new value that
        // equipment or effects can change belongs in this list, or the tests that look for
        // leftovers will not notice it.
        return string.Join(
            ' ',
            [
                stats.GetStatsStr(new StringBuilder()), stats.Health.Maximum, stats.MoveSpeed.Amount, stats.AttackSpeedModifier.Amount,
                stats.Damage.Amount, stats.DamageAbsorb.Amount, stats.DamageReflection.Amount, stats.Vulnerability.Amount,
                stats.Evasion.Amount,
                stats.CriticalChance.Amount, stats.CriticalDamage.Amount, stats.ElementEffectiveness.Amount,
                .. elements.Select(stats.ElementResistance.GetResistanceAmount),
                .. elements.Select(stats.ElementEffectiveness.GetModifierFromArmbandForPet),
                .. character.States.All.Select(state => state.Activated),
                character.Immortal.IsImmortal, character.IsCatchImmune, character.Drunk.IsActive, character.ModelScale,
                character.CombatDamageModifier, character.BehaviourRelation.Id, character.Weapon.Description.Id,
                character.Weapon.DamageModifier.Amount, character.IsSecondQuickCellEnabled, character.Inventories.CellsCount(),
            ]);
    }
}
