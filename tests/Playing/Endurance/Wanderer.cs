using System.Numerics;
using Murvel.Model.Items;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Playing.Visits;

namespace Murvel.Playing.Endurance;

/// <summary>Plays on and on from mid-game: a few windows at home, then a journey with gathering and fights, and again.</summary>
/// <param name="routes">Taken in turn.</param>
/// <param name="windows">Opened in turn.</param>
public sealed class Wanderer(PlaySession play, IReadOnlyList<string> routes, IReadOnlyList<WindowVisit> windows)
{
    private static readonly string[] Machines = ["tripod", "drone", "crawler", "sentry"];

    private readonly Random _random = new(1);

    public int Journeys { get; private set; }

    public int Windows { get; private set; }

    public int Kills { get; private set; }

    /// <summary>After as many trips as there are routes, it has seen every window.</summary>
    /// <param name="stops">Places of the location at which it stays for some twenty seconds.</param>
    public void MakeTrip(int stops)
    {
        for (var i = 0; i * routes.Count < windows.Count; i++)
        {
            Recover();
            windows[Windows++ % windows.Count].Open(play);
        }

        Recover().Travel(routes[Journeys++ % routes.Count]);
        for (var stop = 0; stop < stops; stop++)
        {
            Roam();
            Fight();
        }

        Recover().Travel("field_to_home");
        play.Log.Clear();
    }

    private void Roam()
    {
        if (Recover().Place.ResourceObjects.ToList() is { Count: > 0 } things)
            play.PutAt(things[_random.Next(things.Count)].Position);
        foreach (var cell in play.Bag.Cells.TakeLast(4))
            cell.Remove();
        play.Hold(Key.E, 4).Steer(Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(0, _random.Next(360), 0))).Pass(4).Steer(Vector3.Zero);
        Recover().Press(_random.GetItems([Key.Tab, Key.M, Key.K, Key.G], 1)[0]).Pass(1);
    }

    private void Fight()
    {
        Recover().Press(Key.Digit1);
        foreach (var worn in play.Character.Equip.GetAllStacks().OfType<DurabilityInventoryStack>())
            worn.ChangeDurability(worn.MaxDurability);
        var foe = play.Spawn($"mur_avatar_machine_{Machines[_random.Next(Machines.Length)]}", new Vector3(3, 0, 0), level: 15).Model;
        play.Down(Key.F);
        for (var second = 0; second < 15 && !foe.IsDead && play is { Character.IsDead: false, Battle.IsPlaying: true }; second++)
        {
            play.Character.Stats.Health.FullHeal(notify: false);
            play.Pass(1);
        }

        Kills += foe.IsDead ? 1 : 0;
        play.Up(Key.F).Pass(1);
    }

    /// <summary>Closes what has opened, and wakes up if the player has died.</summary>
    private PlaySession Recover()
    {
        WindowVisit.CloseAll(play);
        if (play.UntilPlaying().Character.IsDead)
        {
            play.Until(() => play.BattleUi.DeathScreenController.Container.Root.ActiveSelf).Pass(1);
            WindowVisit.CloseAll(play);
            play.Pass(0.5).UntilArrived(static it => it.Press(Key.Enter));
            WindowVisit.CloseAll(play);
            play.UntilPlaying().Until(() => !play.Battle.PlayerController.IsCurrentlyWakingUp);
            WindowVisit.CloseAll(play);
        }

        play.Character.Stats.Health.FullHeal(notify: false);
        return play.Frames(2);
    }
}
