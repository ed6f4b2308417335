/*
 * Checks that the asset checker keeps mere warnings apart from problems, using a temporary content
 * folder with a single lamp template.
 */
using Murvel.Platform.Assets;
using Murvel.Shared.Checks;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Tests.Checks;

public sealed class AssetWarningTests
{
    [Fact]
    public void WhatIsNoMistakeIsToldOnRequest()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        Directory.CreateDirectory(Path.Combine(folder, "templates"));
        File.WriteAllText(Path.Combine(folder, "templates", "lamp.xml"), """
            <Object name="lamp">
              <PointLight/>
              <AnimatedLightLogic lights="#lamp"><settings/></AnimatedLightLogic>
            </Object>
            """);

        var warnings = new ProblemList();
        // Only findings about the lamp count here, since the check may report on other content as
        // well.
        Assert.DoesNotContain(AssetChecker.Check(GameContent.Open(folder)), problem => problem.Place.File.Contains("lamp"));
        // Passing a list collects the warnings there; the returned problems still leave the lamp
        // out.
        Assert.DoesNotContain(AssetChecker.Check(GameContent.Open(folder), warnings: warnings), problem => problem.Place.File.Contains("lamp"));
        Assert.Contains("lights are not animated", Assert.Single(warnings.All).Message);
    }
}
