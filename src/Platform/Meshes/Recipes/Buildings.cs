/*
 * Puts huts and tents together from simple shapes, painting each piece before it joins the whole.
 * Both are modelled with their front towards -z and turned by 180 degrees at the very end, so
 * every offset before that is mirrored in x and z in the finished mesh. Order matters: speckling
 * and grounding reach only what has been added by then. Calls whose result is dropped count on a
 * shape being changed in place.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>Houses. Sizes are in metres.</summary>
public static class Buildings
{
    /// <summary>A timber hut with a thatched roof. Its door looks along z.</summary>
    [Recipe("mesh/hut")]
    public static Mesh Hut(int seed = 0, float width = 4.4f, float depth = 3.8f, Color? roof = null)
    {
        // The walls stand at 0.3, sunk a little into the base of 0.35, so whatever rests on them
        // starts at 0.3 + wall = 2.4. Posts, beams, gable and roof repeat that 0.3 and must move
        // with it.
        const float wall = 2.1f;
        var (x, z) = (width / 2, depth / 2);
        var hut = Shape.Box(width + 0.3f, 0.35f, depth + 0.3f, 0.08f).Paint(Palette.Stone.Shade(-0.1f));
        hut.Add(Shape.Box(width - 0.16f, wall, depth - 0.16f).Move(0, 0.3f, 0).Paint(Palette.Plaster));
        hut.Add(Gable(width - 0.16f, width * 0.52f, depth - 0.2f).Move(0, 0.3f + wall, 0).Paint(Palette.Plaster.Shade(-0.03f)));

        var timber = new Shape();
        // The same sign serves as left and right for some timbers and as front and back for
        // others.
        foreach (var side in (float[])[-1, 1])
        {
            foreach (var front in (float[])[-1, 1])
                timber.Add(Shape.Box(0.24f, wall + 0.05f, 0.24f, 0.03f).Move(side * (x - 0.06f), 0.3f, front * (z - 0.06f)));
            timber.Add(Shape.Box(width + 0.25f, 0.2f, 0.2f, 0.02f).Move(0, 0.2f + wall, side * (z - 0.04f)));
            timber.Add(Shape.Box(0.2f, 0.2f, depth + 0.25f, 0.02f).Move(side * (x - 0.04f), 0.2f + wall, 0));
            timber.Add(Shape.Box(0.16f, width * 0.48f, 0.16f, 0.02f).Move(0, 0.3f + wall, side * (z - 0.1f)));
            // Braces on the front wall only, leaning opposite ways. Each is turned about its own
            // foot before it is moved into place.
            timber.Add(Shape.Box(0.15f, 1.55f, 0.15f, 0.02f).Turn(0, 0, side * 38).Move(side * x * 0.93f, 0.95f, -z + 0.06f));
        }
        hut.Add(timber.Paint(Palette.DarkWood));
        hut.Add(Door().Move(-width * 0.13f, 0.3f, -z + 0.02f));
        // The side windows are turned so that their fronts, made to face -z, look outwards.
        hut.Add(Window().Move(width * 0.27f, 1.25f, -z + 0.02f), Window().Turn(0, 90, 0).Move(-x + 0.02f, 1.25f, 0), Window().Turn(0, -90, 0)
            .Move(x - 0.02f, 1.25f, 0));
        // The chimney starts at 1.9 and is 2.9 tall, so its top is at 4.8 and the faces above 4.7
        // become its dark rim.
        hut.Add(Shape.Box(0.62f, 2.9f, 0.62f, 0.06f).Taper(0.82f).Move(x * 0.52f, 1.9f, z * 0.4f).Paint(Palette.Stone)
            .Paint(Palette.DarkStone, (center, _) => center.Y > 4.7f));
        // Done before the roof joins, which has its own speckles and is to stay free of these.
        hut.Speckle(seed, 0.05f).Ground(0.22f, 2);
        return hut.Add(Roof(seed, width, depth, wall + 0.3f, roof ?? Palette.Straw)).Turn(0, 180, 0).ToMesh();
    }

    /// <summary>A tent of cloth over poles, open along z.</summary>
    [Recipe("mesh/tent")]
    public static Mesh Tent(int seed = 0, float width = 2.6f, float depth = 3, Color? cloth = null)
    {
        var color = cloth ?? Color.Parse("#c96a45");
        var (half, tall) = (width / 2, width * 0.72f);
        // One clockwise, dented outline: up and down the outside, then back along the inside,
        // which leaves a bent sheet of cloth instead of a solid wedge.
        Vector2[] outline = [new(-half, 0), new(-0.05f, tall), new(0.05f, tall), new(half, 0), new(half * 0.9f, 0), new(0, tall * 0.9f), new(-half * 0.9f, 0)];
        var tent = Shape.Extrude(outline, depth).Paint(color)
            .Paint((center, _, old) => MathF.Abs(center.Z) > depth * 0.49f ? Palette.Plaster : old);
        // The closed back. It sits at +z here and ends up at -z after the turn, leaving the side
        // along z open.
        tent.Add(Shape.Extrude([new(-half * 0.9f, 0), new(0, tall * 0.9f), new(half * 0.9f, 0)], 0.04f).Move(0, 0, depth * 0.45f).Paint(color.Shade(-0.2f)));
        foreach (var end in (float[])[-1, 1])
            tent.Add(Shape.Cylinder(6, 0.05f, tall * 1.12f).Move(0, 0, end * depth * 0.5f).Paint(Palette.DarkWood));
        return tent.Speckle(seed, 0.04f).Ground(0.15f).Turn(0, 180, 0).ToMesh();
    }

    /// <summary>
    /// A clockwise triangle with its foot at y = 0, centred in x.
    /// </summary>
    private static Shape Gable(float width, float height, float depth) =>
        Shape.Extrude([new(-width / 2, 0), new(0, height), new(width / 2, 0)], depth);

    private static Shape Door()
    {
        var door = Shape.Box(1.15f, 1.85f, 0.16f, 0.03f).Paint(Palette.DarkWood.Shade(-0.1f));
        // Boards 0.22 wide stand 0.23 apart, so that 0.01 of the dark door shows between them;
        // every other one is lighter.
        for (var i = 0; i < 4; i++)
            door.Add(Shape.Box(0.22f, 1.7f, 0.06f, 0.01f).Move(-0.345f + i * 0.23f, 0, -0.08f).Paint(Palette.Wood.Shade(i % 2 * 0.07f)));
        return door.Add(Shape.Ball(0.055f, 0).Move(0.32f, 0.85f, -0.15f).Paint(Palette.Gold));
    }

    /// <summary>
    /// Each layer reaches a bit further to -z, the frame to 0.07, the pane to 0.09 and the bars to
    /// 0.105, so no two faces share a plane.
    /// </summary>
    private static Shape Window() => Shape.Box(0.85f, 0.8f, 0.14f, 0.03f).Paint(Palette.DarkWood)
        .Add(Shape.Box(0.62f, 0.56f, 0.04f).Move(0, 0.12f, -0.07f).Paint(Color.Parse("#ffcf7a")).Shining())
        .Add(Shape.Box(0.06f, 0.58f, 0.05f).Move(0, 0.11f, -0.08f).Paint(Palette.DarkWood), Shape.Box(0.64f, 0.06f, 0.05f).Move(0, 0.37f, -0.08f)
        .Paint(Palette.DarkWood));

    /// <summary>Two thick slopes in layers, with a ridge on top.</summary>
    private static Shape Roof(int seed, float width, float depth, float eaves, Color color)
    {
        // The rise of 1.04 for each unit of half the width goes with the hut's gable of 0.52 times
        // its width. Together with the drop of 0.5 below, the roof's tip stays 0.07 above the
        // gable's at any width.
        var (half, rise, deep) = (width / 2 + 0.55f, (width / 2 + 0.55f) * 1.04f, depth + 1);
        var roof = new Shape();
        const int layers = 4;
        for (var i = 0; i < layers; i++)
        {
            // Each layer runs 0.18 of its length under or over the next: the first ends at 0.295,
            // the second begins at 0.25. The last ends at 1.045, past the middle, so that it meets
            // its mirror image without a gap.
            var (low, high) = (i / (float)layers, (i + 1.18f) / layers);
            var thick = 0.2f;
            Vector2[] slope =
            [
                new(-half * (1 - low), rise * low), new(-half * (1 - high), rise * high),
                new(-half * (1 - high) - thick * 0.2f, rise * high + thick * 0.35f), new(-half * (1 - low) - thick * 0.65f, rise * low + thick * 0.75f),
            ];
            // The points above run counterclockwise, while the other outlines here are given
            // clockwise.
            Array.Reverse(slope);
            roof.Add(Shape.Extrude(slope, deep - i * 0.12f).Paint(color.Shade(-0.14f + i * 0.07f)));
        }
        // Only the left slope was built. The ridge is added after this, so it is neither doubled
        // nor roughened.
        roof.Mirrored().Roughen(seed, 0.05f, 0.7f).Speckle(seed, 0.06f);
        roof.Add(Shape.Box(0.42f, 0.22f, deep + 0.1f, 0.07f).Move(0, rise - 0.02f, 0).Paint(color.Shade(-0.3f)));
        return roof.Move(0, eaves - 0.5f, 0);
    }
}
