/*
 * Builds the meshes of four large machines by mounting groups of simple solids on the bones of a
 * body. Heliograph and LightningGauge fit the two chassis kept here, while Benchmark and
 * AbsoluteZero need the bones of a biped, such as upper_arm and foot. Parts are measured from the
 * joint of their bone, and paired ones are made for the right side only. The private helpers at
 * the end make the stone, turf, ice and lightning that the bodies repeat.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using static Murvel.Client.Interface.Fittings;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>The machines that guard the end of each season.</summary>
internal static class Bosses
{
    public static readonly Chassis HeliographChassis = new(1.5f, 0.5f, new(0, 2.55f, 0), new(0, 2.55f, 0.4f), new(0, 1.1f, 0), Legs: 3,
        Stance: 1.5f);
    /// <summary>
    /// The muzzle is 1.15 above the neck, beside the spark that LightningGauge puts at 1.1 on the
    /// head's rod.
    /// </summary>
    public static readonly Chassis GaugeChassis = new(1.45f, 0.66f, new(0, 2.55f, 0), new(0, 3.7f, 0), new(0, 1.15f, 0));

    /// <summary>A survey pillar that got up, with the turf of the thaw still on its shoulders.</summary>
    public static void Benchmark(BodyShape body)
    {
        body.Mount("hips", Stone(new(0, 0.05f, 0), 1.05f, 0.5f, 0.8f));
        body.Mount("spine", Band(Tones.Slate, 0, 0.35f, 0.45f, 0.36f));
        // The turf's centre at 0.68 is almost level with the top of the stone, 0.25 + 0.85 / 2 =
        // 0.675, so its lower half is sunk. The flag's corners fit the pole when read as z and y:
        // the first, at -0.55 and 1.7, meets its upper end, and the move brings it to the pole's
        // side.
        body.Mount("chest", Stone(new(0, 0.25f, 0), 1.2f, 0.85f, 0.95f).Taper(1.25f), Turf(new(0, 0.68f, -0.1f), 0.72f),
            Dial(Tones.Brass).Scale(0.3f).Move(0, 0.2f, 0.54f),
            Shape.Extrude([new(0, 0.2f), new(0.17f, -0.12f), new(-0.17f, -0.12f)], 0.05f).Move(0, 0.18f, 0.6f).Paint(Tones.WarmLight),
            Pole(new(0.4f, 0.5f, -0.4f), new(0.55f, 1.7f, -0.55f), 0.04f, 6),
            Plate(Tones.Signal, 0.03f, new(-0.55f, 1.7f), new(-0.5f, 1.35f), new(-1.1f, 1.48f)).Move(0.53f, 0, 0));
        body.Mount("head", Stone(new(0, 0.42f, 0.14f), 0.66f, 0.66f, 0.66f).Taper(0.7f), Lens(new(0, 0.4f, 0.43f), 0.15f),
            Shape.Lathe(4, (0.36f, 0), (0.33f, 0.07f), (0, 0.24f)).Move(0, 0.72f, 0.14f).Paint(Tones.Signal));
        body.MountPair("upper_arm", Stone(new(0.24f, 0.08f, 0), 0.62f, 0.56f, 0.66f), Turf(new(0.24f, 0.36f, 0), 0.36f),
            Bead(Tones.Oilskin, new(0.36f, 0.5f, 0.14f), 0.06f), Rod(Tones.Slate, new(0.2f, -0.1f, 0), new(0.2f, -0.5f, 0), 0.16f));
        body.MountPair("lower_arm", Stone(new(0.16f, -0.26f, 0), 0.48f, 0.52f, 0.52f),
            Block(Tones.Signal, new(0.16f, -0.45f, 0), 0.56f, 0.14f, 0.6f, 0.04f));
        body.MountPair("hand", Stone(new(0.1f, -0.36f, 0.03f), 0.66f, 0.56f, 0.7f));
        body.MountPair("upper_leg", Rod(Tones.Slate, default, new(0.03f, -0.7f, 0), 0.17f),
            Stone(new(0.04f, -0.32f, 0), 0.48f, 0.46f, 0.52f));
        body.MountPair("lower_leg", Stone(new(0.04f, -0.3f, 0), 0.58f, 0.66f, 0.6f).Taper(0.85f));
        body.MountPair("foot", Stone(new(0.04f, 0, 0.12f), 0.64f, 0.3f, 0.86f));
    }

    /// <summary>A signalling mirror that has kept the noon going; its arms end in mirrors too.</summary>
    public static void Heliograph(BodyShape body)
    {
        // Three legs stand at 60, 180 and 300 degrees, so one points straight back and none stands
        // in front of the mirror.
        HeliographChassis.AddLegs(body, Leg(HeliographChassis, 1.4f, 0.11f, Tones.Brass));
        body.Mount("hips", Shape.Lathe(8, (0.12f, -0.75f), (0.3f, -0.4f), (0.56f, -0.15f), (0.56f, 0.05f)).Paint(Tones.Slate));
        // The rotor is at 1.1, or 0.4 below the hips' joint, where the hull has a radius of 0.3.
        // The beads reach in to 0.42 - 0.1 = 0.32 and so just clear it.
        body.Mount("rotor", Around(6, Bead(Tones.WarmLight, new(0, 0, 0.42f), 0.1f)));
        body.Mount("chest", Shape.Lathe(8, (0.54f, 0.05f), (0.46f, 0.28f), (0.16f, 0.4f), (0.14f, 0.9f)).Paint(Tones.Copper));
        // The dish and its rays are made facing up, around the y axis, and then turned together to
        // face forward. The lens already looks along z and stays outside that group. The yellow
        // rays are turned by 30 degrees, half the step between six, to fill the gaps between the
        // orange ones.
        body.Mount("head", Group(
            Shape.Lathe(12, (0.2f, -0.3f), (0.6f, -0.16f), (0.8f, 0.04f)).Paint(Tones.Copper),
            Band(Tones.WarmLight, 0.04f, 0.06f, 0.7f, 0.7f, 12),
            Hoop(Tones.Brass, 0.76f, 0.08f, 12).Move(0, 0.05f, 0), Around(6, Spike(Tones.Signal, new(0, 0, 0.76f), new(0, 0, 1.36f), 0.2f)),
            Around(6, Spike(Tones.Oilskin, new(0, 0, 0.76f), new(0, 0, 1.12f), 0.15f)).Turn(0, 30, 0)).Turn(90, 0, 0),
            Lens(new(0, 0, 0.14f), 0.3f));
        // The warm disc is thicker than the brass one, 0.11 against 0.08, or the wider brass would
        // hide it. The turn comes before the move, so the mirror tilts up around its own middle
        // and not around the shoulder.
        body.MountPair("arm", Bead(Tones.Brass, new(0, 0.15f, 0), 0.2f), Pole(new(0, 0.15f, 0), new(0.85f, 0.35f, 0.25f), 0.07f),
            Group(Disc(Tones.Brass, default, 0.42f, 0.08f, 6), Disc(Tones.WarmLight, default, 0.33f, 0.11f, 6),
                Spike(Tones.Signal, new(0.3f, 0, 0), new(0.8f, 0, 0), 0.16f)).Turn(-40, -15, 0).Move(1.2f, 0.42f, 0.34f));
    }

    /// <summary>A floating coil under a dial whose needle is always in the red.</summary>
    public static void LightningGauge(BodyShape body)
    {
        var spark = Color.Parse("#b98cff00");
        // The hoops lie at -0.2, 0.05 and 0.3, between the two caps. Their inner edge, 0.56 -
        // 0.085 = 0.475, keeps them off the glowing core of radius 0.44.
        body.Mount("chest", Shape.Lathe(8, (0, -1.15f), (0.3f, -0.7f), (0.7f, -0.45f), (0.7f, -0.32f)).Paint(Tones.Slate),
            Band(spark, -0.32f, 0.42f, 0.44f, 0.44f),
            Group([.. Enumerable.Range(0, 3).Select(static i => Hoop(Tones.Copper, 0.56f, 0.085f).Move(0, -0.2f + i * 0.25f, 0))]),
            Shape.Lathe(8, (0.72f, 0.42f), (0.68f, 0.55f), (0.2f, 0.72f)).Paint(Tones.Plum));
        // The needle runs 0.48 sideways and 0.14 up from the dial's middle, about 74 degrees from
        // upright, which meets the first red mark at 75. A change to the marks in Dial needs a new
        // end point here.
        body.Mount("head", Rod(Tones.Plum, new(0, 0.1f, -0.35f), new(0, 0.1f, 0.2f), 0.4f, 0.62f, 10),
            Dial(Tones.Linen).Scale(0.6f).Move(0, 0.1f, 0.25f),
            Spike(Tones.Red, new(0, 0.1f, 0.38f), new(0.48f, 0.24f, 0.38f), 0.06f), Lens(new(0, 0.06f, 0.38f), 0.18f),
            Spike(Tones.Copper, new(0, 0.6f, 0), new(0, 1.35f, 0), 0.09f), Bead(spark, new(0, 1.1f, 0), 0.13f),
            Bolt(Tones.WarmLight).Turn(0, 0, -38).Move(0.48f, 0.5f, 0).Mirrored());
        // The ring's radius of 1.1 clears the widest part of the chest, 0.72, and its spikes hang
        // to 1.15 - 0.55 = 0.6 above the ground.
        body.Mount("rotor", Hoop(Tones.Brass, 1.1f, 0.045f, 12), Around(4, Group(Bead(spark, new(0, 0, 1.1f), 0.17f),
            Spike(Tones.Copper, new(0, 0, 1.1f), new(0, -0.55f, 1.1f), 0.09f))));
        // The arms start 0.45 above their joint, at a height of 1.9, which keeps them well over
        // the ring at 1.15. The cones shrink from 0.26 to 0.18 as they stack up.
        body.MountPair("arm", Pole(new(0, 0.45f, 0), new(0.6f, 0.55f, 0.1f), 0.07f), Group(
            Group([.. Enumerable.Range(0, 3)
                .Select(static i => Shape.Cone(8, 0.26f - i * 0.04f, 0.2f).Move(0, i * 0.15f - 0.1f, 0).Paint(Tones.Snow))]),
            Bead(spark, new(0, 0.48f, 0), 0.16f, 1)).Move(0.68f, 0.55f, 0.1f));
    }

    /// <summary>A walking cold store, overgrown with its own ice.</summary>
    public static void AbsoluteZero(BodyShape body)
    {
        body.Mount("hips", Block(Tones.Navy, default, 1, 0.45f, 0.75f, 0.12f),
            Around(7, Spike(Tones.Ice, new(0, 0.1f, 0.48f), new(0, -0.5f, 0.55f), 0.11f)));
        // The scaling flattens only the body, so the band needs two radii of its own: 0.86 goes
        // around 0.84, and 0.7 around 0.84 * 0.8 = 0.672. A change to the body's widest point must
        // be carried over to both.
        body.Mount("chest", Shape.Lathe(10, (0.45f, -0.4f), (0.74f, -0.1f), (0.84f, 0.45f), (0.55f, 0.72f)).Scale(1, 1, 0.8f)
            .Paint(Tones.Snow),
            Band(Tones.Blue, 0.38f, 0.5f, 0.86f, 0.7f, 10), Block(Tones.Navy, new(0, 0.2f, 0.6f), 0.34f, 0.82f, 0.16f, 0.05f),
            Bead(Tones.FrostLight, new(0, -0.06f, 0.68f), 0.15f, 1), Rod(Tones.Chrome, new(0, 0, 0.69f), new(0, 0.56f, 0.69f), 0.05f),
            Group(Rod(Tones.Blue, new(0.32f, -0.2f, -0.7f), new(0.32f, 0.8f, -0.7f), 0.25f, sides: 8),
                Crystals(1).Move(0.32f, 0.75f, -0.7f)).Mirrored());
        body.Mount("head", Shape.Lathe(8, (0.38f, 0.1f), (0.4f, 0.45f), (0.26f, 0.66f)).Move(0, 0, 0.1f).Paint(Tones.Navy),
            Lens(new(0, 0.4f, 0.48f), 0.17f, Tones.FrostLight),
            Around(6, Spike(Tones.Ice, new(0, 0.55f, 0.24f), new(0, 1.05f, 0.38f), 0.11f)).Move(0, 0, 0.1f));
        // The crystals lean outwards by 32 degrees; mirroring makes those on the left lean
        // outwards too.
        body.MountPair("upper_arm", Bead(Tones.Blue, new(0.24f, 0.06f, 0), 0.38f, 1), Crystals(0.8f).Turn(0, 0, -32).Move(0.34f, 0.26f, 0),
            Pole(new(0.2f, -0.2f, 0), new(0.18f, -0.5f, 0), 0.16f, 2));
        body.MountPair("lower_arm", Rod(Tones.Snow, new(0.13f, 0, 0), new(0.18f, -0.52f, 0), 0.22f, 0.33f, 8),
            Hoop(Tones.FrostLight, 0.31f, 0.05f, 8).Move(0.17f, -0.4f, 0));
        // Turned upside down, the crystals hang from the fist like claws. The turn has to precede
        // the move, or they would swing to the other side of the joint.
        body.MountPair("hand", Bead(Tones.Navy, new(0.1f, -0.2f, 0), 0.3f), Crystals(0.8f).Turn(180, 0, 0).Move(0.1f, -0.2f, 0));
        body.MountPair("upper_leg", Rod(Tones.Slate, default, new(0.03f, -0.7f, 0), 0.24f, 0.18f),
            Bead(Tones.Blue, new(0.03f, -0.66f, 0.08f), 0.25f));
        body.MountPair("lower_leg", Rod(Tones.Snow, new(0.02f, -0.05f, 0), new(0.02f, -0.66f, 0), 0.23f, 0.34f, 8));
        body.MountPair("foot", Block(Tones.Navy, new(0.02f, -0.02f, 0.12f), 0.62f, 0.26f, 0.86f, 0.1f));
    }

    /// <summary>
    /// The roughening is done here, so a taper that a caller adds bends the uneven surface as well.
    /// </summary>
    private static Shape Stone(Vector3 at, float width, float height, float depth) =>
        Block(Palette.Stone.Shade(0.12f), at, width, height, depth, 0.09f).Roughen(4, 0.03f);

    /// <summary>
    /// Made around zero and moved last, because flattening it in place would also pull its centre
    /// down to 0.28 of its height.
    /// </summary>
    private static Shape Turf(Vector3 at, float radius) =>
        Bead(Palette.Grass, default, radius, 1).Scale(1, 0.28f, 0.85f).Roughen(2, 0.04f, 0.3f).Move(at);

    /// <summary>
    /// The argument is a factor for the whole cluster, width included: 0.8 gives a middle crystal
    /// 0.72 high. The small ones are tilted and moved outwards before Around spreads them, so each
    /// leans away from the middle.
    /// </summary>
    private static Shape Crystals(float height) => Shape.Lathe(5, (0.13f, 0), (0.18f, 0.5f), (0, 0.9f)).Paint(Tones.FrostLight)
        .Add(Around(3, Shape.Lathe(4, (0.1f, 0), (0.13f, 0.34f), (0, 0.62f)).Turn(30, 0, 0).Move(0, 0, 0.08f).Paint(Tones.Ice)))
        .Scale(height);

    /// <summary>
    /// The outline starts at zero, so a turn swings the bolt around its foot.
    /// </summary>
    private static Shape Bolt(Color color) => Shape.Extrude(
        [new(-0.08f, 0), new(-0.02f, 0.3f), new(-0.14f, 0.3f), new(0.06f, 0.85f), new(0.04f, 0.46f), new(0.17f, 0.46f), new(0.08f, 0)],
        0.08f).Paint(color);
}
