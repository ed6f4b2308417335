/*
 * Checks the limits of a character joint by turning a limb against them. Hang builds a limb on a
 * fixed holder without gravity, Push keeps it spinning for a number of physics steps, and the
 * tests compare where its lower end stopped with the place Turned works out from the angles.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Physics;

public class JointTests
{
    public static TheoryData<Vector3, Vector3> Limits => new()
    {
        // A limb that hangs down: where it ends when it is turned about an axis as far as it goes.
        { new Vector3(6, 0, 0), Turned(60, 0) },
        { new Vector3(-6, 0, 0), Turned(-20, 0) },
        { new Vector3(0, 0, 6), Turned(20, 30) },
        { new Vector3(0, 0, -6), Turned(20, -30) },
    };

    [Theory]
    [MemberData(nameof(Limits))]
    public void ALimbBendsAndSwingsAsFarAsItsJointAllows(Vector3 push, Vector3 end)
    {
        // Sideways pushes start at a bend of 20, the middle of the range from -20 to 60, and the
        // expected end keeps that bend.
        var limb = Hang(new JointLimits(-20, 60, 30, 20), startAt: push.Z == 0 ? 0 : 20);
        limb.Push(push);
        Assert.True(Vector3.Distance(limb.End, end) < 0.2f, $"{limb.End} instead of {end}");
    }

    [Theory]
    [InlineData(6, 100)]
    [InlineData(-6, -5)]
    public void AKneeBendsOneWayOnlyAndNotAtAllToTheSide(float push, float end)
    {
        var limb = Hang(new JointLimits(-5, 100, 0, 0), startAt: 0);
        // The push also spins about the other two axes, which have no room to move, so the end
        // must still lie in the plane of the bend.
        limb.Push(new Vector3(push, 2, 2));
        Assert.True(Vector3.Distance(limb.End, Turned(end, 0)) < 0.2f, $"{limb.End} instead of {Turned(end, 0)}");
    }

    /// <summary>
    /// The right-hand factor acts first, so the limb is bent and then swung. A bend of 60 leaves
    /// the end 0.5 below the joint.
    /// </summary>
    private static Vector3 Turned(float bend, float swing) =>
        Vector3.Transform(-Vector3.UnitY, Murvel.Platform.Mathematics.Angles.FromEuler(0, 0, swing) * Murvel.Platform.Mathematics.Angles.FromEuler(bend, 0, 0));

    private static Limb Hang(JointLimits limits, float startAt)
    {
        var stage = new Stage();
        stage.Physics.Gravity = default;
        var holder = new SceneObject(stage, "holder");
        var body = holder.Add<RigidBody>(made => made.IsKinematic = true);
        var limb = new SceneObject(stage, "limb");
        limb.Transform.LocalEuler = new Vector3(startAt, 0, 0);
        // With height 1 and its centre half a unit down, the capsule reaches from the joint at the
        // origin to the point that End measures.
        limb.Add<CapsuleCollider>(capsule => (capsule.Radius, capsule.Height, capsule.Center) = (0.1f, 1, new Vector3(0, -0.5f, 0)));
        var own = limb.Add<RigidBody>();
        limb.Add<CharacterJoint>(joint => (joint.ConnectedBody, joint.Limits) = (body, limits));
        return new Limb(stage, own);
    }

    private sealed record Limb(Stage Stage, RigidBody Body)
    {
        public Vector3 End => Body.Transform.ToWorld(-Vector3.UnitY);

        public void Push(Vector3 spin)
        {
            for (var i = 0; i < 90; i++)
            {
                // Set anew before each step, because the joint takes the speed away at its limit;
                // the limb is thus held against the limit to the last.
                Body.AngularVelocity = spin;
                Stage.Physics.Step();
            }
        }
    }
}
