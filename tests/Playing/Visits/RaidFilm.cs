/*
 * Writes a short raid into a ReplayRecorder and returns the finished recording as text. The order
 * of records carries the story: raid data, buildings, the safe and two characters come first, then
 * the start, then actions split up by time records. At writes those time records, and its values
 * only rise, from 0 to 10000 milliseconds. Later records point to earlier ones by number, with Ann
 * as character 0, the guard as 1 and the safe as box 0.
 */
using System.Numerics;
using Murvel.Model.Company;
using Murvel.Shared.Data;
using Murvel.Shared.Replay;
using Murvel.Shared.Replay.Views;

namespace Murvel.Playing.Visits;

/// <summary>A raid of ten seconds, as a game would have recorded it: Ann beats a guard and carries a safe off.</summary>
public static class RaidFilm
{
    /// <summary>
    /// The same id goes into the raid data and into Finish, and the caller that opens the replay
    /// passes it along with the text.
    /// </summary>
    public const string AssaultId = "raid";

    /// <param name="between">Writes more records, after the attacker's spawn.</param>
    public static string Make(IEnumerable<string> buildings, Action<ReplayRecorder>? between = null)
    {
        var film = new ReplayRecorder(ReplayMeta.LatestFormat, 4096);
        film.AcquireNewAndWrite<AssaultReplayView>(view =>
            view.AssaultData = new AssaultData { Id = AssaultId, ClanInfo = new ClanInfoData { ClanName = { Value = "Saltmarsh" } } });
        short cell = 0;
        foreach (var id in buildings)
            film.AcquireNewAndWrite<BuildingReplayView>(view => (view.BuildingId, view.GridPosX, view.GridPosY) = (id, cell += 6, (short)(12 + cell / 2)));
        film.AcquireNewAndWrite<DragBoxReplayView>(view => view.Id = "safe");
        film.AcquireAndWrite<DragBoxResetPositionReplayView>(0, view => view.Position = new(14, 0, 8));
        film.AcquireNewAndWrite<CharacterReplayView>(view => (view.Name, view.Position) = ("Ann", new(-20, 0, -20)));
        film.AcquireNewAndWrite<CharacterReplayView>(view => (view.Name, view.Position) = ("<b>Guard", new(10, 0, 4)));
        // Runs after both characters exist and before the start record, so characters added here
        // come after numbers 0 and 1 and leave the later references intact.
        between?.Invoke(film);

        film.AcquireNewAndWrite<StartReplayView>(view => view.StartTime = 1);
        At(0);
        for (var i = 1; i <= 5; i++)
        {
            // Ann walks from -20, -20 to 10, 5 in five steps of 6 and 5, ending one unit away from
            // the guard at 10, 4.
            film.AcquireAndWrite<CharacterPositionReplayView>(0, view => view.Position = new(-20 + (6 * i), 0, -20 + (5 * i)));
            At(i * 1000);
        }

        film.AcquireAndWrite<CharacterAttackReplayView>(0, view => view.TargetInstanceId = 1);
        film.AcquireAndWrite<CharacterHitReplayView>(1, view => (view.AttackerInstanceId, view.DamagePenetrated) = (0, 70));
        At(6000);
        // The death and the lifting of the safe are written after the stamp of 6000 and before
        // that of 8000.
        film.Write(film.Acquire<CharacterDeadReplayView>(1));
        film.AcquireAndWrite<DragBoxUpReplayView>(0, view => view.CharacterInstanceId = 0);
        At(8000);
        film.AcquireAndWrite<CharacterPositionReplayView>(0, view => view.Position = new Vector3(-20, 0, 20));
        // Building 0 is the first of the given ids, so the caller should pass at least one.
        film.AcquireNewAndWrite<AssaultStealDragBoxReplayView>(view => view.BuildingInstanceId = 0);
        film.Write(film.Acquire<DragBoxDownReplayView>(0));
        At(10_000);
        return film.Finish(ReplayRecorderModel.ScrambleAddend, AssaultId, ReplayRecorderModel.ScrambleModulus, 1, "1.0.0").Text;

        void At(int milliseconds) => film.AcquireAndWrite<TimeReplayView>(0, view => view.TimeOffsetMs = milliseconds);
    }
}
