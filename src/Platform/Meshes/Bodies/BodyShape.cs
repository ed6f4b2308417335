using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Meshes;

/// <summary>Puts flesh and clothes on the bones of a rig: each part follows one bone, or bends along a chain of them.</summary>
public sealed class BodyShape(Rig rig)
{
    private readonly Shape _all = new();

    /// <summary>The joint of a bone at rest.</summary>
    public Vector3 At(string bone) => rig.Bones[rig.Find(bone)].Position;

    public Vector3 Tip(string bone) => rig.Bones[rig.Find(bone)].Tip;

    public float Radius(string bone) => rig.Bones[rig.Find(bone)].Radius;

    /// <summary>Adds a part that follows one bone, or several one after the other, bending at their joints.</summary>
    public void Add(Shape part, params ReadOnlySpan<string> chain)
    {
        var bones = new int[chain.Length];
        for (var i = 0; i < chain.Length; i++)
            bones[i] = rig.Find(chain[i]);
        _all.Add(part.Follow(point => WeightsOf(point, bones)));
    }

    /// <summary>Adds a part on the right (x above 0) and its mirror image on the left.</summary>
    public void AddPair(Shape part, params string[] chain)
    {
        Add(part.Copy().Scale(-1, 1, 1), Array.ConvertAll(chain, name => SideOf(name, "_l")));
        Add(part, Array.ConvertAll(chain, name => SideOf(name, "_r")));
    }

    public Mesh ToMesh() => _all.ToMesh(
        rig.Bones.Select(static bone => bone.Name).ToArray(),
        rig.Bones.Select(static bone => Matrix.Move(-bone.Position)).ToArray());

    private string SideOf(string name, string side) => rig.Find(name) >= 0 ? name : name + side;

    private SkinWeights WeightsOf(Vector3 point, int[] chain)
    {
        for (var i = chain.Length - 1; i > 0; i--)
        {
            var (bone, before) = (rig.Bones[chain[i]], rig.Bones[chain[i - 1]]);
            var along = Vector3.Normalize(bone.Tip - before.Position);
            var past = Vector3.Dot(point - bone.Position, along);
            var bend = Math.Max(Math.Min(bone.Radius, before.Radius) * 0.9f, 0.001f);
            if (past > bend)
                return SkinWeights.Rigid(chain[i]);
            if (past > -bend)
                return SkinWeights.Between(chain[i - 1], chain[i], (past / bend + 1) / 2);
        }
        return SkinWeights.Rigid(chain[0]);
    }
}
