using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>
/// One stride, over and over: each child stands for a footprint, by its place to the side of the way and along it, and by its turn.
/// </summary>
public sealed class TrailmarkFootPrintPatter : Component
{
    private int _next;

    /// <summary>Metres from the first footprint of one stride to that of the next.</summary>
    [Authored] public float PatternLength { get; private set; }

    /// <param name="footprint">Lies on the way and looks along it.</param>
    /// <returns>Metres along the way to the next footprint.</returns>
    public float ApplyOffsets(Transform footprint)
    {
        var foot = Owner.Children[_next].Transform;
        _next = (_next + 1) % Owner.Children.Count;
        footprint.Position += footprint.Right * foot.LocalPosition.X;
        footprint.Rotation *= foot.LocalRotation;
        return (_next == 0 ? PatternLength : Owner.Children[_next].Transform.LocalPosition.Z) - foot.LocalPosition.Z;
    }
}
