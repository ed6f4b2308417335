/*
 * Feeds random keys and clicks to a session in each listed location and checks after each round
 * that the player can still walk. A round starts beside a random character or loot object, runs 25
 * turns of input, and then calls Recover to release the keys and close windows before CanWalk
 * tries the four directions. If the player has ended up elsewhere, the route is travelled again,
 * so the next round tests the intended location.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

/// <summary>Somebody hammers the keys in each location and clicks all about. MURVEL_RANDOM_MINUTES makes it last longer.</summary>
public class RandomPlayTests
{
    private static readonly Key[] Walking = [Key.W, Key.A, Key.S, Key.D];
    /// <summary>
    /// Repeated entries are weights: E and F each come up in 3 of 12 draws, the others in 1 of 12.
    /// </summary>
    private static readonly Key[] Others = [Key.E, Key.E, Key.E, Key.F, Key.F, Key.F, Key.Q, Key.C, Key.V, Key.R, Key.T, Key.Tab];

    /// <summary>
    /// A missing or unreadable variable gives 20 seconds, which is two rounds; a value of 2 gives
    /// 120 seconds, or twelve.
    /// </summary>
    private static double Seconds =>
        double.TryParse(Environment.GetEnvironmentVariable("MURVEL_RANDOM_MINUTES"), out var minutes) ? 60 * minutes : 20;

    [Theory]
    [InlineData("field_to_home")]
    [InlineData("home_to_field")]
    [InlineData("field_to_arena")]
    [InlineData("field_to_forest")]
    [InlineData("forest_to_lake")]
    [InlineData("forest_to_foothill")]
    [InlineData("foothill_to_cave")]
    [InlineData("foothill_to_plateau")]
    [InlineData("plateau_to_spirit_hub")]
    [InlineData("foothill_to_canyon")]
    [InlineData("canyon_to_coastline")]
    [InlineData("coastline_to_isle")]
    [InlineData("isle_to_island")]
    public void RandomKeysLogNoErrorAndLeaveNobodyStuck(string route)
    {
        using var play = PlaySession.InMidGame();
        // The seed makes a run's draws repeatable. Routes with names of equal length share the
        // same sequence.
        var random = new Random(route.Length);
        var place = play.Travel(route).Battle.Location.Description;

        // Each round counts as ten seconds because 25 waits of 0.4 on average add up to that.
        for (var left = Seconds; left > 0; left -= 10)
        {
            PutAmongThings(play, random);
            for (var turn = 0; turn < 25; turn++)
            {
                var key = turn % 3 == 0 ? Walking[random.Next(Walking.Length)] : Others[random.Next(Others.Length)];
                // A held key is always released; a free one is pressed in two of three cases. Keys
                // can thus stay down over several turns and overlap.
                play.Stage.Input.Feed(key, !play.Stage.Input.Held(key) && random.Next(3) > 0);
                play.Pass(random.NextDouble() * 0.8);
                if (turn % 4 == 0 && play.TopWindow is null)
                    play.Click(play.Stage.Screen.Size * new Vector2(0.3f + (0.4f * random.NextSingle()), 0.2f + (0.6f * random.NextSingle())));
            }

            Recover(play);
            Assert.True(CanWalk(play), $"Stuck at {play.Character.Position}, doing {play.Character.Actions.Peek()}");
            if (Recover(play).Battle.Location.Description != place)
                play.Travel(route);
        }
    }

    private static void PutAmongThings(PlaySession play, Random random)
    {
        var location = play.Battle.Location;
        var things = location.Characters.GetValues().Select(character => character.Position)
            .Concat(location.LootObjects.GetValues().Select(loot => loot.Position)).ToList();
        if (things.Count > 0)
            play.PutAt(things[random.Next(things.Count)]);
    }

    /// <summary>Lets go of all keys, and does what a person would do to get back into the game.</summary>
    private static PlaySession Recover(PlaySession play)
    {
        foreach (var key in Walking.Concat(Others))
            play.Stage.Input.Feed(key, down: false);
        for (var tries = 0; tries < 60; tries++)
        {
            play.Frames(2).UntilDone(() => play.Game is { BattleController.Inited: true, LocationScreen.IsShow: false });
            if (play is { TopWindow: null, Battle: { IsPlaying: true, BattleUiController.IsInteractible: true } })
                return play;

            // Some windows can't be left by going back: they want something chosen and confirmed.
            if (tries >= 10 && play.TopWindow is not null)
                play.Press(Key.Right).Press(Key.Enter).Press(Key.E).Pass(0.5);
            play.Press(play.TopWindow is null ? Key.Enter : Key.Escape).Pass(0.5);
        }

        Assert.Fail($"The game doesn't come back from {play.TopWindow?.DialogId ?? "a locked HUD"}.");
        return play;
    }

    /// <summary>Who dies or leaves meanwhile isn't stuck either.</summary>
    private static bool CanWalk(PlaySession play)
    {
        // The battle is kept from before the walk, so leaving it shows up as no longer playing
        // even when the session has moved on.
        var (from, battle) = (play.Character.Position, play.Battle);
        // Up to twelve holds of 0.7 seconds are tried, and Any stops at the first that succeeds.
        // Distance is measured from the first position, so small steps can add up.
        return Walking.Concat(Walking).Concat(Walking).Any(key =>
            !play.Hold(key, 0.7).Character.Position.IsInRangeXZ(from, 0.5f) || play.Character.IsDead || !battle.IsPlaying
                || battle.HasDialogs());
    }
}
