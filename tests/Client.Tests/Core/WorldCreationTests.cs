/*
 * Starts whole games and checks what must survive a restart or a reload of the world, along with
 * saving under load, the simulation of time away, slow motion and short notes. Reload is the
 * shared tool: it sends a profile through its saved text, swaps the world and waits until the new
 * one is in play. DescribeHome turns a home into one line of text, so that two worlds can be
 * compared as strings.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Shop;
using Murvel.Platform.Ui;
using Murvel.Samples;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

public sealed class WorldCreationTests : ServedGameTest
{
    [Fact]
    public void ANewPlayerRestartsIntoTheSameWorld()
    {
        string home;
        using (var first = Play())
        {
            home = DescribeHome(first.Game);
            Assert.Contains("nexus", home);
        }

        // The first game has been disposed at the end of its block, so the two don't overlap.
        using var second = Play();
        Assert.Equal(home, DescribeHome(second.Game));
        Assert.False(second.Game.Player!.FirstSession);
        Assert.DoesNotContain(second.Log, line => line.StartsWith("Error"));
    }

    [Fact]
    public void ReloadsLeaveNoListenerOfAnEarlierWorldBehind()
    {
        using var game = Play();
        var launches = 0;
        game.Game.AnalyticsManager.Channel.EventSent += (name, _) => launches += name == "app_start" ? 1 : 0;

        // Only weak references are held here. Reload isn't inlined, so its strong locals can't
        // linger in this method's frame and keep an old world alive.
        WeakReference[] earlier = [Reload(game), Reload(game)];
        game.Until(() =>
        {
            // A collection is forced at each check, with a frame between two checks, so references
            // that are dropped a few frames late don't fail the test.
            GC.Collect();
            return !earlier.Any(world => world.IsAlive);
        });

        Assert.Equal(0, launches);
        game.AssertNoErrors();
    }

    /// <summary>Prints the longest frame of those saves, which is a figure worth knowing in a release build.</summary>
    [Fact]
    public void APlayerOfTwoYearsIsLoadedAndSavedInPlay()
    {
        using var game = Play();
        var profile = SampleProfiles.AfterTwoYears();
        profile.Player.DataVersion = game.Game.DescribeBuild();
        Reload(game, profile);

        var longest = new List<double>();
        for (var save = 0; save < 5; save++)
        {
            var (frames, isSaved) = (new List<double>(), false);
            game.Game.Player!.DemandingSave.SetLogicSave();
            game.Game.CryptoManager.WaitSaveComplete(() => isSaved = true);
            // The condition runs and times a frame itself before it looks at the flag. So there is
            // at least one timing for each save, and Max never meets an empty list.
            game.Until(() =>
            {
                var start = Stopwatch.GetTimestamp();
                game.Stage.Frame(1f / 30);
                frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                return isSaved;
            });
            longest.Add(Math.Round(frames.Max()));
        }

        TestContext.Current.TestOutputHelper?.WriteLine($"Longest frame of each save, ms: {string.Join(' ', longest)}");
        Assert.Equal(60 + 1, game.Game.Player!.Pets.Pets.AllPets.Count); // The donut club, which is over for him, gives one.
        game.AssertNoErrors();
    }

    [Fact]
    public void TheTimeAwayIsSimulatedOnceAtATime()
    {
        using var game = Play();
        var (away, saved) = (game.Game.AfkSimulationManager, game.Game.CryptoManager.InternalData!.Player);
        game.Game.GameSceneManager.UnloadScene();
        game.Until(() => game.Game.GameSceneManager.CurrentScene is null);
        // With no time away there is nothing to simulate, so this call leaves the simulation idle.
        away.StartOffline();
        Assert.False(away.AfkSimulationIsInProgress);

        // Opens a gap of 3600 before now. The next call therefore begins a simulation, and a
        // second call throws while that one is still running.
        saved.AfkSimulation!.LastUpdateTs = game.Game.TsNow.Now - 3600;
        away.StartOffline();
        Assert.Throws<ApplicationException>(away.StartOffline);
        game.Until(() => !away.AfkSimulationIsInProgress);

        Assert.Contains(game.Log, line => line.Contains("AfkSimulation: ended"));
        game.AssertNoErrors();
    }

    [Fact]
    public void SlowMotionRampsBackAndAPauseBeatsIt()
    {
        using var game = Play();
        var speed = game.Game.GameSpeed;

        speed.ChargeSlowMo(0.1, 3);
        Assert.Equal(0.1f, speed.GetSpeedModifier());
        // The lock is held in the name of this test object, and the same object has to release it.
        game.Game.Engine!.AddPauseLock(this);
        Assert.Equal(0, speed.GetSpeedModifier());
        game.Game.Engine.ReleasePauseLock(this);

        var frames = 0;
        // Three seconds at 30 updates a second make 90 updates; the range of 88 to 91 leaves room
        // for rounding at the ends. Update is called directly, so the rest of the game stands
        // still.
        for (; speed.IsSlowMoActive; frames++)
            speed.Update(1.0 / 30);
        Assert.InRange(frames, 88, 91);
        Assert.Equal(1, speed.GetSpeedModifier());
    }

    [Fact]
    public void ANoteAppearsWhereItIsWantedUntilItIsHidden()
    {
        using var game = Play();
        var notes = game.Game.UiManager.NotifyManager;

        notes.ShowBad("Replaced at once", new(100, 200, 0));
        notes.ShowBad("Too heavy", new(300, 200, 0));
        // Single proves that the second note took the place of the first, as two notes side by
        // side would give two labels with text.
        var label = Assert.Single(notes.Owner.Down<Text>(), text => text.Value.Length > 0);
        Assert.Equal("Too heavy", label.Value);
        Assert.Equal(300, label.Transform.Position.X, 0.5);

        notes.Hide();
        Assert.Empty(label.Value);
    }

    private static string DescribeHome(GameManager game)
    {
        var home = game.World!.GlobalMap.GetHomeLocation()!;
        var saved = game.CryptoManager.InternalData!.GlobalMapLocations["home"].Locations["home"].LocationGeneratedData!;
        // Resource and loot keys are sorted, so their order in the dictionaries doesn't count.
        // Building ids keep the order in which the home lists them.
        return $"{saved.Seed} {string.Join(' ', home.Buildings.Values.Select(building => building.Description.Id))} "
            + string.Join(' ', saved.ResourceObjects.Objects.Keys.Concat(saved.LootObjects.Objects.Keys).Order());
    }

    /// <returns>The world that was replaced.</returns>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Reload(StartedGame game, ProfileData? profile = null)
    {
        var old = new WeakReference(game.Game.World);
        // Going through text gives the new world data of its own instead of objects that the old
        // world still holds, which would also keep that world from being collected.
        var save = DataUtil.DataToJsonStr(DataToJsonGen.SerializeProfileData, profile ?? game.Game.CryptoManager.InternalData!);
        game.Game.ReloadProgress(JSONUtil.ReadJsonUnwrap(save));
        game.Until(() =>
        {
            // The calendar and the welcome back hold the location back until they are closed.
            if (game.Game.DialogsManager.GetTopmostModalDialog() is (RewardCalendarDialog or WelcomeBackDialog) and var greeting)
                greeting.Hide();
            // A world that merely exists may still be the old one, so it must differ from the old
            // target. If the old one has been collected, the target is null and any world that is
            // present passes.
            return game.Game.World is { } world && world != old.Target && game.Game.BattleController is { IsPlaying: true };
        });
        return old;
    }
}
