using System.Numerics;
using System.Runtime.CompilerServices;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets an image glow up and down, with a copy of the material of its own. Those with other seeds don't pulse together.</summary>
public sealed class AtlasSpritePulseGlowImage : Component
{
    private static readonly PropertyId SpriteUVRectId = "_SpriteUVRect";
    private static readonly PropertyId UVInsetTexelsId = "_UVInsetTexels";
    private static readonly PropertyId RandomSeedId = "_RandomSeed";

    /// <summary>Without one in the template it is that on the same object.</summary>
    [Authored] private Image? _image;

    /// <summary>Without one in the template it is that of the image.</summary>
    [Authored] private Material? _pulseGlowMaterialTemplate;

    /// <summary>Keeps neighbours in an atlas from showing at the edges.</summary>
    [Authored] private float _uvInsetTexels = 0.5f;

    [Authored] private bool _autoRandomSeed;

    /// <summary>The seed of those that don't get one of their own, 0 to 1.</summary>
    [Authored] private float _randomSeed = 0.33f;

    private Material? _runtimeMaterial;
    private Material? _previousMaterial;
    private Sprite? _lastSprite;

    /// <summary>Takes over what was changed in the image or here.</summary>
    public void RefreshNow()
    {
        if (UseRuntimeMaterial())
            WriteInstanceData();
    }

    /// <summary>0 to 1, and always the same for the same component.</summary>
    public float GenerateStableSeed01()
    {
        var hash = (uint)RuntimeHelpers.GetHashCode(this);
        hash = (hash ^ hash >> 16) * 0x7feb352d;
        hash = (hash ^ hash >> 15) * 0x846ca68b;
        return ((hash ^ hash >> 16) & 0xffffff) / (float)0xffffff;
    }

    protected override void OnEnable() => RefreshNow();

    protected override void OnLateUpdate()
    {
        if (_runtimeMaterial is not null && _image?.Sprite != _lastSprite)
            WriteInstanceData();
    }

    protected override void OnDisable()
    {
        if (_image is not null && _image.Material == _runtimeMaterial)
            _image.Material = _previousMaterial;
    }

    private bool UseRuntimeMaterial()
    {
        _image ??= Get<Image>();
        if (_image is null)
            return false;
        if (_runtimeMaterial is null)
        {
            if ((_pulseGlowMaterialTemplate ?? _image.Material) is not { } source)
            {
                Stage.Log.Error(
                    "AtlasSpritePulseGlowImage requires a pulse-glow material template (or existing Image material).", this);
                return false;
            }
            _runtimeMaterial = source.Copy();
            _runtimeMaterial.Name = $"{source.Name} (Runtime {Owner.Name})";
        }
        if (_image.Material != _runtimeMaterial)
            (_previousMaterial, _image.Material) = (_image.Material, _runtimeMaterial);
        return true;
    }

    private void WriteInstanceData()
    {
        _lastSprite = _image?.Sprite;
        var (min, max) = _lastSprite is { } sprite ? (sprite.UvMin, sprite.UvMax) : (Vector2.Zero, Vector2.One);
        _runtimeMaterial!.Set(SpriteUVRectId, new Vector4(min, max.X, max.Y));
        _runtimeMaterial.Set(UVInsetTexelsId, _uvInsetTexels);
        _runtimeMaterial.Set(RandomSeedId, _autoRandomSeed ? GenerateStableSeed01() : _randomSeed);
    }
}
