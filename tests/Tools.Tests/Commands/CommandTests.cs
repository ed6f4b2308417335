/*
 * Runs whole commands through CommandLine.Run, as a user would start them, and looks at the exit
 * code or at the picture that was written. Some commands open a window, and where there is no
 * display the test is skipped instead of failing. The collection "window" is shared with the tests
 * of the editor's window, so that xUnit doesn't run them side by side.
 */
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Tools.Browsing;
using Murvel.Tools.Commands;

namespace Murvel.Tools.Tests.Commands;

/// <summary>Commands that have no tests of their own, once each. A process can have one window at a time.</summary>
[Collection("window")]
public sealed class CommandTests
{
    /// <summary>
    /// Misused is for a wrong call, such as a missing argument or an unknown option; Failed is for
    /// a call in good form that names something that doesn't exist, as 'pimp' for 'pump'.
    /// </summary>
    [Theory]
    [InlineData(0, "row", "recipes", "mur_tools_pump_4")]
    [InlineData(CommandLine.Failed, "row", "recipes", "mur_tools_pimp_4")]
    [InlineData(CommandLine.Failed, "row", "recipe", "mur_tools_pump_4")]
    [InlineData(CommandLine.Misused, "row")]
    [InlineData(CommandLine.Failed, "draft", "NoSuchView")]
    [InlineData(0, "refs", "mur_weapon_melee_sword_2_common")]
    [InlineData(CommandLine.Misused, "refs")]
    [InlineData(0, "check", "--unused")]
    [InlineData(CommandLine.Misused, "check", "--everything")]
    [InlineData(0, "play", "benchmark", "load_game")]
    [InlineData(CommandLine.Failed, "play", "benchmark", "load_nothing")]
    [InlineData(CommandLine.Failed, "play", "chess")]
    [InlineData(CommandLine.Failed, "edit", "chess")]
    public void ACommandEndsAsItShould(int expected, params string[] args)
    {
        try
        {
            Assert.Equal(expected, CommandLine.Run(args));
        }
        catch (NoDisplayException error)
        {
            Assert.Skip(error.Message);
        }
    }

    /// <summary>
    /// The path of the picture is put between the command and the other arguments, so it is left
    /// out here.
    /// </summary>
    [Theory]
    [InlineData("figures", "2", "60", "murvels/cat")]
    [InlineData("icons", "perks")]
    [InlineData("effects", "heal")]
    [InlineData("sheet", "^settings$", "ar")]
    public void ACommandDrawsAPicture(string command, params string[] args)
    {
        var file = Path.Combine(Directory.CreateTempSubdirectory().FullName, "drawn.png");
        try
        {
            Assert.Equal(0, CommandLine.Run([command, file, .. args]));
        }
        catch (NoDisplayException error)
        {
            Assert.Skip(error.Message);
        }

        // Reading the file back shows that it is a PNG with a sensible width, which the exit code
        // alone doesn't tell.
        Assert.InRange(Png.Read(File.ReadAllBytes(file)).Width, 60, 10000);
    }

    [Fact]
    public void ABrowserShowsAScene()
    {
        try
        {
            // Disposed at the end of the block, which frees the one window of the process for the
            // next test.
            using var browser = new Browser("showcase/Gaits");
            for (var i = 0; i < 5; i++)
                browser.Step();
            Assert.False(browser.IsClosing);
        }
        catch (NoDisplayException error)
        {
            Assert.Skip(error.Message);
        }
    }
}
