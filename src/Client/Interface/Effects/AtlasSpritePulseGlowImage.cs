using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets an image glow up and down. Each has a phase of its own, so that neighbours don't pulse together.</summary>
public sealed class AtlasSpritePulseGlowImage : Component
{
    private static readonly PropertyId Glow = "_Glow";

    [Authored] private Image _image;
    [Authored] private float _strength = 0.35f;

    /// <summary>In seconds.</summary>
    [Authored] private float _period = 1.6f;

    /// <summary>The phase, 0 to 1; none takes it from the image's place among its siblings.</summary>
    [Authored] private float? _randomSeed;

    private Material? _runtimeMaterial;
    private Material? _previousMaterial;
    private float _phase;

    protected override void OnEnable()
    {
        _phase = _randomSeed ?? (Owner.Parent ?? Owner).Index * 0.618f;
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
