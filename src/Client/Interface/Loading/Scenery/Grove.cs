using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>Strews plants or stones over dry parts of the valley.</summary>
public sealed class Grove : Component
{
    public Mesh[] Meshes { get; set; } = [];

    public Material? Material { get; set; }

    public int Count { get; set; } = 20;

    public int Seed { get; set; }

    /// <summary>Corner with the lowest x and z, in metres from the valley's middle.</summary>
    public Vector2 From { get; set; }

    public Vector2 To { get; set; }

    /// <summary>A strip along the middle that stays free, so that the view does: metres to both sides.</summary>
    public float Lane { get; set; }

    /// <summary>Nothing grows this near to the fire, in metres.</summary>
    public float Clear { get; set; }

    public Transform? Fire { get; set; }

    /// <summary>Metres between two of them.</summary>
    public float Gap { get; set; } = 1;

    public Vector2 Sizes { get; set; } = new(0.8f, 1.2f);

    public ShadowMode Shadows { get; set; } = ShadowMode.On;

    protected override void OnCreate()
    {
        var random = new Random(Seed);
        var places = new List<Vector2>();
        var matrices = Meshes.Select(static _ => new List<Matrix>()).ToArray();
        for (var tries = 0; tries < Count * 10 && places.Count < Count; tries++)
        {
            var place = Vector2.Lerp(From, To, random.NextSingle()) with { Y = float.Lerp(From.Y, To.Y, random.NextSingle()) };
            var height = DawnValley.HeightOf(place.X, place.Y);
            if (MathF.Abs(place.X) < Lane || DistanceToFire(place) < Clear || height < DawnValley.WaterLevel + 0.25f || places.Exists(other => Vector2.Distance(other, place) < Gap))
                continue;
            places.Add(place);
            var size = new Vector3(float.Lerp(Sizes.X, Sizes.Y, random.NextSingle()));
            var at = Transform.Position + new Vector3(place.X, height, place.Y);
            matrices[random.Next(Meshes.Length)].Add(Matrix.Place(at, Angles.FromEuler(0, random.NextSingle() * 360, 0), size));
        }
        for (var i = 0; i < Meshes.Length; i++)
            Owner.Add<InstancedRenderer>(renderer => (renderer.Mesh, renderer.Material, renderer.Places, renderer.Shadows) = (Meshes[i], Material, [.. matrices[i]], Shadows));
    }

    private float DistanceToFire(Vector2 place) =>
        Fire is null ? float.PositiveInfinity : Vector2.Distance(place, new Vector2(Fire.LocalPosition.X, Fire.LocalPosition.Z));
}
