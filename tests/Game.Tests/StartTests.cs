/*
 * Starts the built game as a process of its own and judges it from outside, by its exit code, its
 * error output or the fact that it keeps running. EndsWith does this for the runs that must stop:
 * it takes away the display variables, collects the errors and expects exit code 1 with the given
 * message. The unwritable folder is the opposite case, where the process has to stay alive and is
 * killed by the test.
 */
using System.Diagnostics;

namespace Murvel.Game.Tests;

/// <summary>The program itself, as a player starts it.</summary>
public class StartTests
{
    [Fact]
    public Task WithoutADisplayItSaysSoAndEnds()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Other systems always have a display.");
        return EndsWith("No display was found", "--data", Path.Combine(Path.GetTempPath(), "murvel-no-display"));
    }

    [Fact]
    public async Task AFolderThatCannotBeWrittenIsToldInAWindow()
    {
        Assert.SkipWhen(string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")), "There is no display.");
        var file = Path.GetTempFileName(); // Not even root can make a folder in it.
        using var game = Process.Start(Path.Combine(AppContext.BaseDirectory, "Murvel.Game"), ["--data", Path.Combine(file, "murvel")]);
        try
        {
            // The timeout is the passing result: a game that ended within ten seconds would
            // complete the wait, and no exception would come.
            await Assert.ThrowsAsync<TimeoutException>(() => game.WaitForExitAsync().WaitAsync(TimeSpan.FromSeconds(10)));
        }
        finally
        {
            game.Kill();
            File.Delete(file);
        }
    }

    [Theory]
    [InlineData("unknown argument --fast", "--fast")]
    [InlineData("--server needs a value", "--server")]
    [InlineData("ftp://here is no server's address", "--server", "ftp://here")]
    [InlineData("the game isn't translated into Klingon", "--language", "Klingon")]
    public Task ItExplainsWhatItDoesNotUnderstand(string message, params string[] arguments) => EndsWith(message, arguments);

    [Fact]
    public async Task TwoGamesDoNotShareOneProgress()
    {
        var folder = Directory.CreateTempSubdirectory("murvel-twice").FullName;
        using (FolderLock.Take(folder))
            await EndsWith("The game is already running", "--data", folder);
        // The first lock is released by now, so Take must succeed again; a null would throw here.
        FolderLock.Take(folder)!.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static async Task EndsWith(string message, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Murvel.Game.dll"), .. arguments])
        {
            RedirectStandardError = true,
        };
        start.Environment.Remove("DISPLAY");
        start.Environment.Remove("WAYLAND_DISPLAY");
        using var game = Process.Start(start)!;
        // Read to the end before waiting for the exit, as a child that fills an unread pipe would
        // block for good.
        var errors = await game.StandardError.ReadToEndAsync();
        await game.WaitForExitAsync();
        Assert.Equal(1, game.ExitCode);
        Assert.Contains(message, errors);
    }
}
