using System.Runtime.CompilerServices;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets an image glow up and down. Neighbours with a seed of their own don't pulse together.</summary>
public sealed class AtlasSpritePulseGlowImage : Component
{
    private static readonly PropertyId Glow = "_Glow";

    [Authored] private Image _image;
    [Authored] private float _strength = 0.35f;

    /// <summary>In seconds.</summary>
    [Authored] private float _period = 1.6f;

    /// <summary>Each gets a phase of its own.</summary>
    [Authored] private bool _autoRandomSeed;

    /// <summary>The phase of those that don't, 0 to 1.</summary>
    [Authored] private float _randomSeed = 0.33f;

    private Material? _runtimeMaterial;
    private Material? _previousMaterial;
    private float _phase;

    /// <summary>0 to 1, and always the same for the same component.</summary>
    public float GenerateStableSeed01()
    {
        var hash = (uint)RuntimeHelpers.GetHashCode(this);
        hash = (hash ^ hash >> 16) * 0x7feb352d;
        hash = (hash ^ hash >> 15) * 0x846ca68b;
        return ((hash ^ hash >> 16) & 0xffffff) / (float)0xffffff;
    }

    protected override void OnEnable()
    {
        _phase = _autoRandomSeed ? GenerateStableSeed01() : _randomSeed;
        _previousMaterial = _image.Material;
        _image.Material = _runtimeMaterial ??= UiMaterials.Interface();
    }

    protected override void OnUpdate() =>
        _runtimeMaterial?.Set(Glow, _strength * (1 + (float)Math.Sin((Stage.Time.RealNow / _period + _phase) * Math.Tau)) / 2);

    protected override void OnDisable()
    {
        if (_image.Material == _runtimeMaterial)
            _image.Material = _previousMaterial;
    }
}
