/*
 * Runs the shot command as a user would and examines the PNG files it writes. One test draws
 * showcase scenes in a window and checks that there is something to see; the other draws forest
 * plans and checks that the seed decides the layout.
 */
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Tools.Commands;

namespace Murvel.Tools.Tests.Browsing;

/// <summary>Draws the scenes for real; this needs a screen, be it a virtual one.</summary>
[Collection("window")]
public sealed class ShotTests
{
    [Theory]
    [InlineData("showcase/EffectStudio")]
    [InlineData("showcase/Elements")]
    [InlineData("showcase/Rendering")]
    [InlineData("showcase/Gaits")]
    [InlineData("showcase/Bodies")]
    [InlineData("showcase/Ragdolls")]
    [InlineData("showcase/Effects")]
    [InlineData("showcase/Spare")]
    [InlineData("showcase/SpareElements")]
    public void AScenesPictureShowsSomething(string scene)
    {
        var file = Path.Combine(Directory.CreateTempSubdirectory().FullName, "scene.png");
        try
        {
            Assert.Equal(0, CommandLine.Run(["shot", scene, file, "640", "360"]));
        }
        catch (NoDisplayException error)
        {
            // Without a display the drawing cannot be judged, so the test is skipped and not
            // failed.
            Assert.Skip(error.Message);
        }
        var picture = Png.Read(File.ReadAllBytes(file));
        var colors = Enumerable.Range(0, picture.Height).SelectMany(y => Enumerable.Range(0, picture.Width).Select(x => picture[x, y])).Distinct();
        // A blank or nearly uniform picture has few distinct colours; of 230400 pixels at least
        // 500 must differ in colour.
        Assert.InRange(colors.Count(), 500, int.MaxValue);
    }

    [Fact]
    public void APlanShowsTheLayoutOfItsSeed()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var plans = Array.ConvertAll(["1", "101", "2"], (string seed) =>
        {
            var file = Path.Combine(folder, seed + ".png");
            Assert.Equal(0, CommandLine.Run(["shot", "plan/forest", file, seed]));
            return File.ReadAllBytes(file);
        });

        // The files are compared byte by byte: seeds 1 and 101 lead to the same plan, and seed 2
        // to another.
        Assert.Equal(plans[0], plans[1]);
        Assert.NotEqual(plans[0], plans[2]);
        // An unknown plan is reported by the exit code, not by an exception.
        Assert.Equal(CommandLine.Failed, CommandLine.Run(["shot", "plan/nowhere", Path.Combine(folder, "none.png")]));
    }
}
