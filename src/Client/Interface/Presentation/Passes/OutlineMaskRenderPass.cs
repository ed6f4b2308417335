using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Client.Interface;

/// <summary>
/// Outlines targets. Their shapes are drawn into a mask and blurred; their own shaders then paint the outline where the outside
/// has bled in. Keyword and colour go to the renderer, since its material is shared with others that aren't targets.
/// </summary>
public sealed class OutlineMaskRenderPass : Component
{
    private const int MaxDrawCalls = 29;

    /// <summary>More than these for one thing are worth a warning.</summary>
    private const int MaxDrawCallsPerObject = 15;
    private const int MaxTransforms = 30;
    private const int MaxMaskHeight = 720;

    /// <summary>Pixels from which one direction of the blur collects, and one for rounding.</summary>
    private const int BlurReach = 5;

    /// <summary>Metres by which plants lean out of their bounds.</summary>
    private const float Sway = 0.5f;

    private static readonly Color Outside = new(1, 0, 0);
    private static readonly PropertyId BlurStep = "_BlurStep";

    private readonly List<OutlineMaskDrawCall> _drawCalls = new(MaxDrawCalls);
    private readonly List<Renderer> _found = [];
    private readonly RenderTexture _mask = new(1, 1, isMask: true);

    /// <summary>Inside everywhere. A mask that is missing would count as white, and fill things with the colour of their outline.</summary>
    private readonly Texture _noMask = new(1, 1, new byte[4]);
    private readonly RenderTexture _halfBlurred = new(1, 1, isMask: true);
    private readonly Material _blurMaskMaterial = new("mask_blur");
    private readonly Action<RenderQueue> _fill;

    public OutlineMaskRenderPass() => _fill = Fill;

    private readonly record struct OutlineMaskDrawCall(SceneObject Root, Renderer Renderer)
    {
        public bool AnyExpired() => !Root.Alive() || !Renderer.Alive();
    }

    /// <summary>Outlines are drawn; they are remembered in any case.</summary>
    public bool IsShown { get; set; }

    /// <summary>Tells in the log of what is too much to outline.</summary>
    public bool WarnsAuthors { get; set; }

    public int DrawCallsCount => _drawCalls.Count;

    public static (int Width, int Height) MaskSize(int width, int height) =>
        (Math.Min((int)Math.Round((double)width * MaxMaskHeight / height), width), Math.Min(height, MaxMaskHeight));

    /// <param name="outlineThickness">0 to 1.</param>
    public void AddOutline(SceneObject root, Color outlineColor, float outlineThickness)
    {
        if (root.Get<OutlineHelper>() is { } helper)
            helper.FindRenderers(_found);
        else
        {
            root.Down(_found);
            if (WarnsAuthors && CountTransforms(root) is > MaxTransforms and var transforms)
                Warn($"a big transform hierarchy ({transforms}) leads to poor performance. You should use `{nameof(OutlineHelper)}`", root);
        }

        var before = _drawCalls.Count;
        foreach (var renderer in _found)
        {
            if (renderer is not (MeshRenderer { Mesh: not null } or SkinnedRenderer { Mesh: not null })
                || renderer.Material is { Blending: not Blending.Opaque })
                continue;
            if (_drawCalls.Count == MaxDrawCalls)
            {
                if (WarnsAuthors)
                    Warn("too many draw calls totally", root);
                break;
            }

            _drawCalls.Add(new OutlineMaskDrawCall(root, renderer));
            var values = renderer.OwnOverrides();
            values.SetKeyword(ShaderProperties.OUTLINE_KEY, true);
            values.Set(ShaderProperties.OutlineColorId, outlineColor);
            values.Set(ShaderProperties.OutlineThicknessId, 0.4f - 0.35f * Math.Clamp(outlineThickness, 0, 1));
        }
        _found.Clear();
        if (WarnsAuthors && _drawCalls.Count - before is > MaxDrawCallsPerObject and var taken)
            Warn($"too many draw calls (`{taken}`) for `{root.Name}`", root);
    }

    public void RemoveOutline(SceneObject root)
    {
        for (var i = _drawCalls.Count - 1; i >= 0; i--)
        {
            if (_drawCalls[i].Root != root)
                continue;
            Unmark(_drawCalls[i].Renderer);
            _drawCalls.RemoveAt(i);
        }
    }

    protected override void OnEnable() => Stage.Rendering.CameraBegins += DrawMask;

    protected override void OnDisable() => Stage.Rendering.CameraBegins -= DrawMask;

    protected override void OnLateUpdate()
    {
        _drawCalls.RemoveAll(static call => call.AnyExpired());
        foreach (var call in _drawCalls)
            call.Renderer.Overrides?.SetKeyword(ShaderProperties.OUTLINE_KEY, IsShown);
    }

    private static int CountTransforms(SceneObject root) => 1 + root.Children.Sum(CountTransforms);

    private void Warn(string what, SceneObject root) =>
        Stage.Log.Warning($"{nameof(OutlineMaskRenderPass)}: {what}. Call a technical artist.", root.Transform);

    private static void Unmark(Renderer renderer)
    {
        renderer.RemoveOverride(ShaderProperties.OUTLINE_KEY);
        renderer.RemoveOverride(ShaderProperties.OutlineColorId);
        renderer.RemoveOverride(ShaderProperties.OutlineThicknessId);
    }

    private void DrawMask(Camera camera)
    {
        // Other cameras get no mask, and with it no outline; nor does this one get that of an earlier frame.
        Stage.Rendering.Globals.Set(ShaderProperties.OutlineMaskId, _noMask);
        if (camera.Target is not null || !IsShown || _drawCalls.Count == 0)
            return;
        var (width, height) = MaskSize(Stage.Screen.Width, Stage.Screen.Height);
        _mask.Resize(width, height);
        _halfBlurred.Resize(width, height);
        if (FindOutlinedArea(camera, (float)height / Stage.Screen.Height) is not { IsEmpty: false } area)
            return;
        // Each pass reads beyond the pixels that the next one needs.
        Stage.Rendering.Draw(camera, _mask, Outside, _fill, area.Grow(2 * BlurReach));
        Blur(_mask, _halfBlurred, new Vector4(1f / width, 0, 0, 0), area.Grow(BlurReach));
        Blur(_halfBlurred, _mask, new Vector4(0, 1f / height, 0, 0), area);
        Stage.Rendering.Globals.Set(ShaderProperties.OutlineMaskId, _mask);
    }

    /// <summary>The pixels of the mask that the outlined things read.</summary>
    private Area FindOutlinedArea(Camera camera, float scale)
    {
        var area = default(Area?);
        foreach (var call in _drawCalls)
        {
            if (!call.Renderer.IsRunning)
                continue;
            var covered = camera.AreaOf(call.Renderer.Bounds.Grown(Sway));
            area = area?.Union(covered) ?? covered;
        }
        return area is { } pixels ? new Area(pixels.Min * scale, pixels.Size * scale) : default;
    }

    private void Fill(RenderQueue queue)
    {
        queue.Shader = "depth";
        foreach (var call in _drawCalls)
        {
            if (call.Renderer.IsRunning)
                queue.Add(call.Renderer);
        }
    }

    private void Blur(RenderTexture from, RenderTexture into, Vector4 step, Area within)
    {
        _blurMaskMaterial.Set(ShaderProperties.SourceId, from);
        _blurMaskMaterial.Set(BlurStep, step);
        Stage.Rendering.Draw(_blurMaskMaterial, into, within);
    }
}
