/*
 * Builds the meshes of the tripod, drone, courier, crawler and sentry, and keeps the chassis that
 * give their joints. A chassis serves twice: its rig must carry the body that is passed in, and
 * its measures shape the legs. Parts are placed from the joint of their bone, so a changed height
 * in a chassis moves whole groups and can open gaps between them. Legs are the exception: they are
 * made in the space of the whole rig and spread around it by AddLegs.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using static Murvel.Client.Interface.Fittings;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>The enemies that measure the land, in the company's cream and orange.</summary>
internal static class SurveyMachines
{
    public static readonly Chassis TripodChassis = new(1.15f, 0.22f, new(0, 1.62f, 0), new(0, 1.62f, 0.5f), new(0, 1.25f, 0), Legs: 3,
        Stance: 0.66f);
    /// <summary>
    /// The neck is below the hull, so the head hangs. The muzzle, 0.57 under the neck, lies inside
    /// both the drone's bob and the courier's parcel, since the two share this chassis.
    /// </summary>
    public static readonly Chassis DroneChassis = new(1.15f, 0.3f, new(0, 0.92f, 0), new(0, 0.35f, 0), new(0, 1.58f, 0));
    /// <summary>
    /// The muzzle is at the drill's tip, which Crawler puts at z 0.2 + 1.22 = 1.42. Four legs stand
    /// at 45, 135, 225 and 315 degrees and leave the front free for it.
    /// </summary>
    public static readonly Chassis CrawlerChassis = new(0.5f, 0.48f, new(0, 0.72f, 0.2f), new(0, 0.7f, 1.4f), new(0, 0.72f, -0.33f),
        Legs: 4, Stance: 1.05f);
    public static readonly Chassis SentryChassis = new(0.45f, 0.28f, new(0, 1.75f, 0), new(0, 1.75f, 0.45f), new(0, 2.08f, 0), Legs: 4,
        Stance: 0.62f);

    /// <summary>A theodolite that pecks.</summary>
    public static void Tripod(BodyShape body)
    {
        TripodChassis.AddLegs(body, Leg(TripodChassis, 0.98f, 0.042f, Tones.Signal));
        body.Mount("hips", Shape.Lathe(6, (0, -0.26f), (0.25f, -0.06f), (0.27f, 0.06f)).Paint(Tones.Slate));
        // The ring fills the gap between hips and chest exactly: it reaches from 1.25 - 0.04 =
        // 1.21, the top of the hips, to 1.28, where the chest's band starts.
        body.Mount("rotor", Band(Tones.Brass, -0.04f, 0.03f, 0.27f, 0.27f, 10),
            Around(5, Block(Tones.Brass, new(0, 0, 0.29f), 0.08f, 0.06f, 0.08f)));
        // The axle is 0.47 above the chest's joint, at 1.15 + 0.47 = 1.62. That is the height of
        // the neck, so the head tilts around the axle.
        body.Mount("chest", Band(Tones.Signal, 0.13f, 0.24f, 0.28f, 0.2f),
            Block(Tones.Signal, new(0.25f, 0.4f, 0), 0.08f, 0.4f, 0.22f, 0.03f).Mirrored(),
            Rod(Tones.Brass, new(-0.34f, 0.47f, 0), new(0.34f, 0.47f, 0), 0.06f));
        // The tube is made upright, narrow end down, and turned to look along z, which puts the
        // eyepiece at the back.
        body.Mount("head", Shape.Lathe(8, (0.07f, -0.44f), (0.08f, -0.3f), (0.18f, -0.24f), (0.2f, 0.3f)).Turn(90, 0, 0).Paint(Tones.Linen),
            Disc(Tones.Signal, new(0, 0, 0.12f), 0.21f, 0.1f, 8), Lens(new(0, 0, 0.33f), 0.17f),
            Spike(Palette.Iron, new(0, -0.17f, 0.25f), new(0, -0.24f, 0.68f), 0.07f),
            Rod(Tones.Slate, new(0, 0.15f, -0.15f), new(0, 0.46f, -0.22f), 0.012f),
            Plate(Tones.Red, 0.015f, new(-0.22f, 0.46f), new(-0.19f, 0.3f), new(-0.46f, 0.35f)));
    }

    /// <summary>A flying winch; its "head" is the plumb bob that it swings.</summary>
    public static void Drone(BodyShape body)
    {
        // The second paint covers only what its test accepts, so it must follow the first. The
        // test sees heights from the joint, because Mount moves the shape later: above zero is the
        // upper half. The shaft ends at 1.15 + 0.43 = 1.58, the height of the rotor.
        body.Mount("chest",
            Shape.Lathe(10, (0.1f, -0.26f), (0.27f, -0.14f), (0.32f, 0), (0.27f, 0.16f), (0.1f, 0.27f)).Paint(Tones.Linen)
                .Paint(Tones.Signal, static (at, _) => at.Y > 0),
            Band(Tones.Slate, 0.25f, 0.43f, 0.03f, 0.03f, 5), Lens(new(0, 0, 0.3f), 0.14f),
            Pole(new(0, 0.03f, -0.28f), new(0, 0.12f, -0.64f), 0.03f),
            Plate(Tones.Signal, 0.025f, new(-0.54f, 0.08f), new(-0.7f, -0.02f), new(-0.74f, 0.32f)));
        body.Mount("rotor", Propeller(Tones.Snow, 3, 0.56f));
        body.MountPair("arm", Rod(Tones.Slate, new(0.07f, 0, -0.14f), new(0.07f, 0, 0.12f), 0.05f, 0.09f),
            Disc(Tones.WarmLight, new(0.07f, 0, -0.15f), 0.04f, 0.03f, 6));
        // The cord starts at the neck, 0.92, just inside the hull, whose bottom is at 0.89, so no
        // gap shows. It ends at -0.4, within the top of the bob.
        body.Mount("head", Band(Tones.Slate, -0.4f, 0, 0.014f, 0.014f, 4),
            Shape.Lathe(6, (0, -0.72f), (0.13f, -0.46f), (0.1f, -0.4f), (0.03f, -0.36f)).Paint(Tones.Brass));
    }

    /// <summary>A flying postbox with a cap, and a parcel on a string.</summary>
    public static void Courier(BodyShape body)
    {
        body.Mount("chest",
            Block(Tones.Red, Vector3.Zero, 0.5f, 0.56f, 0.46f, 0.1f), Block(Tones.Slate, new(0, 0.1f, 0.235f), 0.32f, 0.05f, 0.02f),
            Block(Tones.Snow, new(0.05f, 0.17f, 0.25f), 0.2f, 0.16f, 0.02f).Turn(0, 0, 8), Lens(new(0, -0.1f, 0.24f), 0.1f),
            Rod(Tones.Slate, new(0, 0.28f, 0.08f), new(0, 0.32f, 0.08f), 0.3f, sides: 10),
            Rod(Tones.Red, new(0, 0.32f, 0), new(0, 0.45f, 0), 0.21f, 0.24f, 10), Disc(Tones.Brass, new(0, 0.38f, 0.22f), 0.06f, 0.04f, 6));
        body.Mount("rotor", Propeller(Tones.Snow, 3, 0.6f));
        body.MountPair("arm", Block(Tones.Brass, new(0.16f, -0.04f, 0), 0.14f, 0.3f, 0.36f, 0.04f));
        // The red string is a thin block 0.01 higher and deeper than the parcel, and so stands out
        // by 0.005 on each side.
        body.Mount("head", Band(Tones.Slate, -0.4f, 0, 0.014f, 0.014f, 4),
            Block(Palette.PaleWood, new(0, -0.55f, 0), 0.34f, 0.26f, 0.28f, 0.02f), Block(Tones.Red, new(0, -0.55f, 0), 0.05f, 0.27f, 0.29f));
    }

    /// <summary>A low hull with a core drill in front and a rack of samples on its back.</summary>
    public static void Crawler(BodyShape body)
    {
        CrawlerChassis.AddLegs(body, Leg(CrawlerChassis, 0.62f, 0.075f, Tones.Slate));
        body.Mount("chest", Block(Tones.Slate, new(0, -0.16f, 0), 0.8f, 0.2f, 1.05f, 0.05f),
            Block(Tones.Signal, new(0, 0.06f, 0), 0.94f, 0.32f, 1.25f, 0.13f),
            Block(Tones.Linen, new(0, 0.08f, 0), 0.36f, 0.31f, 1.27f, 0.1f), Lens(new(0.22f, -0.02f, 0.63f), 0.1f).Mirrored());
        var drill = Rod(Palette.Iron, new(0, 0.1f, 0.45f), new(0, 0, 1.22f), 0.17f, 0, 7);
        // The rings follow the drill, which narrows and sinks towards its tip. At z 0.96 its
        // radius is about 0.057 and its middle at 0.034; the last ring has 0.066 and 0.035, and so
        // stays just outside the metal.
        for (var i = 0; i < 3; i++)
            drill.Add(Hoop(Tones.Slate, 0.15f - i * 0.042f, 0.028f, 7).Turn(80, 0, 0).Move(0, 0.085f - i * 0.025f, 0.58f + i * 0.19f));
        body.Mount("head", Shape.Lathe(8, (0.27f, 0), (0.25f, 0.2f), (0.12f, 0.3f)).Paint(Tones.Linen),
            Bead(Tones.AlarmLight, new(0, 0.33f, 0), 0.07f),
            Pole(new(0, 0.14f, 0.15f), new(0, 0.1f, 0.47f), 0.11f, 3), drill);
        // The rotor's height of 0.72 is also the top of the hull, 0.5 + 0.06 + 0.16, so the rack
        // stands on it. Each sample is a stack of three bands, whose ends must meet at 0.24 and
        // 0.33.
        body.Mount("rotor", Band(Tones.Brass, 0, 0.07f, 0.25f, 0.25f), Around(5, Group(
            Band(Palette.Stone, 0.07f, 0.24f, 0.06f, 0.06f, 5), Band(Tones.Rust, 0.24f, 0.33f, 0.06f, 0.06f, 5),
            Band(Palette.Grass, 0.33f, 0.39f, 0.065f, 0.065f, 5))
            .Move(0, 0, 0.16f)));
    }

    /// <summary>A mast with a lens at each end of a wide tube, and the beam's emitter between them.</summary>
    public static void Sentry(BodyShape body)
    {
        SentryChassis.AddLegs(body, Leg(SentryChassis, 0.46f, 0.045f, Tones.Slate));
        body.Mount("hips", Shape.Lathe(8, (0.16f, -0.2f), (0.32f, -0.06f), (0.32f, 0.08f)).Paint(Tones.Slate));
        // The orange foot ends 0.3 above the joint, again measured before Mount moves the shape.
        // The mast's top, at 0.45 + 1.2 = 1.65, is hidden in the head's block, which starts at
        // 1.58.
        body.Mount("chest", Shape.Lathe(8, (0.3f, 0.08f), (0.27f, 0.3f), (0.16f, 0.72f), (0.2f, 0.78f)).Paint(Tones.Linen)
            .Paint(Tones.Signal, static (at, _) => at.Y < 0.3f),
            Dial(Tones.Snow).Scale(0.1f).Move(0, 0.48f, 0.22f), Pole(new(0, 0.78f, 0), new(0, 1.2f, 0), 0.075f));
        // The emitter's light at z 0.44 marks the place of the chassis' muzzle, 0.45 before the
        // neck; move both together.
        body.Mount("head", Rod(Tones.Linen, new(-0.6f, 0, 0), new(0.6f, 0, 0), 0.1f, sides: 8),
            Block(Tones.Signal, default, 0.42f, 0.34f, 0.4f, 0.07f),
            Group(Block(Tones.Signal, new(0.62f, 0, 0), 0.26f, 0.28f, 0.28f, 0.05f), Lens(new(0.62f, 0, 0.15f), 0.11f)).Mirrored(),
            Rod(Tones.Slate, new(0, 0, 0.2f), new(0, 0, 0.42f), 0.11f, 0.06f), Bead(Tones.AlarmLight, new(0, 0, 0.44f), 0.06f));
        // The shaft reaches down to 2.08 - 0.18 = 1.9, just under the top of the head's block at
        // 1.92, so the dish doesn't seem to float.
        body.Mount("rotor", Band(Tones.Slate, -0.18f, 0, 0.02f, 0.02f, 4),
            Shape.Lathe(8, (0.02f, 0), (0.17f, 0.08f)).Turn(60, 0, 0).Paint(Tones.Brass));
    }
}
