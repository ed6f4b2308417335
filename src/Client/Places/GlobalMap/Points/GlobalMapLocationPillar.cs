using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The pole between a place and its marker, which grows as the marker is pushed up.</summary>
public sealed class GlobalMapLocationPillar : ControllerBase
{
    [Authored] private Transform _root;

    /// <summary>Metres by which it rises for each unit of the canvas.</summary>
    [Authored] private float _offsetCoef = 0.1f;

    /// <summary>By so much of its length it grows for each unit.</summary>
    [Authored] private float _scaleCoef = 0.1f;

    /// <summary>Metres more while the marker has a count-down.</summary>
    [Authored] private float _timerOffset = 0.1f;
    [Authored] private Billboard _billboard;

    public void Init(Camera camera) => _billboard.Target = camera;

    /// <param name="offsetIn2d">By how many units of the canvas the marker is pushed up.</param>
    /// <param name="initialOffset">Metres.</param>
    public void ApplyOffset(float offsetIn2d, float initialOffset, bool timerRunning)
    {
        _root.LocalPosition = new Vector3(0, _offsetCoef * offsetIn2d + initialOffset + (timerRunning ? _timerOffset : 0), 0);
        _root.LocalScale = _root.LocalScale with { Y = _scaleCoef * offsetIn2d + 1 };
    }
}
