/*
 * Models four-legged animals out of simple shapes placed on the joints of a rig. Beast and Pet
 * each open a BodyShape, let helpers add painted parts under the names of the bones that carry
 * them, and turn the whole into a mesh at the end. Trunk and legs are shared, while Pet makes its
 * own tail and head. Measures come from the rig's joints, radii and height, so a part follows the
 * rig's proportions. The animal looks along z, y points up and the ground is at 0.
 */
using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>Animals for rigs on four legs.</summary>
public static class Beasts
{
    /// <summary>From deer and wolf to boar and bear, by rig and looks.</summary>
    /// <param name="rig">Must be the rig of the skeleton that wears it.</param>
    /// <param name="belly">The lighter colour below, on the snout and at the tail's tip.</param>
    /// <param name="mane">How far the fur stands up on neck and back, 0 for none.</param>
    /// <param name="snout">The length of the snout, 1 is average.</param>
    [Recipe("mesh/beast")]
    public static Mesh Beast(
        Rig? rig = null, Color? fur = null, Color? belly = null, Color? horn = null, HornStyle horns = HornStyle.None, float mane = 0,
            float snout = 1, float tail = 1)
    {
        rig ??= RigRecipes.Quadruped();
        var body = new BodyShape(rig);
        var coat = fur ?? Color.Parse("#a9764a");
        // Unless given, the light colour is 60 percent of the way from the fur to cream, so it
        // suits any coat.
        var light = belly ?? Color.Lerp(coat, Color.Parse("#fbeed6"), 0.6f);
        var size = rig.Height;
        AddTrunk(body, coat, light, size, mane);
        AddLegs(body, coat, coat.Shade(-0.35f));
        AddTail(body, coat, light, tail);
        AddHead(body, coat, light, snout);
        AddHorns(body, horns, horn ?? Color.Parse("#efe3c8"));
        return body.ToMesh();
    }

    /// <summary>A round little companion with a big head and large eyes.</summary>
    [Recipe("mesh/pet")]
    public static Mesh Pet(Rig? rig = null, Color? fur = null, Color? belly = null, Color? ears = null)
    {
        rig ??= PetRig();
        var body = new BodyShape(rig);
        var coat = fur ?? Color.Parse("#f0a24e");
        var light = belly ?? Color.Parse("#fdf0d8");
        var size = rig.Height;
        // A mane of 0 leaves out the tufts.
        AddTrunk(body, coat, light, size, 0);
        AddLegs(body, coat, light);
        var (from, to) = (body.At("tail_1"), body.Tip("tail_2"));
        // The bush rises far above the tail's bones, to 0.98 of the rig's height over their tip,
        // and closes there with a ring of size 0. Both tail bones still carry it.
        var bush = Shape.Loft(7, Vector3.UnitY, (from, size * 0.07f, size * 0.07f),
            (Vector3.Lerp(from, to, 0.5f) + new Vector3(0, size * 0.22f, 0), size * 0.2f, size * 0.2f),
            (to + new Vector3(0, size * 0.75f, size * 0.05f), size * 0.15f, size * 0.15f), (to + new Vector3(0, size * 0.98f, size * 0.15f), 0, 0));
        body.Add(bush.Paint(coat).Paint(light, (center, _) => center.Y > to.Y + size * 0.6f).Speckle(1, 0.04f), "tail_1", "tail_2");

        var head = body.At("head");
        var wide = body.Radius("head") * 2.1f;
        // The face is modelled around a skull of about radius 1 and only then scaled and moved to
        // the head. The limits for the light muzzle and the places of nose, eyes and cheeks are
        // therefore shares of wide, and the painting has to come before the scaling.
        var skull = Shape.Ball(1, 1).Scale(1.12f, 0.92f, 0.95f).Paint(coat).Paint(light, (center, _) => center is { Z: > 0.35f, Y: < 0.05f }).Speckle(2, 0.03f);
        skull.Add(Shape.Ball(0.1f, 1).Scale(1.3f, 0.9f, 0.8f).Move(0, -0.12f, 0.93f).Paint(Color.Parse("#4a3230")));
        // Eye and cheek are flattened balls, turned outwards so that they lie against the round
        // skull. The white glint sits a little higher and further out than the eye, or it would
        // vanish inside.
        var side = Shape.Ball(0.19f, 1).Scale(0.85f, 1.15f, 0.45f).Turn(0, 24, 0).Move(0.42f, 0.1f, 0.77f).Paint(Color.Parse("#2f2424"));
        side.Add(Shape.Ball(0.06f, 0).Move(0.47f, 0.2f, 0.86f).Paint(Color.White));
        side.Add(Shape.Ball(0.13f, 0).Scale(1, 0.6f, 0.3f).Turn(0, 38, 0).Move(0.62f, -0.16f, 0.68f).Paint(Color.Parse("#f08a78")));
        body.Add(skull.Add(side.Mirrored()).Scale(wide).Move(head + new Vector3(0, wide * 0.35f, wide * 0.35f)), "head");
        // The ear is shaped from its root at the origin, leaning outwards as it rises, with the
        // inner colour on faces that look forwards. Its root ends up about 0.2 wide below the
        // skull's surface, which hides the seam.
        var ear = Shape.Loft(5, Vector3.UnitY, (Vector3.Zero, 0.34f, 0.16f), (new(0.12f, 0.5f, 0), 0.36f, 0.12f), (new(0.34f, 1.15f, -0.05f), 0, 0)).Paint(coat)
            .Paint(ears ?? Color.Parse("#f7c9a8"), (_, normal) => normal.Z > 0.75f).Scale(wide * 0.95f)
            .Move(head + new Vector3(wide * 0.55f, wide * 0.95f, wide * 0.25f));
        body.AddPair(ear, "ear");
        return body.ToMesh();
    }

    /// <summary>The proportions that suit a pet.</summary>
    [Recipe("rig/pet")]
    public static Rig PetRig(float height = 0.32f) => RigRecipes.Quadruped(height, length: 0.95f, build: 1.35f, legs: 0.75f, neck: 0.12f, head: 1.3f,
        tail: 0.5f);

    private static void AddTrunk(BodyShape body, Color coat, Color light, float size, float mane)
    {
        var (hips, spine, chest, neck) = (body.At("hips"), body.At("spine"), body.At("chest"), body.At("neck"));
        var (rump, middle, front) = (body.Radius("hips"), body.Radius("spine"), body.Radius("chest"));
        var along = Vector3.UnitZ;
        // Wide enough to take in the tops of the hind legs, but at least 0.8 of the rump. A leg
        // 0.1 from the middle with radius 0.05 gives 0.175, which wins over 0.12 from a rump of
        // 0.15.
        var wide = MathF.Max(body.Radius("upper_leg_r") * 1.5f + MathF.Abs(body.At("upper_leg_r").X), rump * 0.8f);
        // The rings run from back to front, and the tip of the hips lies behind their joint. The
        // smaller rings at both ends round off rump and breast.
        var trunk = Shape.Loft(8, along,
            (body.Tip("hips") - along * rump * 0.45f, wide * 0.45f, rump * 0.5f), (body.Tip("hips"), wide * 0.88f, rump * 0.92f), (hips, wide, rump * 1.05f),
            (Vector3.Lerp(spine, chest, 0.4f), wide * 0.92f, middle * 0.96f), (chest, wide * 1.06f, front * 1.04f),
            (body.Tip("chest"), wide * 0.86f, front * 0.92f),
            (body.Tip("chest") + along * front * 0.4f, wide * 0.42f, front * 0.5f));
        // Later coats of paint cover earlier ones: first all fur, then light on faces that look
        // down, then a darker back.
        body.Add(trunk.Paint(coat).Paint(light, (_, normal) => normal.Y < -0.55f).Paint(coat.Shade(-0.12f), (_, normal) => normal.Y > 0.85f)
            .Speckle(3, 0.04f), "hips", "spine", "chest");

        var (skull, thick) = (body.At("head"), body.Radius("neck"));
        // The throat begins below and behind the neck joint, inside the chest, so that no gap
        // opens between them. Sharing three bones lets it bend with the head.
        var throat = Shape.Tube(7, (neck - new Vector3(0, front * 0.35f, front * 0.3f), front * 0.8f),
            (Vector3.Lerp(neck, skull, 0.5f), thick * 1.2f), (skull, thick * 1.02f));
        body.Add(throat.Paint(coat).Paint(light, (_, normal) => normal.Y < -0.4f && normal.Z > 0).Speckle(4, 0.04f), "chest", "neck", "head");
        // Seven tufts run from the hips over the shoulders to the head. The two stretches meet at
        // part 0.5, where both give the shoulders, so the line has no jump.
        for (var i = 0; mane > 0 && i < 7; i++)
        {
            var part = i / 6f;
            var shoulders = neck + new Vector3(0, thick * 0.5f, -thick * 0.8f);
            var at = part < 0.5f
                ? Vector3.Lerp(hips + new Vector3(0, rump, 0), shoulders, part * 2)
                : Vector3.Lerp(shoulders, skull + new Vector3(0, thick, -thick * 0.3f), part * 2 - 1);
            // The mane sets the height alone: 0.5 on a rig of height 1 gives tufts 0.12 long. Each
            // is sunk by 0.03 of the height to root it in the fur.
            var tuft = Shape.Lathe(4, (size * 0.075f, 0), (0, size * 0.24f * mane)).Scale(0.7f, 1, 1.5f).Turn(-50, 0, 0)
                .Move(at - new Vector3(0, size * 0.03f, 0)).Paint(coat.Shade(-0.35f));
            // Tufts 0 to 2 (part up to 0.33) follow the spine, tuft 3 the chest and tufts 4 to 6
            // the neck.
            body.Add(tuft, part < 0.34f ? "spine" : part < 0.6f ? "chest" : "neck");
        }
    }

    private static void AddLegs(BodyShape body, Color coat, Color feet)
    {
        // Front legs go by the names of arms and hands. Joints are read with the ending _r, while
        // AddPair takes the bone names without it.
        foreach (var (upper, lower, foot) in (ReadOnlySpan<(string, string, string)>)[("upper_arm", "lower_arm", "hand"), ("upper_leg", "lower_leg", "foot")])
        {
            var (top, knee, ankle, toes) = (body.At(upper + "_r"), body.At(lower + "_r"), body.At(foot + "_r"), body.Tip(foot + "_r"));
            var (thigh, shin) = (body.Radius(upper + "_r"), body.Radius(lower + "_r"));
            // The leg starts above its joint and slightly inwards, hidden in the trunk, and is
            // thickest 40 percent of the way to the knee.
            var leg = Shape.Tube(6, (top + new Vector3(-thigh * 0.2f, thigh * 0.6f, 0), thigh * 1.05f),
                (Vector3.Lerp(top, knee, 0.4f), thigh * 1.2f), (knee, shin * 1.15f), (Vector3.Lerp(knee, ankle, 0.5f), shin * 0.9f), (ankle, shin * 0.9f));
            // The blend towards the feet's colour starts at 0.62 of the knee's height, which only
            // works with the ground at 0: below 0.186 for a knee at 0.3.
            body.AddPair(leg.Paint(coat).Paint(Color.Lerp(coat, feet, 0.6f), (center, _) => center.Y < knee.Y * 0.62f).Speckle(5, 0.04f), upper, lower, foot);
            var paw = Shape.Loft(6, Vector3.UnitZ, (new Vector3(ankle.X, ankle.Y * 0.5f, ankle.Z - shin * 0.9f), shin * 0.8f, ankle.Y * 0.55f),
                (new Vector3(ankle.X, ankle.Y * 0.6f, ankle.Z + shin * 0.2f), shin * 1.25f, ankle.Y * 0.75f),
                (new Vector3(ankle.X, ankle.Y * 0.35f, toes.Z), shin * 0.85f, ankle.Y * 0.4f));
            // The rings of the paw may dip below the ground: the middle one is centred at 0.6 of
            // the ankle's height with a half height of 0.75. Lifting such points to 0.003 gives a
            // flat sole just above the floor.
            body.AddPair(paw.Map(static point => point with { Y = Math.Max(point.Y, 0.003f) }).Paint(feet).Speckle(6, 0.04f), foot);
        }
    }

    private static void AddTail(BodyShape body, Color coat, Color light, float thickness)
    {
        var (from, middle, end) = (body.At("tail_1"), body.At("tail_2"), body.Tip("tail_2"));
        var thick = body.Radius("tail_1") * thickness;
        // The factor changes how thick the tail is, not how long, and at 0 or less there is none.
        if (thickness <= 0)
            return;
        var tail = Shape.Tube(5, (from + new Vector3(0, 0, thick), thick), (middle, thick * 1.25f), (Vector3.Lerp(middle, end, 0.6f), thick * 1.15f), (end, 0));
        // The tail points backwards, so a smaller z is nearer the tip. With the middle at -0.5 and
        // the end at -0.9, faces behind -0.72 turn light.
        body.Add(tail.Paint(coat).Paint(light, (center, _) => center.Z < middle.Z + (end.Z - middle.Z) * 0.55f).Speckle(7, 0.04f), "tail_1", "tail_2");
    }

    private static void AddHead(BodyShape body, Color coat, Color light, float snout)
    {
        var (at, tip, wide) = (body.At("head"), body.Tip("head"), body.Radius("head"));
        // The snout stretches the head forwards only; the drop from joint to tip keeps its height.
        // A factor above 1 reaches past the tip of the bone.
        var length = (tip.Z - at.Z) * snout;
        var drop = new Vector3(0, tip.Y - at.Y, 0);
        // Most of the drop comes between 0.3 and 0.55 of the length, where the rings also narrow
        // sharply. That sets the forehead off from the muzzle.
        var head = Shape.Loft(7, Vector3.UnitZ,
            (at - new Vector3(0, 0, wide * 0.75f), wide * 0.55f, wide * 0.6f), (at, wide * 1.0f, wide * 1.0f),
            (at + new Vector3(0, 0, length * 0.3f) + drop * 0.2f, wide * 0.95f, wide * 0.9f),
            (at + new Vector3(0, 0, length * 0.55f) + drop * 0.9f, wide * 0.56f, wide * 0.55f),
            (at + new Vector3(0, 0, length) + drop * 1.3f, wide * 0.42f, wide * 0.4f));
        // Light covers the snout from 0.45 of its length, except on top, and the underside of the
        // whole head. The result isn't kept, so this relies on Paint changing the shape itself.
        head.Paint(coat).Paint(light, (center, normal) => center.Z > at.Z + length * 0.45f && normal.Y < 0.5f || normal.Y < -0.6f).Speckle(8, 0.04f);
        // The nose uses the same length and drop as the last ring and so stays at the end of any
        // snout.
        head.Add(Shape.Ball(wide * 0.24f).Scale(1.2f, 0.8f, 0.8f).Move(at + new Vector3(0, wide * 0.18f, length) + drop * 1.3f).Paint(Color.Parse("#3a2a28")));
        body.Add(head, "head");
        // Flattened sideways, the eye reaches about 0.94 wide from the middle and stands out only
        // slightly from the head. Its place moves forwards with the snout.
        var eye = Shape.Ball(wide * 0.17f, 1).Scale(0.6f, 1, 1).Move(at + new Vector3(wide * 0.84f, wide * 0.28f, length * 0.33f) + drop * 0.2f)
            .Paint(Color.Parse("#2a1f1e"));
        body.AddPair(eye, "head");
        var (root, point) = (body.At("ear_r"), body.Tip("ear_r"));
        // The root is pulled inwards and down so that the ear grows out of the skull.
        var ear = Shape.Tube(4, (root - new Vector3(wide * 0.1f, wide * 0.2f, 0), wide * 0.3f), (Vector3.Lerp(root, point, 0.45f), wide * 0.32f),
            (point, 0)).Paint(coat.Shade(-0.1f)).Paint(light, (_, normal) => normal.Z > 0.5f);
        body.AddPair(ear, "ear");
    }

    private static void AddHorns(BodyShape body, HornStyle style, Color color)
    {
        var wide = body.Radius("head");
        var root = body.At("head") + new Vector3(wide * 0.45f, wide * 0.75f, wide * 0.15f);
        // Points and radii are in head radii from the root and get their real size below. Tusks
        // start away from the root, 1.9 further forwards and 1.25 lower, which puts them beside
        // the snout.
        Shape? horn = style switch
        {
            HornStyle.Straight => Shape.Tube(5, (default, 0.24f), (new(0.35f, 0.7f, -0.1f), 0.17f), (new(0.55f, 1.7f, 0.1f), 0)),
            HornStyle.Curled => Shape.Tube(6, (default, 0.32f), (new(0.6f, 0.35f, -0.3f), 0.3f), (new(1.05f, -0.05f, -0.45f), 0.25f),
                (new(1.15f, -0.6f, -0.1f), 0.18f), (new(1.2f, -0.7f, 0.5f), 0)),
            HornStyle.Antlers => Shape.Tube(5, (default, 0.16f), (new(0.5f, 0.9f, -0.3f), 0.13f), (new(1.1f, 1.8f, -0.2f), 0.1f), (new(1.0f, 2.8f, 0.3f), 0))
                .Add(Shape.Tube(4, (new(0.4f, 0.75f, -0.25f), 0.11f), (new(0.45f, 1.4f, 0.5f), 0)),
                Shape.Tube(4, (new(0.9f, 1.5f, -0.2f), 0.1f), (new(1.75f, 2.2f, -0.1f), 0)),
                Shape.Tube(4, (new(1.08f, 2.1f, -0.1f), 0.08f), (new(0.6f, 2.7f, -0.4f), 0))),
            HornStyle.Tusks => Shape.Tube(5, (new(0.08f, -1.25f, 1.9f), 0.13f), (new(0.35f, -1.1f, 2.25f), 0.11f), (new(0.42f, -0.55f, 2.35f), 0)),
            _ => null,
        };
        // Styles without a shape add nothing. Faces more than one head radius above the root
        // become lighter and the rest darker, so straight horns and antlers get pale ends, while
        // curled horns and tusks stay below that height and are dark throughout.
        if (horn is not null)
            body.AddPair(horn.Scale(wide).Move(root).Paint(color).Paint((center, _, old) => old.Shade(center.Y > root.Y + wide ? 0.1f : -0.12f))
                .Speckle(9, 0.05f), "head");
    }
}
