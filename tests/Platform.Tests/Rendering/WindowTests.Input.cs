/*
 * Checks that a mouse click counts even when press and release fall between two frames. The test
 * starts a private screen, points DISPLAY at it, opens a window there and has the screen's hand
 * click three times. CountClicks steps the window until each click has arrived and been released.
 * DISPLAY belongs to the whole process, so it is set back even if the test fails.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Murvel.Platform.Input;
using Murvel.Platform.Rendering;
using Murvel.Tests;

namespace Murvel.Platform.Tests.Rendering;

public sealed partial class WindowTests
{
    [Fact]
    public void AClickThatIsShorterThanAFrameStillCounts()
    {
        Assert.SkipUnless(PrivateScreen.IsPossible, "Xvfb or xdotool isn't installed.");
        _window!.Dispose();
        var shared = Environment.GetEnvironmentVariable("DISPLAY")!;
        using var screen = new PrivateScreen();
        try
        {
            _ = SetVariable("DISPLAY", screen.Name, 1);
            // Declared inside the try, so the window closes before DISPLAY is set back and before
            // its screen ends.
            using var window = new GameWindow(_stage, Small);
            Assert.Equal(3, CountClicks(screen, window));
        }
        finally
        {
            _ = SetVariable("DISPLAY", shared, 1);
        }
    }

    /// <summary>.NET keeps a copy of the variables, which the window's library doesn't see.</summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrites);

    private int CountClicks(PrivateScreen screen, GameWindow window)
    {
        var clicks = 0;
        screen.Hand("mousemove", "960", "540"); // The window opens in the middle.
        StepUntil(() => _stage.Input.MousePosition is { X: > 0, Y: > 0 });
        for (var press = 1; press <= 3; press++)
        {
            screen.Hand("click", "1");
            // Waiting for the release as well lets the next click begin with the button up.
            StepUntil(() => clicks >= press && !_stage.Input.Held(MouseButton.Left));
        }
        return clicks;

        // The screen's server passes on what the hand did when it gets to it.
        void StepUntil(Func<bool> isDone)
        {
            var patience = Stopwatch.StartNew();
            // Runs until the condition has held after four frames, so that a click counted twice
            // still has time to show up and spoil the total.
            for (var framesAfter = 0; framesAfter < 4; framesAfter += isDone() ? 1 : 0)
            {
                Assert.True(patience.Elapsed.TotalSeconds < 120, $"{clicks} clicks arrived.");
                window.Step();
                // Adds one per frame at most, however short the press was.
                clicks += _stage.Input.Pressed(MouseButton.Left) ? 1 : 0;
            }
        }
    }
}
