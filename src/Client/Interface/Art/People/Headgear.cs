/*
 * Builds hats, hoods, goggles and masks from turned profiles and the pieces in Solids, with y up
 * and z pointing forward. A call makes a new Shape and joins parts to it step by step, so a Paint
 * colours only what was joined before it. MistHood and FrostVisor dress the shell from Hood, which
 * is darkened where it faces straight forward, and GaugeCap dresses a PeakedCap. Side pieces are
 * made once at positive x and doubled by Mirrored.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>Hats and masks for a head of height 1.</summary>
internal static class Headgear
{
    /// <summary>Its brim is turned up in front and long over the neck.</summary>
    public static Shape Souwester() => Shape
        .Lathe(12, (0.7f, 0.7f), (0.71f, 0.73f), (0.49f, 0.82f), (0.46f, 1), (0.33f, 1.13f), (0.1f, 1.17f))
        .Map(static at => at.Y > 0.75f ? at : new Vector3(at.X, at.Y + at.Z * 0.32f, at.Z < 0 ? at.Z * 1.15f : at.Z * 0.88f))
        .Paint(Tones.Oilskin).Add(Band(Tones.Navy, 0.84f, 0.91f, 0.495f, 0.495f, 12)).Speckle(1, 0.04f);

    public static Shape SunHelmet() => Group(
        Shape.Lathe(12, (0.73f, 0.71f), (0.5f, 0.82f), (0.48f, 1), (0.36f, 1.17f), (0.12f, 1.25f)).Paint(Tones.Linen),
        Band(Palette.DarkIron, 0.69f, 0.72f, 0.74f, 0.74f, 12), Band(Tones.Red, 0.82f, 0.93f, 0.51f, 0.51f, 12),
        Bead(Tones.Brass, new(0, 1.26f, 0), 0.08f), Disc(Tones.Brass, new(0, 0.95f, 0.49f), 0.11f, 0.05f, 8))
        .Scale(0.96f, 1, 1.05f).Speckle(2, 0.04f);

    public static Shape MistHood() => Hood(Tones.Rust, Tones.Brass).Add(
        Shape.Tube(6, (new(0, 0.9f, -0.2f), 0.3f), (new(0, 1.06f, -0.55f), 0.16f), (new(0, 0.82f, -0.86f), 0)).Paint(Tones.Rust),
        Plate(Tones.Chrome, 0.05f, new(0, 0), new(-0.2f, 0.1f), new(-0.36f, 0.44f), new(-0.06f, 0.28f)).Turn(0, -35, 0).Move(0.42f, 0.74f, 0.12f)
            .Mirrored())
        .Speckle(3, 0.05f);

    /// <summary>
    /// Both eye blocks are twice as wide as the x they are placed at, 0.32 for 0.16 and 0.29 for
    /// 0.145, so the mirrored halves meet in the middle as one strip. The light is as deep as the
    /// slate but sits 0.02 further forward, or it would be buried.
    /// </summary>
    public static Shape FrostVisor() => Hood(Tones.Blue, Tones.Snow, trim: 0.12f).Add(
        Faces.OnSkin(Block(Tones.Slate, new(0, 0, 0.02f), 0.32f, 0.23f, 0.1f), 0.16f, 0.5f).Mirrored(),
        Faces.OnSkin(Block(Tones.FrostLight, new(0, 0, 0.04f), 0.29f, 0.15f, 0.1f), 0.145f, 0.5f).Mirrored(),
        Plate(Tones.Ice, 0.1f, new(0.3f, 0), new(-0.45f, -0.1f), new(-0.42f, 0.24f), new(0.05f, 0.2f)).Move(0, 1.06f, 0),
        Rod(Tones.Chrome, new(0.5f, 0.5f, -0.05f), new(0.6f, 0.5f, -0.05f), 0.18f, 0.13f, 8).Mirrored())
        .Speckle(4, 0.04f);

    /// <summary>A forecaster's cap, with a wind gauge on top.</summary>
    public static Shape GaugeCap() => PeakedCap(Tones.Snow).Add(
        Rod(Tones.Brass, new(0, 1.05f, 0), new(0, 1.36f, 0), 0.025f),
        Around(3, Group(Rod(Tones.Brass, new(0, 1.34f, 0), new(0, 1.34f, 0.24f), 0.018f), Bead(Tones.Red, new(0, 1.34f, 0.26f), 0.075f))));

    /// <summary>
    /// The peak is a thin oval band, tilted about the origin before it is moved. Its middle at z =
    /// 0.38 plus its depth of 0.3 reaches about 0.68, so it juts out some 0.2 beyond the navy band
    /// at 0.485.
    /// </summary>
    public static Shape PeakedCap(Color crown) => Group(
        Shape.Lathe(12, (0.48f, 0.88f), (0.57f, 1.02f), (0.5f, 1.09f), (0, 1.12f)).Paint(crown),
        Band(Tones.Navy, 0.77f, 0.89f, 0.485f, 0.485f, 12),
        Band(Tones.Ink, 0, 0.035f, 0.38f, 0.3f, 10).Turn(10, 0, 0).Move(0, 0.78f, 0.38f),
        Disc(Tones.Brass, new(0, 0.92f, 0.5f), 0.08f, 0.06f, 8));

    public static Shape Bowler(Color felt, Color ribbon) => Group(
        Shape.Lathe(12, (0.62f, 0.79f), (0.63f, 0.83f), (0.47f, 0.83f), (0.46f, 1.08f), (0.33f, 1.24f), (0.1f, 1.29f)).Paint(felt),
        Band(ribbon, 0.83f, 0.95f, 0.48f, 0.48f, 12)).Speckle(5, 0.04f);

    /// <summary>
    /// The angle from straight ahead becomes a number from -4 to 4, and even numbers turn teal: 0
    /// degrees gives 0, 45 gives 1 and stays linen. Straight back may come out as 4 or -4; both are
    /// even, so no seam shows there.
    /// </summary>
    public static Shape UmbrellaHat() => Shape.Lathe(8, (0.92f, 0.8f), (0.6f, 1.1f), (0, 1.28f)).Paint(Tones.Linen)
        .Paint(Tones.Teal, static (at, _) => (int)MathF.Round(MathF.Atan2(at.X, at.Z) / MathF.Tau * 8) % 2 == 0)
        .Add(Spike(Tones.Brass, new(0, 1.24f, 0), new(0, 1.46f, 0), 0.05f));

    /// <summary>Pushed up on the forehead, over any hairstyle.</summary>
    public static Shape Goggles() => Band(Tones.Umber, 0.8f, 0.88f, 0.5f, 0.5f, 12)
        .Add(Group(Disc(Tones.Brass, default, 0.15f, 0.14f, 8), Disc(Tones.Ice, default, 0.11f, 0.16f, 8)).Turn(-20, 16, 0)
            .Move(0.17f, 0.88f, 0.5f).Mirrored());

    /// <summary>
    /// Tilted by 16 degrees, the ring dips 0.42 * sin 16 = 0.12 at the back, to about 1.1, and so
    /// stays clear of the head's top at 1.
    /// </summary>
    public static Shape Circlet() => Hoop(Tones.WarmLight, 0.42f, 0.035f, 12).Turn(-16, 0, 0).Move(0, 1.22f, -0.06f);

    /// <summary>Covers the eyes and leaves the mouth free.</summary>
    public static Shape Mask(int tier)
    {
        var color = (tier switch { 1 => Palette.Bark, 2 => Palette.Gold, 3 => Tones.Rust, _ => Tones.Ice }).Shade(0.1f);
        // The ring lies flat when made, so it is turned to face forward. It reaches inward to
        // about 0.18 - 0.135 - 0.055 = -0.01, just past the middle, so that the two halves join.
        var half = Group(
            Hoop(color, 0.135f, 0.055f, 8).Turn(90, 0, 0).Move(0.18f, 0, 0.03f),
            Spike(color.Shade(-0.2f), new(0, 0.06f, 0.04f), new(0, -0.17f, 0.15f), 0.08f));
        // The result is dropped: what counts is the change to half itself. This comes before the
        // ornaments are added, because their points are already given on the head and must not be
        // moved along.
        Faces.OnSkin(half, 0, 0.49f);
        Vector3 temple = new(0.3f, 0.6f, 0.36f);
        // Tier 2 and the default share three spikes that start 0.1 apart down the temple and fan
        // out, with tips at heights 0.9, 0.62 and 0.34.
        half.Add(tier switch
        {
            1 => Shape.Leaf((temple, 0.03f), (new(0.4f, 0.72f, 0.44f), 0.18f), (new(0.52f, 0.88f, 0.46f), 0)).Paint(Palette.Leaf),
            3 => Group(Rod(Tones.Linen, temple, new(0.6f, 0.9f, 0.5f), 0.05f),
                Spike(Tones.Linen, new(0.6f, 0.88f, 0.5f), new(0.62f, 1.3f, 0.5f), 0.06f),
                Spike(Tones.Linen, new(0.56f, 0.86f, 0.48f), new(0.92f, 1.05f, 0.45f), 0.055f)),
            _ => Group([.. Enumerable.Range(0, 3).Select(i =>
                Spike(tier == 2 ? Tones.Signal : Tones.FrostLight, temple - new Vector3(0, i * 0.1f, 0),
                    new(0.52f + i * 0.07f, 0.9f - i * 0.28f, 0.42f), 0.075f))]),
        });
        return half.Mirrored();
    }

    /// <summary>A shell around the back of the head, with a rim that frames the face.</summary>
    private static Shape Hood(Color cloth, Color rim, float trim = 0.045f) => Shape
        .Loft(10, Vector3.UnitZ, (new(0, 0.55f, -0.6f), 0.22f, 0.25f), (new(0, 0.53f, -0.42f), 0.48f, 0.52f),
            (new(0, 0.52f, -0.05f), 0.57f, 0.63f),
            (new(0, 0.5f, 0.2f), 0.52f, 0.57f))
        .Paint(cloth).Paint(cloth.Shade(-0.55f), static (_, normal) => normal.Z > 0.95f)
        .Add(Hoop(rim, 0.52f, trim, 12).Turn(90, 0, 0).Scale(0.97f, 1.06f, 1).Move(0, 0.5f, 0.22f));
}
