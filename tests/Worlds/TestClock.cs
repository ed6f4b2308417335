using Murvel.Model.Core;

namespace Murvel.Worlds;

/// <summary>A clock that a test sets.</summary>
public sealed class TestClock : ITsNow
{
    /// <summary>A Monday noon in January 2027.</summary>
    public const double DefaultStart = 1_799_064_000;

    public double StartTs { get; set; } = DefaultStart;

    public double Now { get; set; } = DefaultStart;

    public bool IsOffline { get; set; }
}
