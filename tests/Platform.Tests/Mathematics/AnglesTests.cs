using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Tests.Mathematics;

public sealed class AnglesTests
{
    /// <summary>What doesn't move, as while a window stops the time, has no direction to look in.</summary>
    [Fact]
    public void WithoutADirectionNothingTurns() => Assert.Equal(Quaternion.Identity, Angles.LookRotation(Vector3.Zero, Vector3.UnitY));
}
