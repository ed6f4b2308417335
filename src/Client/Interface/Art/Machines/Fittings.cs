using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>What the company builds all its machines from: red lenses, dials and poles striped like ranging rods.</summary>
internal static class Fittings
{
    /// <summary>Adds a part that was made around the joint of its bone.</summary>
    public static void Mount(this BodyShape body, string bone, params ReadOnlySpan<Shape> parts) =>
        body.Add(Group(parts).Speckle(2, 0.05f).Move(body.At(bone)), bone);

    /// <summary>Likewise on the right, and mirrored on the left.</summary>
    public static void MountPair(this BodyShape body, string bone, params ReadOnlySpan<Shape> parts) =>
        body.AddPair(Group(parts).Speckle(3, 0.05f).Move(body.At(bone + "_r")), bone);

    /// <summary>An eye under a hood; it looks along z.</summary>
    public static Shape Lens(Vector3 at, float radius, Color? light = null) => Group(
        Disc(Tones.Brass, default, 1.25f, 0.5f), Disc(Tones.Ink, new(0, 0, 0.1f), 1, 0.4f),
        Bead(light ?? Tones.AlarmLight, new(0, 0, 0.5f), 0.75f, 1).Scale(1, 1, 0.6f), Bead(Tones.WarmLight, new(0, 0, 0.66f), 0.25f),
        Block(Tones.Slate, new(0.6f, 0, 0.25f), 1.4f, 0.3f, 0.8f).Turn(0, 0, 20).Move(0, 0.85f, 0).Mirrored()).Scale(radius).Move(at);

    /// <summary>Of radius 1, looking along z, with marks around its upper side.</summary>
    public static Shape Dial(Color face)
    {
        var dial = Group(Disc(Tones.Brass, default, 1.14f, 0.3f, 14), Disc(face, new(0, 0, 0.03f), 1, 0.3f, 14));
        for (var mark = -4; mark <= 4; mark++)
            dial.Add(Block(mark < -2 ? Tones.Red : Tones.Navy, new(0, 0.86f, 0.18f), 0.05f, 0.16f, 0.03f).Turn(0, 0, mark * 25));
        return dial;
    }

    public static Shape Pole(Vector3 from, Vector3 to, float radius, int stripes = 4) => Group([.. Enumerable.Range(0, stripes).Select(i =>
        Rod(i % 2 == 0 ? Tones.Snow : Tones.Red, Vector3.Lerp(from, to, (float)i / stripes), Vector3.Lerp(from, to, (i + 1f) / stripes),
            radius, sides: 5))]);

    /// <summary>A thigh up to a ball joint, and a striped shin that ends in a point.</summary>
    public static Shape Leg(Chassis chassis, float kneeHeight, float radius, Color thigh)
    {
        Vector3 knee = new(0, kneeHeight, chassis.Stance * 0.88f), foot = new(0, 0, chassis.Stance);
        var ankle = Vector3.Lerp(knee, foot, 0.78f);
        return Group(Rod(thigh, new(0, chassis.Hull, chassis.Girth * 0.7f), knee, radius * 1.4f, radius * 1.1f, 5),
            Bead(Tones.Slate, knee, radius * 1.9f),
            Pole(knee, ankle, radius), Spike(Tones.Slate, ankle, foot, radius * 1.7f));
    }

    public static Shape Propeller(Color color, int blades, float length) =>
        Around(blades, Block(color, new(0, 0, length * 0.55f), length * 0.24f, 0.015f, length * 0.9f).Turn(0, 0, 14))
            .Add(Bead(Tones.Brass, default, length * 0.12f));
}
