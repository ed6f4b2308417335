/*
 * Sets the blur strength on a material of the image's own, which the first call makes and later
 * calls reuse.
 */
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Puts an image out of focus.</summary>
public sealed class BlurImage : ControllerBase
{
    private static readonly PropertyId BlurStrength = "_BlurStrength";

    [Authored] private Graphic _image;

    private Material? _runtimeMaterial;

    /// <param name="strength">Texels.</param>
    public void SetBlurStrength(float strength)
    {
        // Working on a copy keeps the strength from changing the material that the image started
        // with.
        _image.Material = _runtimeMaterial ??= _image.Material?.Copy() ?? new Material("blurred") { Blending = Blending.Alpha };
        _runtimeMaterial.Set(BlurStrength, strength);
    }
}
