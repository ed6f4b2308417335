/*
 * Opens the windows of clan raids. The replay visit chooses buildings from the game's data, has
 * RaidFilm turn them into a recording, and hands the text to the replay window under the id that
 * the recording carries.
 */
using Murvel.Client.Company;
using Murvel.Model.Company;

namespace Murvel.Playing.Visits;

/// <summary>The raids of clans.</summary>
internal static class RaidVisits
{
    [Visit("clan_pvp_replay")]
    private static void Replay(PlaySession play)
    {
        var buildings = play.References.Buildings.Values.Where(static building => building is ClanBuildingDescription || building.Root);
        // True sorts above false, so clan buildings come first and root buildings fill what is
        // left of the six places.
        var film = RaidFilm.Make(buildings.OrderByDescending(static building => building is ClanBuildingDescription).Take(6).Select(static building => building.Id));
        play.Open(new ClanPvPReplayDialogContext(RaidFilm.AssaultId, film));
        // Lets the replay run on past its opening. Read as seconds, 7.5 lies between the film's
        // stamps at 6 and 8.
        play.Pass(7.5);
    }

    [Visit("clan_pvp_informer")]
    private static void Informer(PlaySession play) => play.Game.DialogsManager.Get<ClanPvPInformerDialogController>()!.Show();

    [Visit("clan_pvp_challenge")]
    private static void Challenge(PlaySession play) => play.Game.DialogsManager.Get<ClanPvPChallengeDialog>()!.Show();
}
