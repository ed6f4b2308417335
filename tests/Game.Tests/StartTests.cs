using System.Diagnostics;

namespace Murvel.Game.Tests;

/// <summary>The program itself, as a player starts it.</summary>
public class StartTests
{
    private static readonly string Program = Path.Combine(AppContext.BaseDirectory, "Murvel.Game.dll");

    [Fact]
    public async Task TheGameOpensItsWindowAndPlaysOn()
    {
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "")
            Assert.Skip("There is no display.");
        using var game = Start(display: true);
        var errors = game.StandardError.ReadToEndAsync();
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(8));
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => game.WaitForExitAsync(patience.Token));
        game.Kill();
        Assert.DoesNotContain("Error:", await errors);
    }

    [Fact]
    public async Task WithoutADisplayItSaysSoAndEnds()
    {
        if (!OperatingSystem.IsLinux())
            Assert.Skip("Other systems always have a display.");
        using var game = Start(display: false);
        var errors = await game.StandardError.ReadToEndAsync();
        await game.WaitForExitAsync();
        Assert.Equal(1, game.ExitCode);
        Assert.Contains("No display was found", errors);
    }

    private static Process Start(bool display)
    {
        var start = new ProcessStartInfo("dotnet")
        {
            ArgumentList = { Program },
            RedirectStandardError = true,
            RedirectStandardOutput = true,
        };
        if (!display)
        {
            start.Environment.Remove("DISPLAY");
            start.Environment.Remove("WAYLAND_DISPLAY");
        }
        return Process.Start(start)!;
    }
}
