/*
 * Opens the debug panel on a running stage and checks that loading another scene swaps its weather
 * buttons for the new scene's. The test works through the interface alone: it finds buttons by
 * label, presses one and advances frames.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;
using Murvel.Tools.Browsing;
using Murvel.Tools.Panels;

namespace Murvel.Tools.Tests.Browsing;

public sealed class DebugGUITests
{
    [Fact]
    public void AnotherScenesWeatherTakesThePlaceOfTheFirst()
    {
        var stage = new Stage(GameContent.Open());
        var scene = stage.Assets.Load<SceneObject>("showcase/Rendering")!.Copy(new SceneObject(stage, "root"));
        stage.Frame(0.1);
        var host = stage.Ui.Canvases.SelectMany(static canvas => canvas.Owner.Down<RuntimeCheatsHost>()).Single();
        host.Open(scene.Get<DebugGUI>());
        // The labels are collected anew on each call, because the buttons change while the scene
        // loads.
        List<string?> Labels() => host.Owner.Down<Button>().ConvertAll(LabelOf);
        stage.Frame(0.1);
        Assert.Contains("rain", Labels());

        host.Owner.Down<Button>().Single(static button => LabelOf(button) == "load shore").OnSubmit();
        // Loading takes a number of frames that is not fixed, so the loop stops as soon as "drift"
        // appears and gives up after 100.
        for (var i = 0; i < 100 && !Labels().Contains("drift"); i++)
            stage.Frame(0.1);
        Assert.Contains("fireflies", Labels());
        Assert.DoesNotContain("rain", Labels());
    }

    private static string? LabelOf(Button button) => button.Owner.Down<Text>().FirstOrDefault()?.Value;
}
