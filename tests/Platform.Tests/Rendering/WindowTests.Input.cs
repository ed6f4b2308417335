using System.Diagnostics;
using Murvel.Platform.Input;

namespace Murvel.Platform.Tests.Rendering;

public sealed partial class WindowTests
{
    [Fact]
    public void AClickThatIsShorterThanAFrameStillCounts()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux() && File.Exists("/usr/bin/xdotool"), "xdotool isn't installed.");
        var clicks = 0;
        // The window opens in the middle of the screen.
        var screen = Move("getdisplaygeometry").Split().Select(int.Parse).ToArray();
        Move("mousemove", $"{screen[0] / 2}", $"{screen[1] / 2}");
        StepUntil(() => _stage.Input.MousePosition is { X: > 0, Y: > 0 });
        for (var press = 1; press <= 3; press++)
        {
            Move("click", "1");
            StepUntil(() => clicks >= press && !_stage.Input.Held(MouseButton.Left));
        }

        Assert.Equal(3, clicks);

        // The screen's server passes on what the hand did when it gets to it.
        void StepUntil(Func<bool> isDone)
        {
            var patience = Stopwatch.StartNew();
            for (var framesAfter = 0; framesAfter < 4; framesAfter += isDone() ? 1 : 0)
            {
                Assert.True(patience.Elapsed.TotalSeconds < 30, $"{clicks} clicks arrived.");
                _window!.Step();
                clicks += _stage.Input.Pressed(MouseButton.Left) ? 1 : 0;
            }
        }
    }

    private static string Move(params string[] arguments)
    {
        using var hand = Process.Start(new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true })!;
        var said = hand.StandardOutput.ReadToEnd().Trim();
        hand.WaitForExit();
        return said;
    }
}
