/*
 * Models hairstyles on a head of height 1, with the face towards positive z. A style starts from
 * Cap, adds locks, curls or tails, and goes through Done, which paints all of it as hair. Whatever
 * needs another colour, such as a red tie, is therefore added after Done. BodyParts calls the
 * styles by name, uses Flatten to fit one under a hat, and adds UnderHat to hats that are never
 * taken off.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>Hair for a head of height 1.</summary>
internal static class Hairstyles
{
    public static Shape Tousled()
    {
        var hair = Cap().Add(Fringe(5, sweep: 0.1f), Lock(new(0, 1, 0), new(0.04f, 1.14f, 0.04f), new(0.2f, 1.22f, 0.14f), 0.09f));
        // Each lock is made pointing forwards and then turned by 50 to 314 degrees, which leaves
        // the front to the fringe. The tips end at 0.7, 0.8 and 0.9 in turn.
        for (var i = 0; i < 7; i++)
            hair.Add(Lock(new(0, 1.02f, 0), new(0, 0.96f, 0.3f), new(0.1f, 0.7f + i % 3 * 0.1f, 0.6f), 0.17f).Turn(0, 50 + i * 44, 0));
        return Done(hair);
    }

    /// <summary>
    /// All three locks start at x = -0.2, the parting: two sweep across the head and one falls to
    /// the near side.
    /// </summary>
    public static Shape Parted() => Done(Cap().Add(
        Lock(new(-0.2f, 0.95f, 0.22f), new(0.12f, 0.92f, 0.33f), new(0.48f, 0.66f, 0.24f), 0.18f),
        Lock(new(-0.2f, 1, 0), new(0.16f, 1, 0.04f), new(0.52f, 0.76f, -0.04f), 0.19f),
        Lock(new(-0.2f, 0.92f, 0.22f), new(-0.36f, 0.8f, 0.22f), new(-0.47f, 0.58f, 0.16f), 0.12f)));

    public static Shape Curls(float puff)
    {
        var hair = Cap();
        // Each curl is 137.5 degrees further around than the last, so they don't line up. The root
        // spreads them evenly while the tilt grows from 0 to 105 degrees, a little below the
        // middle. The 25f matters, as whole numbers would divide to 0 until the last curl.
        for (var i = 0; i < 26; i++)
        {
            // A spiral from the crown down; the face stays free.
            var curl = Shape.Ball(0.17f * puff, 0).Move(0, 0.41f * puff, 0).Turn(MathF.Sqrt(i / 25f) * 105, i * 137.5f, 0)
                .Move(0, 0.62f, -0.04f);
            // Drops a curl just when its centre is both in front and below the hairline. The test
            // needs the final position, so it comes after the move.
            if (curl.Bounds.Center is not { Z: > 0.12f, Y: < 0.82f })
                hair.Add(curl);
        }
        return Done(hair);
    }

    public static Shape Crest()
    {
        // The cap is darker than the spikes. Done would paint both alike, so this style speckles
        // itself.
        var hair = Cap(puff: 0.97f).Paint(Dye.Hair.Shade(-0.3f));
        // Six spikes along the middle of the head, tilted from 42 to -88 degrees in steps of 26.
        for (var i = 0; i < 6; i++)
            hair.Add(Shape.Cone(4, 0.17f, 0.4f).Turn(-18, 0, 0).Move(0, 0.42f, 0).Turn(42 - i * 26, 0, 0).Move(0, 0.54f, 0)
                .Paint(Dye.Hair));
        return hair.Speckle(3);
    }

    /// <summary>
    /// The ball is hair and goes through Done; the tie comes later to stay red.
    /// </summary>
    public static Shape Topknot() => Done(Cap().Add(Shape.Ball(0.19f).Move(0, 1.14f, -0.16f)))
        .Add(Rod(Tones.Red, new(0, 0.99f, -0.1f), new(0, 1.05f, -0.125f), 0.16f));

    public static Shape Cropped() => Done(Cap(puff: 0.98f));

    /// <param name="end">The height at which it is cut.</param>
    public static Shape Loose(float end) => Done(Cap().Add(Fringe(6, sweep: -0.05f), Curtain(end)));

    public static Shape Ponytail() => Done(Cap().Add(Fringe(4, sweep: 0.14f), Temples(), Shape.Tube(6,
            (new(0, 0.86f, -0.36f), 0.09f), (new(0, 0.98f, -0.56f), 0.16f), (new(0, 0.7f, -0.72f), 0.19f), (new(0, 0.3f, -0.66f), 0.13f),
            (new(0, 0, -0.74f), 0))))
        .Add(Rod(Tones.Red, new(0, 0.88f, -0.41f), new(0, 0.92f, -0.48f), 0.15f));

    public static Shape Braids() => Done(Cap().Add(Fringe(5, sweep: 0))).Add(Plaits());

    public static Shape Buns() =>
        Done(Cap().Add(Fringe(5, sweep: 0.04f), Temples(), Shape.Ball(0.21f).Move(0.38f, 1, -0.1f).Mirrored()));

    /// <summary>Lies close to the head where a hat covers it, and hangs freely below.</summary>
    public static Shape Flatten(Shape hair, bool underHood) => hair.Map(at =>
    {
        // Brims come down towards the neck.
        var edge = underHood ? -0.05f : 0.7f + Math.Min(at.Z, 0) * 0.4f;
        if (at.Y < edge)
            return at;
        // Pulls hair in to a distance of 0.465 from the axis and leaves what is closer: x = 0.6
        // becomes 0.465. The 0.01 prevents a division by zero on the axis itself.
        var inward = Math.Min(1, 0.465f / Math.Max(new Vector2(at.X, at.Z).Length(), 0.01f));
        return new Vector3(at.X * inward, Math.Min(at.Y, underHood ? 1.02f : 0.86f), at.Z * inward);
    });

    /// <summary>What shows below a hat, in short.</summary>
    public static Shape UnderHat(bool isLong)
    {
        // Cut off at the same height as in Flatten. At 0.98 the cap is at most 0.461 wide to each
        // side, so it needs no pulling in.
        var hair = Done(Cap(puff: 0.98f).Map(static at => at with { Y = Math.Min(at.Y, 0.86f) }));
        return isLong ? hair.Add(Plaits()) : hair;
    }

    private static Shape Done(Shape hair) => hair.Paint(Dye.Hair).Speckle(3);

    /// <summary>Close to the skull: above the brows in front, down to the nape behind.</summary>
    private static Shape Cap(float puff = 1) => Shape
        .Loft(12, Vector3.UnitY, (new(0, 0.5f, -0.01f), 0.47f, 0.46f), (new(0, 0.82f, -0.01f), 0.46f, 0.45f),
            (new(0, 0.98f, -0.01f), 0.35f, 0.35f),
            (new(0, 1.07f, -0.01f), 0.15f, 0.15f))
        .Map(static at => at.Y > 0.51f ? at : at with { Y = at.Z > 0.2f ? 0.76f : at.Z > 0 ? 0.44f : at.Z > -0.2f ? 0.46f : 0.2f })
        .Scale(puff, 1, puff);

    /// <summary>
    /// Tapers to a point at the tip and is thickest in the middle.
    /// </summary>
    private static Shape Lock(Vector3 root, Vector3 middle, Vector3 tip, float radius) =>
        Shape.Tube(5, (root, radius * 0.7f), (middle, radius), (tip, 0));

    private static Shape Fringe(int locks, float sweep)
    {
        var fringe = new Shape();
        // Fans the locks from -52 to 52 degrees: five stand 26 apart. It takes at least two, since
        // one would divide zero by zero. The sweep is applied before the turn, so the tips lean
        // the same way around the head.
        for (var i = 0; i < locks; i++)
            fringe.Add(Lock(new(0, 0.98f, 0.2f), new(0, 0.85f, 0.39f), new(sweep, 0.66f + i % 2 * 0.04f, 0.45f), 0.115f)
                .Turn(0, -52 + 104f * i / (locks - 1), 0));
        return fringe;
    }

    private static Shape Temples() => Lock(new(0.36f, 0.8f, 0.18f), new(0.44f, 0.56f, 0.17f), new(0.4f, 0.16f, 0.2f), 0.075f).Mirrored();

    /// <summary>
    /// Sections must rise, so end has to stay below 0.46. The front of the curtain lies within the
    /// skull and leaves the face free. The locks beside the face stop at -0.1, however long the
    /// rest is.
    /// </summary>
    private static Shape Curtain(float end) => Shape
        .Loft(10, Vector3.UnitY, (new(0, end, -0.22f), 0.4f, 0.24f), (new(0, end + 0.14f, -0.18f), 0.54f, 0.36f),
            (new(0, 0.6f, -0.12f), 0.53f, 0.41f),
            (new(0, 0.92f, -0.06f), 0.41f, 0.38f))
        .Add(Lock(new(0.36f, 0.86f, 0.12f), new(0.46f, 0.5f, 0.13f), new(0.42f, Math.Max(end, -0.1f), 0.2f), 0.125f).Mirrored());

    private static Shape Plaits()
    {
        var plait = new Shape();
        // Five shrinking beads go down from y = 0.42 to -0.14 and forwards over the shoulder,
        // shifted sideways in turn to look woven.
        for (var i = 0; i < 5; i++)
            plait.Add(Bead(Dye.Hair, new(0.44f + i % 2 * 0.025f, 0.42f - i * 0.14f, -0.14f + i * 0.1f), 0.125f - i * 0.008f));
        // The plait brings its own colours, so it must be added to a style after Done.
        return plait.Speckle(4).Add(Bead(Tones.Red, new(0.44f, -0.23f, 0.3f), 0.06f),
            Spike(Dye.Hair, new(0.44f, -0.25f, 0.31f), new(0.44f, -0.44f, 0.37f), 0.08f))
            .Mirrored();
    }
}
