/*
 * Builds the meshes of the backpacks that people wear. Each pack starts as a Bag, directly or
 * through Large, and adds what tells it apart, such as pockets, rolls or books. The back is at z =
 * 0: the pack grows towards negative z, and the straps reach around the shoulders to positive z.
 * Add changes the shape it is called on and returns it, so calls can be chained or their result
 * ignored. BodyParts looks these methods up by name and moves what they make onto the chest.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>Packs, in metres around the point of the back on which they rest.</summary>
internal static class Backpacks
{
    public static Shape Satchel() => Bag(Tones.Linen, Tones.Blue, 0.26f, 0.26f, 0.13f);

    /// <summary>With a rolled-up map, and a splinter of waystone for a clasp.</summary>
    public static Shape Surveyor() => Bag(Tones.Canvas, Tones.Rust, 0.28f, 0.28f, 0.14f).Add(
        Rod(Tones.Linen, new(-0.19f, 0.19f, -0.09f), new(0.19f, 0.19f, -0.09f), 0.045f, sides: 7), Bead(Tones.FrostLight, new(0, 0.035f, -0.165f), 0.042f));

    public static Shape Picnic() => Bag(Palette.Straw, Tones.Red, 0.32f, 0.32f, 0.18f)
        .Add(Rod(Palette.PaleWood, new(0.09f, 0.1f, -0.1f), new(0.17f, 0.33f, -0.12f), 0.036f), Pockets(Palette.Wood, 0.32f));

    public static Shape Forager() => Large(Tones.Green, Palette.Leather).Add(Roll(Tones.Rust, 0.25f));

    public static Shape Expedition() => Bag(Tones.Signal, Tones.Slate, 0.38f, 0.52f, 0.25f).Add(
        Pockets(Tones.Slate, 0.38f), Roll(Tones.Snow, 0.32f), Roll(Tones.Blue, -0.32f),
        Rod(Tones.Chrome, new(0.2f, -0.3f, -0.03f), new(0.2f, 0.36f, -0.03f), 0.014f).Mirrored(),
        Lantern(Tones.FrostLight, new(0.25f, 0.14f, -0.18f)));

    /// <summary>
    /// The pale block is narrower and lower than the red cover but sits 5 mm further back, so just
    /// its edge shows, as the pages. The first book ends at y = 0.265, where the teal one begins.
    /// </summary>
    public static Shape Scholar() => Large(Tones.Plum, Palette.Gold).Add(
        Block(Tones.Red, new(0, 0.235f, -0.11f), 0.28f, 0.06f, 0.2f), Block(Tones.Linen, new(0, 0.235f, -0.115f), 0.26f, 0.04f, 0.2f),
        Block(Tones.Teal, new(0.02f, 0.29f, -0.11f), 0.22f, 0.05f, 0.17f),
        Rod(Tones.Linen, new(0.21f, -0.05f, -0.11f), new(0.24f, 0.3f, -0.12f), 0.03f));

    public static Shape Harvester()
    {
        var pack = Large(Palette.Straw, Tones.Green);
        for (var i = 0; i < 5; i++)
        {
            // Five stalks fan out from x = -0.18 to 0.18, and the odd ones stand 5 cm higher.
            var tip = new Vector3(0.09f * (i - 2), 0.36f + i % 2 * 0.05f, -0.17f);
            // The ear swells at the tip and closes to a point at 1.22 times the tip's distance
            // from the origin, so it keeps leaning outwards.
            pack.Add(Shape.Tube(4, (new(0.04f * (i - 2), 0.15f, -0.12f), 0.008f), (tip, 0.032f), (tip * 1.22f, 0)).Paint(Palette.Gold));
        }
        return pack;
    }

    /// <summary>
    /// Two beads and a spike pointing down make a heart just outside the flap, whose face is at z =
    /// -0.22. Map flattens the spike alone.
    /// </summary>
    public static Shape Medic() => Large(Tones.Snow, Tones.Teal).Add(
        Roll(Tones.Linen, 0.25f), Bead(Tones.Red, new(0.035f, 0.12f, -0.225f), 0.05f).Mirrored(),
        Spike(Tones.Red, new(0, 0.11f, -0.225f), new(0, 0.01f, -0.23f), 0.075f)
            .Map(static at => at with { Z = -0.225f + (at.Z + 0.225f) * 0.6f }));

    /// <summary>
    /// The propeller is made lying flat around the origin, then set upright, turned to a diagonal
    /// cross and moved last, so that the turns don't shift its place.
    /// </summary>
    public static Shape Tailwind() => Large(Tones.Ice, Tones.Navy).Add(
        Around(4, Block(Tones.Snow, new(0, 0, 0.13f), 0.09f, 0.012f, 0.2f).Turn(0, 0, 22)).Add(Bead(Tones.FrostLight, default, 0.05f))
            .Turn(90, 0, 0).Turn(0, 0, 45).Move(0, 0.06f, -0.3f));

    /// <summary>A whole stall, with pots on the outside.</summary>
    public static Shape Pedlar() => Bag(Tones.Canvas, Tones.Teal, 0.52f, 0.66f, 0.36f).Add(
        Pockets(Tones.Rust, 0.52f), Roll(Tones.Red, -0.39f), Lantern(Tones.WarmLight, new(-0.34f, 0.2f, -0.15f)),
        Bead(Tones.Copper, new(0.35f, 0.18f, -0.18f), 0.1f, 1), Disc(Palette.DarkIron, new(0.1f, 0.14f, -0.39f), 0.11f, 0.03f));

    /// <summary>
    /// Pockets must get the same width as the bag, or they float beside it or sink into it.
    /// </summary>
    private static Shape Large(Color cloth, Color flap) => Bag(cloth, flap, 0.34f, 0.4f, 0.21f).Add(Pockets(flap, 0.34f));

    /// <summary>
    /// The flap is 1 cm larger than the cloth on each side, which keeps their faces apart. The
    /// straps have fixed coordinates, since they follow the body and not the size of the bag.
    /// </summary>
    private static Shape Bag(Color cloth, Color flap, float width, float height, float depth) => Group(
        Block(cloth, new(0, 0, -depth / 2), width, height, depth, 0.035f),
        Block(flap, new(0, height * 0.32f, -depth / 2), width + 0.02f, height * 0.4f, depth + 0.02f, 0.035f),
        Block(cloth.Shade(-0.14f), new(0, -height * 0.24f, -depth), width * 0.62f, height * 0.34f, 0.06f, 0.015f),
        Block(Tones.Brass, new(0, height * 0.12f, -depth - 0.012f), 0.045f, 0.06f, 0.016f),
        Shape.Tube(4, (new(0.11f, 0.1f, -0.02f), 0.024f), (new(0.125f, 0.19f, 0.06f), 0.024f), (new(0.125f, 0.19f, 0.19f), 0.024f),
            (new(0.125f, 0.09f, 0.268f), 0.024f), (new(0.15f, -0.08f, 0.225f), 0.022f)).Paint(Tones.Umber).Mirrored());

    private static Shape Pockets(Color color, float width) =>
        Block(color, new(width / 2 + 0.02f, -0.07f, -0.1f), 0.08f, 0.15f, 0.11f, 0.018f).Mirrored();

    /// <summary>
    /// For a roll that touches the bag, y is half the bag's height plus a little less than the
    /// radius of 0.07: 0.26 + 0.06 = 0.32 for Expedition.
    /// </summary>
    private static Shape Roll(Color color, float y) => Rod(color, new(-0.23f, y, -0.13f), new(0.23f, y, -0.13f), 0.07f, sides: 7)
        .Add(Rod(Tones.Umber, new(0.1f, y, -0.13f), new(0.13f, y, -0.13f), 0.076f, sides: 7).Mirrored());

    private static Shape Lantern(Color light, Vector3 at) => Group(
        Block(light, default, 0.06f, 0.09f, 0.06f), Shape.Cone(4, 0.065f, 0.05f).Move(0, 0.045f, 0).Paint(Tones.Slate),
        Block(Tones.Slate, new(0, -0.05f, 0), 0.075f, 0.015f, 0.075f)).Move(at);
}
