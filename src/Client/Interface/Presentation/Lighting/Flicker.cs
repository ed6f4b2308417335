/*
 * Samples smooth noise by the game time in each frame and lets the light and the shape of the
 * flame swing together around their rest state.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Makes a flame and its light restless.</summary>
public sealed class Flicker : Component
{
    [Authored] private PointLight _light;
    [Authored] private Transform _flame;

    private float _intensity;

    /// <summary>
    /// The strength at rest has to be kept, because OnUpdate overwrites the light's own value and
    /// the changes would otherwise pile up.
    /// </summary>
    protected override void OnStart() => _intensity = _light.Intensity;

    protected override void OnUpdate()
    {
        var now = (float)Stage.Time.Now;
        var wild = Noise.At(new Vector3(now * 5, 0, 0));
        // A noise value of 1 makes the light a quarter stronger and the flame a quarter taller but
        // a tenth thinner.
        _light.Intensity = _intensity * (1 + 0.25f * wild);
        _flame.LocalScale = new Vector3(1 - 0.1f * wild, 1 + 0.25f * wild, 1 - 0.1f * wild);
        _flame.LocalEuler = new Vector3(6 * Noise.At(new Vector3(0, now * 3, 0)), now * 40 % 360, 0);
    }
}
