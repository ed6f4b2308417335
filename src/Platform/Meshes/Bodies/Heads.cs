/*
 * Models a head from lofts, boxes and lathes in a space where it is about 1 high, then fits it to
 * a rig's head bone. Add is the way in: it joins the face, an optional beard and the hair into one
 * shape, scales and moves that shape, and hands it to the BodyShape. Face, Beard and Hair share no
 * state but the same unit space, so a ring moved in one of them has to be checked against the
 * others.
 */
using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes.Bodies;

/// <summary>Faces and hair. They are modelled in a head of height 1 that stands on the origin, and scaled to the bone.</summary>
internal static class Heads
{
    public static void Add(BodyShape body, float height, Color skin, Color hair, HairStyle style, bool beard, bool pointedEars)
    {
        // Face paints its own colours, while beard and hair come unpainted and get theirs here,
        // before they join the head.
        var head = Face(skin, hair, pointedEars);
        if (beard)
            head.Add(Beard().Paint(hair).Speckle(2, 0.06f));
        head.Add(Hair(style).Paint(hair).Speckle(3, 0.06f));
        // The bone's height sets the size with 4% to spare: joint at 1.5 and tip at 1.75 give 0.25
        // * 1.04 = 0.26.
        var (at, size) = (body.At("head"), (body.Tip("head").Y - body.At("head").Y) * 1.04f);
        body.Add(head.Scale(size).Move(at - new Vector3(0, height * 0.004f, 0)), "head");
    }

    private static Shape Face(Color skin, Color hair, bool pointedEars)
    {
        var up = Vector3.UnitY;
        var head = Shape.Loft(8, up,
            (new(0, 0.02f, 0.07f), 0.2f, 0.2f), (new(0, 0.1f, 0.05f), 0.31f, 0.33f), (new(0, 0.32f, 0.02f), 0.38f, 0.4f),
            (new(0, 0.62f, 0), 0.4f, 0.41f), (new(0, 0.84f, -0.01f), 0.33f, 0.34f), (new(0, 0.96f, -0.02f), 0.16f, 0.17f)).Paint(skin).Speckle(1, 0.03f);
        // A nose, and on both sides an ear, an eye with its brow, and a warm cheek.
        head.Add(Shape.Box(0.11f, 0.16f, 0.14f, 0.02f).Taper(0.55f).Move(0, 0.33f, 0.41f).Paint(Color.Lerp(skin, Color.Parse("#d9705a"), 0.22f)));
        // Only the side with x above 0 is built, and Mirrored supplies the other. A pointed ear
        // ends in a ring of radius 0, so it closes in a tip.
        var side = Shape.Loft(5, up, (new(0.385f, 0.36f, 0), 0.035f, 0.06f), (new(0.41f, 0.5f, -0.01f), 0.05f, 0.09f),
            (pointedEars ? new(0.66f, 0.72f, -0.12f) : new(0.4f, 0.6f, -0.02f), pointedEars ? 0 : 0.03f, pointedEars ? 0 : 0.05f)).Paint(skin.Shade(-0.05f));
        side.Add(Shape.Box(0.075f, 0.13f, 0.03f, 0.012f).Turn(0, 12, 0).Move(0.165f, 0.43f, 0.382f).Paint(Color.Parse("#33241f")));
        side.Add(Shape.Box(0.16f, 0.035f, 0.04f, 0.008f).Turn(0, 12, -6).Move(0.165f, 0.615f, 0.385f).Paint(hair.Shade(-0.2f)));
        return head.Add(side.Mirrored());
    }

    private static Shape Beard() => Shape.Loft(8, Vector3.UnitY,
        (new(0, -0.22f, 0.2f), 0.1f, 0.08f), (new(0, -0.05f, 0.14f), 0.28f, 0.27f), (new(0, 0.16f, 0.08f), 0.38f, 0.36f), (new(0, 0.27f, 0.04f), 0.4f, 0.375f));

    private static Shape Hair(HairStyle style)
    {
        var hair = new Shape();
        // An empty shape lets the caller paint and add it without a special case.
        if (style == HairStyle.None)
            return hair;
        if (style == HairStyle.Crest)
        {
            // Six spikes fan out from 50 to -90 degrees in steps of 28. Each is lifted by 0.42
            // before its turn, so their feet lie on an arc around the point that the last move
            // puts at height 0.52.
            for (var i = 0; i < 6; i++)
                hair.Add(Shape.Lathe(4, (0.1f, 0), (0.07f, 0.2f), (0, 0.42f)).Move(0, 0.42f, 0).Turn(50 - i * 28, 0, 0).Move(0, 0.52f, 0));
            return hair;
        }
        // A cap that comes down at the back and stays above the brows.
        hair.Add(Shape.Loft(8, Vector3.UnitY,
            (new(0, 0.42f, -0.06f), 0.41f, 0.4f), (new(0, 0.66f, -0.04f), 0.44f, 0.42f), (new(0, 0.9f, -0.03f), 0.37f, 0.37f),
            (new(0, 1.05f, -0.02f), 0.2f, 0.22f))
            .Map(point => point.Z > 0.1f && point.Y < 0.65f ? new Vector3(point.X, 0.72f, point.Z * 0.9f) : point));
        // The front lock sits off the middle and is turned by 5 degrees, so the hair is not
        // symmetrical.
        hair.Add(Shape.Loft(6, Vector3.UnitY, (new(0.06f, 0.72f, 0.27f), 0.3f, 0.13f), (new(0.03f, 0.86f, 0.21f), 0.32f, 0.19f),
            (new(0, 1.02f, 0.05f), 0.2f, 0.16f)).Turn(0, 0, -5));
        if (style == HairStyle.Long)
            hair.Add(Shape.Loft(8, Vector3.UnitY, (new(0, -0.22f, -0.27f), 0.2f, 0.1f), (new(0, 0.05f, -0.25f), 0.38f, 0.2f),
                (new(0, 0.5f, -0.16f), 0.45f, 0.32f), (new(0, 0.8f, -0.1f), 0.4f, 0.3f)));
        if (style == HairStyle.Bun)
            hair.Add(Shape.Ball(0.2f).Move(0, 0.98f, -0.32f));
        return hair;
    }
}
