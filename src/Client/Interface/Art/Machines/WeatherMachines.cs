/*
 * Builds the meshes of four machines, each from small solids in the shared palette of Tones. A
 * builder receives an empty or growing BodyShape and hangs finished shapes on it under part names
 * such as "hips", "chest", "head", "rotor" and "arm", with coordinates relative to that part. The
 * three walkers first add legs from their Chassis, and the flying one goes straight to its parts.
 * No state is kept between calls: the read-only chassis and the literals in each method are the
 * whole input, so the same machine comes out every time.
 */
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using static Murvel.Client.Interface.Fittings;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>The enemies that see to it that a valley keeps its season: those of the long noon, of leaf-fall and of the frost.</summary>
internal static class WeatherMachines
{
    /// <summary>
    /// Glass uses this twice, to shape a leg and to place the legs, so a change here moves both
    /// together.
    /// </summary>
    public static readonly Chassis GlassChassis = new(0.7f, 0.34f, new(0, 1.5f, 0), new(0, 1.5f, 0.4f), new(0, 0.98f, 0), Legs: 4,
        Stance: 0.8f);
    public static readonly Chassis HailerChassis = new(0.58f, 0.5f, new(0, 0.86f, 0), new(0, 2.2f, 0.1f), new(0, 0.84f, 0), Legs: 4,
        Stance: 1);
    public static readonly Chassis SemaphoreChassis = new(1.3f, 0.2f, new(0, 2.15f, 0), new(0, 2.15f, 0.3f), new(0, 2.5f, 0), Legs: 3,
        Stance: 0.6f);
    /// <summary>
    /// Sets neither Legs nor Stance, and Camera adds no legs to match: this machine hangs from its
    /// propeller.
    /// </summary>
    public static readonly Chassis CameraChassis = new(1.35f, 0.42f, new(0, 1.4f, 0.2f), new(0, 1.4f, 0.9f), new(0, 1.95f, 0));

    /// <summary>A burning glass on a cart, which puts the sun wherever it looks.</summary>
    public static void Glass(BodyShape body)
    {
        GlassChassis.AddLegs(body, Leg(GlassChassis, 0.56f, 0.05f, Tones.Copper));
        body.Mount("hips", Shape.Lathe(8, (0.12f, -0.3f), (0.36f, -0.12f), (0.38f, 0.1f), (0.2f, 0.24f)).Paint(Tones.Slate));
        body.Mount("rotor", Band(Tones.Brass, -0.05f, 0.04f, 0.24f, 0.24f), Around(6, Bead(Tones.WarmLight, new(0, 0, 0.25f), 0.05f)));
        // Only the group of two rods is mirrored. It climbs outwards to x = 0.66 and then straight
        // up, so with its reflection it forms the fork that holds the glass.
        body.Mount("chest", Lens(new(0, 0.02f, 0.36f), 0.13f), Pole(new(0, 0.22f, 0), new(0, 0.5f, 0), 0.07f, 2),
            Group(Rod(Tones.Brass, new(0.1f, 0.34f, 0), new(0.66f, 0.5f, 0), 0.05f), Rod(Tones.Brass, new(0.66f, 0.5f, 0), new(0.66f, 0.84f, 0), 0.05f))
                .Mirrored());
        // The hoop is turned by 90 degrees because it lies flat by default, while the discs face
        // z. The beads at x = 0.58 with a size of 0.09 reach 0.67, which meets the fork of the
        // chest at 0.66; widen one and the other must follow.
        body.Mount("head", Disc(Tones.Linen, default, 0.5f, 0.1f, 14), Disc(Tones.WarmLight, new(0, 0, 0.07f), 0.36f, 0.05f, 14),
            Hoop(Tones.Copper, 0.54f, 0.075f, 14).Turn(90, 0, 0),
            Block(Tones.Signal, new(0, 0.6f, 0.16f), 0.96f, 0.05f, 0.6f, 0.02f).Turn(10, 0, 0),
            Bead(Tones.Brass, new(0.58f, 0, 0), 0.09f).Mirrored());
    }

    /// <summary>A funnel on legs that shoots at clouds, and has few of those left.</summary>
    public static void Hailer(BodyShape body)
    {
        HailerChassis.AddLegs(body, Leg(HailerChassis, 0.5f, 0.085f, Tones.Rust));
        body.Mount("hips", Shape.Lathe(10, (0.3f, -0.26f), (0.56f, -0.1f), (0.56f, 0.12f), (0.34f, 0.28f)).Paint(Tones.Slate));
        // Five beads stand 72 degrees apart, so the turn of 36 is half a step and puts a gap, not
        // a bead, at the front between the two eyes.
        body.Mount("chest", Lens(new(0.2f, 0.02f, 0.52f), 0.12f).Mirrored(), Band(Tones.Signal, -0.14f, -0.06f, 0.58f, 0.58f, 10),
            Around(5, Bead(Tones.Snow, new(0, 0.24f, 0.42f), 0.11f)).Turn(0, 36, 0));
        body.Mount("rotor", Band(Tones.Brass, 0, 0.08f, 0.36f, 0.36f, 10));
        // The hoop repeats the last point of the funnel's profile, radius 0.62 at height 1.36, to
        // sit on the rim. The two beads lie just below that height, as hail in the mouth.
        body.Mount("head", Shape.Lathe(10, (0.2f, 0.02f), (0.17f, 0.3f), (0.24f, 0.7f), (0.62f, 1.36f)).Paint(Tones.Linen)
                .Paint(Tones.Rust, static (at, _) => at.Y is > 0.62f and < 0.8f),
            Hoop(Tones.Signal, 0.62f, 0.06f, 12).Move(0, 1.36f, 0), Band(Tones.Ink, 1.26f, 1.3f, 0.54f, 0.54f, 10),
            Bead(Tones.Snow, new(0.14f, 1.34f, 0.1f), 0.2f), Bead(Tones.Ice, new(-0.2f, 1.32f, -0.08f), 0.17f));
    }

    /// <summary>A mast that tells the others what to do, with a flag in each hand.</summary>
    public static void Semaphore(BodyShape body)
    {
        SemaphoreChassis.AddLegs(body, Leg(SemaphoreChassis, 0.66f, 0.04f, Tones.Slate));
        body.Mount("hips", Shape.Lathe(6, (0.08f, -0.5f), (0.2f, -0.36f), (0.2f, -0.1f), (0.12f, 0)).Paint(Tones.Slate));
        body.Mount("chest", Pole(new(0, -0.1f, 0), new(0, 0.76f, 0), 0.08f, 5), Block(Tones.Signal, new(0, 0.3f, 0), 0.34f, 0.44f, 0.26f, 0.05f),
            Dial(Tones.Snow).Scale(0.1f).Move(0, 0.3f, 0.14f));
        body.Mount("head", Block(Tones.Linen, new(0, 0.08f, 0), 0.4f, 0.3f, 0.34f, 0.06f), Lens(new(0, 0.07f, 0.18f), 0.13f),
            Shape.Lathe(6, (0.3f, 0.22f), (0.05f, 0.36f)).Paint(Tones.Rust));
        body.Mount("rotor", Band(Tones.Slate, 0, 0.2f, 0.02f, 0.02f, 4), Block(Tones.Oilskin, new(0, 0.2f, 0.12f), 0.02f, 0.1f, 0.22f));
        // The pale square is smaller than the red one but thicker, 0.05 against 0.03, so it shows
        // on both faces of the flag without flickering against it.
        body.MountPair("arm", Bead(Tones.Brass, new(0, 0.36f, 0), 0.09f), Rod(Tones.Slate, new(0, 0.36f, 0), new(0.86f, 0.36f, 0), 0.035f),
            Block(Tones.Red, new(0.66f, 0.6f, 0), 0.42f, 0.42f, 0.03f), Block(Tones.Oilskin, new(0.66f, 0.6f, 0), 0.2f, 0.2f, 0.05f));
    }

    /// <summary>A plate camera that flies after the northern lights; its cloth hides nobody.</summary>
    public static void Camera(BodyShape body)
    {
        body.Mount("chest", Block(Tones.Navy, new(0, 0.05f, -0.12f), 0.74f, 0.7f, 0.5f, 0.06f), Block(Tones.Signal, new(0, 0.05f, -0.12f), 0.78f, 0.1f, 0.54f, 0.03f),
            Block(Tones.Ink, new(0, 0.1f, -0.5f), 0.66f, 0.6f, 0.3f, 0.12f).Taper(0.8f),
            Group([.. Enumerable.Range(0, 3).Select(static i => Spike(Tones.Ink, new(-0.22f + 0.22f * i, -0.1f, -0.5f), new(-0.25f + 0.25f * i, -0.7f, -0.6f), 0.14f))]));
        // The bellows: each block is 0.05 smaller than the one behind it, from 0.54 down to 0.39.
        // Their spacing of 0.08 equals their depth, so they touch without a gap, and the colours
        // alternate to show the folds.
        body.Mount("head", Group([.. Enumerable.Range(0, 4).Select(static i => Block(i % 2 == 0 ? Tones.Plum : Tones.Ink, new(0, 0, 0.02f + 0.08f * i), 0.54f - 0.05f * i, 0.54f - 0.05f * i, 0.08f))]),
            Lens(new(0, 0, 0.42f), 0.24f, Tones.AuroraLight));
        body.Mount("rotor", Band(Tones.Slate, -0.2f, 0, 0.03f, 0.03f, 4), Propeller(Tones.Snow, 4, 0.62f));
        body.MountPair("arm", Rod(Tones.Slate, new(-0.05f, 0.2f, 0), new(0.3f, 0.44f, 0.06f), 0.035f),
            Shape.Lathe(8, (0.04f, 0), (0.2f, 0.14f)).Turn(70, 0, 0).Move(0.32f, 0.46f, 0.04f).Paint(Tones.Chrome), Bead(Tones.FrostLight, new(0.32f, 0.47f, 0.14f), 0.09f));
    }
}
