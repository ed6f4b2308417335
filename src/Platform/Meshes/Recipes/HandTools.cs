/*
 * Builds low-poly meshes of tools and weapons from a few primitive shapes. A recipe makes its
 * parts upright near the origin, paints them, adds them together and turns the result into a mesh
 * with ToMesh. Handle supplies the painted shaft with its leather grip, Painted colours the metal,
 * and Blade makes the axe's wedge. Paint with a single colour covers the whole shape it is called
 * on, so a part gets its colour before it joins parts of another colour. Add changes its receiver,
 * which is why loops here drop its result.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>
/// What a hand holds: the grip is at the origin, the handle runs up, edges look along z. Lengths are in metres.
/// </summary>
public static class HandTools
{
    [Recipe("mesh/axe")]
    public static Mesh Axe(float length = 0.8f, Color? metal = null, Color? wood = null)
    {
        // The wedge starts to thin at x = 0.07 and is thinnest from x = 0.2, just behind the
        // outermost points at 0.215 and 0.205.
        var blade = Blade([new(-0.06f, -0.05f), new(-0.06f, 0.05f), new(0.07f, 0.06f), new(0.17f, 0.14f), new(0.215f, 0.03f), new(0.205f, -0.08f),
            new(0.15f, -0.15f), new(0.07f, -0.06f)], 0.06f, 0.07f, 0.2f);
        // The head is drawn for a handle of 0.64, so the default 0.8 enlarges it by 1.25. Its
        // height of 0.68 of the length stays below the handle's end at 0.78.
        return Handle(length, wood).Add(Painted(blade, metal).Scale(length / 0.64f).Move(0, length * 0.68f, 0)).ToMesh();
    }

    [Recipe("mesh/pickaxe")]
    public static Mesh Pickaxe(float length = 0.85f, Color? metal = null, Color? wood = null)
    {
        Vector2[] outline = [new(-0.34f, -0.11f), new(-0.2f, 0.015f), new(-0.05f, 0.065f), new(0.05f, 0.065f), new(0.2f, 0.015f), new(0.34f, -0.11f),
            new(0.19f, -0.065f), new(0.05f, -0.035f), new(-0.05f, -0.035f), new(-0.19f, -0.065f)];
        // Thins the head towards both tips: at x = 0.34 the factor is 1 - 0.646 = 0.354. An
        // outline wider than about 0.52 to a side would turn the factor negative and fold the
        // faces through each other. The map reads x, so it has to run before the turn that lays
        // the head along z.
        var head = Shape.Extrude(outline, 0.075f, 0.014f).Map(point => point with { Z = point.Z * (1 - MathF.Abs(point.X) * 1.9f) }).Turn(0, -90, 0);
        head.Add(Shape.Box(0.09f, 0.13f, 0.11f, 0.015f).Move(0, -0.05f, 0));
        return Handle(length, wood).Add(Painted(head, metal).Scale(length / 0.7f).Move(0, length * 0.7f, 0)).ToMesh();
    }

    [Recipe("mesh/hammer")]
    public static Mesh Hammer(float length = 0.6f, Color? metal = null, Color? wood = null)
    {
        // The striking face is turned to look along z and the tapered end to look the other way;
        // both are placed after their turn, so the moves are along the final z.
        var head = Shape.Box(0.13f, 0.13f, 0.17f, 0.02f).Move(0, -0.065f, 0)
            .Add(Shape.Lathe(8, (0.055f, 0), (0.055f, 0.05f), (0.078f, 0.06f), (0.078f, 0.1f), (0.066f, 0.112f)).Turn(90, 0, 0).Move(0, 0, 0.07f))
            .Add(Shape.Box(0.12f, 0.12f, 0.12f).Taper(0.25f).Turn(-90, 0, 0).Move(0, 0, -0.08f));
        return Handle(length, wood).Add(Painted(head, metal).Scale(length / 0.52f).Move(0, length * 0.68f, 0)).ToMesh();
    }

    [Recipe("mesh/sword")]
    public static Mesh Sword(float length = 1, Color? metal = null, Color? fittings = null)
    {
        var gold = fittings ?? Palette.Gold;
        // Squeezing x to 0.28 leaves the width along z, where the edges belong. The blade runs
        // from 0.12 to 0.94 before the final scale.
        var blade = Shape.Lathe(4, (0.062f, 0), (0.055f, 0.5f), (0.06f, 0.66f), (0, 0.82f)).Turn(0, 45, 0).Scale(0.28f, 1, 1).Move(0, 0.12f, 0);
        // Everything is built for a length of 1 and scaled at the end. The guard curves upwards by
        // the square of z: at z = 0.15 it rises by 0.0225 * 1.4, about 0.03.
        return Painted(blade, metal)
            .Add(Shape.Box(0.06f, 0.05f, 0.3f, 0.015f).Map(point => point with { Y = point.Y + point.Z * point.Z * 1.4f }).Move(0, 0.08f, 0).Paint(gold))
            .Add(Shape.Cylinder(6, 0.026f, 0.2f).Move(0, -0.11f, 0).Paint(Palette.Leather))
            .Add(Shape.Ball(0.045f).Move(0, -0.13f, 0).Paint(gold)).Speckle(1, 0.05f).Scale(length).ToMesh();
    }

    [Recipe("mesh/club")]
    public static Mesh Club(int seed = 0, float length = 0.85f, Color? wood = null)
    {
        var club = Shape.Lathe(7, (0.045f, -0.16f), (0.032f, -0.1f), (0.04f, 0.2f), (0.085f, 0.5f), (0.1f, 0.66f), (0.06f, 0.76f))
            .Roughen(seed, 0.018f, 0.15f).Paint(wood ?? Palette.Wood).Speckle(seed, 0.07f);
        // Spikes cycle through the heights 0.46, 0.55 and 0.64. Three steps of 137 degrees make
        // 411, so spikes that share a height are 51 degrees apart. Each is pushed out along z
        // first, so that the last turn carries it around the club.
        for (var i = 0; i < 8; i++)
            club.Add(Shape.Cone(4, 0.025f, 0.075f).Turn(90, 0, 0).Move(0, 0.46f + i % 3 * 0.09f, 0.075f).Turn(0, i * 137, 0).Paint(Palette.Iron));
        return club.Add(Grip(0.2f, 0.042f)).Scale(length).ToMesh();
    }

    /// <summary>Its string is on the side of the archer.</summary>
    [Recipe("mesh/bow")]
    public static Mesh Bow(float height = 1.2f, Color? wood = null)
    {
        // Only the upper limb is described; the lower one is a copy mirrored in y.
        var upper = Shape.Tube(5, (new(0, 0, 0), 0.022f), (new(0, 0.16f, 0.005f), 0.024f), (new(0, 0.34f, -0.07f), 0.018f),
            (new(0, 0.47f, -0.2f), 0.012f), (new(0, 0.53f, -0.19f), 0.008f));
        var bow = upper.Add(upper.Copy().Scale(1, -1, 1)).Paint(wood ?? Palette.Wood).Speckle(2, 0.06f);
        bow.Add(Shape.Cylinder(6, 0.032f, 0.14f).Move(0, -0.07f, 0).Paint(Palette.Leather));
        // The string ends at y = 0.5, halfway between the limb's last two points, where z is
        // halfway between -0.2 and -0.19; hence -0.195. Moving the tips means moving the string.
        bow.Add(Shape.Cylinder(3, 0.004f, 1).Move(0, -0.5f, -0.195f).Paint(Palette.Plaster));
        return bow.Scale(height).ToMesh();
    }

    [Recipe("mesh/arrow")]
    public static Mesh Arrow(float length = 0.75f)
    {
        // Shaft 0.9 and tip 0.1 add up to 1, so scaling by the length gives the full length. It is
        // built upright and turned to fly along z.
        var arrow = Shape.Cylinder(5, 0.009f, 0.9f).Paint(Palette.PaleWood)
            .Add(Shape.Cone(4, 0.03f, 0.1f).Scale(0.5f, 1, 1).Move(0, 0.9f, 0).Paint(Palette.Iron));
        for (var i = 0; i < 3; i++)
            arrow.Add(Shape.Leaf((new(0, 0, 0), 0.06f), (new(0, 0.12f, 0), 0.09f), (new(0, 0.16f, 0), 0.02f)).Turn(0, i * 120, 0)
                .Paint(Color.Parse("#e6e0d2")));
        return arrow.Turn(90, 0, 0).Scale(length).ToMesh();
    }

    /// <summary>
    /// Shaft and blade base follow the length, but the blade stays 0.3 long and the grip 0.22. The
    /// shaft ends at 0.46 of the length, just inside the blade that starts at 0.45.
    /// </summary>
    [Recipe("mesh/spear")]
    public static Mesh Spear(float length = 1.9f, Color? metal = null, Color? wood = null) =>
        Shape.Cylinder(6, 0.02f, length * 0.88f).Move(0, -length * 0.42f, 0).Paint(wood ?? Palette.Wood).Add(Grip(0.22f, 0.028f))
            .Add(Painted(Shape.Lathe(4, (0.025f, 0), (0.07f, 0.07f), (0, 0.3f)).Scale(0.35f, 1, 1), metal).Move(0, length * 0.45f, 0)).ToMesh();

    /// <summary>Held in front: its outer side looks along z.</summary>
    [Recipe("mesh/shield")]
    public static Mesh Shield(float width = 0.7f, Color? color = null)
    {
        // Built lying flat, face up. The back is found by its downward normal, so this must come
        // before the turn, and before the iron is added, which would otherwise turn to wood as
        // well.
        var shield = Shape.Lathe(12, (0.5f, 0), (0.46f, 0.05f), (0.2f, 0.09f)).Paint(color ?? Color.Parse("#b5483a"))
            .Paint(Palette.Wood, (_, normal) => normal.Y < -0.5f)
            .Add(Shape.Lathe(12, (0.5f, -0.02f), (0.52f, 0.02f), (0.46f, 0.07f), (0.44f, 0.03f)).Paint(Palette.Iron))
            .Add(Shape.Lathe(8, (0.15f, 0.07f), (0.12f, 0.14f), (0.05f, 0.18f)).Paint(Palette.Iron));
        return shield.Turn(90, 0, 0).Speckle(4, 0.05f).Scale(width).ToMesh();
    }

    [Recipe("mesh/torch")]
    public static Mesh Torch(float length = 0.6f) =>
        Handle(length, null).Add(Shape.Lathe(7, (0.03f, 0), (0.06f, 0.04f), (0.06f, 0.13f), (0.03f, 0.15f)).Move(0, length * 0.66f, 0)
            .Paint(Palette.DarkWood.Shade(-0.4f))).ToMesh();

    /// <summary>
    /// Runs from -0.24 to 0.78 of the length, while the radii stay in metres. The grip's 0.026 is
    /// wider than the wood beneath it, so the leather covers it.
    /// </summary>
    private static Shape Handle(float length, Color? wood) =>
        Shape.Lathe(6, (0.03f, -0.24f * length), (0.022f, -0.2f * length), (0.021f, 0.45f * length), (0.026f, 0.78f * length))
            .Paint(wood ?? Palette.Wood).Speckle(1, 0.07f)
            .Add(Grip(length * 0.26f, 0.026f));

    /// <summary>
    /// Centred on the origin, where the hand is.
    /// </summary>
    private static Shape Grip(float length, float radius) => Shape.Cylinder(6, radius, length).Move(0, -length / 2, 0).Paint(Palette.Leather);

    private static Shape Painted(Shape metal, Color? color) => metal.Paint(color ?? Palette.Iron).Speckle(7, 0.08f);

    /// <summary>A flat outline, thick at the back and sharp at the front, turned towards z.</summary>
    private static Shape Blade(Vector2[] outline, float thickness, float from, float to) =>
        Shape.Extrude(outline, thickness, 0.008f)
            .Map(point => point with { Z = point.Z * (1 - 0.92f * Math.Clamp((point.X - from) / (to - from), 0, 1)) }).Turn(0, -90, 0);
}
