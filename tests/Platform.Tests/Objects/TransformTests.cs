/*
 * Checks that positions, rotations and scales pass from parent to child, that a change higher up
 * is flagged below, and that Euler angles survive a conversion to a rotation and back.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Objects;

public sealed class TransformTests
{
    private readonly Stage _stage = new();

    [Fact]
    public void WorldPlacementFollowsTheParents()
    {
        var parent = new SceneObject(_stage, "parent");
        var child = new SceneObject(_stage, "child", parent);
        parent.Transform.LocalPosition = new Vector3(1, 0, 0);
        parent.Transform.LocalEuler = new Vector3(0, 90, 0);
        parent.Transform.LocalScale = new Vector3(2);
        child.Transform.LocalPosition = Vector3.UnitZ;

        // The child's (0, 0, 1) is doubled to (0, 0, 2), turned by 90 degrees to (2, 0, 0) and
        // moved by the parent's (1, 0, 0).
        Near(new Vector3(3, 0, 0), child.Transform.Position);
        Near(Vector3.UnitX, child.Transform.Forward);

        // Without a parent the local scale has to take over the 2 that the parent gave.
        child.SetParent(null, keepWorld: true);
        Near(new Vector3(3, 0, 0), child.Transform.Position);
        Near(new Vector3(2), child.Transform.LocalScale);
    }

    [Fact]
    public void AMoveIsNoticedByEachWhoClearedTheFlag()
    {
        var parent = new SceneObject(_stage, "parent");
        var child = new SceneObject(_stage, "child", parent);
        // Clearing the flag must arm it again, so the second move is tested as well as the first.
        child.Transform.Changed = false;
        parent.Transform.LocalPosition = Vector3.UnitX;
        Assert.True(child.Transform.Changed);
        child.Transform.Changed = false;
        parent.Transform.LocalPosition = Vector3.UnitY;
        Assert.True(child.Transform.Changed);
    }

    /// <summary>
    /// 300 must come back as 300 and not as -60. At a pitch of 90 yaw and roll turn about the same
    /// axis, and the yaw is expected to take the whole turn.
    /// </summary>
    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(300, 0, 15)]
    [InlineData(90, 45, 0)]
    public void AnglesSurviveTheWayThroughARotation(float x, float y, float z) =>
        Near(new Vector3(x, y, z), Angles.ToEuler(Angles.FromEuler(x, y, z)), 0.05f);

    private static void Near(Vector3 expected, Vector3 actual, float within = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) < within, $"expected {expected}, got {actual}");
}
