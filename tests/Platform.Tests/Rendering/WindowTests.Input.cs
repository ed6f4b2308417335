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
        for (var press = 0; press < 3; press++)
        {
            Move("click", "1");
            for (var frame = 0; frame < 4; frame++)
            {
                _window!.Step();
                clicks += _stage.Input.Pressed(MouseButton.Left) ? 1 : 0;
            }
            Assert.False(_stage.Input.Held(MouseButton.Left));
        }

        Assert.Equal(3, clicks);
    }

    private string Move(params string[] arguments)
    {
        using var hand = Process.Start(new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true })!;
        var said = hand.StandardOutput.ReadToEnd().Trim();
        hand.WaitForExit();
        _window!.Step();
        return said;
    }
}
