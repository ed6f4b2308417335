/*
 * Passes the camera's position to the spirits once a frame. Init has to come first, as it collects
 * them and hands them the ring's radii; before it and after Dispose nothing moves. While the
 * sphere of the outer radius is out of view their timers stand still, so they go on from where
 * they stopped.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Moves the spirits below it around the nexus, while that is on the screen.</summary>
public sealed class NexusSpiritController : ControllerBase
{
    /// <summary>Metres.</summary>
    [Authored] private float _innerRadius = 2;
    [Authored] private float _outerRadius = 4;

    private List<NexusSpirit> _spirits = [];
    private Transform? _camera;

    public void Init(Transform camera)
    {
        (_camera, _spirits) = (camera, Owner.Down<NexusSpirit>());
        _spirits.ForEach(spirit => spirit.Init(_innerRadius, _outerRadius));
    }

    public void Dispose() => _camera = null;

    protected override void OnLateUpdate()
    {
        if (!_camera.Alive() || _camera.Owner.Get<Camera>()?.Frustum.Touches(new Vector4(Transform.Position, _outerRadius)) == false)
            return;

        foreach (var spirit in _spirits)
            spirit.UpdateTransform(_camera.Position);
    }
}
