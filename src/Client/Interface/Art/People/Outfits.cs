/*
 * Describes each set of clothes as an Outfit and builds the ornaments that go with it. Details and
 * Shoulder are functions, so shapes are made only when a body is put together, and new ones each
 * time, which their user may change in place. Chest pieces stand at their final height in metres
 * and take the depth of the chest as front, so one helper suits coats of different padding.
 * Pauldron instead builds around the origin, which stands for the shoulder joint.
 */
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>The barge crew's clothes, the four tiers of armour, and what the island's people wear.</summary>
internal static class Outfits
{
    public static readonly Outfit Crew = new(Tones.Teal, Tones.Linen, Tones.Linen, Tones.Navy, LongSleeves: false, Front: Tones.Linen,
        Details: static front => Neckerchief(Tones.Red, front));

    public static readonly Outfit Oilskin = new(Tones.Oilskin, Tones.Oilskin, Tones.Navy, Tones.Navy, Hem: 0.2f, Padding: 0.008f,
        Details: static front => Toggles(Tones.Navy, front));

    public static readonly Outfit Noonday = new(Tones.Canvas, Tones.Linen, Tones.Red, Tones.Olive, LongSleeves: false, Hem: 0.14f,
        Padding: 0.014f,
        Gloves: Palette.Leather, Details: Plates, Shoulder: static () => Pauldron(Palette.Iron, 2));

    public static readonly Outfit Rustleaf = new(Tones.Rust, Tones.Rust.Shade(-0.2f), Tones.Brass, Tones.Umber, Hem: 0.34f, Padding: 0.014f,
        Gloves: Tones.Umber, Details: Scales, Shoulder: static () => Pauldron(Tones.Chrome, 3));

    /// <summary>
    /// The spike starts inside the pauldron: the top plate's peak, tilted by 22 degrees, lies near
    /// (0.03, 0.09), and the spike's root at (0.03, 0.07) is hidden just below it.
    /// </summary>
    public static readonly Outfit Polar = new(Tones.Blue, Tones.Blue, Tones.Snow, Tones.Slate, Hem: 0.27f, Padding: 0.034f,
        Front: Tones.Snow,
        Gloves: Tones.Slate, Details: Heater,
        Shoulder: static () => Pauldron(Tones.Snow, 2).Add(Spike(Tones.FrostLight, new(0.03f, 0.07f, 0), new(0.12f, 0.19f, 0), 0.045f)));

    public static readonly Outfit Forecaster = new(Tones.Navy, Tones.Navy, Tones.Linen, Tones.Canvas, Hem: 0.16f, Padding: 0.01f,
        Details: static front => Toggles(Tones.Brass, front).Add(Scarf(Tones.Red, front)));

    public static readonly Outfit Surveyor = new(Tones.Signal, Tones.Linen, Tones.Linen, Tones.Slate, Front: Tones.Linen,
        Details: static front => Group(
            Block(Tones.Slate, new(0, 1.22f, front), 0.04f, 0.18f, 0.02f),
            Block(Tones.Snow, new(0.1f, 1.2f, front - 0.012f), 0.07f, 0.06f, 0.03f),
            Rod(Tones.Red, new(0.09f, 1.2f, front), new(0.09f, 1.28f, front - 0.01f), 0.008f)));

    public static readonly Outfit Locksmith = new(Tones.Umber, Tones.Chrome, Tones.Chrome, Tones.Slate, LongSleeves: false, Hem: 0.3f,
        Padding: 0.03f,
        Gloves: Palette.Leather, Details: Key);

    public static readonly Outfit Pedlar = new(Tones.Plum, Tones.Plum, Tones.Oilskin, Tones.Olive, Hem: 0.36f, Padding: 0.016f,
        Front: Tones.Canvas,
        Details: static front => Scarf(Tones.Teal, front));

    public static readonly Outfit Smith = new(Palette.Leather, Tones.Red, Tones.Slate, Tones.Navy, LongSleeves: false, Hem: 0.36f,
        Padding: 0.024f,
        Gloves: Tones.Slate, Details: static front => Neckerchief(Tones.Oilskin, front), Shoulder: static () => Pauldron(Tones.Copper, 1));

    /// <summary>
    /// The necklace's front dips by 0.12 * sin 38 = 0.07 to a height of about 1.23, where the
    /// bead's top, 1.19 + 0.045, meets it. Change the tilt, radius or height and the bead must
    /// follow.
    /// </summary>
    public static readonly Outfit Jeweler = new(Tones.Snow, Tones.Ice, Palette.Gold, Tones.Navy, Hem: 0.38f, Padding: 0.006f,
        Front: Tones.Navy,
        Details: static front => Group(Hoop(Palette.Gold, 0.12f, 0.014f).Turn(38, 0, 0).Move(0, 1.3f, 0.05f),
            Bead(Tones.WarmLight, new(0, 1.19f, front + 0.01f), 0.045f)));

    private static Shape Neckerchief(Color color, float front) =>
        Band(color, 1.345f, 1.385f, 0.092f, 0.088f).Add(Spike(color, new(0, 1.36f, 0.08f), new(0, 1.22f, front + 0.025f), 0.055f));

    /// <summary>
    /// The hanging end spans heights 1.06 to 1.36 and so overlaps the band, which begins at 1.33; a
    /// shorter block would hang loose.
    /// </summary>
    private static Shape Scarf(Color color, float front) =>
        Band(color, 1.33f, 1.41f, 0.135f, 0.13f).Add(Block(color, new(0.07f, 1.21f, front + 0.005f), 0.075f, 0.3f, 0.035f));

    /// <summary>
    /// Heights are 1.1, 1.17 and 1.24. Each toggle is 0.04 deep around front - 0.01, so 0.01 stands
    /// out and the rest is sunk in the coat.
    /// </summary>
    private static Shape Toggles(Color color, float front) =>
        Group([.. Enumerable.Range(0, 3).Select(i => Block(color, new(0, 1.1f + i * 0.07f, front - 0.01f), 0.085f, 0.02f, 0.04f))]);

    private static Shape Plates(float front)
    {
        var plates = Group(
            Block(Palette.Iron, new(0.062f, 1.21f, front - 0.01f), 0.11f, 0.11f, 0.045f, 0.012f),
            Block(Palette.Iron.Shade(-0.1f), new(0.055f, 1.1f, front - 0.025f), 0.095f, 0.08f, 0.045f, 0.012f)).Mirrored();
        // The back plates are the front ones reflected in z. Without Copy the reflection would
        // turn the front plates themselves.
        return plates.Add(plates.Copy().Scale(1, 1, -1));
    }

    private static Shape Scales(float front)
    {
        var scales = new Shape();
        for (var row = 0; row < 3; row++)
        {
            // The four-sided solid is turned by 45 degrees before it is flattened along z, as the
            // order decides its outline. The last tilt brings the lower tip forward, over the row
            // beneath: a scale is 0.12 high but rows are only 0.07 apart.
            var leaf = Shape.Lathe(4, (0, -0.09f), (0.05f, -0.02f), (0.02f, 0.03f)).Turn(0, 45, 0).Scale(1, 1, 0.3f).Turn(-14, 0, 0)
                .Paint(row switch { 0 => Tones.Chrome, 1 => Tones.Brass, _ => Tones.Signal });
            // Ten scales stand 36 degrees apart, so 18 more per row sets each row over the gaps of
            // the one above. Lower rows also sit 0.006 further in, which lets the upper ones lie
            // on top.
            scales.Add(Around(10, leaf.Move(0, 1.26f - row * 0.07f, front - row * 0.006f)).Turn(0, row * 18, 0));
        }
        // Around makes a circle, but a chest is wider than deep, so the finished rings are
        // stretched sideways only.
        return scales.Scale(1.35f, 1, 1);
    }

    private static Shape Heater(float front) => Group(
        Hoop(Tones.Snow, 0.13f, 0.06f).Move(0, 1.36f, 0), Disc(Tones.Slate, new(0, 1.19f, front), 0.075f, 0.04f, 6),
        Disc(Tones.FrostLight, new(0, 1.19f, front + 0.012f), 0.05f, 0.04f, 6));

    private static Shape Key(float front) => Group(
        Hoop(Tones.Brass, 0.035f, 0.013f, 6).Turn(90, 0, 0).Move(0, 1.24f, front + 0.01f),
        Block(Tones.Brass, new(0, 1.14f, front + 0.005f), 0.02f, 0.14f, 0.02f),
        Block(Tones.Brass, new(0.025f, 1.09f, front + 0.005f), 0.04f, 0.035f, 0.02f));

    /// <summary>
    /// Each further plate is smaller, darker, steeper, and set lower and further out. With three
    /// lames the last has i = 2: radius 0.115 - 0.016 = 0.099, a tilt of -54 degrees and a height
    /// of 0.015 - 0.09 = -0.075.
    /// </summary>
    private static Shape Pauldron(Color color, int lames) => Group([.. Enumerable.Range(0, lames).Select(i =>
        Shape.Lathe(7, (0.115f - i * 0.008f, 0), (0.09f, 0.05f), (0, 0.08f)).Turn(0, 0, -22 - i * 16)
            .Move(i * 0.018f, 0.015f - i * 0.045f, 0)
            .Paint(color.Shade(-0.1f * i)))]);
}
