using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The stream that a pump draws out of a resource.</summary>
public sealed class VacuumCleanerEffect : ToolLoopEffect
{
    /// <summary>The far end of the stream, which looks at the tool.</summary>
    [Authored] private Transform _streamFromResource;

    /// <summary>Parts of the tool that take the resource's colour, too.</summary>
    [Authored] private Renderer[] _overrideColor = [];

    private Vector3? _restPosition;
    private Vector3 _resourcePosition;

    /// <summary>The stream comes from half a metre above the resource's foot, in the resource's colour.</summary>
    public void PlaySuctionVfx(Vector3 resourcePosition, Color color)
    {
        _restPosition ??= _streamFromResource.LocalPosition;
        _resourcePosition = resourcePosition + new Vector3(0, 0.5f, 0);
        foreach (var particles in ParticleSystems)
            particles.StartColor = color;
        foreach (var part in _overrideColor)
            part.OwnMaterial().Color = color;

        SetPlaying(true, "StartSuction");
    }

    public void StopSuctionVfx() => SetPlaying(false, "StopSuction");

    public override void Dispose() => StopSuctionVfx();

    public void ManualLateUpdate()
    {
        if (_restPosition is not { } rest)
            return;

        if (IsPlaying)
            _streamFromResource.Position = _resourcePosition;
        else
            _streamFromResource.LocalPosition = Vector3.Lerp(_streamFromResource.LocalPosition, rest, Math.Min(2 * Stage.Time.Delta, 1));

        _streamFromResource.LookAt(Transform.Position);
    }
}
