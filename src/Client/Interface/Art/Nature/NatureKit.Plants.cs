/*
 * Each method builds the mesh of one plant, lying object, ground cover or zone and returns it as a
 * Shape, and the NatureLook attribute above it names the ids it draws. A method serving several
 * ids reads the shared id to choose colours or proportions, while seed picks variants, season
 * changes some looks and _colors supplies local tints. Shapes are made near the origin as chains
 * of calls, so order matters: a Paint, Scale or Shining covers what has been built so far, and
 * parts added later escape it. That is why many covers call LitFromAbove last, after their grass
 * tufts have joined.
 */
using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <content>What is picked by hand, and the cover of the ground. What can be gathered is larger and brighter than any cover.</content>
internal sealed partial class NatureKit
{
    /// <summary>
    /// Lily pads and ice floes add this to their height, so they lie on the default water plane
    /// instead of at the height of the ground. It is a constant and does not follow water placed at
    /// another height.
    /// </summary>
    private const float WaterLevel = LocationDescription.DefaultWaterPlaneY;

    [NatureLook("fiber_1", "fiber_2", "fiber_3")]
    private Shape Fiber()
    {
        // The last arm serves fiber_3, and would also colour any further id added to the attribute
        // without an arm of its own.
        var (stalk, head) = id switch
        {
            "fiber_1" => (Hex("#3c9c68"), Hex("#f4e4a0")),
            "fiber_2" => (Hex("#3c8058"), Hex("#fffaf0")),
            _ => (Hex("#7c4c6c"), Hex("#f0b0e0")),
        };
        // The head of fiber_2 keeps equal scales and grows by 1.2, so it is round. The others are
        // doubled in height and shrunk by 0.75, so they are long. Both are centred at 1.05 and
        // reach below 0.95, where the rod ends, which leaves no gap between stalk and head.
        return Blades(10, 0.85f, 0.15f, stalk, 0.6f).Add(Studs(6, 0, _ => Rod(Vector3.Zero, At(0, 0.95f, 0), 0.02f, stalk.Shade(0.2f), 3)
            .Add(Shape.Ball(0.13f, 0).Scale(1, id == "fiber_2" ? 1 : 2, 1).Scale(id == "fiber_2" ? 1.2f : 0.75f).Paint(head)
                .Move(0, 1.05f, 0))
            .Scale(Any(0.85f, 1.1f)), widest: 27));
    }

    /// <summary>
    /// Move stands inside Add and so lifts only the berries, by 0.42, up into the foliage; the bush
    /// keeps its foot on the ground.
    /// </summary>
    [NatureLook("berries_1")]
    private Shape Berries() =>
        Bush(1.55f, Hex("#40884c")).Add(Studs(17, 0.66f, _ => Shape.Ball(0.1f, 0).Paint(Hex("#6088ff")), 88).Move(0, 0.42f, 0));

    [NatureLook("medicative_herb_bush_1", "medicative_herb_bush_2", "medicative_herb_bush_3", "medicative_herb_bush_4")]
    private Shape Herb()
    {
        // Only the last character of the id is compared, and '4' takes the default arm. A new id
        // ending in 1, 2 or 3 would share the colour already listed for that digit.
        var bloom = Hex(id[^1] switch { '1' => "#6c8cf8", '2' => "#ff8c30", '3' => "#c058e8", _ => "#ff5c7c" });
        return Rosette(8, 0.66f, 0.3f, Hex("#4ca880"), 0.4f).Add(Rosette(5, 0.45f, 0.24f, Hex("#70c898"), 1))
            .Add(Studs(4, 0, _ => Blossom(Any(0.62f, 0.82f), 0.2f, bloom), 24));
    }

    /// <summary>
    /// The index spreads the three sticks into a crossed heap: they turn by -20, 18 and 56 degrees
    /// and rise by 0.09 each. The last is also tipped by 8 degrees, as it lies across the others.
    /// </summary>
    [NatureLook("primary_wood_1")]
    private Shape Sticks() =>
        Many(3, i => Log(Any(0.9f, 1.2f), 0.17f).Add(Rod(At(0, 0.1f, 0.1f), At(0.22f, 0.2f, 0.36f), 0.035f, Palette.Bark))
        .Turn(i == 2 ? 8 : 0, i * 38 - 20, 0).Move(i * 0.14f - 0.14f, i * 0.09f, 0))
            .Add(Rosette(3, 0.3f, 0.16f, Palette.Leaf).Move(0.3f, 0.1f, 0.3f));

    [NatureLook("primary_wood_1_pile")]
    private Shape WoodPile() => Many(6, i =>
    {
        // Six logs make rows of three, two and one. Indices 0 to 2 give places -1, 0, 1; indices 3
        // and 4 give -0.5 and 0.5, over the gaps below; index 5 lies alone in the middle. Another
        // count in Many needs new limits here.
        var (row, place) = i < 3 ? (0, i - 1f) : i < 5 ? (1, i - 3.5f) : (2, 0);
        // Touching round logs 0.32 apart would need rows about 0.277 apart. The step of 0.26 is a
        // little less, so each row sinks slightly into the one below and no light shows between
        // them.
        return Log(Any(1.2f, 1.5f), 0.32f).Turn(0, Any(-5, 5), 0).Move(place * 0.32f, row * 0.26f, Any(-0.1f, 0.1f));
    });

    /// <summary>
    /// Shining comes before Add, so the seed glows while the five claws around it stay dull.
    /// </summary>
    [NatureLook("nexus_seed_1")]
    private Shape NexusSeed() =>
        Shape.Lathe(6, (0.2f, 0), (0.46f, 0.45f), (0.36f, 0.9f), (0, 1.35f)).Paint(Hex("#58d0c8")).Speckle(seed, 0.16f).Shining()
        .Add(Circle(5, _ => Shape.Tube(4, (At(0, -0.1f, 0.62f), 0.24f), (At(0, 0.5f, 0.62f), 0.2f), (At(0, 1, 0.42f), 0))
            .Paint(Hex("#686c84"))).Speckle(seed));

    /// <summary>
    /// A Block stands on its base, so the cube is first lowered by half its height to turn about
    /// its own centre, and only then lifted into the nest. The pips sit at 0.19, just inside the
    /// faces at 0.2, so part of each ball stands out. They must be added before the Turn to tilt
    /// with the cube.
    /// </summary>
    [NatureLook("murdice_2")]
    private Shape DiceNest() =>
        Shape.Band(9, (0.36f, 0), (0.56f, 0.12f), (0.48f, 0.26f), (0.3f, 0.14f)).Roughen(seed, 0.04f, 0.2f).Paint(Palette.Straw)
        .Speckle(seed, 0.12f).Add(Block(0.4f, 0.4f, 0.4f, Palette.DarkIron, 0.07f).Move(0, -0.2f, 0)
            .Add(Circle(4, _ => Shape.Ball(0.07f, 0).Move(0, 0, 0.19f)).Add(Shape.Ball(0.07f, 0).Move(0, 0.19f, 0)).Paint(Hex("#ffe08c")).Shining())
            .Turn(25, 30, 20).Move(0, 0.34f, 0));

    /// <summary>
    /// The scale falls by 0.18 with each gourd: 1.25, 1.07, 0.89 and 0.71. A count of seven would
    /// bring it down to 0.17, and an eighth gourd would be almost nothing.
    /// </summary>
    [NatureLook("chemical_4")]
    private Shape AcidGourds() => Rosette(7, 0.95f, 0.4f, Hex("#487868"), 0.3f).Add(Strew(4, 0.6f, i =>
        Shape.Lathe(7, (0.15f, 0), (0.36f, 0.25f), (0.32f, 0.55f), (0.12f, 0.8f), (0.18f, 0.95f)).Paint(Hex("#a8d830")).Speckle(i, 0.1f)
            .Add(Shape.Ball(0.13f, 0).Paint(Hex("#e8ff70")).Shining().Move(0, 0.97f, 0)).Scale(1.25f - i * 0.18f)));

    [NatureLook("reagent_4")]
    private Shape FrostCoral() =>
        Studs(7, 0, _ => Shape.Tube(5, (Vector3.Zero, 0.13f), (At(0.08f, 0.6f, 0), 0.1f), (At(0, 1.15f, 0), 0.06f))
        .Add(Shape.Tube(4, (At(0.08f, 0.55f, 0), 0.08f), (At(0.36f, 0.9f, 0), 0.04f))).Paint(Hex("#d0507c")).Speckle(seed)
        .Add(Shape.Ball(0.13f, 0).Paint(Hex("#ffc0d8")).Move(0, 1.18f, 0)).Scale(Any(0.8f, 1.15f)), 42);

    /// <summary>
    /// A joint takes 0.7: the tube ends at 0.62 inside a ring that runs from 0.6 to 0.7, where the
    /// next joint starts. Four joints therefore end at 2.8, the height of the tip, so a change to
    /// the number of joints must move the cone as well.
    /// </summary>
    [NatureLook("rod_4")]
    private Shape IronReeds() => Strew(6, 0.7f, i => Many(4, joint =>
            Shape.Lathe(6, (0.12f, 0), (0.11f, 0.62f)).Paint(Hex("#4c6c94"))
                .Add(Shape.Cylinder(6, 0.16f, 0.1f).Paint(Hex("#e09858")).Move(0, 0.6f, 0)).Move(0, joint * 0.7f, 0))
        .Add(Shape.Cone(6, 0.17f, 0.3f).Paint(Snow).Move(0, 2.8f, 0)).Scale(1, 1.05f - i * 0.11f, 1).Turn(Any(2, 9), 0, 0))
            .Add(Stone(0.9f, Hex("#707c94"), Snow, 0.4f));

    [NatureLook("stubble")]
    private Shape Stubble() => Blades(6, 0.16f, 0.08f, Hex("#a8b060"));

    /// <summary>
    /// Roughen gets the fixed number 3 and not the seed, so bags differ in their speckles but not
    /// in their dents. The red band at 0.51 is wider than the neck, which narrows to 0.09 at 0.54,
    /// and so shows all round it.
    /// </summary>
    [NatureLook("loot_bag")]
    private Shape LootBag() =>
        Shape.Lathe(8, (0.2f, 0), (0.33f, 0.16f), (0.29f, 0.38f), (0.09f, 0.54f), (0.19f, 0.68f)).Roughen(3, 0.025f, 0.2f)
        .Paint(Hex("#cfa468")).Speckle(seed).Ground().Add(Shape.Cylinder(8, 0.12f, 0.06f).Paint(Hex("#c04838")).Move(0, 0.51f, 0));

    [NatureLook("cover_flowers")]
    private Shape Flowers()
    {
        // One colour is drawn for the whole patch. The first entry is repeated at the end, so
        // remainders 0 and 3 both give white, twice as often as yellow or pink.
        var petals = Hex(((string[])["#fff8e8", "#ffd84c", "#f8b0c8", "#fff8e8"])[seed % 4]);
        return Strew(7, 0.8f, _ => Blossom(Any(0.2f, 0.36f), 0.095f, petals)).Add(Strew(8, 1.7f, _ => Tuft(Any(0.26f, 0.42f))))
            .LitFromAbove();
    }

    /// <summary>
    /// The shade and the height are drawn once for a whole plant, after its three leaves are
    /// joined, so the leaves of one clover match while neighbours differ.
    /// </summary>
    [NatureLook("cover_clover")]
    private Shape Clover() =>
        Strew(11, 0.75f, _ => Circle(3, _ => Shape.Leaf((Vector3.Zero, 0.03f), (At(0, 0.02f, 0.1f), 0.14f), (At(0, 0.02f, 0.16f), 0.08f)))
        .Paint(Hex("#58a050").Shade(Any(-0.1f, 0.12f))).Move(0, Any(0.06f, 0.15f), 0)).Add(Strew(9, 1.8f, _ => Tuft(Any(0.24f, 0.44f))))
            .LitFromAbove();

    /// <summary>Several of them make one blue field.</summary>
    [NatureLook("cover_bluebells")]
    private Shape Bluebells() => Strew(16, 1.5f, i =>
    {
        // Every third stem is paler: 0, 3, 6, 9, 12 and 15, which is six of the sixteen.
        var petals = Hex(i % 3 == 0 ? "#8c8cf8" : "#6470e8");
        // The bells hang at 0.2, 0.27 and 0.34, the last at the tip of the rod. Each is 0.02
        // nearer the stem than the one below, so the lowest stands out furthest.
        return Rod(Vector3.Zero, At(0, 0.34f, 0.06f), 0.014f, Palette.DarkLeaf, 3)
            .Add(Many(3, bell => Shape.Cone(5, 0.075f, 0.13f).Paint(petals).Move(0, 0.2f + bell * 0.07f, 0.07f - bell * 0.02f)))
            .Scale(Any(0.8f, 1.25f));
    }).Add(Strew(7, 1.6f, _ => Tuft(Any(0.22f, 0.34f)))).LitFromAbove();

    /// <summary>A row of cut hay, along x.</summary>
    [NatureLook("cover_windrow")]
    private Shape Windrow() =>
        Shape.Tube(7, (At(-1.5f, -0.06f, 0), 0.2f), (At(-0.6f, 0.02f, 0.08f), 0.34f), (At(0.5f, 0, -0.08f), 0.36f), (At(1.5f, -0.06f, 0), 0.2f))
        .Scale(1, 0.75f, 1).Roughen(seed, 0.07f, 0.3f).Paint(Palette.Straw).Speckle(seed, 0.12f);

    [NatureLook("cover_fern")]
    private Shape Fern() => Rosette(8, 0.75f, 0.2f, Hex("#548c3c")).Add(Rosette(6, 0.45f, 0.15f, Hex("#68a044")).Move(0.75f, 0, 0.4f))
        .Add(Strew(6, 1.7f, _ => Tuft())).LitFromAbove();

    [NatureLook("cover_poppies")]
    private Shape Poppies()
    {
        // The remainder of the seed by 4 sets both colour and number: 0 gives blue flowers, 2 and
        // 3 give red ones, and 1 gives a count of zero below, which leaves a patch of bare stalks.
        var petals = Hex(seed % 4 == 0 ? "#6c88e8" : "#e04430");
        return Strew(9, 1.5f, _ => Blades(6, Any(0.45f, 0.7f), 0.07f, Hex("#dcc058"), 0.35f))
            .Add(Strew(seed % 4 == 1 ? 0 : 6, 1.2f, _ => Blossom(Any(0.36f, 0.55f), 0.11f, petals))).LitFromAbove();
    }

    /// <summary>
    /// The rosettes shrink from 0.8 to 0.66 and 0.52, and only the middle one is yellow. A seventh
    /// would have a negative size.
    /// </summary>
    [NatureLook("cover_bracken")]
    private Shape Bracken() => Strew(3, 0.95f, i => Rosette(7, 0.8f - i * 0.14f, 0.2f, Hex(i == 1 ? "#d09438" : "#b45830")))
        .Add(Strew(5, 1.7f, _ => Tuft())).LitFromAbove();

    [NatureLook("cover_toadstools")]
    private Shape Toadstools()
    {
        // This compares the order of the enum's values: Cave and whatever ranks above it glow.
        // Reordering Season, or adding a value above Cave, changes which places have glowing caps.
        var glows = season >= Season.Cave;
        return Strew(4, 0.42f, i =>
        {
            // Between its last two points the cap slopes from 0.27 at radius 0.13 to 0.33 at the
            // middle. At radius 0.08 that gives about 0.293, so the spots placed there at 0.295
            // rest on the surface. Move them along if the profile changes.
            var cap = Shape.Lathe(7, (0.16f, 0.18f), (0.13f, 0.27f), (0, 0.33f)).Paint(Hex(glows ? "#68c8f0" : "#c9503a"));
            // The cap is made to shine before the stem and the spots are added, so only the cap
            // gives light.
            return (glows ? cap.Shining() : cap).Add(Shape.Lathe(5, (0.06f, 0), (0.04f, 0.2f)).Paint(Hex("#efe2c8")))
                .Add(Circle(3, _ => Shape.Cone(4, 0.035f, 0.02f).Turn(30, 0, 0).Move(0, 0.295f, 0.08f)).Paint(Hex("#f7eedd")))
                    .Scale(1.2f - i * 0.17f);
        });
    }

    /// <summary>
    /// The brown head runs from 1 to 1.26 on a rod of 1.35, which leaves a thin tip above it. Both
    /// are joined before the Turn, so they lean as one.
    /// </summary>
    [NatureLook("cover_reeds")]
    private Shape Reeds() => Strew(3, 0.55f, _ => Blades(5, 1.05f, 0.09f, Hex("#7c9c48"), 0.25f)).Add(Strew(4, 0.5f, _ =>
        Rod(Vector3.Zero, At(0, 1.35f, 0), 0.015f, Hex("#7c9c48"), 3).Add(Rod(At(0, 1, 0), At(0, 1.26f, 0), 0.05f, Hex("#74482c")))
            .Turn(Any(0, 12), 0, 0))).LitFromAbove();

    /// <summary>Bent as it leaps, along x.</summary>
    [NatureLook("critter_fish")]
    private Shape Fish() => Shape.Tube(6, (At(-0.36f, -0.1f, 0), 0.02f), (At(-0.2f, -0.02f, 0), 0.07f), (At(0.04f, 0.02f, 0), 0.12f),
            (At(0.24f, -0.03f, 0), 0.09f), (At(0.36f, -0.1f, 0), 0.02f)).Paint(Hex("#f0885c")).Paint(Hex("#fce8d0"), (_, normal) => normal.Y < -0.3f)
        .Add(Shape.Extrude([new(-0.32f, -0.1f), new(-0.58f, 0.02f), new(-0.52f, -0.16f), new(-0.54f, -0.34f)], 0.03f).Paint(Hex("#e0604c")))
        .Add(Shape.Extrude([new(-0.1f, 0.08f), new(-0.06f, 0.24f), new(0.1f, 0.12f)], 0.03f).Paint(Hex("#e0604c")));

    /// <summary>
    /// Each pad is 0.004 thicker than the one before, so the tops of overlapping pads do not fall
    /// into one plane and flicker. The flower, present for even seeds only, is added before the
    /// last Move and so rises to the water with the pads.
    /// </summary>
    [NatureLook("cover_lily_pads")]
    private Shape LilyPads() =>
        Strew(4, 0.8f, i => Shape.Cylinder(7, 0.38f - i * 0.05f, 0.02f + i * 0.004f).Paint(Hex("#5ca04c").Shade(Any(-0.1f, 0.1f))))
        .Add(seed % 2 == 0 ? Rosette(7, 0.22f, 0.13f, Hex("#fcd0e0"), 0.9f).Move(0.1f, 0.04f, 0) : new Shape())
            .Move(0, WaterLevel + 0.01f, 0).LitFromAbove();

    /// <summary>
    /// Every leaf lies 0.0006 above the previous one, from 0.02 up to about 0.043 for the fortieth.
    /// Leaves that overlap therefore do not share a height and fight for the same pixels.
    /// </summary>
    [NatureLook("cover_leaves")]
    private Shape FallenLeaves() =>
        Strew(40, 1.9f, i => Shape.Leaf((Vector3.Zero, 0), (At(0, 0.03f, 0.12f), 0.18f), (At(0, 0.02f, 0.28f), 0))
        .Paint(Hex(((string[])["#d8682c", "#e8a838", "#b0402c"])[i % 3])).Move(0, 0.02f + i * 0.0006f, 0)).Add(Strew(4, 1.7f, _ => Tuft()))
            .LitFromAbove();

    /// <summary>
    /// The second Paint recolours only what has its centre above 0.13, so the feet of the blades
    /// stay green and the upper parts turn purple. It has to follow Blades, which sets the green.
    /// </summary>
    [NatureLook("cover_heather")]
    private Shape Heather() =>
        Strew(6, 1.25f, i => Blades(9, 0.52f - i * 0.03f, 0.14f, Hex("#606c48"), 0.8f)
            .Paint(Hex(i % 2 == 0 ? "#9c5c9c" : "#b474a8"), (center, _) => center.Y > 0.13f))
        .Add(Strew(3, 1.8f, _ => Tuft())).LitFromAbove();

    [NatureLook("cover_frost_grass")]
    private Shape FrostGrass() => Strew(5, 1, _ => Tuft(Any(0.3f, 0.55f))).LitFromAbove();

    /// <summary>
    /// Only the pebbles shine; the dark patch beneath them is added afterwards.
    /// </summary>
    [NatureLook("cover_glow_moss")]
    private Shape GlowMoss() =>
        Strew(12, 0.8f, i => Pebble(0.2f - i * 0.01f, Hex(i % 3 == 0 ? "#78e0c0" : "#389c94"))).Shining().Add(Patch(0.7f, Hex("#407078")));

    [NatureLook("cover_pebbles")]
    private Shape Pebbles() => Strew(6, 0.7f, i => Pebble(0.24f - i * 0.025f, _colors.Scree));

    [NatureLook("cover_flagstones")]
    private Shape Flagstones() => Strew(5, 0.95f, _ =>
    {
        // Size must be drawn once and kept, since both rings of the stone use it: 0.4 gives 0.4 at
        // the bottom and 0.36 at the top. Separate draws could make the upper edge overhang.
        var (size, color) = (Any(0.32f, 0.44f), Color.Lerp(_colors.Stone, _colors.Sand, 0.4f).Shade(Any(-0.06f, 0.1f)));
        return Shape.Lathe(6, (size, -0.06f), (size * 0.9f, 0.05f)).Map(point => point * Bulge(point)).Scale(1.15f, 1, 0.9f).Paint(color);
    });

    /// <summary>What a stream has rolled round, and now and then a dry tuft.</summary>
    [NatureLook("cover_cobbles")]
    private Shape Cobbles() =>
        Strew(11, 1.3f, i => Pebble(Any(0.22f, 0.4f) * (i % 5 == 0 ? 1.7f : 1), Hex(i % 3 == 0 ? "#e4dccc" : "#8c98a4")))
        .Add(seed % 2 == 0 ? Blades(6, 0.8f, 0.08f, Hex("#b8a860"), 0.3f).Move(1.2f, 0, 0) : new Shape()).LitFromAbove();

    /// <summary>
    /// Roughening comes before the flattening to a fifth, so the bumps are pressed flat too. The
    /// heaps shrink from 0.8 to 0.32, and each asks for its own seed to get its own outline.
    /// </summary>
    [NatureLook("cover_snow_patch")]
    private Shape SnowPatch() =>
        Strew(4, 1, i => Shape.Ball(0.8f - i * 0.16f).Roughen(AnySeed(), 0.12f, 0.6f).Scale(1.2f, 0.2f, 0.8f).Paint(Hex("#d8e4f0")))
        .Add(Strew(4, 1.6f, _ => Blossom(0.26f, 0.09f, Hex("#b89cf0"))));

    /// <summary>Too little to stand out from the ground.</summary>
    [NatureLook("cover_thin_snow")]
    private Shape ThinSnow() =>
        Strew(6, 1.6f, i => Shape.Ball(1 - i * 0.12f, 2).Roughen(AnySeed(), 0.16f, 0.8f).Scale(1.2f, 0.03f, 0.9f).Move(0, 0.02f + i * 0.002f, 0)
            .Paint(Hex("#f2f6fa"))).LitFromAbove();

    [NatureLook("cover_snowdrift")]
    private Shape Snowdrift() =>
        Strew(2, 0.7f, i => Shape.Ball(1 - i * 0.35f).Roughen(AnySeed(), 0.14f, 0.8f).Scale(1.15f, 0.3f, 0.7f).Paint(Hex("#ecf2f8")));

    /// <summary>
    /// The first item is a starfish with five arms. The other three are fans, each of four ribs
    /// turned by 0, 22, 44 and 66 degrees about the narrow end.
    /// </summary>
    [NatureLook("cover_shells")]
    private Shape Shells() => Strew(4, 0.6f, i => i == 0
        ? Circle(5, _ => Shape.Tube(4, (At(0, 0.03f, 0), 0.06f), (At(0, 0.02f, 0.2f), 0.015f))).Paint(Hex("#f08858"))
        : Many(4, rib => Shape.Tube(3, (At(0, 0.02f, 0), 0.015f), (At(0, 0.04f, 0.17f), 0.045f)).Turn(0, rib * 22, 0))
            .Paint(Hex("#f8dcd0")));

    /// <summary>
    /// The side branch starts at the middle point of the trunk, (0, 0.14, 0.15), so the two must be
    /// changed together or the branch comes loose.
    /// </summary>
    [NatureLook("cover_driftwood")]
    private Shape Driftwood() => Shape.Tube(5, (At(-0.9f, 0.08f, 0), 0.13f), (At(0, 0.14f, 0.15f), 0.11f), (At(0.9f, 0.08f, -0.1f), 0.05f))
        .Add(Shape.Tube(4, (At(0, 0.14f, 0.15f), 0.07f), (At(0.45f, 0.35f, 0.55f), 0.02f))).Paint(Hex("#a89c90")).Speckle(seed);

    /// <summary>
    /// Floes reach 0.2 below the water, which hides their undersides. Their tops lie at 0.2, 0.16
    /// and 0.12, so overlapping floes do not flicker. Snow is painted after the ice and only on
    /// faces that look almost straight up.
    /// </summary>
    [NatureLook("cover_ice_floe")]
    private Shape IceFloe() => Strew(3, 2.3f, i => Shape.Lathe(6, (1.5f - i * 0.45f, -0.2f), (1.4f - i * 0.45f, 0.2f - i * 0.04f))
        .Map(point => point * Bulge(point)).Paint(Ice).Paint(Snow, (_, normal) => normal.Y > 0.8f)).Move(0, WaterLevel, 0);

    /// <summary>
    /// The sleepers lie a third of the rail length apart, at -0.667, 0 and 0.667. With pieces laid
    /// every 2 metres along x, the next sleeper comes at 1.333, so the spacing runs on evenly
    /// across the joint.
    /// </summary>
    [NatureLook("cover_rails")]
    private Shape Rails() => Many(3, i => Block(0.24f, 0.06f, 1.2f, Palette.DarkWood).Move(i * 0.667f - 0.667f, 0, 0))
        .Add(Many(2, i => Block(2, 0.13f, 0.08f, Palette.Iron).Move(0, 0, i * 0.76f - 0.38f)));

    [NatureLook("zone_tall_grass")]
    private Shape TallGrass() =>
        Strew(46, 3.1f, _ => Blades(5, Any(1, 1.35f), 0.15f, Color.Lerp(_colors.Grass, Hex("#d8c860"), 0.35f), 0.35f)).LitFromAbove();

    /// <summary>
    /// The last argument of the puddles grows by 0.003 each, from 0.05 to 0.059, so no two get the
    /// same value where they overlap. The tufts stand 2.4 to 3 from the middle and mark the rim.
    /// </summary>
    [NatureLook("zone_mud")]
    private Shape Mud() => Strew(7, 1.8f, _ => Patch(1.5f, Hex("#8c7448"), 0.02f).Add(Patch(1.25f, Hex("#6c4c34")))).Add(
        Strew(4, 1.8f, i => Patch(0.8f - i * 0.14f, Hex("#88a8b0"), 0.05f + i * 0.003f)),
        Strew(7, 2.6f, _ => Pebble(0.24f, Hex("#846044"))), Circle(11, _ => Tuft(0.5f).Move(Any(-0.6f, 0.6f), 0, Any(2.4f, 3)))).LitFromAbove();

    /// <summary>
    /// Coals and flames are joined before Shining; the burnt ground and the black stones come after
    /// it and stay dark.
    /// </summary>
    [NatureLook("zone_embers")]
    private Shape Embers() => Strew(16, 1.8f, i => Pebble(Any(0.24f, 0.42f), Hex(i % 2 == 0 ? "#ff6420" : "#ffb040")))
        // Above the grass that grows there.
        .Add(Strew(11, 1.9f, i => Shape.Cone(4, Any(0.12f, 0.18f), Any(0.6f, 1)).Paint(Hex(i % 3 == 0 ? "#ffd060" : "#ff7428")))).Shining()
        .Add(Patch(2.2f, Hex("#403434")), Strew(9, 2, _ => Pebble(0.4f, Hex("#302c30"))));

    /// <summary>
    /// Seven cracks run outward from 0.1 to 2.3, well inside the patch of 2.9. The sideways shifts
    /// at the middle and at the end are drawn separately, so a crack bends on its way.
    /// </summary>
    [NatureLook("zone_thin_ice")]
    private Shape ThinIce() => Patch(2.9f, Hex("#6cb0d8")).Add(Circle(7, _ =>
        Shape.Leaf((At(0, 0.05f, 0.1f), 0.09f), (At(Any(-0.3f, 0.3f), 0.05f, 1.1f), 0.07f), (At(Any(-0.5f, 0.5f), 0.05f, 2.3f), 0))
            .Paint(Snow))).LitFromAbove();

    /// <summary>
    /// Each stem is an arch along z that starts below the ground and is highest near its middle.
    /// The three spikes follow it: at z -0.28, 0.02 and 0.32 they sit at 0.42, 0.54 and 0.42, and
    /// they lean backward, upright and forward. A change to the arch leaves them hanging in the air
    /// unless they move too.
    /// </summary>
    [NatureLook("zone_thorns")]
    private Shape Thorns() => Strew(13, 1.9f, _ =>
        Shape.Tube(4, (At(0, -0.05f, -0.5f), 0.07f), (At(0.1f, 0.5f, -0.2f), 0.06f), (At(0, 0.55f, 0.25f), 0.05f),
            (At(-0.1f, 0.1f, 0.6f), 0.02f)).Paint(Hex("#583040"))
            .Add(Many(3, i => Shape.Cone(3, 0.05f, 0.24f).Turn(i * 40 - 40, 0, Any(-40, 40))
                .Move(0.04f, i == 1 ? 0.54f : 0.42f, i * 0.3f - 0.28f)).Paint(Hex("#e05c48"))));
}
