using Murvel.Client.Characters;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Characters;

/// <summary>
/// Mashes the keys of play. MURVEL_RANDOM_MINUTES makes it as many minutes in every location, in place of a short visit to one.
/// </summary>
public class RandomKeysTests
{
    private static readonly Key[] Walking = [Key.W, Key.A, Key.S, Key.D];
    private static readonly Key[] Acting = [Key.E, Key.F, Key.F, Key.V, Key.C, Key.R, Key.Q];
    private static readonly int? SoakMinutes = int.TryParse(Environment.GetEnvironmentVariable("MURVEL_RANDOM_MINUTES"), out var m)
        ? m
        : null;

    public static TheoryData<string> Routes => SoakMinutes is null
        ? new("home_to_field")
        : new(new TestWorld().References.NavigationMapRoutes.Values
            .DistinctBy(route => (route.Location, route.Level)).Select(route => route.Id));

    [Theory]
    [MemberData(nameof(Routes))]
    public void NothingFailsAndThePlayerNeverGetsStuck(string route)
    {
        using var play = PlaySession.InMidGame();

        // Where others see the player, an hour's steps within a minute are more than the server takes from one connection.
        play.ExpectError("Failed to send command");
        var random = new Random(7);
        var location = Enter(play, route).Battle.Location;
        for (var minute = 0; minute < (SoakMinutes ?? 1); minute++)
        {
            for (var turn = 0; turn < 60; turn++)
            {
                foreach (var key in Walking)
                    play.Stage.Input.Feed(key, turn % 4 != 0 && random.Next(3) == 0);
                var act = Acting[random.Next(Acting.Length)];
                play.Character.Stats.Health.FullHeal(notify: true);
                play.Down(act).Pass(0.9).Up(act).Frames(2).UntilPlaying();
                play.Game.DialogsManager.CloseAllDialogs();
                play.UntilPlaying();
                if (play.Battle.Location != location)
                    location = Enter(play, route).Battle.Location;
            }
            AssertCanWalk(play);
        }
    }

    /// <summary>The grounds of another clan are there only while it is raided.</summary>
    private static PlaySession Enter(PlaySession play, string route)
    {
        var (raids, id) = (play.Player.ClanPvP, play.References.NavigationMapRoutes[route].Location.Id);
        if (raids.IsAssaultBase(id) && play.World.Clans.MyClan is null)
            play.FoundClan().UntilDone(() => play.Game.ClanPvPManager.IsPvPInited);
        for (var raid = 0; raids.IsAssaultBase(id) && !raids.IsAssaultBaseActive(id); raid++)
        {
            play.Game.Scope.Enter();
            play.Game.ClanPvPManager.RequestStartAssault();
            play.UntilDone(() => raids.GetActiveAssaults().Count > raid);

            // Nobody is there who could have attacked first.
            if (!raids.Description.Assault.AssaultGlobalMapLocations.Contains(id))
                (raids.GetActiveAssaults()[0].IsRevenge, raids.GetActiveAssaults()[0].GlobalMapSlotIndex) = (true, 0);
        }

        return play.Travel(route);
    }

    private static void AssertCanWalk(PlaySession play)
    {
        foreach (var key in Walking)
            play.Stage.Input.Feed(key, false);
        var start = play.Character.Position;
        for (var attempt = 0; attempt < 16 && play.Character.Position.IsInRange(start, 1); attempt++)
        {
            if (play.Character.IsDead)
            {
                WakeUp(play);
                start = play.Character.Position;
            }

            play.Character.Stats.Health.FullHeal(notify: true);

            // A conversation holds the player until it is left.
            play.Hold(Walking[attempt % 4], 0.7);
            if (attempt % 4 == 3)
                play.Press(Key.Escape).Game.DialogsManager.CloseAllDialogs();
        }
        Assert.False(play.Character.Position.IsInRange(start, 1), $"stuck at {start}, doing {play.Character.Actions.Peek().Type}");
    }

    /// <summary>The dead lie where they are until their button is pressed.</summary>
    private static void WakeUp(PlaySession play) => play
        .Until(() => play.BattleUi.DeathScreenController.Container.Root.ActiveSelf).Pass(1)
        .UntilArrived(static it => it.Press(Key.Enter)).Until(() => !play.Battle.PlayerController.IsCurrentlyWakingUp);
}
