/*
 * Checks in real pictures that shader properties have an effect, that dissolving is even, and that
 * equal things are drawn together. The tests build a scene with the class's AddCamera, then either
 * compare photographs and their pixels or count the draw calls of one step. The property test
 * photographs the same scene before and after setting a single property, so everything else that
 * the property needs has to be in place before the first photograph.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Tests.Rendering;

/// <content>Each property that the game sets has to show in the picture.</content>
public sealed partial class WindowTests
{
    /// <summary>
    /// Each row holds a shader, a property and one to four values. Missing values become zero, so
    /// [0.6] is set as (0.6, 0, 0, 0). Names that start with "_Leaves" are set on the globals, the
    /// others on the material, so the name of a new row decides where it goes.
    /// </summary>
    public static TheoryData<string, string, float[]> Properties => new()
    {
        { "lit", "_Dissolve", [0.6f] },
        { "lit", "_NoiseDissolve", [0.6f] },
        { "lit", "_BorderRect", [5, 0, 1, 1] },
        { "terrain", "_MurLeaveBorders", [9, 0, 1, 1] },
        { "lit", "_ChopData", [0.5f, 0, 0, 0] },
        { "lit", "_WindSettings", [30, 1, 1, 0] },
        { "lit", "_BendingTargetCount", [1] },
        { "lit", "_LeavesSeeThroughRadiusNearCamera", [2] },
        { "portal", "_LeavesSeeThroughRadiusNearCamera", [2] },
        { "lit", "_Mur_PlayerLightColor", [2, 2, 2, 2] },
        { "lit", "_BRK_BLINKING", [1] },
        { "unlit", "_TintColor", [1, 0, 0, 1] },
        { "ground_mark", "_HeightMap_ST", [1, 1, 0.5f, 0.5f] },
        { "coat", "_CoatColor", [1, 0, 0, 1] },
        { "shell", "_DissolveT", [0] },
        { "water", "REFLECTION_WATER", [1] },
    };

    [Theory]
    [MemberData(nameof(Properties))]
    public void APropertyChangesThePicture(string shader, string property, float[] value)
    {
        AddCamera(static camera => camera.Clear = CameraClear.Color);
        var material = MaterialRecipes.Grass(Color.Parse("#80a040"));
        (material.Shader, material.Blending) = (shader, shader is "shell" or "portal" ? Blending.Alpha : Blending.Opaque);
        material.SetKeyword("_SeeThrough", true);
        material.Set("_BaseMap_ST", new Vector4(0, 0, 0.5f, 0.5f)); // A portal is clear around its whirl.
        new SceneObject(_stage, "box").Add<MeshRenderer>(box => (box.Mesh, box.Material) = (Shape.Box(1, 2, 1).ToMesh(), material));
        // These give the tested properties something to act on, such as a light's position or a
        // height map. They are the same for each row and stay unchanged between the photographs.
        var globals = _stage.Rendering.Globals;
        globals.Set("_BrkTime", 1);
        globals.Set("_BendingTargetPositionArr", [new Vector4(0.1f, 1, 0, 0)]);
        globals.Set("_LeavesSeeThroughPlayerPosition", new Vector4(0, 1, 3, 0));
        globals.Set("_Mur_PlayerLightPosition", new Vector4(0, 1, -2, 10));
        globals.Set("_HeightMap", new Texture(2, 1, [0, 0, 0, 255, 255, 255, 255, 255]));
        globals.Set("_HeightMapData", 2);
        globals.Set("_ReflectionTex", new Texture(1, 1, [255, 0, 0, 255]));
        var before = Photograph().Pixels;
        // Two photographs of an unchanged scene have to be equal, or mere movement over time could
        // pass for the effect of the property.
        Assert.Equal(before, Photograph().Pixels);

        (property.StartsWith("_Leaves") ? globals : material).Set(property, new Vector4([.. value, 0, 0, 0]));

        // Compares single channels, not pixels: more than 30 of the 200 x 100 x 4 bytes have to
        // differ by more than 12 of 255, which leaves out slight rounding.
        Assert.True(before.Zip(Photograph().Pixels).Count(static pair => Math.Abs(pair.First - pair.Second) > 12) > 30);
    }

    [Theory]
    [InlineData(0.2f)]
    [InlineData(0.5f)]
    [InlineData(0.8f)]
    public void WhatFadesIsAnEvenVeil(float gone)
    {
        AddCamera(static camera => (camera.Clear, camera.Background) = (CameraClear.Color, Color.Parse("#0000ff")));
        // The constructor opens the window without smooth edges; this test needs them.
        _stage.Rendering.SmoothEdges = true;
        var material = new Material("lit") { Color = Color.Parse("#ff0000") };
        material.Set("_BRK_FAKE_SHADOWS", 1);
        material.Set("_Dissolve", gone);
        new SceneObject(_stage, "wall").Add<MeshRenderer>(wall => (wall.Mesh, wall.Material) = (Shape.Box(4, 4, 1).Move(0, -2, 0).ToMesh(), material));

        var picture = Photograph();

        // Looks at each pixel of an 8 by 8 block around the middle, columns 96 to 103 and rows 46
        // to 53. The blue of the background has to come through everywhere in the same share: with
        // 0.2 gone, each pixel's blue lies between 0.12 and 0.28. A pattern of holes would fail,
        // even if its average were right.
        for (var i = 0; i < 64; i++)
            Assert.Equal(gone, picture[96 + i % 8, 46 + i / 8].B, 0.08f);
    }

    [Fact]
    public void CellsAndIconsTakeOneCallForEachKind()
    {
        AddCamera(static camera => camera.Clear = CameraClear.Color);
        var (cell, marker) = (Shape.Box(0.1f, 0.1f, 0.1f).ToMesh(), MaterialRecipes.Marker());
        Sprite[] icons = [_stage.Assets.Load<Sprite>("ui/circle")!, _stage.Assets.Load<Sprite>("ui/panel")!];
        for (var i = 0; i < 100; i++)
        {
            var thing = new SceneObject(_stage, "cell") { Transform = { LocalPosition = new Vector3(0, 0, i * 0.1f) } };
            thing.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (cell, marker));
            // The icons alternate, so joining only neighbours would not be enough to reach three
            // calls.
            thing.Add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.Material) = (icons[i % 2], marker));
        }
        _window!.Step();
        // One call for the 100 boxes and one for each of the two icons, although all share one
        // material.
        Assert.Equal(3, _stage.Rendering.DrawCalls);
    }
}
