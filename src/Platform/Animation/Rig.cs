using System.Numerics;
using Murvel.Platform.Physics;

namespace Murvel.Platform.Animation;

/// <summary>
/// The bones of a kind of body, standing at rest on the origin and looking along z. At rest no bone is turned, so a clip's
/// angles are about the axes of the body: x bends forward, y turns to the right, z tilts to the left.
/// </summary>
public sealed class Rig
{
    private readonly Dictionary<string, int> _byName = [];

    public Rig(string kind, float height, IReadOnlyList<RigBone> bones, IReadOnlyList<RigSocket> sockets, IReadOnlyList<RagdollPart> ragdoll)
    {
        Kind = kind;
        Height = height;
        Bones = bones;
        Sockets = sockets;
        Ragdoll = ragdoll;
        for (var i = 0; i < bones.Count; i++)
            _byName.Add(bones[i].Name, i);
    }

    /// <summary>"biped" or "quadruped": rigs of one kind have the same bone names and play the same clips.</summary>
    public string Kind { get; }

    /// <summary>Of the standing body, in metres. Movements of the hips in clips are parts of it.</summary>
    public float Height { get; }

    /// <summary>Parents come before their children; the first bone is the root.</summary>
    public IReadOnlyList<RigBone> Bones { get; }

    public IReadOnlyList<RigSocket> Sockets { get; }

    public IReadOnlyList<RagdollPart> Ragdoll { get; }

    /// <summary>-1 for a name that no bone has.</summary>
    public int Find(string bone) => _byName.GetValueOrDefault(bone, -1);
}

/// <summary>A bone, in metres.</summary>
/// <param name="Name">Left and right end in "_l" and "_r".</param>
/// <param name="Parent">Its number in the rig, -1 for the root.</param>
/// <param name="Position">The joint at rest, in the space of the body.</param>
/// <param name="Tip">Where the limb that it moves ends at rest, in the space of the body.</param>
/// <param name="Radius">Half the thickness of the flesh around it.</param>
public sealed record RigBone(string Name, int Parent, Vector3 Position, Vector3 Tip, float Radius);

/// <summary>A place on a bone that holds something, such as the palm of a hand.</summary>
/// <param name="Position">From the bone's joint.</param>
public sealed record RigSocket(string Name, int Bone, Vector3 Position, Quaternion Rotation);

/// <summary>A capsule that falls when the body goes limp, jointed to the part above it.</summary>
/// <param name="Parent">The number of the part it hangs on, -1 for none.</param>
/// <param name="Weight">Its part of the body's whole mass.</param>
/// <param name="Joint">How far it can turn.</param>
public sealed record RagdollPart(string Name, int Bone, int Parent, Vector3 From, Vector3 To, float Radius, float Weight, JointLimits Joint);
