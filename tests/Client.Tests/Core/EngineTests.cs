/*
 * Checks when an Engine lets time pass and what becomes of the items on its metronomes. The
 * constructor adds up the steps of OnEngineBasedUpdate in _passed, so each test calls Update with
 * a real step and a speed and compares the sum.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;

namespace Murvel.Client.Tests.Core;

public sealed class EngineTests
{
    private readonly Engine _engine = new();
    private double _passed;

    public EngineTests() => _engine.OnEngineBasedUpdate += step => _passed += step;

    [Fact]
    public void ItRunsAtTheGamesSpeedOnceItIsEnabled()
    {
        _engine.Update(0.1, 1);
        Assert.Equal(0, _passed);
        _engine.SetEnabled(true);
        _engine.Update(0.1, 1.8f);
        // The update before SetEnabled added nothing, and the second gives 0.1 * 1.8 = 0.18. The
        // tolerance is there because 1.8f isn't exact as a double.
        Assert.Equal(0.18, _passed, 1e-6);
    }

    [Fact]
    public void ItStandsStillWhileAnybodyHoldsALock()
    {
        _engine.SetEnabled(true);
        var (first, second) = (new object(), new object());
        _engine.AddPauseLock(first);
        // Locks go by holder and not by call: first locks twice, yet one release frees it, and
        // second alone keeps the engine paused.
        _engine.AddPauseLock(first);
        _engine.AddPauseLock(second);
        _engine.ReleasePauseLock(first);
        _engine.Update(0.1, 1);
        Assert.Equal((true, 0.0), (_engine.IsPaused, _passed));
        _engine.ReleasePauseLock(second);
        _engine.Update(0.1, 1);
        Assert.Equal((false, 0.1), (_engine.IsPaused, _passed));
    }

    [Fact]
    public void WhatAGameLeavesBehindIsDetached()
    {
        var (fast, slow) = (new Ticks(), new Ticks());
        fast.SetMetronome(_engine.FastMetronome);
        slow.SetMetronome(_engine.VerySlowRuntimeMetronome);
        // Neither item has been taken off by its owner, so this call has to empty both metronomes.
        _engine.ValidateAfterDispose();
        Assert.Equal((0, 0), (_engine.FastMetronome.Count, _engine.VerySlowRuntimeMetronome.Count));
        fast.SetMetronome(_engine.FastMetronome); // It can serve again.
        Assert.Equal(1, _engine.FastMetronome.Count);
    }

    private sealed class Ticks : MetronomeItem
    {
        public override void Tick(double period)
        {
        }
    }
}
