/*
 * Lets a bot play each loaded location and records how it went for each weapon. Visit puts a
 * weapon into the character's cell, Play adds the bot for a limited time and takes it away again,
 * and the record tells whether the character lived.
 */
using System.Collections;
using Murvel.Client.Places;
using Murvel.Model.Items;
using Murvel.Platform.Routines;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Plays each location in auto mode, with one weapon after the other.</summary>
[TypeKey<BenchmarkScenario>("max_bot")]
public sealed class MaxBotBenchmarkScenario(MaxBotBenchmarkScenarioDescription description) : LocationsBenchmarkScenario(description)
{
    protected override IEnumerator Visit(BattleController battle, string layout)
    {
        Recorder.Record("Location loaded", layout);
        // An empty list becomes a single null, so the bot still plays once, with the weapon in
        // hand.
        foreach (var weapon in description.Weapons.DefaultIfEmpty())
        {
            if (weapon is not null)
                Equip(battle, weapon);
            yield return Play(battle);
            Recorder.Record(battle.Player.Character.IsDead ? "Bot died" : "Bot played", weapon is null ? layout : $"{layout}, {weapon}");
            // A dead character can't try the remaining weapons, so the visit ends here and the
            // next location follows.
            if (battle.Player.Character.IsDead)
                yield break;
        }
    }

    private static void Equip(BattleController battle, string weapon)
    {
        var cell = battle.Player.Character.EquipCells.WeaponCell!;
        // The cell is emptied first, so that the new weapon doesn't meet the old one.
        if (cell.Stack is not null)
            cell.Remove();
        cell.Add(battle.World.References.InventoryStacks[weapon].CreateStack(battle.World));
    }

    private IEnumerator Play(BattleController battle)
    {
        var (bot, end) = (battle.Owner.Add<PlayerBot>(), battle.Stage.Time.RealNow + Math.Max(1, description.MaxDuration));
        // Looks twice a second, so play may last up to about half a second longer than the limit,
        // which is at least one second.
        while (battle.Stage.Time.RealNow < end && !battle.Player.Character.IsDead)
            yield return Wait.RealSeconds(0.5f);
        // Removed before the next weapon, or two bots would steer the same character.
        bot.DestroyNow();
    }
}
