using System.Runtime.CompilerServices;
using Murvel.Client.Core;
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

        WeakReference[] earlier = [Reload(game), Reload(game)];
        game.Until(() =>
        {
            GC.Collect();
            return !earlier.Any(world => world.IsAlive);
        }, seconds: 5);

        Assert.Equal(0, launches);
        Assert.DoesNotContain(game.Log, line => line.StartsWith("Error"));
    }

    [Fact]
    public void TheTimeAwayIsSimulatedOnceAtATime()
    {
        using var game = Play();
        var (away, saved) = (game.Game.AfkSimulationManager, game.Game.CryptoManager.InternalData!.Player);
        away.StartOffline();
        Assert.False(away.AfkSimulationIsInProgress);

        saved.AfkSimulation!.LastUpdateTs = game.Game.TsNow.Now - 3600;
        away.StartOffline();
        Assert.Throws<InvalidOperationException>(away.StartOffline);
        game.Until(() => !away.AfkSimulationIsInProgress);

        Assert.Contains(game.Log, line => line.Contains("AfkSimulation: ended"));
        Assert.DoesNotContain(game.Log, line => line.StartsWith("Error"));
    }

    [Fact]
    public void SlowMotionRampsBackAndAPauseBeatsIt()
    {
        using var game = Play();
        var speed = game.Game.GameSpeed;

        speed.ChargeSlowMo(0.1, 3);
        Assert.Equal(0.1f, speed.GetSpeedModifier());
        game.Game.Engine!.AddPauseLock(this);
        Assert.Equal(0, speed.GetSpeedModifier());
        game.Game.Engine.ReleasePauseLock(this);

        var frames = 0;
        for (; speed.IsSlowMoActive; frames++)
            speed.Update(1.0 / 30);
        Assert.InRange(frames, 88, 91);
        Assert.Equal(1, speed.GetSpeedModifier());
    }

    private static string DescribeHome(GameManager game)
    {
        var home = game.World!.GlobalMap.GetHomeLocation()!;
        var saved = game.CryptoManager.InternalData!.GlobalMapLocations["home"].Locations["home"].LocationGeneratedData!;
        return $"{saved.Seed} {string.Join(' ', home.Buildings.Values.Select(building => building.Description.Id))} "
            + string.Join(' ', saved.ResourceObjects.Objects.Keys.Concat(saved.LootObjects.Objects.Keys).Order());
    }

    /// <returns>The world that was replaced.</returns>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Reload(StartedGame game)
    {
        var old = new WeakReference(game.Game.World);
        var save = DataUtil.DataToJsonStr(DataToJsonGen.SerializeProfileData, game.Game.CryptoManager.InternalData!);
        game.Game.ReloadProgress(JSONUtil.ReadJsonUnwrap(save));
        game.Until(() => game.Game.World is { } world && world != old.Target && game.Stage.Scenes.Find("clearing") is not null);
        return old;
    }
}
