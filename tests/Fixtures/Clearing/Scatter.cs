/*
 * Picks random places in a ring, drops each onto the ground and draws everything that lands there
 * with one instanced renderer per mesh. The places are found once, in OnCreate, so the properties
 * must be set by then and later changes have no effect. A place is refused if it is too near to
 * another or to an object to be kept clear, or if the ray from above doesn't meet the ground
 * first. With a trunk width set, each place also gets a collider.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Fixtures.Clearing;

/// <summary>Strews meshes over the ground in a ring around its object: woods, grass, stones.</summary>
public sealed class Scatter : Component
{
    public Mesh[] Meshes { get; set; } = [];

    public Material? Material { get; set; }

    public int Count { get; set; } = 20;

    public int Seed { get; set; }

    /// <summary>Metres from the middle.</summary>
    public Vector2 Ring { get; set; } = new(5, 20);

    /// <summary>Metres between two of them.</summary>
    public float Gap { get; set; } = 0.2f;

    public Vector2 Sizes { get; set; } = new(0.8f, 1.2f);

    /// <summary>How thick a trunk stands in the way, in metres; 0 lets everybody through.</summary>
    public float Trunk { get; set; }

    /// <summary>Leaves out what is this near to one of the objects, in metres.</summary>
    public float Clear { get; set; } = 2;

    public Transform[] KeepClear { get; set; } = [];

    public ShadowMode Shadows { get; set; } = ShadowMode.On;

    protected override void OnCreate()
    {
        // The seed settles the whole layout. Each draw shifts the ones after it, so adding,
        // removing or reordering a draw changes every scene that uses this.
        var random = new Random(Seed);
        var places = new List<Vector3>();
        var matrices = Meshes.Select(static _ => new List<Matrix>()).ToArray();
        // With a Count of 20 it gives up after 240 tries, so a crowded ring may end up with fewer
        // and never hangs.
        for (var tries = 0; tries < Count * 12 && places.Count < Count && Meshes.Length > 0; tries++)
        {
            var (share, angle) = (random.NextSingle(), random.NextSingle() * MathF.Tau);
            // Outer parts of a ring have more area, so the squares are mixed and not the
            // distances. For a ring from 5 to 20 a share of 0.5 gives about 14.6 metres and not
            // 12.5, which spreads the places evenly.
            var away = MathF.Sqrt(float.Lerp(Ring.X * Ring.X, Ring.Y * Ring.Y, share));
            var flat = Transform.Position + new Vector3(MathF.Sin(angle) * away, 0, MathF.Cos(angle) * away);
            // Both distances are measured over the ground and ignore height.
            if (places.Exists(other => Vector2.Distance(new(other.X, other.Z), new(flat.X, flat.Z)) < Gap)
                || KeepClear.Any(spot => Vector2.Distance(new(spot.Position.X, spot.Position.Z), new(flat.X, flat.Z)) < Clear))
                continue;
            // Only a mesh collider that isn't convex counts as ground. If the ray meets anything
            // else first, such as a trunk, the place is dropped.
            if (Stage.Physics.Cast(flat with { Y = 100 }, -Vector3.UnitY) is not { Collider: MeshCollider { Convex: false } } ground)
                continue;
            places.Add(ground.Point);
            var size = float.Lerp(Sizes.X, Sizes.Y, random.NextSingle());
            var turn = Angles.FromEuler(0, random.NextSingle() * 360, 0);
            matrices[random.Next(Meshes.Length)].Add(Matrix.Place(ground.Point, turn, new Vector3(size)));
            if (Trunk > 0)
                AddTrunk(ground.Point, size);
        }
        for (var i = 0; i < Meshes.Length; i++)
            AddRenderer(Meshes[i], [.. matrices[i]]);
    }

    private void AddRenderer(Mesh mesh, Matrix[] places) => Owner.Add<InstancedRenderer>(renderer =>
    {
        (renderer.Mesh, renderer.Places) = (mesh, places);
        (renderer.Material, renderer.Shadows) = (Material, Shadows);
    });

    private void AddTrunk(Vector3 place, float size)
    {
        var trunk = new SceneObject(Stage, "trunk", Owner);
        trunk.Transform.Position = place;
        // The trunk grows with its mesh: a Trunk of 0.3 at size 1.2 gives a radius of 0.36 metres.
        // The height stays the same for all.
        trunk.Add<CapsuleCollider>(capsule => (capsule.Radius, capsule.Height, capsule.Center) = (Trunk * size, 4, new Vector3(0, 1.5f, 0)));
    }
}
