/*
 * Rocks, ores and rock walls are built here as Shapes, chosen by the ids in the NatureLook
 * attributes. Strata stacks the layers, Cliff calls it with the local stone colours, and the crags
 * and the mesa combine cliffs of several sizes, with Scrub growing on top of the crags. Methods
 * that serve several ids switch on id, while seed, season and _colors vary the result. Paint calls
 * with a condition recolour what is already there, so they follow the base colour.
 */
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <content>Stones and ores, and the walls that are made of rock.</content>
internal sealed partial class NatureKit
{
    /// <summary>
    /// Loose stones and the stone pile share this colour, so a pile looks made of the stones lying
    /// about.
    /// </summary>
    private static readonly Color Flint = Hex("#b8bcc4");

    /// <summary>A chimney that hot water has built, with a yellow crust.</summary>
    [NatureLook("prop_vent")]
    private Shape Vent() => Shape.Lathe(10, (1.5f, -0.05f), (1.1f, 0.16f), (0.7f, 0.5f), (0.42f, 0.56f), (0.3f, 0.3f), (0, 0.3f)).Roughen(seed, 0.07f)
        .Paint(Hex("#a89488")).Paint(Hex("#ecd078"), (center, _) => center.Y > 0.42f)
        .Paint(Hex("#382c30"), (center, _) => center.X * center.X + center.Z * center.Z < 0.12f).Speckle(seed, 0.05f)
        .Add(Strew(6, 1.5f, _ => Pebble(0.22f, Hex("#c8b498"))));

    [NatureLook("stone_1")]
    private Shape LooseStones() => Stone(0.62f, Flint).Add(Spun(Circle(2, _ => Stone(0.34f, Flint).Move(0.15f, 0, 0.42f))));

    [NatureLook("primary_stone_pile")]
    private Shape StonePile() =>
        Circle(5, _ => Stone(Any(0.46f, 0.58f), Flint).Move(0, 0, 0.42f)).Add(Stone(0.6f, Flint.Shade(0.08f)).Move(0, 0.26f, 0));

    [NatureLook("rubble")]
    private Shape Rubble() => Strew(7, 0.5f, i => Pebble(0.17f - i * 0.015f, Palette.Stone));

    /// <summary>A metre across: its template scales it, and lays smaller copies around it.</summary>
    [NatureLook("stone_1_big", "stone_2", "stone_2_big", "stone_3", "stone_3_big", "abrasive_2_big")]
    private Shape Quarry() => id switch
    {
        "stone_1_big" => Stone(1, Hex("#a8acb4")),
        "abrasive_2_big" => Strata(0.5f, 0.8f, 4, Hex("#e0b478"), Hex("#f0d4a0")),
        "stone_2" or "stone_2_big" => Stone(1, Hex("#d8ccb0")).Add(Studs(4, 0.4f, _ => Pebble(0.2f, Hex("#f4ecd8"))).Move(0, 0.26f, 0)),
        _ => Strew(6, 0.36f, i =>
            Shape.Cylinder(6, 0.2f, 0.9f - i * 0.11f).Paint(Hex("#505468")).Paint(Hex("#787c94"), (_, normal) => normal.Y > 0.9f)).Ground(),
    };

    /// <inheritdoc cref="Quarry"/>
    [NatureLook("ore_2", "ore_3", "ore_3_big", "chromite_3_big", "carbide_4", "silicon_4")]
    private Shape Ore()
    {
        // The last arm serves both ore_3 and ore_3_big. The number is the base length of the
        // crystals, which varies below by a quarter down and 15 percent up: 0.5 gives 0.375 to
        // 0.575.
        var (rock, ore, length) = id switch
        {
            "ore_2" => ("#7c6c64", "#f08c40", 0.26f),
            "chromite_3_big" => ("#484858", "#58e0a0", 0.4f),
            "carbide_4" => ("#747c90", "#38344c", 0.5f),
            "silicon_4" => ("#6c7490", "#a888f8", 0.52f),
            _ => ("#64585c", "#a8cce8", 0.32f),
        };
        // Ids ending in 4, here carbide and silicon, get a snowy top; for the others null is
        // passed as the cap.
        return Stone(0.95f, Hex(rock), id.EndsWith('4') ? Snow : null)
            .Add(Studs(7, 0.36f, _ => Crystal(length * Any(0.75f, 1.15f), 0.2f, Hex(ore)), 72).Move(0, 0.24f, 0));
    }

    /// <summary>Layers of rock on each other, each a little narrower than the one below.</summary>
    private Shape Strata(float radius, float height, int layers, Color dark, Color light, Color? cap = null, int sides = 7,
        float narrowing = 0.4f)
    {
        // Drawn once for the stack, so all layers sample the same region of noise and their bulges
        // line up. A draw for each layer would break the outline at every seam.
        var rough = AnySeed();
        return Spun(Many(layers, i =>
        {
            // Before the random factor, radius 1.9 with three layers and a narrowing of 0.4 gives
            // 1.9, 1.65 and 1.39. The multiplication by a float comes first in each term, so
            // dividing by the whole number of layers does not cut off the fraction.
            var (wide, low, high) = (radius * (1 - narrowing * i / layers) * Any(0.95f, 1.04f), height * i / layers,
                height * (i + 1) / layers);
            // Odd layers are lighter, and the whole stack brightens upward: four layers give 0,
            // 0.7, 0.2 and 0.9. The sum stays below 1 for any number of layers.
            var color = Color.Lerp(dark, light, i % 2 * 0.6f + 0.4f * i / layers);
            // The lowest layer goes down by 0.3 of the full height, so no gap shows on uneven
            // ground. Noise shifts points sideways only, which keeps the layers meeting at their
            // heights, and it is measured against the radius, so small and large cliffs are
            // equally rugged. The cap covers upward faces of every layer, ledges included; without
            // a cap they keep the layer's colour.
            return Shape.Lathe(sides, (wide, i == 0 ? -0.3f * height : low), (wide * 0.99f, float.Lerp(low, high, 0.8f)),
                (wide * 0.93f, high))
                .Map(point => point + At(Noise.At(point / radius * 1.7f + At(rough, 0, 0)), 0,
                    Noise.At(point / radius * 1.7f + At(0, 9, rough))) * radius * 0.2f)
                .Paint((_, normal, _) => normal.Y > 0.6f && cap is { } top ? top : color).Speckle(rough + i, 0.045f);
        }));
    }

    private Shape Cliff(float radius, float height, int layers, int sides = 7, float narrowing = 0.4f) =>
        Strata(radius, height, layers, _colors.Stone.Shade(-0.16f), _colors.Stone.Shade(0.1f), _colors.Cap, sides, narrowing);

    [NatureLook("prop_boulder", "prop_snow_boulder")]
    private Shape FieldBoulder() =>
        Stone(2.7f, _colors.Stone.Shade(-0.18f), _colors.Cap, 0.36f).Add(Spun(Circle(2, _ => Boulder(0.9f).Move(0.4f, 0, 1.2f))));

    [NatureLook("wall_crag", "wall_frost")]
    private Shape Crag()
    {
        // Kept in a variable because the scrub must be lifted to exactly the top of the cliff.
        var height = Any(2, 2.8f);
        // The boulders stand 1.6 from the middle, within the cliff's radius of 1.9, so they grow
        // out of its foot instead of standing apart.
        return Cliff(1.9f, height, 3).Add(Spun(Circle(3, _ => Boulder(Any(1.1f, 1.7f)).Move(0, 0, 1.6f))), Scrub(3, 1).Move(0, height, 0));
    }

    /// <summary>What grows on top of a crag, unless snow lies there.</summary>
    private Shape Scrub(int count, float radius) => Strew(season == Season.Frost ? 0 : count, radius, i => (i % 3) switch
    {
        0 => Rosette(6, 0.7f, 0.22f, Hex("#b45830")),
        1 => Tuft(0.55f),
        _ => Pebble(0.5f, _colors.Stone),
    });

    [NatureLook("wall_crag_big", "wall_frost_big")]
    private Shape BigCrag()
    {
        var height = Any(3, 4);
        // In frost the tree is a snowy conifer. Elsewhere remainder 1 gives a plain conifer and
        // the rest a bush, but the next statement leaves the top bare for remainder 0, so a bush
        // is seen only for remainder 2.
        var tree = season == Season.Frost ? Conifer(3, 2.2f, Hex("#3c7470"), snowy: true)
            : seed % 3 == 1 ? Conifer(2.8f, 2, Needles) : Bush(1.8f, _colors.Leaf);
        // The top layer is about 2.5 in radius before its random factor, which leaves room for
        // scrub strewn over 2.1. A stronger narrowing or a smaller cliff needs a smaller value
        // there.
        return Cliff(3.6f, height, 4, 9).Add(Spun(Circle(4, _ => Cliff(Any(1.3f, 1.7f), Any(1.2f, 2.4f), 2).Move(0, 0, 3))))
            .Add(seed % 3 == 0 ? new Shape() : Spun(tree.Move(0, height, 0.8f)), Scrub(7, 2.1f).Move(0, height, 0));
    }

    /// <summary>A metre wide and high; the layout stretches it.</summary>
    [NatureLook("wall_mesa")]
    private Shape Mesa() => Cliff(0.46f, 0.45f, 4, 18, 0.2f)
        .Add(Strew(7, 0.3f, i => Cliff(0.17f - i * 0.015f, Any(0.12f, 0.3f), 2).Move(0, 0.45f, 0)));

    /// <summary>
    /// The dark colour needs both an upward face and a centre above 1.2. The second limit spares
    /// the bulge at 1.15, while the top, at 1.45 or more, is always above it.
    /// </summary>
    [NatureLook("wall_cave")]
    private Shape CaveWall() =>
        Shape.Lathe(6, (1.5f, -0.1f), (1.3f, 0.6f), (1.36f, 1.15f), (1.05f, Any(1.45f, 1.8f))).Roughen(AnySeed(), 0.16f, 0.9f)
        .Turn(0, Any(0, 60), 0).Paint(_colors.Stone).Speckle(seed, 0.08f)
            .Paint(Hex("#484050"), (center, normal) => normal.Y > 0.8f && center.Y > 1.2f);

    /// <summary>
    /// Each column is 0.42 lower than the last, from 3.3 down to 1.62. Shining is called inside Add
    /// and so reaches the crystals only.
    /// </summary>
    [NatureLook("wall_spirit")]
    private Shape SpiritWall() =>
        Strew(5, 1.7f, i => Shape.Lathe(5, (1.2f - i * 0.08f, -0.2f), (0.95f - i * 0.08f, 2.9f - i * 0.42f), (0.4f, 3.3f - i * 0.42f))
            .Paint(Hex("#8078a8")).Speckle(i, 0.08f)).Ground(0.3f)
        .Add(Spun(Studs(3, 0, _ => Crystal(Any(0.8f, 1.3f), 0.36f, Hex("#a080f0")), 30).Shining().Move(0, 0.9f, 1.6f)));

    /// <summary>
    /// Rows hold three, two and three blocks. The middle row is shifted by half a block, to -0.79
    /// and 0.79, so joints do not line up. Blocks are 0.62 high but rows only 0.6 apart, which
    /// closes the seams. For even seeds the top row is squeezed to a third of its length and the
    /// wall looks broken. Moss tints upward faces where the noise exceeds 0.1.
    /// </summary>
    [NatureLook("wall_arena")]
    private Shape ArenaWall() =>
        Many(3, row => Many(3 - row % 2, i => Block(1.55f, 0.62f, 2.2f - row * 0.3f, Hex("#c0b49c").Shade(Any(-0.12f, 0.06f)), 0.1f)
            .Move((i - 1 + row % 2 * 0.5f) * 1.58f, row * 0.6f, 0)).Scale(row == 2 && seed % 2 == 0 ? 0.33f : 1, 1, 1))
        .Paint((center, normal, old) => normal.Y > 0.9f && Noise.At(center * 0.4f + At(seed, 0, 0.3f)) > 0.1f
            ? Color.Lerp(old, Palette.Moss, 0.4f) : old);

    /// <summary>
    /// The glowing bands narrow from 0.86 to 0.77 as they climb, but stay wider than the tapering
    /// stone, so they stand out on both sides. The last Move sinks stone and bands together by 0.1.
    /// </summary>
    [NatureLook("prop_standing_stone")]
    private Shape StandingStone() => Shape.Box(0.85f, Any(2.2f, 2.8f), 1.3f, 0.2f).Taper(0.7f).Roughen(AnySeed(), 0.08f, 0.8f)
        .Paint(_colors.Stone).Speckle(seed).Ground()
        .Paint(_colors.Cap, (_, normal) => normal.Y > 0.5f)
        .Add(Many(3, i => Block(0.86f - i * 0.045f, 0.1f, 0.5f - i % 2 * 0.26f, Hex("#78d8d0")).Move(0, 1 + i * 0.28f, 0)).Shining())
            .Move(0, -0.1f, 0);

    [NatureLook("prop_ice_spire", "prop_crystal", "prop_glow_crystal")]
    private Shape Spire()
    {
        var (color, height) = id switch
        {
            "prop_ice_spire" => (Ice, 3.2f),
            "prop_crystal" => (Hex("#c090e8"), 2),
            _ => (Hex("#48b0e8"), 1.7f),
        };
        // The side crystals are 0.35 to 0.6 of the main height, so 1.12 to 1.92 beside a spire of
        // 3.2. Tilting comes before the move outward, so each leans from its own foot.
        var spire = Crystal(height, 0.8f, color)
            .Add(Circle(5, _ => Crystal(height * Any(0.35f, 0.6f), 0.5f, color).Turn(Any(16, 32), 0, 0).Move(0, -0.1f, 0.35f)));
        // Boulders are added after Shining, so even the glowing crystal has dull stones at its
        // foot.
        return (id == "prop_glow_crystal" ? spire.Shining() : spire).Add(Circle(4, _ => Boulder(0.55f).Move(0.3f, 0, 0.65f)));
    }

    /// <summary>
    /// The mouth opens toward positive x. Seven boulders are raised first and then turned about the
    /// x axis from -90 to 90 degrees in steps of 30, which sets them in an arch; turning before
    /// raising would only stack them. The beam starts at 2.45, just under the post tops at 2.5, so
    /// the timbers join without a gap.
    /// </summary>
    [NatureLook("exit_cave_mouth")]
    private Shape CaveMouth() =>
        Many(7, i => Boulder(Any(2, 2.4f)).Move(0, -0.7f, 0).Move(0, 2.9f, 0).Turn(i * 30 - 90, 0, 0).Move(-0.6f, 0.5f, 0))
        .Add(Block(0.3f, 2.7f, 4.4f, Hex("#100c18")).Shining().Move(-0.9f, 0, 0), Chevrons(Lamplight).Move(1.2f, 0, 0))
        .Add(Many(3, i => Boulder(i == 1 ? 3.6f : 3).Scale(0.6f, 1.25f, 1).Move(-2.1f, 0, i * 1.6f - 1.6f)))
        .Add(Many(2, i => Block(0.3f, 2.5f, 0.3f, Palette.DarkWood).Move(0.5f, 0, i * 3.2f - 1.6f)),
            Block(0.36f, 0.32f, 4, Palette.Wood).Move(0.5f, 2.45f, 0));
}
