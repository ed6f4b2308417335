using System.Numerics;
using Murvel.Platform.Animation;

namespace Murvel.Platform.Meshes;

/// <summary>The bones of a figure in the making: each is made by the first part that names it.</summary>
internal sealed class FigureBones
{
    public const string Root = "root";

    private readonly List<RigBone> _bones = [new(Root, -1, Vector3.Zero, Vector3.Zero, 0)];
    private readonly Dictionary<string, Chain> _chains = new() { [Root] = new Chain(0, 1, Vector3.Zero, 0) };

    /// <summary>Bones in a row from a joint outwards; <paramref name="Reach"/> is the length of all together.</summary>
    private readonly record struct Chain(int First, int Count, Vector3 Joint, float Reach);

    public bool Has(string name, string side) => _chains.ContainsKey(name + side) || _chains.ContainsKey(name);

    /// <summary>The number of the chain's first bone.</summary>
    public int Find(string name, string side = "") => ChainOf(name, side).First;

    /// <summary>Several bones are numbered: "tail_1", "tail_2".</summary>
    /// <param name="bears">The chain's end can carry the body, so poses keep it above the ground.</param>
    public void Add(string name, string side, string parent, int count, Vector3 joint, Vector3 end, float radius, bool bears)
    {
        var above = ChainOf(parent, side);
        var chain = new Chain(_bones.Count, count, joint, Vector3.Distance(joint, end));
        for (var i = 0; i < count; i++)
        {
            var (from, to) = (Vector3.Lerp(joint, end, (float)i / count), Vector3.Lerp(joint, end, (i + 1f) / count));
            var full = count > 1 ? $"{name}_{i + 1}{side}" : name + side;
            _bones.Add(new RigBone(full, i == 0 ? above.First + above.Count - 1 : _bones.Count - 1, from, bears ? to : from, radius));
        }
        _chains[name + side] = chain;
    }

    /// <summary>Lets a shape follow a chain, bending around its joints.</summary>
    public Shape Bind(Shape shape, string name, string side)
    {
        var (first, count, joint, reach) = ChainOf(name, side);
        return count == 1 ? shape.Follow(first) : shape.Follow(point =>
        {
            var at = Math.Clamp(Vector3.Distance(point, joint) / reach * count - 0.5f, 0, count - 1);
            var bone = Math.Min((int)at, count - 2);
            return SkinWeights.Between(first + bone, first + bone + 1, at - bone);
        });
    }

    /// <summary>The bones at their final size and place; the root stays on the origin.</summary>
    public List<RigBone> Fit(Func<Vector3, Vector3> place, float scale) => _bones.ConvertAll(bone =>
        bone.Parent < 0 ? bone : bone with { Position = place(bone.Position), Tip = place(bone.Tip), Radius = bone.Radius * scale });

    private Chain ChainOf(string name, string side) => _chains.TryGetValue(name + side, out var chain) ? chain : _chains[name];
}
