/*
 * Builds low-poly meshes for hand-held things in code, each registered under a recipe path. A
 * method puts shapes together around the grip, and Finish speckles the result and turns it into a
 * mesh. Axe and Pickaxe only make a head and leave the handle to Hafted, while Drill and Pump
 * extend the body made by Motor. Metal, Haft and Fitting give a tier its colours, and the weapons
 * use them too. Shapes are changed in place, so a part that is used twice has to be copied first.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Pools;
using Murvel.Platform.Rendering;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>Tools and other things for the hand: the grip is at the origin, handles run up and edges look along z.</summary>
public static class HeldTools
{
    [Recipe("mesh/held/axe")]
    public static Mesh Axe(int tier = 1)
    {
        // The stone is stretched to about 0.17 either way along z, then its height is scaled by 1
        // + 3z: about 1.5 at the edge and 0.5 at the back. Map comes before Move because it
        // reckons with z around the centre of the stone.
        var head = tier == 1
            ? Shape.Ball(0.1f, 0).Scale(0.5f, 0.95f, 1.7f).Map(static at => at with { Y = at.Y * (1 + at.Z * 3) }).Move(0, 0, 0.07f)
                .Paint(Palette.Stone)
            : Plate(Metal(tier), 0.05f, new(-0.07f, -0.05f), new(-0.07f, 0.05f), new(0.08f, 0.05f), new(0.21f, 0.14f), new(0.26f, 0),
                new(0.19f, -0.17f), new(0.08f, -0.05f));
        // Adds a second blade at the back, mirrored along z and at 0.8 of the size. Scaling the
        // head without Copy would flip the blade itself.
        if (tier > 2)
            head.Add(head.Copy().Scale(1, 0.8f, -0.8f), Spike(Tones.Brass, new(0, 0.05f, 0), new(0, 0.2f, 0), 0.035f));
        return Hafted(tier, head);
    }

    [Recipe("mesh/held/pickaxe")]
    public static Mesh Pickaxe(int tier = 1)
    {
        // Grows from 0.26 at tier 1 to 0.44 at tier 4; the tip drops by a third of it, so the
        // curve keeps its proportions.
        var reach = 0.2f + 0.06f * tier;
        var pick = Shape.Tube(tier == 1 ? 5 : 4, (default, tier == 1 ? 0.07f : 0.058f), (new(0, -0.015f, reach * 0.55f), 0.05f),
            (new(0, -reach * 0.33f, reach), 0))
            .Paint(tier == 1 ? Palette.Stone : Metal(tier));
        // The negative scale mirrors the point to the back. At tier 1 it is shortened to 0.6 as a
        // stub, above that both points are equal.
        pick.Add(pick.Copy().Scale(1, 1, tier == 1 ? -0.6f : -1));
        if (tier > 2)
            pick.Add(Spike(Tones.Brass, new(0, 0.05f, 0), new(0, 0.18f, 0), 0.04f));
        return Hafted(tier, pick);
    }

    [Recipe("mesh/held/drill")]
    public static Mesh Drill()
    {
        // The bit starts just before the front disc of the motor and runs on the motor's axis at y
        // 0.12, narrowing from 0.1 to nothing.
        var drill = Motor(Tones.Blue).Add(Rod(Tones.Chrome, new(0, 0.12f, 0.3f), new(0, 0.12f, 0.76f), 0.1f, 0, 8));
        // Radii of 0.09, 0.064 and 0.038 at z 0.37, 0.48 and 0.59 follow the narrowing bit and
        // stay just outside it. Turned by 75 rather than 90 degrees, the hoops stand aslant like a
        // thread.
        for (var i = 0; i < 3; i++)
            drill.Add(Hoop(Tones.FrostLight, 0.09f - i * 0.026f, 0.018f, 8).Turn(75, 0, 0).Move(0, 0.12f, 0.37f + i * 0.11f));
        return Finish(drill);
    }

    [Recipe("mesh/held/pump")]
    public static Mesh Pump() => Finish(Motor(Tones.Signal).Add(
        Rod(Tones.Slate, new(0, 0.12f, 0.3f), new(0, 0.12f, 0.52f), 0.045f),
        Rod(Tones.Brass, new(0, 0.12f, 0.5f), new(0, 0.12f, 0.7f), 0.05f, 0.14f, 8),
        Disc(Tones.Ink, new(0, 0.12f, 0.7f), 0.115f, 0.01f, 8), Bead(Tones.FrostLight, new(0, 0.27f, 0.04f), 0.1f, 1)));

    [Recipe("mesh/held/dynamite")]
    public static Mesh Dynamite() => Finish(Group(
        Around(3, Rod(Tones.Red, new(0, -0.1f, 0.035f), new(0, 0.2f, 0.035f), 0.034f)),
        Band(Tones.Oilskin, 0.08f, 0.12f, 0.072f, 0.072f, 6),
        Rod(Palette.Rope, new(0, 0.2f, 0), new(0, 0.29f, 0.03f), 0.008f, sides: 4), Bead(Tones.WarmLight, new(0, 0.3f, 0.033f), 0.022f)));

    [Recipe("mesh/held/spyglass")]
    public static Mesh Spyglass() => Finish(Group(
        Shape.Lathe(8, (0.022f, -0.14f), (0.026f, 0), (0.036f, 0), (0.04f, 0.26f), (0.052f, 0.26f), (0.052f, 0.31f)).Paint(Tones.Brass),
        Band(Tones.Navy, 0.06f, 0.22f, 0.044f, 0.044f), Band(Tones.FrostLight, 0.31f, 0.315f, 0.04f, 0.04f)));

    /// <summary>A die that catches murvels. The last tier has sixes on every side.</summary>
    [Recipe("mesh/held/murdie")]
    public static Mesh Murdie(int tier = 1)
    {
        var (body, pip) = tier switch
        {
            1 => (Palette.PaleWood, Tones.Umber),
            2 => (Palette.DarkIron, Tones.WarmLight),
            3 => (Tones.Chrome, Tones.AlarmLight),
            _ => (Tones.FrostLight, Tones.Snow),
        };
        var half = Shape.Box(0.2f, 0.1f, 0.2f, 0.025f).Paint(body);
        // The mirrored half completes a cube that reaches 0.1 from the origin on each side, which
        // is where the pips are laid.
        var die = Group(half, half.Copy().Scale(1, -1, 1));
        // Turns about x and y that bring the front face to each side, in the order of one to six
        // pips. Opposite sides add up to seven: 1 and 6 are turned by -90 and 90 about x, 2 and 5
        // are front and back.
        Vector2[] turns = [new(-90, 0), new(0, 0), new(0, 90), new(0, 270), new(0, 180), new(90, 0)];
        for (var side = 0; side < turns.Length; side++)
        {
            // Pips are laid on the front face at z 0.1 and then turned about the origin, so the
            // turn must come last.
            foreach (var at in Pips(tier > 3 ? 6 : side + 1))
                die.Add(Disc(pip, new(at * 0.045f, 0.1f), 0.019f, 0.008f, 6).Turn(turns[side].X, turns[side].Y, 0));
        }
        return Finish(die);
    }

    /// <summary>What floats beside its wearer: a balloon, a kite or a small moon.</summary>
    [Recipe("mesh/held/satellite")]
    public static Mesh Satellite(int tier = 2) => Finish(tier switch
    {
        2 => Group(
            Shape.Lathe(8, (0.03f, -0.16f), (0.17f, 0), (0.2f, 0.12f), (0.14f, 0.25f), (0, 0.3f)).Paint(Tones.Snow)
                .Paint(Tones.Red, static (at, _) => at.Y is > 0 and < 0.12f),
            Rod(Palette.Rope, new(0, -0.3f, 0), new(0, -0.16f, 0), 0.006f, sides: 3),
            Block(Tones.Brass, new(0, -0.33f, 0), 0.09f, 0.08f, 0.09f, 0.01f)),
        3 => Shape.Extrude([new(0, 0.3f), new(0.24f, 0.08f), new(0, -0.3f), new(-0.24f, 0.08f)], 0.03f).Paint(Tones.Plum).Add(
                Block(Tones.WarmLight, default, 0.025f, 0.58f, 0.04f), Block(Tones.WarmLight, new(0, 0.08f, 0), 0.46f, 0.025f, 0.04f),
                Group([.. Enumerable.Range(0, 3).Select(static i => Bead(Tones.Signal, new(i % 2 * 0.05f, -0.38f - i * 0.1f, 0), 0.035f))]))
            .Turn(50, 0, 0),
        _ => Group(Bead(Tones.Chrome, default, 0.18f, 1).Roughen(3, 0.015f, 0.1f),
            Hoop(Tones.FrostLight, 0.29f, 0.018f, 12).Turn(20, 0, 14)),
    });

    /// <summary>Around a forearm that hangs down from the origin, with a stone for each murvel that it has room for.</summary>
    [Recipe("mesh/held/armband")]
    public static Mesh Armband(int tier = 1) => Finish(Group(
        Band(Haft(tier), -0.19f, -0.07f, 0.088f, 0.088f), Band(Fitting(tier), -0.15f, -0.11f, 0.096f, 0.096f),
        Around(tier + 1, Bead(Tones.WarmLight, new(0, -0.13f, 0.095f), 0.028f))));

    /// <summary>A hunter's trap that lies on the origin, its jaws flat or snapped upright.</summary>
    [Recipe("mesh/held/trap")]
    public static Mesh Trap(bool shut = false)
    {
        var jaw = new Shape();
        // Six rods of 30 degrees each make half a ring, with a tooth upright on the middle of each
        // rod.
        for (var i = 0; i < 6; i++)
        {
            var (from, to) = (Rim(i), Rim(i + 1));
            jaw.Add(Rod(Palette.Iron, from, to, 0.035f),
                Spike(Tones.Chrome, (from + to) / 2, (from + to) / 2 + new Vector3(0, 0.16f, 0), 0.045f));
        }

        // The ends of the half ring lie on the x axis, so this turn swings it about them, and it
        // must come before the lift. Shut, the jaws stop 12 degrees short of upright with their
        // teeth towards each other.
        jaw.Turn(shut ? -78 : 0, 0, 0).Move(0, 0.05f, 0);
        // The second jaw is copied after the turn, so it closes by the same angle from the other
        // side.
        return Finish(Group(jaw, jaw.Copy().Turn(0, 180, 0), Block(Palette.DarkIron, new(0, 0.03f, 0), 1.05f, 0.05f, 0.1f),
            Band(Tones.Plum, 0.03f, 0.09f, 0.16f, 0.16f)));

        static Vector3 Rim(int corner) => new Vector3(MathF.Cos(corner * MathF.PI / 6), 0, MathF.Sin(corner * MathF.PI / 6)) * 0.48f;
    }

    /// <summary>Scrap, iron, chrome and frosted carbide.</summary>
    internal static Color Metal(int tier) => tier switch
    {
        1 => Palette.DarkIron.Shade(0.2f),
        2 => Palette.Iron,
        3 => Tones.Chrome,
        _ => Tones.Ice,
    };

    /// <summary>
    /// As in Metal and Fitting, a tier outside 1 to 3 takes the last colour, and so does tier 0 of
    /// the sword.
    /// </summary>
    internal static Color Haft(int tier) => tier switch { 1 => Palette.PaleWood, 2 => Palette.DarkWood, 3 => Tones.Rust, _ => Tones.Navy };

    internal static Color Fitting(int tier) => tier switch { 1 => Palette.Rope, 2 => Palette.Gold, 3 => Tones.Brass, _ => Tones.Snow };

    /// <summary>
    /// Speckle works on the shape, so it has to come before ToMesh.
    /// </summary>
    internal static Mesh Finish(Shape shape) => shape.Speckle(1, 0.06f).ToMesh();

    /// <summary>
    /// Expects a head modelled around the origin and lifts it to 0.58, inside the fitting that
    /// spans 0.5 to 0.64. The wrapping from -0.13 to 0.1 marks the grip.
    /// </summary>
    private static Mesh Hafted(int tier, Shape head) => Finish(Group(
        Shape.Lathe(6, (0.036f, -0.2f), (0.025f, -0.16f), (0.024f, 0.4f), (0.03f, 0.66f)).Paint(Haft(tier)),
        Band(tier == 1 ? Palette.Rope : Palette.Leather, -0.13f, 0.1f, 0.03f, 0.03f, 6),
        Band(Fitting(tier), 0.5f, 0.64f, 0.052f, 0.045f, 6),
        head.Move(0, 0.58f, 0)));

    /// <summary>
    /// The handle is at the origin and the body lies above it along z at y 0.12. The front disc
    /// sits at z 0.28, so attachments start at 0.3.
    /// </summary>
    private static Shape Motor(Color paint) => Group(
        Block(Tones.Slate, default, 0.045f, 0.16f, 0.06f), Rod(paint, new(0, 0.12f, -0.08f), new(0, 0.12f, 0.27f), 0.095f, 0.11f, 8),
        Disc(Tones.Snow, new(0, 0.12f, 0.28f), 0.12f, 0.05f, 8), Disc(Tones.Slate, new(0, 0.12f, -0.09f), 0.07f, 0.05f, 8),
        Rod(Tones.Slate, new(0, 0.1f, 0.2f), new(-0.2f, 0.1f, 0.2f), 0.022f));

    /// <summary>
    /// Each pair is a pip and its opposite, and an odd count adds the centre. Five takes two pairs,
    /// the four corners, plus the centre; six takes all three pairs.
    /// </summary>
    private static IEnumerable<Vector2> Pips(int count) =>
        ((Vector2[])[new(1, 1), new(1, -1), new(1, 0)]).Take(count / 2).SelectMany(static pip => (Vector2[])[pip, -pip])
        .Concat(Enumerable.Repeat(Vector2.Zero, count % 2));
}
