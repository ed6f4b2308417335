/*
 * Lets an outfitted player fight enemies whose damage reflection comes and goes, and watches the
 * hits that come back. The condition given to `Until` does two jobs: it steers the player through
 * `Footwork` and says when to stop. One test sorts the reflected hits by the spell of spikes they
 * fell in, the other checks which lessons are recorded.
 */
using System.Globalization;
using System.Numerics;
using Murvel.Model.Characters;

namespace Murvel.Client.Tests.Characters;

/// <summary>Fights against those who turn blows back, with the attack key held down all the time.</summary>
public sealed class SpikesTests
{
    [Theory]
    [InlineData(2, 22, "machine_crawler")]
    [InlineData(3, 42, "murvel_46_stone_1")]
    public void SpikesPrickOnceEachTimeTheyAreOut(int tier, int level, string enemyId)
    {
        using var play = Outfitted(tier, level);
        // `pricks` holds one list per spell of spikes, with the share of full health that each
        // reflected hit cost.
        var (health, feet, pricks, isOut) = (play.Character.Stats.Health, new Footwork(play), new List<List<double>>(), false);
        play.Character.OnHit += Tally;
        for (var fight = 0; fight < 3; fight++)
        {
            health.FullHeal(notify: false);
            var enemy = play.Spawn($"mur_avatar_{enemyId}", new Vector3(5, 0, 0), level).Model;
            play.Until(() => Hold(enemy), 60, enemyId);
            feet.LetGo();
        }

        var lost = string.Join("; ", pricks.Select(spell => string.Join(" + ", spell.Select(part => part.ToString("P0", CultureInfo.InvariantCulture)))));
        // Three fights must show at least four spells and at least one prick. No spell may prick
        // twice or cost 30 percent of health or more; if one does, the message lists them all.
        Assert.True(pricks.Count > 3 && pricks.Exists(spell => spell.Count > 0) && pricks.TrueForAll(spell => spell.Count <= 1 && spell.Sum() < 0.3), lost);

        bool Hold(CharacterModel enemy)
        {
            // A new list is begun only when the spikes come out, not while they stay out. `Tally`
            // adds to the last list, so a spell must be noted here before its first prick.
            var isThorny = enemy.Stats.DamageReflection.Amount > 0;
            if (isThorny && !isOut)
                pricks.Add([]);
            isOut = isThorny;
            feet.Hold(enemy);
            return enemy.IsDead;
        }

        void Tally(HitParams hit)
        {
            // Healed at once, a prick would go unnoticed, and the spikes would stay out.
            if (hit.IsReflect)
                pricks[^1].Add((double)hit.Damage / health.Maximum);
            else if (health.Percent < 0.5)
                health.FullHeal(notify: false);
        }
    }

    [Fact]
    public void WhoeverHasHeardAllAboutSpikesIsNotToldOfRedGroundInstead()
    {
        using var play = Outfitted(tier: 2, level: 22);
        var (lessons, feet, pricks) = (play.World.BehaviourScenarioStates.GetOrCreateState("fights").Bool, new Footwork(play), 0);
        // Both lessons are marked as known before the enemy appears, so the fight can't teach
        // them.
        lessons["knows_pricked"] = lessons["knows_spikes"] = true;
        play.Character.OnHit += hit => pricks += hit.IsReflect ? 1 : 0;
        var enemy = play.Spawn("mur_avatar_machine_crawler", new Vector3(5, 0, 0), level: 22).Model;
        play.Until(
            () =>
            {
                // Half beaten, it would stamp.
                if (enemy.Stats.Health.Percent < 0.7)
                    enemy.Stats.Health.FullHeal(notify: false);
                feet.Hold(enemy);
                return pricks > 1;
            },
            60);
        // Gives a lesson that comes late the time to show up before its absence is checked.
        play.Pass(3);
        Assert.DoesNotContain("knows_struck_1", lessons.Keys);
    }

    private static PlaySession Outfitted(int tier, int level) => PlaySession.AtHome(test =>
    {
        test.Player.SetLevel(level);
        // The tier is part of the item id: tier 2 gives `mur_armor_hat_2_common`, for example.
        foreach (var item in new[] { "armor_hat", "armor_body", "armor_boots", "weapon_melee_sword" })
            test.Wear($"mur_{item}_{tier}_common");
    }).InTheOpen();
}
