/*
 * Makes the rig and the mesh of a floating barometer with a face. ToRig adds face bones to the rig
 * of a plain machine, and Build hangs parts on a body made from that rig, so both read the same
 * neck and head size. The head is drawn in units of the dial's radius and scaled to metres at the
 * end. Face draws the chosen expression into the head itself, while Build puts lids and two other
 * mouths on bones of their own.
 */
using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using static Murvel.Client.Interface.Fittings;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>Mrs Fairly: a dial for a face, a mahogany case for a skirt, and a propeller on her hat to keep her aloft.</summary>
internal static class Barometer
{
    private const float HeadSize = 0.25f;

    private static readonly Chassis Chassis = new(1, 0.16f, new(0, 1.38f, 0), new(0, 1.38f, 0.1f), new(0, 1.9f, 0));
    private static readonly Color Mahogany = Color.Parse("#96492f");
    /// <summary>
    /// In units of the head, like Mouth. Both must match the places where Face draws the eyes and
    /// the mouth, or the lids and the other mouths land beside them.
    /// </summary>
    private static readonly Vector3 Eye = new(0.36f, 0.18f, 0);
    private static readonly Vector3 Mouth = new(0, -0.55f, 0);

    /// <summary>
    /// The eye's X is dropped because the lids of both eyes share one bone. Its height is 1.38 +
    /// 0.25 * 0.18 = 1.425, and the mouth's is 1.38 - 0.25 * 0.55 = 1.2425.
    /// </summary>
    public static Rig ToRig() =>
        FaceBones.AddTo(Chassis.ToRig(), Chassis.Neck + HeadSize * Eye with { X = 0 }, Chassis.Neck + HeadSize * Mouth);

    public static void Build(BodyShape body, Expression expression)
    {
        body.Mount("chest",
            Shape.Lathe(10, (0, -0.56f), (0.07f, -0.47f), (0.26f, -0.42f), (0.23f, -0.26f), (0.1f, -0.08f), (0.16f, 0.06f), (0.08f, 0.14f))
                .Scale(1, 1, 0.75f)
                .Paint(Mahogany),
            Band(Tones.Brass, -0.44f, -0.39f, 0.27f, 0.205f, 10), Rod(Tones.Snow, new(0, -0.32f, 0.18f), new(0, -0.02f, 0.11f), 0.022f),
            Bead(Tones.Red, new(0, -0.33f, 0.185f), 0.04f), Around(12, Bead(Tones.Snow, new(0, 0.085f, 0.135f), 0.032f)));
        body.MountPair("arm", Shape.Tube(4, (new(-0.03f, 0.03f, 0), 0.018f), (new(0.12f, -0.1f, 0), 0.018f),
            (new(0.04f, -0.17f, 0.14f), 0.018f)).Paint(Tones.Brass),
            Bead(Tones.Snow, new(0.03f, -0.17f, 0.16f), 0.045f));
        body.Mount("head", Group(Disc(Mahogany, new(0, 0, -0.2f), 1.22f, 0.55f, 14), Dial(Tones.Linen), Face(expression).Move(0, 0, 0.19f),
            Hat()).Scale(HeadSize));
        // Added without Mount, which would move the shape by its bone's joint once more: OnFace
        // already gives places in the whole rig.
        body.Add(OnFace(Group(Disc(Tones.Linen.Shade(-0.08f), default, 0.2f, 0.02f), Arc(Tones.Ink, 0.14f, 0.07f).Move(0, -0.05f, 0.02f))
            .Move(Eye).Mirrored()), FaceBones.Lids);
        body.Add(OnFace(Group(Disc(Tones.Red, default, 0.2f, 0.02f), Disc(Color.Parse("#5f2326"), new(0, 0, 0.01f), 0.15f, 0.02f)).Move(Mouth)),
            FaceBones.Speech);
        // The same curve that Face draws for a negative mood: 0.06 - 0.16 = -0.1.
        body.Add(OnFace(Group(Disc(Tones.Linen, default, 0.26f, 0.02f), Arc(Tones.Red, 0.2f, -0.1f).Move(0, 0.05f, 0.01f)).Move(Mouth)),
            FaceBones.Frown);
        body.Mount("rotor", Band(Tones.Brass, -0.12f, 0, 0.012f, 0.012f, 4), Propeller(Tones.Snow, 4, 0.24f));
    }

    /// <summary>
    /// The first move is in units of the head and the last in metres, so the scaling has to stand
    /// between them.
    /// </summary>
    private static Shape OnFace(Shape shape) => shape.Move(0, 0, 0.28f).Scale(HeadSize).Move(Chassis.Neck - FaceBones.Depth * Vector3.UnitZ);

    private static Shape Hat() => Group(
        Shape.Lathe(10, (1.15f, 0), (1.1f, 0.07f), (0.62f, 0.12f), (0.55f, 0.55f), (0, 0.62f)).Paint(Tones.Plum),
        Band(Tones.Ice, 0.12f, 0.28f, 0.64f, 0.64f, 10),
        Around(5, Bead(Tones.Snow, new(0, 0, 0.17f), 0.12f)).Add(Bead(Tones.Oilskin, new(0, 0.06f, 0), 0.11f)).Turn(80, 25, 0)
            .Move(0.35f, 0.3f, 0.62f))
        .Turn(-8, 0, 6).Move(0, 1.06f, -0.15f);

    /// <summary>Her needle is her nose, and points to fair or to storm.</summary>
    private static Shape Face(Expression expression)
    {
        var mood = expression switch { Expression.Positive => 1, Expression.Negative => -1, _ => 0 };
        var side = Group(
            mood > 0 ? Arc(Tones.Ink, 0.15f, -0.12f).Move(0.36f, 0.24f, 0)
                : Group(Disc(Tones.Ink, default, 0.11f, 0.04f, 8).Scale(1, 1.3f, 1), Bead(Color.White, new(0.02f, 0.05f, 0.02f), 0.04f))
                    .Move(0.36f, 0.18f, 0),
            Hoop(Tones.Brass, 0.27f, 0.03f).Turn(90, 0, 0).Move(0.36f, 0.16f, 0.05f),
            Disc(Color.Parse("#f2a59a"), new(0.6f, -0.28f, 0), 0.15f, 0.02f, 8),
            Block(Mahogany, default, 0.28f, 0.05f, 0.03f).Turn(0, 0, mood < 0 ? -22 : -4).Move(0.36f, 0.54f, 0));
        // The dial's red marks start at a turn of -75 degrees, so a bad mood leans the needle
        // towards them and a good one away.
        var needle = Group(Bead(Tones.Brass, default, 0.09f), Spike(Tones.Navy, default, new(0, 0.8f, 0), 0.055f)).Turn(0, 0, mood * 22)
            .Move(0, -0.12f, 0.08f);
        // The needle and the mouth lie in the middle and are added after the mirroring, which
        // would double them.
        return side.Mirrored().Add(needle, Arc(Tones.Red, mood > 0 ? 0.3f : 0.2f, 0.06f + mood * 0.16f).Move(0, -0.55f, 0));
    }

    /// <summary>
    /// The ends lie at rise and the middle at zero, so a positive rise smiles and a negative one
    /// frowns, or arches a closed eye.
    /// </summary>
    private static Shape Arc(Color color, float half, float rise) => Shape
        .Tube(4, (new(-half, rise, 0), 0.03f), (new(-half * 0.45f, 0, 0), 0.05f), (new(half * 0.45f, 0, 0), 0.05f),
            (new(half, rise, 0), 0.03f)).Paint(color);
}
