/*
 * Models heads, their expressions and beards from a table of skull sections. Face lofts the skull
 * and lays flat features onto it with OnSkin, which asks Front how far forward the skin lies at
 * each point. ClosedLids, OpenMouth and Frown make covers for the same places and pass through
 * Wait, which draws them back inside the skull until their bones push them out. Skin and hair are
 * painted in the colours of Dye, so that they can be tinted later. BodyParts scales the results to
 * metres.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>Bare heads and beards. Like all that is worn on a head, they are modelled on one of height 1 with its chin at y = 0.</summary>
internal static class Faces
{
    /// <summary>
    /// The heights and Waiting are constants, so they may be declared further down. As static
    /// readonly fields they would still be 0 here.
    /// </summary>
    public static readonly Vector3 BetweenEyes = new(0, EyeHeight, Waiting);
    public static readonly Vector3 MiddleOfMouth = new(0, MouthHeight, Waiting);

    /// <summary>
    /// Eyes, lids and BetweenEyes share this height. The glasses in Face repeat it as a number and
    /// have to be changed along with it.
    /// </summary>
    private const float EyeHeight = 0.48f;
    private const float MouthHeight = 0.2f;

    /// <summary>How far forward lids and speech wait inside the skull.</summary>
    private const float Waiting = 0.2f;

    private static readonly Color Mouth = Color.Parse("#8a3b35");
    private static readonly Color Throat = Color.Parse("#5f2326");

    // Height, half width, half depth and how far forward each section of the skull lies.
    private static readonly (float Y, float Width, float Depth, float Z)[] Skull =
    [
        (0, 0.17f, 0.16f, 0.12f), (0.08f, 0.31f, 0.3f, 0.06f), (0.26f, 0.42f, 0.4f, 0.02f), (0.5f, 0.44f, 0.42f, 0),
        (0.72f, 0.43f, 0.41f, 0), (0.9f, 0.33f, 0.32f, 0), (0.98f, 0.15f, 0.15f, 0),
    ];

    /// <param name="Jaw">The width of the chin, 1 is average.</param>
    /// <param name="Eye">The height of the eyes, 1 is average.</param>
    /// <param name="Brow">Degrees by which the outer ends of the brows rise.</param>
    public sealed record Features(
        Color Iris, float Jaw = 1, float Eye = 1, float Nose = 1, float Brow = 0, bool Lashes = false, bool Freckles = false,
        bool Glasses = false, bool Scar = false);

    public static Shape Face(Features features, Expression expression)
    {
        // The jaw widens just the two sections below y = 0.2: with 1.25 the chin grows from 0.17
        // to 0.2125. ConvertAll makes a new array, so Skull keeps the average widths, and it is
        // those that Front goes by.
        var sections = Array.ConvertAll(Skull, at => (new Vector3(0, at.Y, at.Z), at.Width * (at.Y < 0.2f ? features.Jaw : 1), at.Depth));
        var head = Shape.Loft(12, Vector3.UnitY, sections).Paint(Dye.Skin);
        head.Add(Shape.Ball(0.062f * features.Nose, 0).Scale(1, 1.05f, 1.2f).Move(0, 0.35f, 0.42f).Paint(Dye.Blush));

        // Whatever exists on both sides is gathered in this shape at positive x, starting with the
        // ear, and mirrored once at the end. Nose, scar and lips go straight to the head, or they
        // would be doubled.
        var side = Shape.Ball(0.1f, 0).Scale(0.55f, 1.1f, 0.8f).Move(0.44f, 0.43f, 0).Paint(Dye.Skin.Shade(-0.06f));
        side.Add(OnSkin(Eye(features, expression), 0.185f, EyeHeight));
        side.Add(OnSkin(Oval(Dye.Blush, 0.06f, 0.035f, 0.004f), 0.27f, 0.32f));
        // The features set the slope of a neutral face alone. Negative values lower the outer ends
        // of the brows, so -22 looks sad.
        var slope = expression switch { Expression.Positive => -6, Expression.Negative => -22, _ => features.Brow };
        var brow = Block(Dye.Hair.Shade(-0.25f), default, 0.17f, features.Lashes ? 0.026f : 0.048f, 0.05f).Turn(0, 0, slope);
        side.Add(OnSkin(brow, 0.19f, expression == Expression.Neutral ? 0.635f : 0.66f));
        // Three freckles a side, at x = 0.15, 0.2 and 0.25, with the middle one lower.
        for (var i = 0; features.Freckles && i < 3; i++)
            side.Add(OnSkin(Block(Dye.Blush.Shade(-0.3f), default, 0.02f, 0.02f, 0.025f), 0.15f + i * 0.05f, 0.345f - i % 2 * 0.04f));
        if (features.Glasses)
        {
            // Moved forward before OnSkin adds the curve of the face, so the ring keeps its
            // distance from the skin all around.
            side.Add(OnSkin(Hoop(Tones.Brass, 0.125f, 0.016f).Turn(90, 0, 0).Move(0, 0, 0.04f), 0.185f, 0.48f));
            // Half of the bridge: its mirror image joins it at x = 0.
            side.Add(Rod(Tones.Brass, new(0, 0.51f, 0.46f), new(0.07f, 0.5f, 0.455f), 0.012f, sides: 4));
        }
        if (features.Scar)
            head.Add(OnSkin(Block(Dye.Blush.Shade(-0.15f), default, 0.025f, 0.18f, 0.03f).Turn(0, 0, -20), 0.29f, 0.36f));
        return head.Add(side.Mirrored(), OnSkin(Lips(features, expression), 0, 0.215f));
    }

    /// <summary>They cover the eyes in a blink.</summary>
    public static Shape ClosedLids(Features features)
    {
        // The same height as the open eye in Eye. The lid adds a margin to it and lies further
        // forward, so it also covers an eye that sadness has narrowed.
        var height = 0.088f * features.Eye;
        var lash = Shape.Tube(4, (new(-0.085f, 0.01f, 0), 0.006f), (new(-0.04f, -0.025f, 0), 0.012f), (new(0.045f, -0.025f, 0), 0.012f),
            (new(features.Lashes ? 0.12f : 0.09f, features.Lashes ? 0.03f : 0.01f, 0), 0.007f)).Paint(Tones.Ink);
        var lid = Oval(Dye.Skin.Shade(-0.07f), 0.092f, height + 0.022f, 0.03f).Add(lash.Move(0, -height * 0.35f, 0.032f));
        return Wait(OnSkin(lid, 0.185f, EyeHeight).Mirrored());
    }

    /// <summary>It covers the lips while somebody speaks.</summary>
    public static Shape OpenMouth() => Wait(OnSkin(Group(
        Oval(Mouth, 0.1f, 0.078f, 0.02f), Oval(Throat, 0.084f, 0.062f, 0.026f),
        Block(Tones.Snow, new(0, 0.04f, 0.022f), 0.1f, 0.022f, 0.02f)), 0, MouthHeight));

    /// <summary>It covers the usual lips while somebody says what is sad.</summary>
    public static Shape Frown(Features features) => Wait(OnSkin(Group(
        Oval(Dye.Skin, 0.115f, 0.055f, 0.024f), Lips(features, Expression.Negative).Move(0, 0, 0.02f)), 0, 0.215f));

    public static Shape Moustache() => Shape
        .Tube(5, (new(0, 0.29f, 0.43f), 0.035f), (new(0.11f, 0.27f, 0.42f), 0.055f), (new(0.22f, 0.25f, 0.38f), 0.04f),
            (new(0.32f, 0.33f, 0.35f), 0))
        .Mirrored().Paint(Dye.Hair).Speckle(1);

    /// <param name="length">How far it hangs below the chin.</param>
    public static Shape Beard(float length)
    {
        // The lower two sections depend on the length: a longer beard swings forward, to z = 0.39
        // for 0.34. The curve below moves the front of the top section only; at z = 0.43 it falls
        // from 0.4 to about 0.12, which is below the mouth and still above the section at 0.1.
        var beard = Shape.Loft(12, Vector3.UnitY,
            (new(0, -length, 0.22f + length * 0.5f), 0.1f, 0.08f), (new(0, -length * 0.35f, 0.17f + length * 0.2f), 0.29f, 0.24f),
            (new(0, 0.1f, 0.08f), 0.41f, 0.35f), (new(0, 0.4f, 0.01f), 0.46f, 0.42f));
        // The upper edge runs from the ears down below the mouth.
        beard.Map(static at => at.Y > 0.39f && at.Z > 0.05f ? at with { Y = 0.42f - 0.29f * MathF.Pow(at.Z / 0.42f, 2) } : at);
        return beard.Paint(Dye.Hair).Speckle(2);
    }

    /// <summary>Wraps something flat, made around the origin, onto the front of the head.</summary>
    public static Shape OnSkin(Shape flat, float x, float y) =>
        flat.Move(x, y, 0).Map(static at => at with { Z = at.Z + Front(at.X, at.Y) });

    /// <summary>
    /// FaceBones.Depth is in metres, so it is divided by the depth of the head: 0.06 / 0.43 is
    /// about 0.14 here and becomes 6 cm again once scaled.
    /// </summary>
    private static Shape Wait(Shape shape) => shape.Move(0, 0, -FaceBones.Depth / BodyParts.HeadSize.Z);

    /// <summary>
    /// How far forward the skin lies at a point of the face, from an ellipse between the two
    /// nearest sections. For an eye at (0.185, 0.48) the half width is 0.438 and the half depth
    /// 0.418, which gives about 0.377.
    /// </summary>
    private static float Front(float x, float y)
    {
        // Capping y at the topmost section means that one is always found, and the minimum of 1
        // leaves a section below it, even at the chin.
        var upper = Math.Max(Array.FindIndex(Skull, section => section.Y >= Math.Min(y, Skull[^1].Y)), 1);
        var (below, above) = (Skull[upper - 1], Skull[upper]);
        var share = Math.Clamp((y - below.Y) / (above.Y - below.Y), 0, 1);
        // Beyond the side of the head this stays at 1, because the root below would otherwise be
        // taken of a negative number.
        var across = Math.Min(MathF.Abs(x) / float.Lerp(below.Width, above.Width, share), 1);
        return float.Lerp(below.Z, above.Z, share) + float.Lerp(below.Depth, above.Depth, share) * MathF.Sqrt(1 - across * across) - 0.004f;
    }

    /// <summary>
    /// Width and height are half measures. The disc is 0.03 thick and its front face lies at lift,
    /// so a piece with more lift covers one with less: white at 0.008, iris at 0.014, pupil at
    /// 0.019.
    /// </summary>
    private static Shape Oval(Color color, float width, float height, float lift) =>
        Disc(color, new(0, 0, lift - 0.015f), 1, 0.03f, 8).Scale(width, height, 1);

    private static Shape Eye(Features features, Expression expression)
    {
        // A sad eye is a fifth lower. The pieces below are measured by this height, so they shrink
        // with it.
        var height = 0.088f * features.Eye * (expression == Expression.Negative ? 0.8f : 1);
        var eye = Group(
            Oval(Tones.Snow, 0.078f, height, 0.008f),
            Oval(features.Iris, 0.054f, height * 0.88f, 0.014f).Move(-0.012f, 0, 0),
            Oval(Tones.Ink, 0.032f, height * 0.58f, 0.019f).Move(-0.012f, 0, 0),
            Block(Color.White, new(0.004f, height * 0.36f, 0.015f), 0.026f, 0.026f, 0.02f),
            Block(Tones.Ink, new(0, height * 0.9f, 0.008f), 0.14f, 0.02f, 0.03f));
        return features.Lashes ? eye.Add(Spike(Tones.Ink, new(0.05f, height * 0.75f, 0.012f), new(0.125f, height * 1.15f, 0.02f),
            0.022f)) : eye;
    }

    private static Shape Lips(Features features, Expression expression)
    {
        if (expression == Expression.Positive)
        {
            return Shape.Extrude([new(-0.12f, 0.035f), new(0.12f, 0.035f), new(0.075f, -0.05f), new(0, -0.075f), new(-0.075f, -0.05f)],
                0.03f)
                .Paint(Mouth).Add(Block(Tones.Snow, new(0, 0.018f, 0.006f), 0.17f, 0.028f, 0.03f));
        }
        // A smile has returned above, so this is sad or neutral: the corners hang by 0.035 or rise
        // by 0.028. Lashes also stand for fuller and redder lips.
        var (corner, thick) = (expression == Expression.Negative ? -0.035f : 0.028f, features.Lashes ? 0.022f : 0.015f);
        return Shape.Tube(4, (new(-0.095f, corner, 0), 0.009f), (new(-0.04f, 0, 0), thick), (new(0.04f, 0, 0), thick),
            (new(0.095f, corner, 0), 0.009f))
            .Paint(features.Lashes ? Color.Parse("#c2504f") : Mouth);
    }
}
