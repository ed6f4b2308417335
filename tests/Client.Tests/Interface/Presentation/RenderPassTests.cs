/*
 * Plays the visual effects on a small stage and reads the numbers they hand to renderers, volumes
 * and global shader values. The constructor copies the render pipeline from the stage's assets,
 * and the outline and blending tests take their components from that copy. Time moves only when a
 * test calls Pass with seconds, so most effects are started, read part of the way through and read
 * again after their end.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Interface;

public sealed class RenderPassTests
{
    private readonly EffectStage _test = new();
    private readonly SceneObject _pipeline;

    public RenderPassTests() => _pipeline = _test.Stage.Assets.Load<SceneObject>("RenderPipeline")!.Copy();

    [Fact]
    public void AnOutlineMarksOnlyItsTargetAndLeavesNoTrace()
    {
        var (outline, figure) = (_pipeline.Get<OutlineMaskRenderPass>()!, _test.Set.Find("figure")!);
        var body = figure.Down<Renderer>()[0];
        outline.AddOutline(figure, Color.White, 2);
        Assert.Equal(0.05, body.Overrides!.GetFloat("_OutlineThickness"), 3);
        // The thickness sits in the overrides of this one renderer; the material must stay without
        // the keyword, since other objects may draw with it.
        Assert.False(body.Material!.HasKeyword("_MUR_OUTLINE"));
        outline.RemoveOutline(figure);
        Assert.Null(body.Overrides);

        for (var i = 0; i < 40; i++)
            outline.AddOutline(figure, Color.White, 0);
        // Forty additions of the same figure come to 29 draw calls. RemoveOutline isn't called
        // after them, so the drop to 0 below comes from destroying the figure and letting a moment
        // pass.
        Assert.Equal(29, outline.DrawCallsCount);
        figure.DestroyNow();
        _test.Pass(0.05);
        Assert.Equal(0, outline.DrawCallsCount);
        // A screen of 2400 by 1080 is divided by 1.5 on both sides, which keeps its shape; 1280 by
        // 600 stays as it is.
        Assert.Equal(((1600, 720), (1280, 600)), (OutlineMaskRenderPass.MaskSize(2400, 1080), OutlineMaskRenderPass.MaskSize(1280, 600)));
    }

    [Fact]
    public void OneLookBlendsIntoTheNext()
    {
        var post = _pipeline.Get<PostEffectController>()!;
        var (day, night) = (post.CreateVolume("day"), post.CreateVolume("night"));
        // The names run against the weights: FadeOutVolume brings night up to 1, while
        // FadeInAndRemoveVolume takes day down and then clears its Volume. After 0.5 s they stand
        // at 0.25 and 0.75, a sum of 1.
        post.FadeOutVolume(night);
        post.FadeInAndRemoveVolume(day);
        _test.Pass(0.5);
        Assert.Equal((0.25f, 0.75f), (MathF.Round(night.Volume!.Weight, 2), MathF.Round(day.Volume!.Weight, 2)));
        _test.Pass(2);
        Assert.Equal((1, null), (night.Volume.Weight, day.Volume));
    }

    [Fact]
    public void ADissolveHidesItsObjectAndLeavesTheSharedMaterialAlone()
    {
        var thing = _test.Stage.Assets.Load<NoiseDissolveController>("showcase/DissolvingRock")!.Copy();
        var renderer = thing.Get<Renderer>()!;
        // Has to be taken before HideObject: from then on the renderer has a material of its own,
        // which reaches 0.5 after a second while this one stays at 0.
        var shared = renderer.Material!;
        thing.HideObject();
        _test.Pass(1);
        Assert.Equal((0.5f, 0), (MathF.Round(renderer.Material!.GetFloat("_NoiseDissolve"), 1), shared.GetFloat("_NoiseDissolve")));
        _test.Pass(1.2);
        Assert.False(renderer.Enabled);
        thing.ShowObject();
        _test.Pass(2.2);
        Assert.Equal((true, 0), (renderer.Enabled, renderer.Material.GetFloat("_NoiseDissolve")));
    }

    [Fact]
    public void AChoppedTreeSwaysAcrossTheBlowAndSettles()
    {
        var light = _test.Stage.Assets.Load<SceneObject>("scenes/clearing")!.Find("Sun")!.Copy().Get<LightSystem>()!;
        light.PlayerTr = null;
        light.Init();
        light.Chop(new Vector3(0, 0, 2));
        _test.Pass(0.1);
        var chop = _test.Stage.Rendering.Globals.GetVector("_ChopData");
        // The blow points along z, but the vector has z at 0 and a negative x, so the sway is
        // given across the blow. It is back at 0 after 1.1 s in all.
        Assert.True(chop is { X: < 0, Y: 0, Z: 0, W: 2 }, chop.ToString());
        _test.Pass(1);
        Assert.Equal(0, _test.Stage.Rendering.Globals.GetVector("_ChopData").X);
    }

    [Fact]
    public void BrightColoursComeInTheirOrder() =>
        Assert.Equal([(1, 1, 0), (0, 1, 1), (1, 0, 1), (1, 0, 0), (0, 1, 0), (0, 0, 1)], ColorRotation.BuildColorfulSet(1));
}
