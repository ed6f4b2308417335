using System.Numerics;

namespace Murvel.Model.Characters;

/// <summary>Where, relative to the character it follows, a character wants to stand.</summary>
public abstract class RangeOffsetSource
{
    public abstract Vector3 GetRangeOffset();
}

/// <summary>A fixed offset.</summary>
public sealed class StaticRangeOffsetSource : RangeOffsetSource
{
    private Vector3 _offset;

    public void SetRangeOffset(Vector3 offset) => _offset = offset;
    public override Vector3 GetRangeOffset() => _offset;
}
