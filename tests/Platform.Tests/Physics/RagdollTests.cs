/*
 * Checks that a ragdoll falls, holds together, comes to rest and does so repeatably. Throw does
 * the work for the tests: it builds a new stage with a floor, loads a rig into a skeleton, lets
 * the body go limp with a push and runs 300 physics steps before handing back the skeleton and the
 * ragdoll.
 */
using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Physics;

public class RagdollTests
{
    /// <summary>
    /// The last name carries arguments, so a build with other proportions is tested too; the bounds
    /// below are scaled by the rig's height for that reason.
    /// </summary>
    public static TheoryData<string> Rigs => ["rig/biped", "rig/quadruped", "rig/quadruped(height=0.3, build=1.3)"];

    [Theory]
    [MemberData(nameof(Rigs))]
    public void ALimpBodyFallsStaysInOnePieceAndComesToRest(string rig)
    {
        var (skeleton, ragdoll) = Throw(rig);
        var height = skeleton.Rig.Height;
        Assert.All(ragdoll.Joints.Where(joint => joint.ConnectedBody is not null), joint => Assert.InRange(Stretch(skeleton, joint.Transform), 0, height * 0.03f));
        // No body may have sunk through the floor at 0, and none may still be above three quarters
        // of the height, as it could be if the figure stayed upright.
        Assert.All(ragdoll.Bodies, body => Assert.InRange(body.Transform.Position.Y, -0.01f, height * 0.75f));
        Assert.All(ragdoll.Bodies, body => Assert.True(body.Velocity.Length() < 0.3f, $"{body.Owner.Name} {body.Velocity}"));
    }

    [Fact]
    public void TheSameFallEndsTheSameWayEveryTime()
    {
        var (first, second) = (Throw("rig/biped").Skeleton, Throw("rig/biped").Skeleton);
        // Compared without tolerance: two separate stages must give exactly the same world
        // placement for each bone.
        Assert.Equal(first.Bones.Select(bone => bone.World), second.Bones.Select(bone => bone.World));
    }

    /// <summary>How far a bone left the place where it hangs on its parent.</summary>
    private static float Stretch(Skeleton skeleton, Transform bone)
    {
        // Bones of the skeleton and of the rig share their order, so one index serves both. The
        // bone must have a parent, which holds for the joints chosen by the caller.
        var index = skeleton.Bones.ToList().IndexOf(bone);
        var parent = skeleton.Rig.Bones[index].Parent;
        return Vector3.Distance(bone.LocalPosition, skeleton.Rig.Bones[index].Position - skeleton.Rig.Bones[parent].Position);
    }

    private static (Skeleton Skeleton, Ragdoll Ragdoll) Throw(string rig)
    {
        var stage = new Stage();
        var ground = new SceneObject(stage, "ground");
        ground.Transform.Position = new Vector3(0, -0.5f, 0);
        ground.Add<BoxCollider>(box => box.Size = new Vector3(100, 1, 100));
        var body = new SceneObject(stage, "body");
        // The rig is set before the Ragdoll is added to the same object.
        var skeleton = body.Add<Skeleton>(made => made.Rig = stage.Assets.Load<Rig>(rig)!);
        var ragdoll = body.Add<Ragdoll>();
        ragdoll.GoLimp(new Vector3(2, 1, 1));
        for (var i = 0; i < 300; i++)
            stage.Physics.Step();
        return (skeleton, ragdoll);
    }
}
