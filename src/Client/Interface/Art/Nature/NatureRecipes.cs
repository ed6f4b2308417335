using System.Reflection;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;

namespace Murvel.Client.Interface;

/// <summary>Names the ids that a method of <see cref="NatureKit"/> draws.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class NatureLookAttribute(params string[] ids) : Attribute
{
    public string[] Ids => ids;
}

/// <summary>The meshes of resource objects and decor, by their ids in the layouts.</summary>
public static class NatureRecipes
{
    private static readonly IReadOnlyDictionary<string, Func<NatureKit, Shape>> Looks = typeof(NatureKit)
        .GetMethods(BindingFlags.Instance | BindingFlags.NonPublic)
        .SelectMany(static method => method.GetCustomAttribute<NatureLookAttribute>()?.Ids ?? [], static (method, id) => (method, id))
        .ToDictionary(static look => look.id, static look => look.method.CreateDelegate<Func<NatureKit, Shape>>());

    /// <summary>It stands on the origin and fills the footprint of its piece.</summary>
    [Recipe("mesh/nature")]
    public static Mesh Make(string id, int seed = 0, Season season = Season.Thaw) => Draw(id, seed, season).ToMesh();

    /// <summary>What breaks bit by bit has a mesh for each piece, in the order in which they go.</summary>
    [Recipe("mesh/nature_piece")]
    public static Mesh MakePiece(string id, int seed, int piece, int pieces) => Draw(id, seed, Season.Thaw).Piece(piece, pieces).ToMesh();

    private static Shape Draw(string id, int seed, Season season) =>
        (Looks.GetValueOrDefault(id) ?? throw new FormatException($"nothing in nature is called '{id}'"))(new NatureKit(id, seed, season));
}
