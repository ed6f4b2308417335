/*
 * Checks the pixels that cameras, materials, shadows and the user interface leave in a real
 * window. The constructor opens a window of 200 by 100 for a new stage, or skips the test where
 * there is no display, so the test bodies can rely on _window. A test places things with AddCamera
 * and AddBox, takes a Photograph and looks at single pixels. The middle is (100, 50), Y counts
 * upwards, and a unit at z = 0 covers about 13 pixels, so a box at x = 2 is looked for at 127.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Tests.Rendering;

/// <summary>What really arrives on the screen; these need one, be it a virtual one.</summary>
public sealed partial class WindowTests : IDisposable
{
    private readonly Stage _stage = new();
    private readonly GameWindow? _window;

    public WindowTests()
    {
        try
        {
            // FixedFrame makes each step last 0.1 seconds of stage time, however long it really
            // takes, so pictures can be repeated.
            _window = new GameWindow(_stage, new WindowOptions { Width = 200, Height = 100, SmoothEdges = false, WaitsForScreen = false, FixedFrame = 0.1 });
        }
        catch (NoDisplayException error)
        {
            // Skip throws, so no test body runs with _window still null.
            Assert.Skip(error.Message);
        }
    }

    /// <summary>
    /// Tests that open a window of their own close this one early, so it gets disposed twice.
    /// </summary>
    public void Dispose() => _window?.Dispose();

    [Fact]
    public void CamerasDrawByOrderAndLayerWhereTheyLook()
    {
        var back = AddCamera(static camera => (camera.Clear, camera.Background) = (CameraClear.Color, Color.Parse("#0000ff")));
        // Draws second and clears nothing, so the first camera's blue and red have to survive
        // beneath it. Its mask lets in only the green box.
        AddCamera(static camera => (camera.Order, camera.Clear, camera.Mask) = (1, CameraClear.Nothing, Layers.Mask("UI3d")));
        AddBox("#ff0000", new Vector3(2, 0, 0));
        AddBox("#00ff00", new Vector3(-2, 1, 0)).Layer = Layers.Find("UI3d");

        var picture = Photograph();
        Assert.Equal("#0000ffff", picture[100, 50].ToString());
        Assert.Equal("#ff0000ff", picture[127, 50].ToString());
        Assert.Equal("#00ff00ff", picture[73, 63].ToString());
        Assert.Equal(200, back.Stage.Screen.Width);
        // A photograph takes two steps of 0.1 seconds.
        Assert.Equal(0.2, _stage.Time.RealNow, 6);
    }

    [Theory]
    [InlineData(3, "#ff0000ff")]
    [InlineData(-1.2f, "#0000ffff")]
    public void ALineLeavesOutItsStartAndIsUnseenWhenItIsHardlyLonger(float end, string seenNearItsEnd)
    {
        AddCamera(static camera => (camera.Clear, camera.Background) = (CameraClear.Color, Color.Parse("#0000ff")));
        // The gap leaves out the first unit, from x = -3 to -2, where pixel 64 lies. With the end
        // at -1.2 only 0.8 would remain, less than the line's width, and nothing may be drawn:
        // pixel 80, between -2 and -1.2, stays blue.
        var line = new SceneObject(_stage, "line").Add<LineRenderer>(static line => (line.StartGap, line.Width, line.Color) = (1, 1, Color.Parse("#ff0000")));
        line.Points.AddRange([new Vector3(-3, 0, 0), new Vector3(end, 0, 0)]);

        var picture = Photograph();
        Assert.Equal("#0000ffff", picture[64, 50].ToString());
        Assert.Equal(seenNearItsEnd, picture[end > 0 ? 130 : 80, 50].ToString());
    }

    [Fact]
    public void ACameraDrawsIntoATextureOnDemandAndItCanBeRead()
    {
        var target = new RenderTexture(40, 40);
        var camera = AddCamera(camera => (camera.Target, camera.Clear, camera.Background, camera.Enabled) = (target, CameraClear.Color, Color.Clear, false));
        AddBox("#ff0000", new Vector3(0, 2, 0));
        camera.Render();
        var read = _stage.Rendering.Read(target);
        // The box stands above the middle, so it fills row 30 of 40, while row 10 keeps the
        // transparent background.
        Assert.Equal(("#ff0000ff", "#00000000"), (read[20, 30].ToString(), read[20, 10].ToString()));

        var copy = new RenderTexture(40, 40);
        var pass = new Material("copy");
        pass.Set("_Source", target);
        pass.Set("_Color", Color.Parse("#800000"));
        _stage.Rendering.Draw(pass, copy);
        // The pass multiplies its source by its colour: full red times half red gives 80.
        Assert.Equal("#800000ff", _stage.Rendering.Read(copy)[20, 30].ToString());

        // A released target has to come back by itself when it is next drawn into.
        target.Release();
        camera.Render();
        Assert.Equal("#ff0000ff", _stage.Rendering.Read(target)[20, 30].ToString());
    }

    [Fact]
    public void AFinishedPictureLeavesTheMemoryAndCanStillBeRead()
    {
        AddCamera(static camera => camera.Clear = CameraClear.Color);
        var picture = new Texture(4, 4) { IsFinal = true };
        var pixels = Paint(picture);
        // The picture has to be drawn once, so that the card holds it before its pixels leave the
        // memory.
        AddBox("#ffffff", Vector3.Zero).Get<MeshRenderer>()!.Material!.Map = picture;
        Photograph();
        GC.Collect();
        Assert.False(pixels.IsAlive);
        // Reading Pixels again has to bring back all 4 x 4 x 4 bytes, 0 to 252 in steps of 4.
        Assert.Equal(Enumerable.Range(0, 64).Select(static i => (byte)(i * 4)), picture.Pixels);

        // Kept out of line so that no local or register of the test still refers to the pixel
        // array; otherwise the collection could not free it and the weak reference would stay
        // alive.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Paint(Texture picture)
        {
            for (var i = 0; i < picture.Pixels.Length; i++)
                picture.Pixels[i] = (byte)(i * 4);
            return new(picture.Pixels);
        }
    }

    [Fact]
    public void APictureOfWhichTheCardHasHalfIsSharpOnceItIsShownLarge()
    {
        var picture = new Texture(64, 64) { IsFinal = true, Mipmaps = true, MayBeHalved = true };
        // Stripes one pixel wide, which blur to an even grey as soon as the picture is halved.
        for (var i = 0; i < 64 * 64; i++)
            picture[i % 64, i / 64] = i % 2 == 0 ? Color.Black : Color.White;
        var canvas = Canvas.Create(_stage, "canvas");
        var shown = new SceneObject(_stage, "picture", canvas.Owner);
        shown.Add<Image>(image => image.Sprite = new Sprite(picture));
        var rect = (Rect)shown.Transform;
        // With the pivot in the corner, the picture grows from (10, 10) and pixels 18 and 19 lie
        // inside it at both sizes.
        rect.Pivot = Vector2.Zero;
        rect.Position = new Vector3(10, 10, 0);

        // At 16 pixels the stripes blur and neighbours look the same; at 64 each stripe has its
        // own pixel, which takes the full picture. The second round checks that shrinking and
        // growing again works too.
        foreach (var (side, contrast) in ((float, float)[])[(16, 0), (64, 1), (16, 0), (64, 1)])
        {
            // Divided by the canvas's scale, so that the side is counted in pixels of the window.
            rect.SizeDelta = new Vector2(side) / canvas.Scale;
            var seen = Photograph();
            Assert.Equal(contrast, Math.Abs(seen[18, 18].R - seen[19, 18].R), 0.1f);
        }
    }

    [Fact]
    public void TheCardTellsWhatItIs()
    {
        var card = _stage.Rendering.Card!;
        Assert.NotEqual("", card.Name);
        Assert.NotEqual("", card.Vendor);
        Assert.Matches("^[3-9]\\.", card.Version);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void FrontsAreSeenEvenOnMirroredThings(float scale)
    {
        AddCamera(static camera => camera.Clear = CameraClear.Color);
        var box = AddBox("#ffffff", Vector3.Zero);
        box.Transform.LocalScale = new Vector3(scale, 1, 1);
        // Blue all over, then red only where the normal points to the camera. Mirroring turns the
        // winding of the triangles round; if the wrong sides were left out, the blue inside of the
        // far wall would show.
        box.Get<MeshRenderer>()!.Mesh = Shape.Box(1, 1, 1).Move(0, -0.5f, 0)
            .Paint(Color.Parse("#0000ff")).Paint(Color.Parse("#ff0000"), static (_, normal) => normal.Z < -0.5f).ToMesh();
        Assert.Equal("#ff0000ff", Photograph()[100, 50].ToString());
    }

    /// <summary>A hat far in front of the feet is no obstacle.</summary>
    [Theory]
    [InlineData(false, "#00ff00ff")]
    [InlineData(true, "#0000ffff")]
    public void WhatShowsThroughObstaclesDoesNotShowThroughItself(bool isHidden, string seen)
    {
        AddCamera(static camera => camera.Clear = CameraClear.Color);
        // Both parts lie on the camera's line of sight, so the front one covers the rear one. That
        // must not bring out the blue ghost; only the red box at z = -4, in front of both, may do
        // so.
        var body = new[] { AddBox("#00ff00", new Vector3(0, 0, -2)), AddBox("#00ff00", new Vector3(0, 0, 2)) };
        if (isHidden)
            AddBox("#ff0000", new Vector3(0, 0, -4));
        var ghost = new Material("unlit") { Color = Color.Parse("#0000ff"), Blending = Blending.Alpha, OnlyWhereHidden = true };
        ghost.Set("_Fogless", 1);
        _stage.Rendering.CameraFills += (_, queue) =>
        {
            foreach (var part in body)
                queue.Add(part.Get<MeshRenderer>()!, ghost);
        };
        foreach (var part in body)
            part.Get<MeshRenderer>()!.IsLastOfSolid = true;
        Assert.Equal(seen, Photograph()[100, 50].ToString());
    }

    [Fact]
    public void TheSunCastsShadowsAndPassesSeeThePicture()
    {
        var camera = AddCamera(static camera => (camera.ShadowReach, camera.SeesFog) = (new ShadowReach(10, 20, 20), false));
        camera.Transform.LocalPosition = new Vector3(0, 10, 0);
        // Looks straight down, so the picture's X is still the world's X.
        camera.Transform.LocalEuler = new Vector3(90, 0, 0);
        new SceneObject(_stage, "sun") { Transform = { LocalEuler = new Vector3(45, 90, 0) } }.Add<SunLight>();
        new SceneObject(_stage, "ground").Add<MeshRenderer>(static r => r.Mesh = Shape.Box(30, 1, 30).Move(0, -1, 0).ToMesh());
        new SceneObject(_stage, "pole").Add<MeshRenderer>(static r => r.Mesh = Shape.Box(1, 2, 1).ToMesh());
        var picture = Photograph();
        // The sun shines towards +X at 45 degrees, so the pole, 2 high, throws a shadow 2 long to
        // the right. Pixel 122 lies in it, and pixel 70 on the other side stays lit.
        var (lit, dark) = (picture[70, 50], picture[122, 50]);
        Assert.True(dark.G < lit.G * 0.85f, $"no shadow: {dark} beside {lit}");

        var black = new Material("copy");
        black.Set("_Color", Color.Black);
        // The passes run in this order on the finished picture; the last one multiplies it by
        // black, so nothing of the scene may remain.
        camera.Passes.AddRange([new Material("grade"), black]);
        Assert.Equal(Color.Black, Photograph()[70, 50]);
    }

    [Fact]
    public void OpenWaterShowsItsOwnColour()
    {
        var camera = AddCamera(static camera => camera.SeesFog = false);
        camera.Transform.LocalPosition = new Vector3(0, 10, 0);
        camera.Transform.LocalEuler = new Vector3(90, 0, 0);
        new SceneObject(_stage, "sun") { Transform = { LocalEuler = new Vector3(45, 90, 0) } }.Add<SunLight>();
        new SceneObject(_stage, "water").Add<MeshRenderer>(static water =>
            (water.Mesh, water.Material) = (Shape.Box(30, 1, 30).Move(0, -1, 0).ToMesh(), MaterialRecipes.Water(Color.Parse("#c02020ff"))));

        var seen = Photograph()[70, 50];
        // The water's own red is six times its green. Light and reflection weaken that, so a ratio
        // of 1.3 is enough.
        Assert.True(seen.R > 1.3f * seen.G, $"no red water: {seen}");
    }

    /// <summary>
    /// Puts an unrotated camera 10 units in front of the origin, looking along +Z; callers that
    /// need another view move it afterwards.
    /// </summary>
    private Camera AddCamera(Action<Camera> setUp)
    {
        var eye = new SceneObject(_stage, "eye");
        eye.Transform.LocalPosition = new Vector3(0, 0, -10);
        return eye.Add(setUp);
    }

    /// <summary>
    /// The mesh is moved down by half its height, so the given position is the middle of the box.
    /// The unlit, fogless material lets the colour arrive in the picture unchanged, which the exact
    /// comparisons need.
    /// </summary>
    private SceneObject AddBox(string color, Vector3 at)
    {
        var box = new SceneObject(_stage, "box");
        box.Transform.LocalPosition = at;
        var paint = new Material("unlit") { Color = Color.Parse(color) };
        paint.Set("_Fogless", 1);
        box.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (Shape.Box(1, 1, 1).Move(0, -0.5f, 0).ToMesh(), paint));
        return box;
    }

    /// <summary>
    /// The first step draws the scene as it now is. TakeScreenshot only registers the callback,
    /// which has to run during the second step, before the picture is returned. Each call therefore
    /// moves the stage on by two frames.
    /// </summary>
    private Texture Photograph()
    {
        Texture? picture = null;
        _window!.Step();
        _window.TakeScreenshot(taken => picture = taken);
        _window.Step();
        return picture!;
    }
}
