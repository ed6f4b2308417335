/*
 * Records a transform's position, rotation and scale at creation and writes the chosen ones back
 * in each late update, after the frame's ordinary updates have moved things.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Keeps a transform as it was at first, whatever its parents do.</summary>
public sealed class FreezeTransform : Component
{
    /// <summary>Its own unless another is given.</summary>
    [Authored] private Transform? _frozen;

    private Vector3 _position;
    private Quaternion _rotation;
    private Vector3 _scale;

    public bool FreezePosition { get; set; }

    public bool FreezeRotation { get; set; }

    public bool FreezeScale { get; set; }

    private Transform Frozen => _frozen ?? Transform;

    /// <summary>
    /// All three are recorded whatever the flags say, so a flag set later still returns to the
    /// values from creation.
    /// </summary>
    protected override void OnCreate() => (_position, _rotation, _scale) = (Frozen.Position, Frozen.Rotation, Frozen.LocalScale);

    protected override void OnLateUpdate()
    {
        if (FreezePosition)
            Frozen.Position = _position;
        if (FreezeRotation)
            Frozen.Rotation = _rotation;
        // This is the local scale, so a parent's scaling still shows.
        if (FreezeScale)
            Frozen.LocalScale = _scale;
    }
}
