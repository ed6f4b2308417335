using System.Numerics;
using Murvel.Platform.Physics;

namespace Murvel.Platform.Animation;

/// <summary>Puts a rig together from joints that are given in the space of the body.</summary>
public sealed class RigBuilder(string kind, float height)
{
    private readonly List<RigBone> _bones = [];
    private readonly List<RigSocket> _sockets = [];
    private readonly List<(RagdollPart Part, string? Parent)> _ragdoll = [];

    public void Bone(string name, string? parent, Vector3 joint, Vector3 tip, float radius) =>
        _bones.Add(new RigBone(name, parent is null ? -1 : Find(parent), joint, tip, radius));

    /// <summary>The same bone on both sides: the given one is on the right, where x is positive.</summary>
    public void Pair(string name, string parent, Vector3 joint, Vector3 tip, float radius)
    {
        Bone(name + "_l", SideOf(parent, "_l"), Mirror(joint), Mirror(tip), radius);
        Bone(name + "_r", SideOf(parent, "_r"), joint, tip, radius);
    }

    public void Socket(string name, string bone, Vector3 offset, Quaternion rotation) =>
        _sockets.Add(new RigSocket(name, Find(bone), offset, rotation));

    /// <summary>The limb from a bone's joint to the tip of this or another bone.</summary>
    public void Limp(string name, string bone, string? parent, float weight, JointLimits limits, string? until = null, float thickness = 1)
    {
        var start = _bones[Find(bone)];
        var end = _bones[Find(until ?? bone)];
        var length = end.Tip - start.Position;
        var radius = MathF.Min(start.Radius * thickness, length.Length() * 0.49f);
        var inset = Vector3.Normalize(length) * radius;
        _ragdoll.Add((new RagdollPart(name, Find(bone), -1, inset, length - inset, radius, weight, limits), parent));
    }

    public Rig Build()
    {
        var parts = _ragdoll.ConvertAll(limp => limp.Part with { Parent = _ragdoll.FindIndex(other => other.Part.Name == limp.Parent) });
        return new Rig(kind, height, _bones, _sockets, parts);
    }

    private string SideOf(string parent, string side) => _bones.Exists(bone => bone.Name == parent) ? parent : parent + side;

    private int Find(string name)
    {
        var index = _bones.FindIndex(bone => bone.Name == name);
        return index >= 0 ? index : throw new ArgumentException($"no bone '{name}'", nameof(name));
    }

    private static Vector3 Mirror(Vector3 point) => point with { X = -point.X };
}
