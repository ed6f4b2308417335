using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>An arrow on the ground between two places. Its head keeps its size, and its tail is as long as the way.</summary>
public sealed class Arrow : ControllerBase
{
    /// <summary>The head, which looks back along the way.</summary>
    [Authored] private Transform _arrowRotPos;

    /// <summary>Stands where the way begins.</summary>
    [Authored] private Transform? _fromMarker;

    /// <summary>Where the tail leaves the head.</summary>
    [Authored] private Transform _arrowTailAnchor;
    [Authored] private Transform _arrowTailPos;

    /// <summary>A metre long until it is stretched.</summary>
    [Authored] private Transform _arrowTailScale;

    /// <summary>Metres.</summary>
    [Authored] private float _tailMinSize = 1;

    /// <summary>What it follows; without both it stays as it was set up.</summary>
    [Authored] private Transform? _start;
    [Authored] private Transform? _end;

    public void Setup(Vector3 from, Vector3 to)
    {
        _arrowRotPos.Position = to;
        _arrowRotPos.LookAt(from);
        var anchor = _arrowTailAnchor.Position;
        _arrowTailPos.Position = anchor with { Y = _arrowTailPos.Position.Y };
        var length = Vector2.Distance(new(from.X, from.Z), new(anchor.X, anchor.Z));
        _arrowTailScale.LocalScale = new Vector3(1, 1, Math.Max(length, _tailMinSize));
        _fromMarker?.Position = from;
    }

    protected override void OnUpdate()
    {
        if (_start is not null && _end is not null)
            Setup(_start.Position, _end.Position);
    }
}
