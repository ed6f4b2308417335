/*
 * Holds the two-point lines of a beam and the effect at its tip, both placed by world position.
 * Init must come first, as it creates the points that SetLineEndPosition later overwrites.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>The lines of a beam and the sparks at its tip.</summary>
public sealed class LaserEffectLineController : Component
{
    [Authored] private LineRenderer[] _lineRenderers;
    [Authored] private Transform _lineEndEffect;

    public void Init()
    {
        SetEndEffectActive(false);
        foreach (var line in _lineRenderers)
        {
            line.Points.Clear();
            line.Points.AddRange(Vector3.Zero, Vector3.Zero);
        }
    }

    public void SetEndEffectActive(bool active) => _lineEndEffect.Owner.SetActive(active);

    public void SetLineEndEffectPosition(Vector3 position)
    {
        // An inactive effect keeps its old place.
        if (_lineEndEffect.Owner.ActiveSelf)
            _lineEndEffect.Position = position;
    }

    /// <summary>
    /// Index 0 is the near end and 1 the far one. The point is converted with the transform as it
    /// stands now, so the owner should be placed and turned beforehand.
    /// </summary>
    public void SetLineEndPosition(Vector3 position, int index)
    {
        foreach (var line in _lineRenderers)
            line.Points[index] = Transform.ToLocal(position);
    }
}
