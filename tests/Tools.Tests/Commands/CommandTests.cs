using Murvel.Platform.Rendering;
using Murvel.Tools.Commands;

namespace Murvel.Tools.Tests.Commands;

/// <summary>Commands that have no tests of their own, once each. A process can have one window at a time.</summary>
[Collection("window")]
public sealed class CommandTests
{
    [Theory]
    [InlineData(0, "row", "recipes", "mur_tools_pump_4")]
    [InlineData(CommandLine.Failed, "row", "recipes", "mur_tools_pimp_4")]
    [InlineData(CommandLine.Failed, "row", "recipe", "mur_tools_pump_4")]
    [InlineData(CommandLine.Misused, "row")]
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
}
