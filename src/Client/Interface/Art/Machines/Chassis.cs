using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;

namespace Murvel.Client.Interface;

/// <summary>Where the joints of a machine are, in metres. Its parts are rigid: each follows one bone.</summary>
/// <param name="Hull">The height of the body's middle. Moves in clips are parts of it.</param>
/// <param name="Girth">Half the width of the body.</param>
/// <param name="Muzzle">Where its attacks start.</param>
/// <param name="Legs">How many stand evenly around it; none for one that flies.</param>
/// <param name="Stance">How far from the middle the feet stand.</param>
internal sealed record Chassis(float Hull, float Girth, Vector3 Neck, Vector3 Muzzle, Vector3 Rotor, int Legs = 0, float Stance = 0)
{
    public Rig ToRig()
    {
        var rig = new RigBuilder("machine", Hull);
        var middle = new Vector3(0, Hull, 0);
        rig.Bone("root", null, Vector3.Zero, Vector3.Zero, 0);
        rig.Bone("hips", "root", middle, middle, Girth);
        rig.Bone("chest", "hips", middle, Neck, Girth / 2);
        rig.Bone("head", "chest", Neck, Neck, Girth / 2);
        rig.Bone("rotor", "chest", Rotor, Rotor, 0);
        rig.Pair("arm", "chest", middle with { X = Girth }, middle with { X = Girth }, 0);
        for (var leg = 0; leg < Legs; leg++)
        {
            var turn = Angles.FromEuler(0, YawOf(leg), 0);
            rig.Bone($"leg_{leg + 1}", "hips", Vector3.Transform(middle with { Z = Girth }, turn),
                Vector3.Transform(Vector3.UnitZ * Stance, turn), 0);
        }
        rig.Socket("muzzle", "head", Muzzle - Neck, Quaternion.Identity);
        // It falls in one piece.
        rig.Limp("head", "hips", null, 0.1f, default, until: "head");
        return rig.Build();
    }

    /// <param name="leg">Made as if it stood straight ahead.</param>
    public void AddLegs(BodyShape body, Shape leg)
    {
        for (var i = 0; i < Legs; i++)
            body.Add(leg.Copy().Turn(0, YawOf(i), 0).Speckle(i), $"leg_{i + 1}");
    }

    private float YawOf(int leg) => 360f * (leg + 0.5f) / Legs;
}
