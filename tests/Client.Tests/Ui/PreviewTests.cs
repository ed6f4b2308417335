/*
 * Shows a building and a character in a preview picture and checks that the model has a sensible
 * size, that the battle's main camera doesn't draw it, and that disposing of the scene takes its
 * camera away again. The cameras are counted before the scene is created, so the last check
 * compares with a stage that had no preview.
 */
namespace Murvel.Client.Tests.Ui;

public sealed class PreviewTests
{
    [Theory]
    [InlineData("buildings/building(look=spaceship, stage=4)")]
    [InlineData("murvels/murvel")]
    public void AModelFillsItsPictureAndStaysOutOfTheWorld(string address)
    {
        using var play = PlaySession.AtHome();
        var image = play.Game.AssetManager.Instantiate<RenderTextureImage>("kit/Preview", play.Game.UiManager.Owner)!;
        var rect = (Rect)image.Transform;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (new Vector2(0.5f), new Vector2(0.5f), new Vector2(600, 750));
        var cameras = play.Stage.Rendering.Cameras.Count;
        var scene = UI3DSceneGeneralController.Create(play.Game, image);

        scene.Show();
        scene.SpawnPrefab(address);
        // The length of the address tells the pictures apart, as preview43 and preview14, and
        // keeps slashes and brackets out of their names.
        play.Frames(2).Picture("preview" + address.Length);

        // The picture measures 600 by 750 in the interface, and the camera draws it at two thirds
        // of that.
        Assert.Equal(new Vector2(400, 500), scene.Camera.PixelSize);
        var body = scene.PrefabObject!.Down<Renderer>()[0];
        var (low, high) = (scene.Camera.WorldToScreen(body.Bounds.Min), scene.Camera.WorldToScreen(body.Bounds.Max));
        Assert.InRange(Math.Max(Math.Abs(high.X - low.X), high.Y - low.Y), 200, 560);
        // The shift comes before the and: the result is 0 only if the mask lacks the bit of the
        // model's layer.
        Assert.Equal(0, play.Battle.BattleUiController.Container.MainCamera.Mask & 1 << body.Owner.Layer);
        scene.Dispose();
        Assert.Equal(cameras, play.Stage.Rendering.Cameras.Count);
    }
}
