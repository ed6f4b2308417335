/*
 * Builds the meshes of fixtures, one method for each look, which the NatureLook attribute ties to
 * a name. Every method chains small solids: each is made at the origin, turned and moved, then
 * added to the whole, so the order of those calls decides where it lands. The seed, the season's
 * colours and the draws of Any are shared with the rest of the class and vary shades and sizes.
 * Pieces that move, such as door, gate, handle and globe, have their own methods, and their
 * measures must agree with the fixed piece they belong to.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <content>What the player can enter, pull, turn or look through. Parts that move are meshes of their own, around their pivot.</content>
internal sealed partial class NatureKit
{
    /// <summary>The walls of a hut of 7 by 6 metres between two heights, with the doorway in the south.</summary>
    private static Shape HutWalls(float from, float to, float thickness, Color color) =>
        Block(7, to - from, thickness, color).Move(0, 0, 3)
            .Add(Many(2, i => Block(thickness, to - from, 6 + thickness, color).Move(i * 7 - 3.5f, 0, 0)))
            .Add(Many(2, i => Block(2.3f, to - from, thickness, color).Move(i * 4.7f - 2.35f, 0, -3)))
            .Move(0, from, 0);

    /// <summary>
    /// The walls end at 0.9, where those of HutRoof begin, so the two looks close into one hut.
    /// Twelve planks of 0.56 at steps of 0.58 fill the floor from wall to wall with narrow joints.
    /// Their top is at -0.3 + 0.35 = 0.05, which is the height the carpet lies at.
    /// </summary>
    [NatureLook("fixture_hut")]
    private Shape Hut() =>
        HutWalls(-0.3f, 0.9f, 0.42f, _colors.Stone).Speckle(seed, 0.06f)
            .Add(Many(12, i => Block(0.56f, 0.35f, 6, Palette.Wood.Shade(Any(-0.1f, 0.08f))).Move(i * 0.58f - 3.19f, -0.3f, 0)))
            .Add(Many(2, i => Block(0.24f, 2.3f, 0.5f, Palette.DarkWood).Move(i * 2.4f - 1.2f, 0, -3)))
            .Add(Block(2.2f, 0.03f, 2.8f, CompanyRed).Move(0, 0.05f, -0.3f))
            .Add(Block(1.1f, 0.45f, 2.2f, Palette.DarkWood, 0.05f).Add(Block(1, 0.18f, 1.5f, Hull, 0.05f).Move(0, 0.45f, -0.3f))
                .Add(Block(0.7f, 0.16f, 0.45f, Canvas, 0.05f).Move(0, 0.45f, 0.75f)).Move(2.6f, 0, 1.5f));

    /// <summary>
    /// The gable rises 1.7 over 3.1, which is about 29 degrees, hence the turn of the two tiled
    /// halves. Each half has five rows at steps of 0.8 that are 0.9 deep, so they overlap, and a
    /// tilt of -5 lifts them like shingles. The lit block of 7.4 runs through the whole hut: the
    /// walls' outer faces are at 3.65 and its ends at 3.7, so one block makes the windows of both
    /// sides.
    /// </summary>
    [NatureLook("fixture_hut_roof")]
    private Shape HutRoof() =>
        HutWalls(0.9f, 2.6f, 0.3f, Palette.Plaster).Add(Block(2.6f, 0.4f, 0.36f, Palette.DarkWood).Move(0, 2.2f, -3))
            .Add(Many(4, i => Block(0.42f, 1.7f, 0.42f, Palette.DarkWood).Move(i % 2 * 7 - 3.5f, 0.9f, i / 2 * 6 - 3)))
            .Add(Many(2, i => Block(0.8f, 0.75f, 0.38f, Lamplight).Shining().Move(i * 4.6f - 2.3f, 1.25f, -3)))
            .Add(Block(7.4f, 0.75f, 1.3f, Lamplight).Shining().Move(0, 1.25f, 0))
            .Add(Shape.Extrude([new(-3.1f, 2.6f), new(0, 4.3f), new(3.1f, 2.6f)], 7.2f).Turn(0, 90, 0).Paint(Palette.Plaster))
            .Add(Circle(2, _ => Many(5, i => Block(8, 0.16f, 0.9f, Hex("#b05440").Shade(Any(-0.08f, 0.08f))).Turn(-5, 0, 0)
                .Move(0, 0, 0.4f + i * 0.8f)).Turn(29, 0, 0).Move(0, 4.35f, 0)))
            .Add(Block(0.7f, 1.8f, 0.7f, _colors.Stone, 0.05f).Move(2.2f, 3.3f, 1.1f));

    /// <summary>
    /// Hinged at x = 0: the planks run from 0.01 to 2.19, and the knob sits at the far end.
    /// Centring the mesh would make the door turn about its middle.
    /// </summary>
    [NatureLook("fixture_hut_door")]
    private Shape HutDoor() =>
        Many(5, i => Block(0.42f, 2.1f, 0.1f, Hull.Shade(Any(-0.08f, 0.08f))).Move(0.22f + i * 0.44f, 0.08f, 0))
            .Add(Shape.Ball(0.08f, 0).Paint(Brass).Move(1.95f, 1.1f, -0.1f));

    [NatureLook("fixture_globe")]
    private Shape GlobeStand() =>
        Shape.Lathe(8, (0.42f, 0), (0.36f, 0.14f), (0.08f, 0.26f), (0.08f, 0.7f), (0.3f, 0.82f)).Paint(Brass.Shade(Any(-0.1f, 0)));

    /// <summary>
    /// Land is wherever the sum of two waves over the surface exceeds 0.5. A higher limit leaves
    /// more sea, and larger factors give more and smaller continents.
    /// </summary>
    [NatureLook("fixture_globe_ball")]
    private Shape GlobeBall() =>
        Shape.Ball(0.45f, 2).Paint(Hex("#4890c8"))
            .Paint(_colors.Grass, (center, _) => MathF.Sin(center.X * 9) + MathF.Sin(center.Z * 7 + center.Y * 9) > 0.5f);

    /// <summary>
    /// The glass stands from 1.1 to 1.9, exactly between the brass foot and the funnel; a change of
    /// its height has to move the funnel's profile too.
    /// </summary>
    [NatureLook("fixture_rain_gauge")]
    private Shape RainGauge() =>
        Boulder(0.9f).Add(Shape.Lathe(8, (0.14f, 0), (0.14f, 0.9f), (0.34f, 1), (0.34f, 1.1f)).Paint(Brass))
            .Add(Shape.Cylinder(8, 0.28f, 0.8f).Paint(Hex("#e4eeea")).Move(0, 1.1f, 0)) // An empty glass.
            .Add(Shape.Lathe(8, (0.34f, 1.9f), (0.2f, 2.05f), (0.6f, 2.5f), (0.52f, 2.5f), (0, 2.1f)).Paint(Brass))
            .Add(Cog(0.26f, CompanyRed).Turn(90, 0, 0).Move(0, 0.8f, -0.3f));

    /// <summary>
    /// The red sleeve is chosen by height while the tube is still upright, so it has to be painted
    /// before the turn. Turning by 75 degrees then leaves the tube 15 degrees above the horizontal.
    /// </summary>
    [NatureLook("fixture_telescope")]
    private Shape Telescope() =>
        Spun(Circle(3, _ => Rod(At(0, 0, 0.55f), At(0, 1.25f, 0), 0.045f, Palette.DarkWood)))
            .Add(Shape.Lathe(8, (0.06f, -0.7f), (0.07f, -0.3f), (0.12f, -0.3f), (0.13f, 0.3f), (0.19f, 0.3f), (0.2f, 0.8f)).Paint(Brass)
                .Paint(CompanyRed, (center, _) => MathF.Abs(center.Y) < 0.29f).Turn(75, 0, 0).Move(0, 1.35f, 0));

    /// <summary>Along x.</summary>
    private Shape Railing(float length, float height) =>
        Many((int)(length / 0.45f), i => Block(0.2f, height * Any(0.92f, 1.05f), 0.12f, Palette.Wood.Shade(Any(-0.12f, 0.08f)))
                .Move((i + 0.5f) * 0.45f - length / 2, -0.3f, 0))
            .Add(Many(2, i => Block(length, 0.14f, 0.2f, Palette.DarkWood).Move(0, (height - 0.3f) * (0.25f + 0.5f * i), 0)));

    /// <summary>
    /// Three sides are whole railings of 8. The south side has two of 2.5 centred at 2.75 either
    /// way, which leaves an opening from -1.5 to 1.5. The red lamp posts narrow it to 2.8, the
    /// width of PenGate.
    /// </summary>
    [NatureLook("fixture_pen")]
    private Shape Pen() =>
        Railing(8, 1.4f).Move(0, 0, 4).Add(Many(2, i => Railing(8, 1.4f).Turn(0, 90, 0).Move(i * 8 - 4, 0, 0)))
            .Add(Many(2, i => Railing(2.5f, 1.4f).Move(i * 5.5f - 2.75f, 0, -4)))
            .Add(Many(4, i => Block(0.34f, 1.7f, 0.34f, Palette.DarkWood, 0.05f).Move(i % 2 * 8 - 4, -0.3f, i / 2 * 8 - 4)))
            .Add(Many(2, i => Block(0.4f, 2.1f, 0.4f, CompanyRed, 0.05f).Add(Lamp().Move(0, 2.14f, 0)).Move(i * 3.2f - 1.6f, -0.3f, -4)))
            .Add(Block(0.7f, 0.4f, 1.2f, Palette.PaleWood, 0.05f).Move(3.4f, 0, 2));

    /// <summary>
    /// Seven boards of 0.4 join into one bar from -1.4 to 1.4, which fits between the inner faces
    /// of the pen's red posts. The origin is on the ground in the middle of the gate.
    /// </summary>
    [NatureLook("fixture_pen_gate")]
    private Shape PenGate() =>
        Many(7, i => Rod(At(i * 0.4f - 1.2f, 0, 0), At(i * 0.4f - 1.2f, Any(1.5f, 1.6f), 0), 0.05f, Palette.DarkIron))
            .Add(Many(7, i => Block(0.4f, 0.26f, 0.14f, i % 2 == 0 ? Palette.Gold : Hex("#383840")).Move(i * 0.4f - 1.2f, 0.85f, 0)));

    [NatureLook("fixture_lever")]
    private Shape LeverBase() =>
        Block(0.9f, 0.4f, 0.6f, Palette.DarkIron, 0.06f).Add(Cog(0.34f, Brass).Turn(90, 0, 0).Move(0, 0.4f, -0.18f), Tuft());

    /// <summary>
    /// The foot of the rod is at the origin, so turning the mesh swings the red knob and leaves the
    /// foot in place.
    /// </summary>
    [NatureLook("fixture_lever_handle")]
    private Shape LeverHandle() =>
        Rod(Vector3.Zero, At(0, 1, 0), 0.05f, Palette.DarkIron)
            .Add(Shape.Ball(0.15f, 1).Paint(CompanyRed.Shade(Any(0, 0.1f))).Move(0, 1, 0));

    /// <summary>
    /// SignalFire builds on this bowl as well, so a change of its profile shows there 1.35 times as
    /// large.
    /// </summary>
    [NatureLook("fixture_brazier")]
    private Shape Brazier() =>
        Shape.Lathe(6, (0.45f, -0.1f), (0.24f, 0.3f), (0.2f, 0.9f), (0.55f, 1.25f), (0.45f, 1.25f), (0, 1.05f)).Paint(Palette.DarkIron)
            .Speckle(seed);

    /// <summary>
    /// After scaling, the bowl's rim is at about 1.69, and the five logs start at 1.5, inside it.
    /// The spare logs beside it are stacked by whole-number division: 0 and 1 lie next to each
    /// other, and i / 2 lifts only log 2, by 0.18.
    /// </summary>
    [NatureLook("fixture_signal_fire")]
    private Shape SignalFire() =>
        Brazier().Scale(1.35f).Add(Spun(Circle(5, _ => Rod(At(0, 1.5f, 0.4f), At(0, 2.3f, -0.12f), 0.09f, Palette.DarkWood))))
            .Add(Many(3, i => Rod(At(-0.7f, 0.1f, 0), At(0.6f, 0.1f, 0), 0.11f, Palette.DarkWood).Turn(0, 9 * i, 0)
                .Move(0.1f * i, i / 2 * 0.18f, 1 + i % 2 * 0.26f)), Tuft());

    /// <summary>
    /// Steps of 97 degrees share no divisor with 360, so no two of the 130 leaves point the same
    /// way. The last scale applies to the leaves alone and spreads them sideways over the heap,
    /// which is wider than it is tall.
    /// </summary>
    [NatureLook("fixture_leaf_heap")]
    private Shape LeafHeap() =>
        Shape.Lathe(12, (1.55f, 0), (1.35f, 0.34f), (0.95f, 0.72f), (0.45f, 0.98f), (0, 1.05f)).Paint(Hex("#a04c2c")).Speckle(seed, 0.09f)
            .Add(Studs(130, 1, i => Shape.Leaf((Vector3.Zero, 0), (At(0, 0.05f, 0.16f), 0.22f), (At(0, 0.03f, 0.36f), 0)).Turn(0, i * 97, 0)
                .Paint(Hex(((string[])["#d8682c", "#e8a838", "#b0402c", "#c88034"])[i % 4])), 88).Scale(1.44f, 1, 1.44f));

    /// <summary>
    /// The post is 1.92 from the origin, beyond the 1.55 of the foot of LeafHeap, so the sign can
    /// share the heap's origin and stand beside it.
    /// </summary>
    [NatureLook("fixture_leaf_sign")]
    private Shape LeafSign() =>
        Rod(At(1.5f, -0.2f, -1.2f), At(1.5f, 1.15f, -1.2f), 0.05f, Palette.DarkWood)
            .Add(Block(0.8f, 0.46f, 0.07f, Canvas).Add(Many(3, i => Block(0.55f - i * 0.12f, 0.05f, 0.09f, CompanyRed).Move(0, 0.1f + i * 0.12f, 0)))
                .Turn(0, 35, 0).Move(1.5f, 0.85f, -1.26f));

    /// <summary>With air holes, a label, and more straw than it was packed with.</summary>
    [NatureLook("fixture_packing_case")]
    private Shape PackingCase() =>
        Many(4, i => Block(1.5f, 0.27f, 1.2f, Palette.PaleWood.Shade(Any(-0.1f, 0.06f))).Move(0, i * 0.29f, 0))
            .Add(Many(4, i => Block(0.2f, 1.2f, 0.2f, Palette.DarkWood).Move(i % 2 * 1.4f - 0.7f, 0, i / 2 * 1.1f - 0.55f)))
            .Add(Block(1.66f, 0.12f, 1.36f, Palette.Wood).Add(CaseLabel().Move(0, 0.12f, 0)).Turn(7, 14, 5).Move(0.06f, 1.24f, 0.05f))
            .Add(Block(0.62f, 0.34f, 0.04f, Canvas).Add(Block(0.44f, 0.06f, 0.06f, CompanyRed).Move(0, 0.14f, 0)).Turn(0, 0, -6).Move(0.25f, 0.5f, -0.63f))
            .Add(Many(3, i => Shape.Ball(0.07f, 0).Paint(Palette.DarkIron).Move(i * 0.2f - 0.55f, 0.85f, -0.58f)))
            .Add(Many(26, i => Rod(At(Any(-0.65f, 0.65f), 1.12f, Any(-0.5f, 0.5f)), At(Any(-1.1f, 1.1f), Any(1.05f, 1.4f), Any(-0.95f, 0.95f)), 0.02f, Hex("#e8c860"))))
            .Add(Many(14, i => Rod(At(Any(-1.2f, 1.2f), 0.03f, Any(-1.1f, -0.7f)), At(Any(-1.2f, 1.2f), 0.06f, Any(-1.3f, -0.7f)), 0.02f, Hex("#e8c860"))));

    /// <summary>On the lid, where the camera sees it: without one the case looks like a hutch.</summary>
    private static Shape CaseLabel() =>
        Block(1, 0.02f, 0.72f, Canvas).Add(Many(3, i => Block(0.76f - i * 0.16f, 0.03f, 0.09f, CompanyRed).Move(0, 0, 0.2f - i * 0.2f)));

    /// <summary>The company kept instruments in it. One door is ajar.</summary>
    [NatureLook("fixture_cupboard")]
    private Shape Cupboard() =>
        Block(1.5f, 2.1f, 0.8f, Palette.DarkWood).Move(0, 0.15f, 0.1f)
            .Add(Block(1.7f, 0.14f, 1.05f, Palette.Wood).Move(0, 2.25f, 0.08f), Block(1.7f, 0.18f, 1.05f, Palette.Wood).Move(0, 0, 0.08f))
            .Add(Block(0.68f, 1.9f, 0.08f, Palette.PaleWood).Move(-0.36f, 0.25f, -0.34f))
            .Add(Block(0.68f, 1.9f, 0.08f, Palette.PaleWood).Turn(0, 38, 0).Move(0.47f, 0.25f, -0.53f))
            .Add(Block(0.42f, 0.26f, 0.06f, Canvas).Add(Block(0.3f, 0.06f, 0.08f, CompanyRed).Move(0, 0.1f, 0)).Move(-0.36f, 1.55f, -0.39f))
            .Add(Shape.Ball(0.06f, 0).Paint(Brass).Move(-0.09f, 1.15f, -0.42f))
            .Add(Many(2, i => Shape.Ball(0.09f, 1).Paint(Hex("#ffe9a0")).Move(0.2f + i * 0.24f, 0.95f, -0.32f)));

    /// <summary>Mist, with eyes.</summary>
    [NatureLook("fixture_mist")]
    private Shape Mist() =>
        Many(7, i => Shape.Ball(Any(0.55f, 0.8f), 2).Scale(1.4f, 0.6f, 1.1f).Paint(Hex("#e4ecf2").Shade(Any(-0.05f, 0.03f)))
                .Move(0.95f * MathF.Cos(i * 0.9f), i % 3 * 0.3f + 0.35f, 0.4f * MathF.Sin(i * 0.9f) + 0.4f))
            .Add(Shape.Ball(0.75f, 2).Scale(1.2f, 0.8f, 0.8f).Move(0, 0.75f, -0.3f).Paint(Hex("#f0f5f8")))
            .Add(Many(2, i => Shape.Ball(0.15f, 1).Paint(Hex("#2c3440")).Scale(1, 1.4f, 0.6f).Move(i * 0.56f - 0.28f, 0.95f, -0.86f)));

    /// <summary>
    /// The ball is roughened before it is scaled, so its bumps are stretched along with it. Sinking
    /// it by 0.45 hides the underside and leaves a dome.
    /// </summary>
    [NatureLook("fixture_snow_heap")]
    private Shape SnowHeap() =>
        Shape.Ball(1, 2).Roughen(AnySeed(), 0.08f, 0.8f).Scale(1.5f, 0.85f, 1.4f).Move(0, -0.45f, 0).Paint(Hex("#f0f5fa"))
            .Add(Many(2, i => Patch(0.2f, Hex("#c4d4e4"), 0.02f).Scale(1, 1, 1.5f).Move(i * 0.42f - 0.2f, 1.2f - i * 0.06f, -0.15f)));

    /// <summary>
    /// The handle is a ring of nine rods, each spanning 0.698 radians or 40 degrees, so the ninth
    /// ends where the first began. Its lowest point is 1 - 0.32 = 0.68, just under the cork's top
    /// at 0.72, which makes it look fastened.
    /// </summary>
    [NatureLook("fixture_tide_cork")]
    private Shape TideCork() =>
        Shape.Lathe(10, (0.62f, -0.2f), (0.74f, 0.62f), (0.62f, 0.72f), (0, 0.72f)).Paint(Hex("#c89868")).Speckle(seed, 0.12f)
            .Add(Shape.Band(12, (0.82f, 0), (0.95f, 0.1f), (1.1f, 0)).Paint(Palette.DarkIron))
            .Add(Many(9, i => Rod(At(0.32f * MathF.Cos(i * 0.698f), 1 + 0.32f * MathF.Sin(i * 0.698f), 0),
                At(0.32f * MathF.Cos((i + 1) * 0.698f), 1 + 0.32f * MathF.Sin((i + 1) * 0.698f), 0), 0.05f, Palette.DarkIron)));

    /// <summary>
    /// Three discs shrink from 0.2 to 0.12 on the way up, 0.4 apart, in red, pale and red.
    /// </summary>
    [NatureLook("fixture_lightning_rod")]
    private Shape LightningRod() =>
        Boulder(0.9f).Add(Rod(At(0, 0.2f, 0), At(0, 3.1f, 0), 0.05f, Palette.DarkIron), Shape.Ball(0.14f, 1).Paint(Brass).Move(0, 3.15f, 0))
            .Add(Many(3, i => Shape.Cylinder(9, 0.2f - i * 0.04f, 0.08f).Paint(i % 2 == 0 ? CompanyRed : Canvas).Move(0, 1.5f + i * 0.4f, 0)), Tuft());

    /// <summary>Rings of flagstones, some of which are gone, between eight red spokes.</summary>
    [NatureLook("fixture_arena_floor")]
    private Shape ArenaFloor() =>
        Many(9, ring => Circle(16 + 8 * (ring / 2), i =>
        {
            // The count repeats what Circle was given and must stay equal to it, since the width
            // of a stone follows from it. It grows by 8 every second ring, from 16 to 48, and so
            // always divides by 8, which the spokes rely on. Width is measured 0.6 inside the
            // middle of the ring, where neighbours would collide first. Stones can be missing only
            // from ring 5 on; in ring 8 about 4 of 14 are.
            var (radius, count) = (3 + ring * 1.45f, 16 + 8 * (ring / 2));
            var color = i % (count / 8) == 0 && ring > 1 ? Hex("#b8785c") : Hex(ring == 1 ? "#98907c" : "#c4b8a0");
            return Any(0, 14) < ring - 4 ? new Shape()
                : Block(MathF.Tau * (radius - 0.6f) / count - 0.04f, 0.2f, 1.32f, color.Shade(Any(-0.07f, 0.05f))).Move(0, -0.15f, radius);
        }));

    /// <summary>
    /// Five bands start 0.7 apart, but their height falls from 0.6 to 0.16, so the wall thins out
    /// upwards. Its radius of 19 lies outside the arena floor, which ends near 15.3.
    /// </summary>
    [NatureLook("fixture_force_field")]
    private Shape ForceField() => Many(5, i => Shape.Band(48, (19, i * 0.7f), (19, i * 0.7f + 0.6f - i * 0.11f))).Paint(Color.White);

    /// <summary>
    /// Each line is 0.22 shorter than the one above and moves left by half of that, so all begin at
    /// x = -0.45. The balls are added after this shift and therefore stay in one column; the first
    /// is gold, the others ever darker brass.
    /// </summary>
    [NatureLook("fixture_scoreboard")]
    private Shape Scoreboard() =>
        Many(2, i => Block(0.18f, 2.7f, 0.18f, Palette.DarkWood).Move(i * 2 - 1, 0, 0))
            .Add(Block(2, 1.6f, 0.1f, Hex("#38484c")).Move(0, 0.9f, 0), Block(2.5f, 0.2f, 0.4f, CompanyRed, 0.05f).Move(0, 2.55f, 0))
            .Add(Many(4, i => Block(1.3f - i * 0.22f, 0.12f, 0.14f, Canvas).Move(0.2f - i * 0.11f, 0, 0)
                .Add(Shape.Ball(0.11f, 0).Paint(i == 0 ? Palette.Gold : Brass.Shade(-0.12f * i)).Move(-0.72f, 0.06f, -0.05f))
                .Move(0, 2.15f - i * 0.34f, 0)), Tuft());

    /// <summary>
    /// The patch of 1.5 ends inside the ring, whose inner edge is at 1.75 - 0.12 = 1.63, so a dark
    /// gap sets off the glow.
    /// </summary>
    [NatureLook("fixture_spirit_dais")]
    private Shape SpiritDais() => GlowRing(1.75f, 0.03f, SpiritGlow).Add(Patch(1.5f, Hex("#585080"), 0.03f));
}
