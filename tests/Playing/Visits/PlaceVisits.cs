/*
 * Puts a play session into the state that a raid or spirit cave window needs, then shows that
 * window. The two raid results share ShowResult, and the two lost caves share LoseRun. Both
 * helpers write into the player's own models, so the state has to be in place before Show is
 * called.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Pools;

namespace Murvel.Playing.Visits;

/// <summary>Raids on the home, and the spirit cave.</summary>
internal static class PlaceVisits
{
    private static void Show<T>(this PlaySession play) where T : DialogController => play.Game.DialogsManager.Get<T>()!.Show();

    [Visit("invasion_start")]
    private static void Announcement(PlaySession play) => play.Show<InvasionStartDialog>();

    [Visit("invasion_complete.victory")]
    private static void Victory(PlaySession play) => ShowResult(play, escaped: 0);

    [Visit("invasion_complete.robbed")]
    private static void Robbed(PlaySession play) => ShowResult(play, escaped: 2);

    [Visit("spirit_cave_ability_choice")]
    private static void Choice(PlaySession play)
    {
        var cave = play.Player.SpiritCaveModel;
        // The reset clears the model before a new run is started. The room number and the
        // abilities wait until the model reports itself active.
        cave.Reset();
        play.Game.LadderManager.SpiritCaveLadderManager.TryStartSpiritCave();
        play.Until(() => cave.IsActive);
        cave.CheatSetRoomNumber(3);
        foreach (var id in (string[])["thunder", "stat_strength"])
            cave.Abilities.Learn(play.References.SpiritCaveAbilities[id], play.Game.TsNow.Now);
        play.Show<SpiritCaveAbilityChoiceDialog>();
        play.Pass(1);
    }

    [Visit("spirit_cave_cooldown")]
    private static void Cooldown(PlaySession play) => LoseRun(play).Show<SpiritCaveCooldownDialog>();

    [Visit("spirit_cave_fail")]
    private static void Fail(PlaySession play) => LoseRun(play).Show<SpiritCaveFailDialog>();

    /// <summary>
    /// Activates a run and cancels it at once, then returns the session so that the caller can
    /// chain Show onto it.
    /// </summary>
    private static PlaySession LoseRun(PlaySession play)
    {
        play.Player.SpiritCaveModel.Activate();
        play.Player.SpiritCaveModel.Cancel();
        return play;
    }

    private static void ShowResult(PlaySession play, int escaped)
    {
        var statistics = play.Player.Invasion.StatisticsModel;
        statistics.Clear();
        statistics.SetAttackersAverageLevel(24);
        foreach (var (index, attacker) in play.Battle.Location.Characters.GetValues().Take(4).Index())
        {
            statistics.RegisterAttacker(attacker, 2);
            // Indexes 0 to 3 steal wood 1, 2, 3 and again 1, in amounts of 20, 21, 22 and 23.
            statistics.RegisterSteal(attacker, play.References.InventoryStacks[$"mur_resourse_primary_wood_{index % 3 + 1}"], 20 + index);
            // The first attackers in order are the ones that live: with escaped at 2, indexes 0
            // and 1 live while 2 and 3 are dead, and with 0 all are dead. The lookup by instance
            // id needs the registration above.
            statistics.RegisteredAttackers[attacker.InstanceId].IsDead = index >= escaped;
        }

        if (escaped > 0)
            statistics.RegisterWoundedPet("somebody");
        play.Show<InvasionCompleteDialog>();
    }
}
