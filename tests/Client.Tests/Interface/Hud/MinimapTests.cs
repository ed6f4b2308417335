/*
 * Checks how minimap pins fade with distance, what the layers hold at home and after travelling,
 * and that redrawing the map allocates nothing.
 */
using Murvel.Client.Places;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Interface;

public class MinimapTests
{
    /// <summary>
    /// The cases fit a fade over five units that starts at max(0, within - 5): 17 of 20 gives 1 -
    /// 2/5 = 0.6, and 1.5 of 3 gives 1 - 1.5/5 = 0.7. With 0 the pin does not fade.
    /// </summary>
    [Theory]
    [InlineData(20, 15, 1)]
    [InlineData(20, 17, 0.6)]
    [InlineData(20, 21, 0)]
    [InlineData(0, 500, 1)]
    [InlineData(3, 1.5, 0.7)]
    public void APinFadesTowardsItsShowDistance(float within, float distance, float alpha) =>
        Assert.Equal(alpha, new MinimapSpriteRendererController { PinShowDistance = within }.GetPinAlpha(distance), 3);

    [Fact]
    public void ItShowsGroundBuildingsAndCreaturesWithoutAllocating()
    {
        using var play = PlaySession.InMidGame();
        var renderer = play.Hud.MinimapController.Renderer;
        var layers = MinimapControllers.Instance.Layers;
        Assert.Equal(play.Battle.Location.Buildings.Count, layers[(int)MinimapLayer.Buildings].Count);
        Assert.Single(layers[(int)MinimapLayer.Player]);
        play.Picture("minimap_home");

        play.Travel("home_to_field").Travel("field_to_forest").Hold(Key.D, 3).Picture("minimap_forest");
        renderer = play.Hud.MinimapController.Renderer;
        Assert.Single(layers[(int)MinimapLayer.Player]);
        Assert.NotEmpty(layers[(int)MinimapLayer.Resources]);
        var picture = renderer.Background!;
        Assert.True(Enumerable.Range(0, picture.Width).Select(x => picture[x, x].Packed).Distinct().Count() > 50);

        // This draw takes the one-time allocations before counting starts; MarkMesh then makes the
        // measured draw build the mesh again.
        play.Stage.Ui.Draw();
        var before = GC.GetAllocatedBytesForCurrentThread();
        renderer.MarkMesh();
        play.Stage.Ui.Draw();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
