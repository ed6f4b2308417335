using System.Numerics;
using Murvel.Platform.Animation;

namespace Murvel.Client.Interface;

/// <summary>
/// Closed lids, an open mouth and a sad one wait inside the head, until a blink, a word or a sad one brings them out before the face.
/// </summary>
public static class FaceBones
{
    public const string Lids = "lids";
    public const string Speech = "speech";
    public const string Frown = "frown";

    /// <summary>Metres from where they wait to the face.</summary>
    public const float Depth = 0.06f;

    /// <param name="rig">Of a body with a head.</param>
    /// <param name="eyes">The middle between them, in the space of the body.</param>
    /// <param name="mouth">Its middle.</param>
    public static Rig AddTo(Rig rig, Vector3 eyes, Vector3 mouth)
    {
        return new Rig(rig.Kind, rig.Height, [.. rig.Bones, Bone(Lids, eyes), Bone(Speech, mouth), Bone(Frown, mouth)], rig.Sockets, rig.Ragdoll);

        RigBone Bone(string name, Vector3 place) => new(name, rig.Find("head"), place, place, 0);
    }
}
