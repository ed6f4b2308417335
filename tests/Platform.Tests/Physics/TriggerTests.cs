/*
 * Checks which trigger enters and exits are reported, to whom and how often. The constructor sets
 * up a trigger box from -2 to 2 and a walker far outside it; Put moves the walker and runs one
 * physics step, in which contacts are found. Witness components note each report as "+" or "-"
 * with the name of the other collider's object, and the tests compare those notes.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Physics;

public class TriggerTests
{
    private readonly Stage _stage = new();
    private readonly Witness _zone;
    private readonly SceneObject _walker;

    public TriggerTests()
    {
        _zone = Make<BoxCollider>("zone", Vector3.Zero, box =>
        {
            box.IsTrigger = true;
            box.Size = new Vector3(4);
        }).Add<Witness>();
        _walker = Make<CapsuleCollider>("walker", new Vector3(10, 0, 0));
    }

    [Fact]
    public void ACollidersBoundsFollowItsObjectEvenWhileItIsOff()
    {
        var capsule = _walker.Get<CapsuleCollider>()!;
        (capsule.Enabled, capsule.Axis, capsule.Height, capsule.Center) = (false, Vector3.UnitX, 3, Vector3.UnitY);
        // The capsule lies along X and is turned to lie along Z, so its length of 3 appears there,
        // round ends included, and twice its radius in the other two directions.
        _walker.Transform.LocalEuler = new Vector3(0, 90, 0);

        Assert.True(Vector3.Distance(new Vector3(10, 1, 0), capsule.WorldBounds.Center) < 1e-3f);
        Assert.True(Vector3.Distance(new Vector3(1, 1, 3), capsule.WorldBounds.Size) < 1e-3f);
    }

    [Fact]
    public void BothSidesLearnOfComingAndGoingOnceThoughNeitherIsARigidBody()
    {
        var walker = _walker.Add<Witness>();
        Put(10);
        Assert.Empty(_zone.Seen);
        Put(1);
        // Still inside, so this step must not bring a second enter.
        Put(0.5f);
        Put(10);
        Assert.Equal(["+walker", "-walker"], _zone.Seen);
        Assert.Equal(["+zone", "-zone"], walker.Seen);
    }

    [Fact]
    public void SwitchingOffReportsNoExitAndSwitchingOnANewEnter()
    {
        Put(1);
        // Switching off drops the contact without an exit, yet forgets it, so that switching on in
        // the same place counts as a new enter. Destroying the walker is just as silent.
        _walker.SetActive(false);
        _stage.Physics.Step();
        Assert.Equal(["+walker"], _zone.Seen);
        _walker.SetActive(true);
        _stage.Physics.Step();
        Assert.Equal(["+walker", "+walker"], _zone.Seen);
        _walker.DestroyNow();
        _stage.Physics.Step();
        Assert.Equal(["+walker", "+walker"], _zone.Seen);
    }

    [Fact]
    public void EachColliderCountsByItself()
    {
        // The sphere sits 3 to the right of the capsule. At 1 only the capsule is in the zone; at
        // -2 the sphere, now at 1, comes in as well; at -4 the capsule has left while the sphere
        // at -1 stays.
        _walker.Add<SphereCollider>(sphere => sphere.Center = new Vector3(3, 0, 0));
        Put(1);
        Assert.Equal(["+walker"], _zone.Seen);
        Put(-2);
        Assert.Equal(["+walker", "+walker"], _zone.Seen);
        Put(-4);
        Assert.Equal(["+walker", "+walker", "-walker"], _zone.Seen);
    }

    [Fact]
    public void TheSurfaceOfGroundIsNoticedByATriggerThatWalksOverIt()
    {
        // The point (22, 22) lies inside this triangle. The feet, a sphere of radius 0.5, hang
        // free at height 3 and cut the surface at 0.3.
        Vertex[] corners = [At(20, 20), At(20, 30), At(30, 20)];
        Make<MeshCollider>("ground", Vector3.Zero, collider => collider.Mesh = new Mesh(corners, [0, 1, 2]));
        var feet = Make<SphereCollider>("feet", new Vector3(22, 3, 22), sphere => sphere.IsTrigger = true).Add<Witness>();
        _stage.Physics.Step();
        Assert.Empty(feet.Seen);
        feet.Transform.Position = new Vector3(22, 0.3f, 22);
        _stage.Physics.Step();
        Assert.Equal(["+ground"], feet.Seen);

        static Vertex At(float x, float z) => new(new Vector3(x, 0, z), Vector3.UnitY, default, 0);
    }

    [Fact]
    public void AContactEndedByAnEarlierListenerIsNotReportedToLaterOnes()
    {
        // Zone, walker and the late box all overlap in the same step. Once the zone's listener has
        // switched the walker off, the late box must not hear of it, though the pair had touched.
        _zone.OnSeen = _ => _walker.SetActive(false);
        var late = Make<BoxCollider>("late", new Vector3(0.5f, 0, 0), box => box.IsTrigger = true).Add<Witness>();
        Put(1);
        // Sorted, so that the check does not depend on the order of the zone's two reports.
        Assert.Equal(["+late", "+walker"], _zone.Seen.Order());
        Assert.Equal(["+zone"], late.Seen);
    }

    [Fact]
    public void AFallingBodyReportsToTheObjectThatCarriesIt()
    {
        var stone = new SceneObject(_stage, "stone");
        stone.Transform.Position = new Vector3(0, 6, 0);
        // The collider sits on a child while body and witness are on the parent. The parent's
        // witness is told, but the zone is given the collider and so names "shape". With no floor,
        // the stone falls right through the zone.
        var shape = new SceneObject(_stage, "shape", stone);
        shape.Add<SphereCollider>();
        stone.Add<RigidBody>();
        var witness = stone.Add<Witness>();
        for (var i = 0; i < 60; i++)
            _stage.Physics.Step();
        Assert.Equal(["+zone", "-zone"], witness.Seen);
        Assert.Equal(["+shape", "-shape"], _zone.Seen);
    }

    [Fact]
    public void ABodyLearnsWhatItsTriggersMeetButNotOfItsOwnParts()
    {
        var guard = new SceneObject(_stage, "guard");
        guard.Transform.Position = new Vector3(20, 0, 0);
        guard.Add<RigidBody>(body => body.IsKinematic = true);
        guard.Add<SphereCollider>();
        var witness = guard.Add<Witness>();
        // The sight sphere reaches from 17 to 23 and encloses the guard's own collider, which
        // belongs to the same body and is therefore not reported. The walker at 18 is.
        new SceneObject(_stage, "sight", guard).Add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 3));
        _stage.Physics.Step();
        Assert.Empty(witness.Seen);
        Put(18);
        Assert.Equal(["+walker"], witness.Seen);
    }

    private void Put(float x)
    {
        _walker.Transform.Position = new Vector3(x, 0, 0);
        _stage.Physics.Step();
    }

    /// <summary>
    /// The object is placed before its collider is added, and without a set-up action the collider
    /// keeps its defaults.
    /// </summary>
    private SceneObject Make<T>(string name, Vector3 at, Action<T>? setUp = null) where T : Collider, new()
    {
        var made = new SceneObject(_stage, name);
        made.Transform.Position = at;
        made.Add(setUp);
        return made;
    }

    private sealed class Witness : Component, ITriggerListener
    {
        public List<string> Seen { get; } = [];

        /// <summary>
        /// Called on entering only, after the note is written, so a listener that changes the scene
        /// does not lose its own entry.
        /// </summary>
        public Action<Collider>? OnSeen { get; set; }

        public void OnTriggerEnter(Collider other)
        {
            Seen.Add("+" + other.Owner.Name);
            OnSeen?.Invoke(other);
        }

        public void OnTriggerExit(Collider other) => Seen.Add("-" + other.Owner.Name);
    }
}
