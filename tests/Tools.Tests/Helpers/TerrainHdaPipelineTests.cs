/*
 * Tests the JSON that the terrain pipeline logs: a colon parts a layer from the one it blends
 * into, and a name without one gets an empty target. The listener is added first, or the line
 * would be missed.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Tools.Browsing;
using Murvel.Tools.Helpers;

namespace Murvel.Tools.Tests.Helpers;

public sealed class TerrainHdaPipelineTests
{
    [Fact]
    public void TheLogTellsWhichLayerBlendsIntoWhich()
    {
        var (stage, logged) = (new Stage(GameContent.Open()), new List<string>());
        stage.Log.Written += (_, text, _) => logged.Add(text);
        new SceneObject(stage, "terrain").Add<TerrainHdaPipeline>(pipeline => pipeline.LayersBlending = ["grass: earth", "earth"]).LogJson();
        Assert.Equal("""{"Layers":[{"Layer":"grass","BlendsInto":"earth"},{"Layer":"earth","BlendsInto":""}]}""", Assert.Single(logged));
    }
}
