/*
 * Checks rigid bodies, layers, ray casts and height fields on a stage whose physics is stepped by
 * hand. Ground lays a wide floor with its top at height 0, Crate makes a unit box with a body, and
 * Steps advances the simulation. No frames are run, so only the physics steps and direct changes
 * move things.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Physics;

public class PhysicsTests
{
    private readonly Stage _stage = new();

    [Fact]
    public void ACrateFallsOnTheGroundRestsThereAndFallsAsleep()
    {
        Ground();
        var crate = Crate(new Vector3(0, 3, 0));
        Steps(240);
        // Half the crate's height above the floor, whose top is at 0.
        Assert.Equal(0.5f, crate.Transform.Position.Y, 0.02f);
        Assert.True(crate.IsSleeping);
    }

    [Fact]
    public void ABodyTurnsAboutItsCentreOfMassAndNotAboutThePlaceOfItsObject()
    {
        _stage.Physics.Gravity = default;
        var body = Crate(Vector3.Zero);
        // Moving the collider moves the centre of mass to (2, 0, 0). That point must stay in place
        // while the object's own origin circles around it.
        body.Get<BoxCollider>()!.Center = new Vector3(2, 0, 0);
        body.AddTorqueImpulse(new Vector3(0, 1, 0));
        Steps(30);
        Assert.Equal(new Vector3(2, 0, 0), body.Transform.ToWorld(new Vector3(2, 0, 0)), Near(0.01f));
        Assert.True(body.Transform.Position.Length() > 0.2f);
    }

    [Fact]
    public void AMovedKinematicBodyPushesWhatIsInItsWayAndArrivesWhereItWasPut()
    {
        Ground();
        var crate = Crate(new Vector3(1.5f, 0.5f, 0));
        var pusher = Crate(new Vector3(0, 0.5f, 0));
        pusher.IsKinematic = true;
        // 30 moves of 0.05 bring the pusher to 1.5 and its front face to 2. The crate's centre
        // must then be at about 2.5 or beyond, with some room for sliding on.
        for (var i = 0; i < 30; i++)
        {
            pusher.Transform.Position += new Vector3(0.05f, 0, 0);
            _stage.Physics.Step();
        }
        Assert.Equal(new Vector3(1.5f, 0.5f, 0), pusher.Transform.Position, Near(0.001f));
        Assert.InRange(crate.Transform.Position.X, 2.45f, 3.2f);
    }

    [Fact]
    public void LayersThatAreKeptApartFallThroughEachOther()
    {
        Ground();
        // Separate takes masks of layers, whereas an object's Layer takes the single layer that
        // Find returns.
        _stage.Physics.Layers.Separate(Layers.Mask("RagdollPhysics"), Layers.Mask("Default"));
        var crate = Crate(new Vector3(0, 2, 0));
        crate.Owner.Layer = Layers.Find("RagdollPhysics");
        Steps(60);
        Assert.True(crate.Transform.Position.Y < -5);
    }

    [Fact]
    public void HeavierBodiesGainLessSpeedByAnImpulseAndAllTheSameByAVelocity()
    {
        _stage.Physics.Gravity = default;
        var (light, heavy) = (Crate(Vector3.Zero), Crate(new Vector3(10, 0, 0)));
        (light.Mass, heavy.Mass) = (2, 8);
        foreach (var body in (RigidBody[])[light, heavy])
        {
            // The impulse is divided by the mass, 16 / 2 = 8 and 16 / 8 = 2, while the added
            // velocity of 1 is the same for both. Both show in Velocity without a step.
            body.AddImpulse(new Vector3(0, 16, 0));
            body.AddVelocity(new Vector3(1, 0, 0));
        }
        Assert.Equal(new Vector3(1, 8, 0), light.Velocity, Near(0.001f));
        Assert.Equal(new Vector3(1, 2, 0), heavy.Velocity, Near(0.001f));
    }

    [Fact]
    public void RaysFindTheNearestOrAllCollidersOfTheAskedLayers()
    {
        Ground();
        var box = Crate(new Vector3(0, 3, 0));
        var high = Crate(new Vector3(0, 6, 0));
        high.Owner.Layer = Layers.Find("RaycastBlocker");
        var area = new SceneObject(_stage, "area").Add<SphereCollider>(sphere => sphere.IsTrigger = true);
        area.Transform.Position = new Vector3(0, 8, 0);
        // Going down from 10, the ray meets the trigger's top at 8.5, the upper crate's at 6.5 and
        // the lower one's at 3.5, which gives distances of 1.5, 3.5 and 6.5. Triggers count only
        // when asked for, so a ray of length 3 finds nothing.
        var from = new Vector3(0, 10, 0);

        Assert.Equal((high.Owner, 3.5f), Found(_stage.Physics.Cast(from, -Vector3.UnitY)));
        Assert.Equal((box.Owner, 6.5f), Found(_stage.Physics.Cast(from, -Vector3.UnitY, mask: Layers.Mask("Default"))));
        Assert.Equal((area.Owner, 1.5f), Found(_stage.Physics.Cast(from, -Vector3.UnitY, triggers: true)));
        Assert.Null(_stage.Physics.Cast(from, -Vector3.UnitY, distance: 3));
        Assert.Equal(["crate", "crate", "ground"], _stage.Physics.CastAll(from, -Vector3.UnitY).Select(hit => hit.Collider.Owner.Name));

        // Rounds to thousandths so that the distances can be compared exactly; a miss throws here
        // and fails the test.
        static (SceneObject, float) Found(RayHit? hit) => (hit!.Value.Collider.Owner, MathF.Round(hit.Value.Distance, 3));
    }

    [Fact]
    public void AHeightFieldCarriesWhatFallsOnItsSlope()
    {
        var field = new SceneObject(_stage, "hill").Add<HeightFieldCollider>();
        // 21 rows of 21 heights that depend on the column alone: the ground climbs along X by 0.1
        // per unit, from 0 to 2.
        field.Field = new HeightField([.. Enumerable.Range(0, 441).Select(i => i % 21 * 0.1f)], 21);
        var ball = new SceneObject(_stage, "ball");
        ball.Transform.Position = new Vector3(15.3f, 5, 10.2f);
        ball.Add<SphereCollider>();
        ball.Add<RigidBody>().AngularDrag = 1;
        Steps(60);
        // The ball started at 15.3 and must have rolled downhill, towards smaller X, with its
        // centre one radius of 0.5 above the slope.
        Assert.InRange(ball.Transform.Position.X, 1, 15);
        Assert.Equal(ball.Transform.Position.X * 0.1f + 0.5f, ball.Transform.Position.Y, 0.05f);
        // Also exactly over corners and edges of its triangles.
        foreach (var (x, z) in ((float, float)[])[(4.3f, 4.3f), (4, 4), (4.2f, 4), (4, 4.2f), (4.5f, 4.5f)])
        {
            // A ray that slipped through between two triangles would give null and throw at Value.
            // At X = 4.3 the expected height is 0.43.
            var hit = _stage.Physics.Cast(new Vector3(x, 9, z), -Vector3.UnitY)!.Value;
            Assert.Equal(x * 0.1f, hit.Point.Y, 0.001f);
            Assert.True(hit.Normal.Y > 0.9f);
        }
    }

    /// <summary>
    /// Makes a comparer for Assert.Equal that accepts points closer together than the tolerance.
    /// </summary>
    private static Func<Vector3, Vector3, bool> Near(float tolerance) => (a, b) => Vector3.Distance(a, b) < tolerance;

    private void Ground()
    {
        var ground = new SceneObject(_stage, "ground");
        ground.Transform.Position = new Vector3(0, -0.5f, 0);
        ground.Add<BoxCollider>(box => box.Size = new Vector3(100, 1, 100));
    }

    private RigidBody Crate(Vector3 at)
    {
        var crate = new SceneObject(_stage, "crate");
        crate.Transform.Position = at;
        crate.Add<BoxCollider>();
        return crate.Add<RigidBody>();
    }

    private void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            _stage.Physics.Step();
    }
}
