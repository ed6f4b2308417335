/*
 * Builds meshes through the asset addresses of their recipes and checks their geometry, skins and
 * parts. Addresses finds the recipes by reflection, so a new public one joins the general test
 * without being listed. The other tests load particular meshes and compare them with their rig,
 * with their parts or with a neighbour.
 */
using System.Numerics;
using System.Reflection;
using Murvel.Platform.Animation;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Tests.Meshes;

public sealed class MeshRecipeTests
{
    private readonly Stage _stage = new();

    /// <summary>
    /// Takes the public static methods that return a Mesh and carry a recipe's name. The bare name
    /// is the address, so the recipes run without arguments.
    /// </summary>
    public static TheoryData<string> Addresses =>
        [.. typeof(Mesh).Assembly.GetTypes()
            .SelectMany(static type => type.GetMethods(BindingFlags.Static | BindingFlags.Public))
            .Where(static method => method.ReturnType == typeof(Mesh) && method.IsDefined(typeof(RecipeAttribute)))
            // A figure comes from a file of the content, and is tested with it.
            .Where(static method => method.DeclaringType != typeof(Platform.Meshes.FigureRecipes))
            .Select(static method => method.GetCustomAttribute<RecipeAttribute>()!.Name)];

    /// <summary>A closed solid whose faces look out has a positive volume; thin leaves have none.</summary>
    [Theory]
    [MemberData(nameof(Addresses))]
    public void EveryRecipeMakesASoundMesh(string address)
    {
        var mesh = _stage.Assets.Load<Mesh>(address)!;
        var volume = 0f;
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Indices[i]], mesh.Vertices[mesh.Indices[i + 1]], mesh.Vertices[mesh.Indices[i + 2]]);
            // Adds the signed volume of the tetrahedron between the triangle and the origin. Over
            // a closed unit cube the sum is 1 with faces looking out and -1 with them looking in.
            volume += Vector3.Dot(a.Position, Vector3.Cross(b.Position, c.Position)) / 6;
        }
        Assert.True(mesh.Indices.Length > 0);
        Assert.All(mesh.Vertices, static vertex => Assert.Equal(1, vertex.Normal.Length(), 3));
        // Ground is an open sheet that encloses nothing, so the sign of its sum says nothing about
        // its faces.
        var isGround = mesh.Vertices.All(static vertex => vertex.Normal.Y > 0);
        Assert.True(isGround || volume > -1e-4f, $"its faces look inwards: {volume}");
    }

    /// <summary>
    /// Two stages are used, so that the second mesh is made anew and not just handed out again by
    /// the same assets.
    /// </summary>
    [Fact]
    public void AnAddressAlwaysGivesTheSameMesh() =>
        Assert.Equal(new Stage().Assets.Load<Mesh>("mesh/tree(seed=4)")!.Vertices, _stage.Assets.Load<Mesh>("mesh/tree(seed=4)")!.Vertices);

    [Theory]
    [InlineData("rig/quadruped(height=1.4)", "mesh/beast", "lower_leg_l")]
    [InlineData("rig/pet", "mesh/pet", "ear_l")]
    public void ABodyFollowsItsBones(string rigAddress, string meshAddress, string bone)
    {
        var rig = _stage.Assets.Load<Rig>(rigAddress)!;
        var skin = _stage.Assets.Load<Mesh>($"{meshAddress}(rig={rigAddress})")!.Skin!;
        // Equal names in equal order let an index from rig.Find serve for the skin's weights and
        // bind poses below.
        Assert.Equal(rig.Bones.Select(static b => b.Name), skin.BoneNames);
        Assert.All(skin.Weights, static w => Assert.Equal(255, w.Weight0 + w.Weight1));
        Assert.Contains(skin.Weights, w => w.Bone0 == rig.Find(bone) && w.Weight0 == 255);
        var joint = rig.Bones[rig.Find(bone)].Position;
        // The bind pose carries the bone's joint to the bone's own origin.
        Assert.True(skin.BindPoses[rig.Find(bone)].Point(joint).Length() < 1e-5f);
    }

    [Fact]
    public void CombinedMeshesKeepTheirPartsAndWeights()
    {
        var (body, box) = (_stage.Assets.Load<Mesh>("mesh/beast")!, _stage.Assets.Load<Mesh>("mesh/crate")!);
        var both = Mesh.Combine([body, box]);
        Assert.Equal([0, body.Indices.Length], both.Parts);
        // Parts holds where each part begins in the indices. Vertices are compared and not
        // indices, because those of the crate are shifted by the vertices of the beast before it.
        Assert.Equal(box.Vertices[box.Indices[7]], both.Vertices[both.Indices[both.Parts[1] + 7]]);
        Assert.Equal(both.Vertices.Length, both.Skin!.Weights.Length);
    }

    [Fact]
    public void NeighbouringPiecesOfGroundMeet()
    {
        var left = Chunk(0);
        var right = Chunk(8);
        Assert.Equal(Edge(left, 8), Edge(right, 8));

        static Mesh Chunk(float x) => GroundMesh.Chunk(new Vector2(x, 0), 8, 4, static (x, z) => MathF.Sin(x) + z, static (_, _) => default);

        // The set drops repeated positions and sorts the rest, so the two pieces may store their
        // edges differently.
        static SortedSet<string> Edge(Mesh mesh, float x) => [.. mesh.Vertices.Where(v => v.Position.X == x).Select(static v => v.Position.ToString())];
    }
}
