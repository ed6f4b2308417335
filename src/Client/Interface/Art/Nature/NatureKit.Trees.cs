/*
 * Builds the trees, bushes, hedges, log piles and hives as shapes in metres. NatureRecipes finds a
 * look by the ids in its NatureLook attribute and calls it on a new NatureKit, so a look has to
 * stay a non-public instance method that takes no parameters and returns a Shape. Trunk, Broadleaf
 * and Conifer are the parts that several looks share, with sizes and colours handed in. Sizes and
 * angles come from one random sequence, so a call of Any put in between changes what is drawn
 * after it.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using TreeShapes = Murvel.Platform.Meshes.Trees;

namespace Murvel.Client.Interface;

/// <content>Trees, bushes and the living walls of the valleys.</content>
internal sealed partial class NatureKit
{
    private static readonly Color Needles = Hex("#3c7858");

    /// <summary>
    /// The foot is sunk 0.2 m and flares to 1.9 times the radius. At 55% of the height the tube has
    /// only 30% of the sideways lean, which bends it.
    /// </summary>
    private Shape Trunk(Vector3 top, float radius, Color bark) => Shape
        .Tube(6, (At(0, -0.2f, 0), radius * 1.9f), (At(0, 0.3f, 0), radius * 1.15f), (top * At(0.3f, 0.55f, 0.3f), radius * 0.9f),
            (top, radius * 0.6f))
        .Paint(bark).Speckle(seed, 0.07f).Ground(0.2f);

    private Shape Broadleaf(float height, float width, Color leaves, Color bark)
    {
        var fork = At(Any(-0.2f, 0.2f), height * 0.55f, Any(-0.2f, 0.2f));
        var boughs = Spun(Circle(4, _ =>
        {
            var end = At(0, height * Any(0.04f, 0.12f), width * 0.27f);
            return Rod(At(0, -height * 0.12f, 0), end, width * 0.025f, bark)
                .Add(Leaves(width * Any(0.23f, 0.28f), leaves.Shade(-0.06f)).Move(end));
        }));
        // Boughs are made around the origin and moved to the fork as one. The crown's middle lies
        // at 0.55 + 0.25 = 0.8 of the height: at 4.6 m, the fork is at 2.53 and the crown at 3.68.
        return Trunk(fork, width * 0.07f, bark).Add(boughs.Move(fork))
            .Add(Leaves(width * 0.31f, leaves.Shade(0.04f)).Move(fork + At(0, height * 0.25f, 0)));
    }

    private Shape Conifer(float height, float width, Color needles, bool snowy = false)
    {
        const int tiers = 4;
        return Trunk(At(0, height * 0.4f, 0), width * 0.06f, Palette.Bark).Add(Many(tiers, i =>
        {
            // Without the cast, part would be 0 for all tiers. It runs 0, 0.25, 0.5, 0.75, so
            // tiers sit 0.175 of the height apart; as each is at least 0.3 of it tall, they
            // overlap.
            var (part, tall) = (i / (float)tiers, height * (0.36f - 0.02f * i));
            var radius = width / 2 * (1 - part * 0.8f) * Any(0.94f, 1.06f);
            var tier = TreeShapes.Tier(radius, tall, 7).Paint(needles.Shade(part * 0.22f - 0.12f)).Speckle(seed + i, 0.05f);
            // The result of Add is dropped, so the snow relies on Add changing the tier itself. At
            // 0.76 of the radius it leaves a rim of needles, and its top reaches 0.3 + 0.74 = 1.04
            // of the tier.
            if (snowy)
                tier.Add(TreeShapes.Tier(radius * 0.76f, tall * 0.74f, 7).Paint(Snow).Speckle(seed, 0.03f).Move(0, tall * 0.3f, 0));
            return Spun(tier).Move(0, height * (0.18f + part * 0.7f), 0);
        }));
    }

    [NatureLook("tree_1")]
    private Shape Birch()
    {
        var top = At(Any(-0.25f, 0.25f), Any(3.1f, 3.6f), Any(-0.25f, 0.25f));
        // Height grows evenly with i, the lean with its square, so the trunk starts upright and
        // curves further up. The painter rolls on each call, and about 16 in 100 give a grey mark.
        var trunk = Shape.Tube(6,
            [.. Enumerable.Range(0, 9).Select(i => (top * At(i * i / 64f, i / 8f, i * i / 64f), i == 0 ? 0.28f : 0.19f - i * 0.011f))])
            .Paint((_, _, _) => Any(0, 1) < 0.16f ? Hex("#a69d90") : Palette.BirchBark).Ground(0.12f);
        var leaves = Hex(seed % 3 == 2 ? "#b4cc50" : "#6cb850");
        // Clumps 0 to 3 wind around the trunk; the last sits on the axis at 1.12 of its height. As
        // heights are set here already, the closing Move adds only the sideways lean.
        return trunk.Add(Spun(Many(5, i => Leaves(0.92f - i * 0.06f, leaves.Shade(i * 0.025f - 0.05f)).Scale(1, 1.1f, 1)
            .Move(0, top.Y * (0.66f + i * 0.115f), i == 4 ? 0 : 0.56f - i * 0.05f).Turn(0, i * 137.5f, 0))).Move(top with { Y = 0 }));
    }

    [NatureLook("tree_2_green")]
    private Shape Oak() => Broadleaf(Any(4.1f, 4.6f), 3.3f, Hex("#549038"), Palette.Bark);

    [NatureLook("tree_2_red")]
    private Shape CopperBeech() => Broadleaf(Any(4.2f, 4.7f), 3.2f, Hex("#c4483c"), Hex("#6c4c44"));

    /// <summary>
    /// The remainder is an index, so the seed must not be negative. SeasonalLook passes seeds below
    /// its number of variants, and it takes three to get all these colours.
    /// </summary>
    [NatureLook("tree_3")]
    private Shape Larch() => Conifer(Any(4.6f, 5.2f), 3, Hex(((string[])["#e89428", "#cc502c", "#e8c040"])[seed % 3]));

    [NatureLook("prop_frost_pine")]
    private Shape FrostPine() => Conifer(Any(4.4f, 5.2f), 3.1f, Hex("#3c7470"), snowy: true);

    [NatureLook("prop_old_oak")]
    private Shape OldOak() => Broadleaf(5.8f, 5.6f, season == Season.Thaw ? Hex("#f0b4c4") : _colors.Leaf.Shade(-0.1f), Hex("#6c5038"))
        .Add(Circle(6, _ =>
            Shape.Tube(5, (At(0, 0.8f, 0.2f), 0.36f), (At(Any(-0.2f, 0.2f), 0.2f, 1), 0.26f), (At(Any(-0.4f, 0.4f), -0.05f, 2), 0.08f)))
            .Paint(Hex("#6c5038")).Speckle(seed))
        .Add(Circle(3, _ => Boulder(0.8f).Move(0.7f, 0, 1.5f)));

    [NatureLook("prop_willow")]
    private Shape Willow()
    {
        var leaves = Hex("#94b858");
        return Trunk(At(0.3f, 3, 0), 0.36f, Hex("#74604c")).Add(Leaves(1.5f, leaves).Scale(1.15f, 0.7f, 1.15f).Move(0.3f, 3.6f, 0))
            .Add(Circle(11, _ => Leaves(0.5f, leaves).Scale(1, Any(2.2f, 3), 0.8f).Turn(-10, 0, 0).Move(0, Any(2.1f, 2.5f), 1.6f))
                .Move(0.3f, 0, 0));
    }

    [NatureLook("prop_dead_tree")]
    private Shape DeadTree() => Trunk(At(0.2f, 2.8f, 0.1f), 0.24f, Hex("#84746c")).Add(Many(6, i =>
        Shape.Tube(4, (At(0, 0, 0), 0.11f), (At(0, 0.35f, 0.65f - i * 0.05f), 0.07f), (At(0.15f, 1.1f, 0.95f - i * 0.1f), 0))
            .Paint(Hex("#8d7f74"))
            .Turn(0, i * 137 + Any(0, 30), 0).Move(0.03f * i, 1.2f + i * 0.3f, 0)));

    /// <summary>
    /// Bark goes on first, then pale wood over the nearly level faces only. The core is 0.31 high
    /// against 0.3, so it shows above the cut.
    /// </summary>
    [NatureLook("stump")]
    private Shape Stump() => Shape.Lathe(7, (0.42f, -0.1f), (0.29f, 0.14f), (0.26f, 0.3f)).Paint(Palette.Bark).Speckle(seed)
        .Paint(Palette.PaleWood, (_, normal) => normal.Y > 0.9f).Add(Shape.Cylinder(6, 0.12f, 0.31f).Paint(Palette.Wood))
        .Add(Strew(5, 0.8f, _ => Block(0.16f, 0.03f, 0.07f, Palette.PaleWood)));

    [NatureLook("wall_hedge")]
    private Shape Hedge()
    {
        var leaves = Hex("#4c8c48");
        var blossom = Hex(seed % 2 == 0 ? "#fff4e4" : "#f4b8cc");
        return Bush(4.3f, leaves).Add(Studs(20, 1.72f, _ => Shape.Ball(0.09f, 0).Paint(blossom)).Move(0, 1.15f, 0)).Scale(1, 0.72f, 1);
    }

    /// <summary>
    /// The tree is moved off the middle before Spun turns it, so the random angle also picks the
    /// side on which it stands.
    /// </summary>
    [NatureLook("wall_hedge_big")]
    private Shape BigHedge() => Spun(Circle(6, _ => Leaves(Any(1.6f, 2), Hex("#488448")).Scale(1, 0.85f, 1).Move(0, 0.6f, Any(2.5f, 2.9f))))
        .Add(Leaves(2.4f, Hex("#407c48")).Move(0, 0.8f, 0))
        .Add(Spun((seed % 3 == 0 ? Broadleaf(5.6f, 4.6f, Hex("#5c9c44"), Palette.Bark) : Conifer(Any(5.4f, 6.6f), 3.8f, Needles))
            .Move(0, 0, 1.2f)));

    [NatureLook("wall_thicket")]
    private Shape Thicket() =>
        Bush(4.2f, Hex("#386c3c")).Scale(1, 0.62f, 1).Add(Spun(Conifer(Any(3.6f, 4.6f), 2.7f, Hex("#2c6448")).Move(0, 0, 0.5f)));

    [NatureLook("wall_thicket_big")]
    private Shape BigThicket() =>
        Spun(Circle(6, _ => Leaves(Any(1.6f, 2), Hex("#346838")).Scale(1, 0.8f, 1).Move(0, 0.6f, Any(2.4f, 2.9f))))
        .Add(Spun(Circle(3, _ => Conifer(Any(5, 6.8f), 3.9f, Hex("#2c6448")).Move(0, 0, 1.7f))));

    /// <summary>
    /// Canes and thorns are painted before the leaves are added, which keeps the leaves green. The
    /// eight canes meet over the middle at 1.85 m.
    /// </summary>
    [NatureLook("bush_cage_1", "bush_cage_2")]
    private Shape BrambleCage()
    {
        var (cane, bloom) = id == "bush_cage_1" ? (Hex("#7c5c38"), Hex("#f8e078")) : (Hex("#5c3848"), Hex("#e878c0"));
        return Circle(8, _ => Shape.Tube(5, (At(0, -0.1f, 0.95f), 0.11f), (At(0.15f, 0.7f, 1.05f), 0.09f), (At(0.25f, 1.4f, 0.65f), 0.07f),
            (At(0, 1.85f, 0), 0.04f))
                .Add(Many(3, i =>
                    Shape.Cone(3, 0.06f, 0.24f).Turn(80, Any(-60, 60), 0).Move(0.08f * i, 0.35f + i * 0.4f, 1.03f - i * i * 0.06f)))
                .Paint(cane.Shade(Any(-0.1f, 0.1f))).Add(Leaves(0.3f, Hex("#588c40")).Move(0, 0.1f, 1)))
            .Add(Leaves(0.42f, Hex("#588c40")).Move(0, 1.8f, 0), Shape.Ball(0.14f).Paint(bloom).Shining().Move(0, 0.5f, 0))
            .Add(Rosette(6, 0.6f, 0.3f, Hex("#6ca848")), Rosette(7, 0.55f, 0.3f, bloom).Move(0, 0.35f, 0));
    }

    [NatureLook("wood_wall_small", "wood_wall_big")]
    private Shape FallenTimber()
    {
        var (length, width) = id == "wood_wall_big" ? (5f, 0.85f) : (3.1f, 0.6f);
        return Many(6, i =>
            {
                // Logs 0 to 2 lie at the bottom, 3 and 4 on them, 5 on top. In log spacings their
                // places across are -1, 0, 1, then -0.5, 0.5, then 0, so an upper log rests over a
                // gap. Multiplying the tilt by the row keeps the bottom level.
                var row = i < 3 ? 0 : i < 5 ? 1 : 2;
                return Log(length * Any(0.82f, 1), width * Any(0.85f, 1.05f)).Turn(Any(-4, 4) * row, 90 + Any(-7, 7), 0)
                    .Move(Any(-0.2f, 0.2f), row * width * 0.78f, (i - row * 2.5f - 1 + (row == 1 ? 0 : row == 2 ? 1 : 0)) * width * 0.92f);
            })
            .Add(Many(3, i => Rod(At(i - 1, width, 0), At(i * 1.3f - 1.2f, width * 3.4f, Any(-0.8f, 0.8f)), 0.06f, Palette.Bark)))
            .Add(Leaves(0.5f, Hex("#6c9c44")).Move(length * 0.4f, 0.3f, -width));
    }

    /// <summary>
    /// The stripes are half a metre high, measured before Scale: a face at 0.4 gives 0 and is dark,
    /// one at 0.7 gives 1 and is light.
    /// </summary>
    [NatureLook("hive_3_wall")]
    private Shape Hive() => Many(5, i => Shape
        .Lathe(7, (0.6f, -0.1f), (0.85f, 0.4f), (0.72f, 0.55f), (0.88f, 0.9f), (0.68f, 1.1f), (0.74f, 1.45f), (0.48f, 1.65f),
            (0.44f, 1.95f), (0, 2.2f))
        .Paint((center, _, _) => Hex((int)(center.Y * 2) % 2 == 0 ? "#d8a038" : "#f0c860")).Speckle(i)
        .Add(Circle(3, n => Shape.Cylinder(6, 0.17f, 0.1f).Turn(90, 0, 0).Move(0, 0.45f + n * 0.4f, 0.74f - n * 0.04f))
            .Paint(Hex("#583820")))
        .Scale(Any(0.8f, 1.15f)).Move(i * 0.8f - 1.6f, 0, i % 2 * 0.7f - 0.35f));
}
