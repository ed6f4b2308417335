using System.Diagnostics;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Compiles shaders before they are first drawn with, while a stalled frame doesn't matter.</summary>
public sealed class ShaderVariantsController : ControllerBase
{
    private const string LogTag = "#Shaders Warmup# ";

    private readonly HashSet<string> _manualWarmedUpShaders = [];

    [Authored] private ShaderVariant[] _initShaderVariants = [];
    [Authored] private ShaderVariant[] _persistantShaderVariants = [];

    public void Init()
    {
        var watch = Stopwatch.StartNew();
        WarmUp(_initShaderVariants);
        Stage.Log.Info(FormattableString.Invariant($"{LogTag}init shader variants:{watch.Elapsed.TotalSeconds:0.000}sec"));
    }

    /// <summary>
    /// A processor that draws compiles most of a shader only when it draws with it, so there they would only take memory: more than a
    /// megabyte each.
    /// </summary>
    public void WarmUpProgressive(Action? onWarmupComplete)
    {
        if (GameWindow.HasCard)
            WarmUp(_persistantShaderVariants);
        onWarmupComplete?.Invoke();
    }

    public void OnStartLoadCurrentScene() => _manualWarmedUpShaders.Clear();

    /// <summary>Each shader once in a scene.</summary>
    public void WarmUpManually(MeshRenderData meshRenderData)
    {
        foreach (var material in meshRenderData.Materials)
        {
            if (material is not null && _manualWarmedUpShaders.Add(material.Shader))
                Stage.Rendering.WarmUp(material, VertexKind.Placed);
        }
    }

    private void WarmUp(ShaderVariant[] variants)
    {
        // The level isn't chosen yet; it is nearly always that of the last run.
        var isLow = Stage.Preferences.GetInt(QualityManager.QualityLevelPrefs, (int)QualityType.Medium) == (int)QualityType.Low;
        foreach (var variant in variants)
        {
            var features = !isLow ? variant.Features
                : variant.Shader is "lit" or "terrain" && (variant.Features & ~(ShaderFeatures.Shadows | ShaderFeatures.Sways)) == 0
                    ? (variant.Features & ~ShaderFeatures.Shadows) | ShaderFeatures.Plain
                : variant.Features & ~ShaderFeatures.Shadows;
            Stage.Rendering.WarmUp(new ShaderVariant { Shader = variant.Shader, Vertices = variant.Vertices, Features = features });
        }
    }
}

/// <summary>A mesh with what it is drawn with.</summary>
public readonly record struct MeshRenderData(MeshRenderer Renderer)
{
    public IReadOnlyList<Material?> Materials => Renderer.Materials;

    public Mesh? Mesh => Renderer.Mesh;
}
