/*
 * Builds the ship's wreckage, the survey gear, the mine works and a few other props, again one
 * look to a method that NatureRecipes calls by id. Cog, Pipe and Plate are the common parts. The
 * first two are static and take nothing from the random sequence, while a Plate takes three
 * numbers, two for shades and one for its bend. Paint, Shining, Turn and Move act on what has been
 * added up to that point, so the place of an Add in a chain decides whether a part shares the
 * colour, glow or tilt.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <content>What fell from the barge, and what the survey company has left lying.</content>
internal sealed partial class NatureKit
{
    private static readonly Color Hull = Hex("#5890a8");
    private static readonly Color Brass = Hex("#e0a848");
    private static readonly Color Rust = Hex("#b0643c");
    private static readonly Color Canvas = Hex("#ecdcb8");
    private static readonly Color CompanyRed = Hex("#d8583c");

    /// <summary>
    /// Lies flat with its axis upright and its underside at 0, so looks turn it to stand it up. The
    /// teeth are 0.4 of the radius deep around 1.05, hence they reach 1.25 times the radius: a cog
    /// of 0.4 is 0.5 m from middle to tip.
    /// </summary>
    private static Shape Cog(float radius, Color color) =>
        Shape.Band(8, (radius, 0), (radius, radius * 0.3f), (radius * 0.4f, radius * 0.3f), (radius * 0.4f, 0))
        .Add(Circle(8, _ => Shape.Box(radius * 0.36f, radius * 0.3f, radius * 0.4f).Move(0, 0, radius * 1.05f))).Paint(color);

    /// <summary>
    /// Lies along the z axis with its middle one radius up, so that it rests on the ground, and
    /// bends aside and upwards over the last 30% of its length.
    /// </summary>
    private static Shape Pipe(float length, float radius) =>
        Shape.Tube(6, (At(0, radius, -length / 2), radius), (At(0, radius, length * 0.2f), radius),
            (At(length * 0.25f, radius * 2, length / 2), radius)).Paint(Palette.Iron)
            .Add(Rod(At(0, radius, -length / 2), At(0, radius, -length * 0.42f), radius * 1.4f, Brass, 6));

    /// <summary>A bent plate of the hull with its rivets, standing on its lower edge.</summary>
    private Shape Plate(float width, float height) =>
        Many(3, i => Block(width, height / 3, 0.08f, i == 1 ? Canvas : Hull.Shade(Any(-0.08f, 0.08f))).Move(0, i * height / 3, 0))
        .Add(Many(4, i => Block(0.08f, 0.08f, 0.14f, Brass).Move((i % 2 - 0.5f) * (width - 0.2f), i < 2 ? 0.1f : height - 0.18f, 0)))
            .Bend(Any(18, 34));

    /// <summary>
    /// Fin adds this too, so a change here shows there as well. The shades differ between them,
    /// since the random sequence also depends on the id.
    /// </summary>
    [NatureLook("primary_scrap_1")]
    private Shape Scrap() =>
        Plate(0.6f, 0.7f).Turn(62, 0, 8).Move(-0.15f, 0.08f, -0.35f).Add(Cog(0.24f, Brass).Turn(24, 0, 10).Move(0.25f, 0.14f, 0.15f));

    /// <summary>
    /// Each plate stands 0.8 m out and tips inwards by 62 degrees. Its 0.9 m then reach about 0.79
    /// m towards the middle, where the three edges meet.
    /// </summary>
    [NatureLook("primary_scrap_1_pile")]
    private Shape ScrapPile() => Circle(3, _ => Plate(0.75f, 0.9f).Turn(-62, Any(-15, 15), 0).Move(0, 0, 0.8f))
        .Add(Cog(0.32f, Brass).Turn(50, 40, 0).Move(0, 0.6f, 0), Pipe(1.2f, 0.1f).Turn(-20, 70, 0).Move(0.2f, 0.25f, -0.2f),
            Cog(0.2f, Rust).Move(0.7f, 0, -0.45f));

    /// <summary>
    /// The barrel is built upright around its own middle, with hoops from -0.62 to -0.48 and from
    /// 0.48 to 0.62, and then tipped over together with them. Chimney and cog are added after that
    /// and keep their own angles.
    /// </summary>
    [NatureLook("primary_scrap_ship_1")]
    private Shape Boiler() =>
        Shape.Lathe(9, (0.3f, -1.2f), (0.75f, -0.95f), (0.8f, 0), (0.75f, 0.95f), (0.3f, 1.2f)).Paint(Hull).Speckle(seed)
        .Add(Many(2, i => Shape.Cylinder(9, 0.84f, 0.14f).Move(0, i * 1.1f - 0.62f, 0)).Paint(Brass)).Turn(74, 0, 0).Move(0, 0.65f, 0)
        .Add(Shape.Lathe(7, (0.18f, 0), (0.18f, 0.6f), (0.3f, 0.8f)).Paint(Palette.DarkIron).Turn(-10, 0, 18).Move(0, 1.25f, 0),
            Cog(0.3f, Rust).Turn(0, 0, 80).Move(0.95f, 0.5f, 0));

    [NatureLook("primary_scrap_ship_2")]
    private Shape Ribs() =>
        Many(3, i => Shape.Tube(4, (At(-0.9f, -0.1f, 0), 0.12f), (At(-0.8f, 0.9f, 0), 0.11f), (At(-0.2f, 1.6f - i * 0.2f, 0), 0.09f))
            .Paint(Rust).Move(0.3f, 0, i * 0.8f - 0.8f))
        .Add(Plate(1.9f, 1.2f).Turn(0, 90, 0).Move(-0.76f, 0, 0), Pipe(1.6f, 0.14f).Move(0.4f, 0, 0),
            Cog(0.36f, Brass).Turn(30, 0, 20).Move(0.6f, 0.3f, -0.6f));

    /// <summary>
    /// A blade is outlined upright, laid along z so that Circle can fan it out, and pitched by 20
    /// degrees. The red tips are found by distance from the origin, so that paint must come before
    /// the Move; the hub is added after it and stays brass.
    /// </summary>
    [NatureLook("primary_scrap_ship_part_1")]
    private Shape Propeller() => Circle(3, _ => Shape.Extrude(
        [new(-0.08f, 0), new(-0.26f, 0.7f), new(0, 1.05f), new(0.22f, 0.7f), new(0.08f, 0)], 0.06f).Turn(90, 0, 0).Turn(0, 0, 20))
        .Paint(Canvas).Paint(CompanyRed, (center, _) => center.Length() > 0.7f)
            .Add(Shape.Lathe(7, (0.3f, -0.7f), (0.26f, 0.1f), (0, 0.4f)).Paint(Brass)).Turn(38, 0, 0).Move(0, 0.55f, 0);

    [NatureLook("primary_scrap_ship_part_2")]
    private Shape Gears() => Cog(0.62f, Brass).Turn(64, 0, 0).Move(0, 0.4f, 0)
        .Add(Cog(0.36f, Palette.Iron).Turn(20, 60, 0).Move(0.35f, 0.14f, 0.45f), Pipe(1, 0.09f).Move(-0.45f, 0, 0));

    [NatureLook("primary_scrap_ship_part_3")]
    private Shape Fin() =>
        Shape.Extrude([new(-0.85f, -0.1f), new(0.2f, 1.5f), new(0.75f, 1.6f), new(0.7f, -0.1f)], 0.18f, 0.05f).Paint(Hull)
        .Add(Block(1.05f, 0.26f, 0.2f, Canvas).Move(0.22f, 0.6f, 0)).Turn(20, 0, 6).Add(Scrap().Move(0, 0, 0.5f));

    /// <summary>
    /// The band's outline runs up the outside and back down the inside, which leaves the funnel
    /// hollow. Moving it back by 0.3 centres it again after the tilt.
    /// </summary>
    [NatureLook("primary_scrap_ship_part_4")]
    private Shape Funnel() =>
        Shape.Band(8, (0.3f, 0), (0.3f, 0.7f), (0.52f, 1.15f), (0.44f, 1.15f), (0.22f, 0.7f)).Paint(Brass).Speckle(seed)
        .Add(Shape.Cylinder(8, 0.34f, 0.6f).Paint(Hull)).Turn(35, 0, 0).Move(0, 0, -0.3f);

    /// <summary>
    /// Plates 1.45 wide stand 1.35 apart and so overlap by 0.1 before their random turns. A wider
    /// step would open gaps in the wall.
    /// </summary>
    [NatureLook("primary_scrap_ship_wall")]
    private Shape HullWall() => Many(3,
        i => Plate(1.45f, Any(1.5f, 2)).Turn(Any(-14, 0), Any(-10, 10), Any(-6, 6)).Move(i * 1.35f - 1.35f, -0.1f, i % 2 * 0.2f - 0.2f))
        .Add(Pipe(3, 0.13f).Turn(0, 90, 0).Move(0, 0, 0.45f), Cog(0.34f, Rust).Turn(70, 0, 0).Move(-0.9f, 0.3f, -0.55f));

    /// <summary>
    /// Shining comes after the crystal and its ring but before the base and the claws, so only the
    /// first two glow.
    /// </summary>
    [NatureLook("cursed_nexus")]
    private Shape CursedBeacon() => Crystal(3.1f, 0.9f, Hex("#f03858")).Move(0, -0.1f, 0)
        .Add(Shape.Band(8, (1.05f, 0.42f), (1.05f, 0.54f), (0.9f, 0.54f)).Paint(Hex("#f03858"))).Shining()
        .Add(Shape.Lathe(8, (1.65f, -0.1f), (1.5f, 0.4f), (0.7f, 0.5f), (0.5f, 1.2f)).Paint(Hex("#484454")).Speckle(seed))
        .Add(Circle(4, _ =>
            Shape.Tube(4, (At(0, 0.3f, 1.25f), 0.24f), (At(0, 1.9f, 1.2f), 0.18f), (At(0, 3.2f, 0.45f), 0.03f)).Paint(Palette.DarkIron)));

    /// <summary>A quest's chest stands on it, at 1.22 m.</summary>
    [NatureLook("prop_cargo")]
    private Shape Cargo() => Block(1.2f, 1.2f, 1.2f, Palette.Wood).Add(Circle(4, _ =>
        Block(0.16f, 1.22f, 0.16f, Palette.DarkWood).Move(0.56f, 0, 0.56f)
            .Add(Many(2, i => Block(1.2f, 0.15f, 0.1f, Palette.DarkWood).Move(0, i * 1.07f, 0.59f)))
            .Add(Rod(At(-0.5f, 0.12f, 0.6f), At(0.5f, 1.1f, 0.6f), 0.07f, Palette.PaleWood, 4))));

    /// <summary>A quest's chest stands on it, at 1.18 m.</summary>
    [NatureLook("prop_pod")]
    private Shape Pod() => Shape.Lathe(10, (0.8f, -0.1f), (1.2f, 0.35f), (1.15f, 0.75f), (0.85f, 1.1f)).Paint(Canvas)
        .Paint(Hull, (center, _) => center.Y < 0.35f).Speckle(seed, 0.04f)
        .Add(Shape.Cylinder(10, 0.88f, 0.1f).Paint(Brass).Move(0, 1.08f, 0))
        .Add(Circle(4, _ => Shape.Cylinder(8, 0.2f, 0.1f).Paint(Hex("#90e0f0")).Shining().Add(Shape.Cylinder(8, 0.26f, 0.07f).Paint(Brass))
            .Turn(84, 0, 0).Move(0, 0.58f, 1.1f)));

    /// <summary>
    /// Five sections of 0.4 m at steps of 0.4 stack without gaps up to 1.5 + 5 * 0.4 = 3.5 m.
    /// Change the height and the step together.
    /// </summary>
    [NatureLook("prop_survey_mast")]
    private Shape SurveyMast() => Circle(3, _ => Rod(At(0, -0.1f, 0.65f), At(0, 1.7f, 0.05f), 0.05f, Palette.Wood))
        .Add(Many(5, i => Shape.Cylinder(6, 0.07f, 0.4f).Paint(i % 2 == 0 ? CompanyRed : Canvas).Move(0, 1.5f + i * 0.4f, 0)));

    /// <summary>
    /// Made around the origin and not at the top of the mast, so the height has to come from
    /// whatever places it. Circle turns the cones along with their arms, hence they all point the
    /// same way round.
    /// </summary>
    [NatureLook("prop_survey_mast_cups")]
    private Shape MastCups() => Spun(Circle(3, _ => Rod(Vector3.Zero, At(0, 0, 0.45f), 0.02f, Palette.DarkIron, 3)
        .Add(Shape.Cone(6, 0.13f, 0.18f).Turn(0, 0, 90).Paint(Brass).Move(0, 0, 0.48f))));

    /// <summary>
    /// Five slices of 0.56 m make a tent from -1.4 to 1.4, and the dark doorway sits right on the
    /// front face at 1.4.
    /// </summary>
    [NatureLook("prop_survey_tent")]
    private Shape Tent() =>
        Many(5, i => Shape.Extrude([new(-1.6f, 0), new(-1.25f, 0.95f), new(0, 2.1f), new(1.25f, 0.95f), new(1.6f, 0)], 0.56f)
            .Paint(i % 2 == 0 ? Canvas : CompanyRed).Move(0, 0, i * 0.56f - 1.12f))
        .Add(Shape.Extrude([new(-0.6f, 0), new(0, 1.6f), new(0.6f, 0)], 0.04f).Paint(Hex("#483838")).Move(0, 0, 1.4f),
            Rod(At(0, 2.12f, -1.6f), At(0, 2.12f, 1.6f), 0.05f, Palette.DarkWood))
        .Add(Many(2, i => Rod(At(0, 2.1f, i * 3.1f - 1.55f), At(0.7f, 0, i * 4.2f - 2.1f), 0.018f, Palette.Rope, 3)));

    /// <summary>
    /// The mast widens from 0.4 to 0.7, and the glowing rings widen with it to stand out by 0.26 to
    /// 0.29 m.
    /// </summary>
    [NatureLook("prop_weather_pin")]
    private Shape WeatherPin() =>
        Shape.Lathe(8, (3.4f, -0.2f), (3.1f, 0.5f), (1.7f, 0.7f), (1.2f, 1.4f)).Paint(Palette.DarkIron).Speckle(seed)
        .Add(Shape.Lathe(8, (0.4f, 1), (0.7f, 5)).Paint(Palette.Iron),
            Shape.Lathe(10, (0.7f, 5), (1.7f, 5.3f), (1.7f, 5.8f), (0.9f, 6.3f)).Paint(CompanyRed))
        .Add(Many(3, i => Shape.Cylinder(8, 0.75f + i * 0.08f, 0.14f).Move(0, 2.2f + i * 0.9f, 0)).Paint(Hex("#70d8f8")).Shining())
        .Add(Circle(4, _ => Rod(At(0, 0.4f, 2.9f), At(0, 4.9f, 0.7f), 0.08f, Brass)));

    /// <summary>
    /// Stones are strewn over a disc and stretched by 1.4 to suit the long box. For the wheels, i %
    /// 2 picks the end and the whole division i / 2 the side. A turned cylinder reaches 0.1 forward
    /// from its place, so -0.48 and 0.38 give equal overhang on both sides.
    /// </summary>
    [NatureLook("prop_mine_cart")]
    private Shape MineCart() => Block(1.2f, 0.65f, 0.75f, Rust).Taper(1.25f).Move(0, 0.25f, 0)
        .Add(Strew(5, 0.36f, _ => Stone(0.42f, Hex("#64585c"))).Scale(1.4f, 1, 0.9f).Move(0, 0.85f, 0))
        .Add(Many(4, i => Shape.Cylinder(8, 0.22f, 0.1f).Turn(90, 0, 0).Move(i % 2 * 0.8f - 0.4f, 0.22f, i / 2 * 0.86f - 0.48f))
            .Paint(Palette.DarkIron));

    /// <summary>
    /// The ends of the beams are worked out from the slope of the legs, which come in by 1 m over
    /// 4.7 m: at 1.5 m up, 1.7 - 1.6 / 4.7 = 1.36, and at 3.2 m about 1. Move a leg and these
    /// numbers must follow.
    /// </summary>
    [NatureLook("prop_mine_headframe")]
    private Shape Headframe() => Circle(4, _ => Rod(At(1.7f, -0.1f, 1.7f), At(0.7f, 4.6f, 0.7f), 0.17f, Palette.DarkWood, 4)
            .Add(Many(2, i => Rod(At(-1.36f + i * 0.36f, 1.5f + i * 1.7f, 1.36f - i * 0.36f),
                At(1.36f - i * 0.36f, 1.5f + i * 1.7f, 1.36f - i * 0.36f), 0.1f, Palette.Wood, 4)))
            .Add(Rod(At(-1.36f, 1.5f, 1.36f), At(1, 3.2f, 1), 0.08f, Palette.Wood, 4),
                Block(3.4f, 0.4f, 0.4f, Palette.Stone).Move(0, 0, 1.5f)))
        .Add(Block(2, 0.16f, 2, Palette.Wood).Move(0, 4.5f, 0), Cog(0.85f, CompanyRed).Turn(90, 0, 0).Move(0, 5.4f, -0.12f),
            Block(2.8f, 0.06f, 2.8f, Hex("#181420")))
        .Add(Rod(At(0.8f, 5.3f, 0), At(0.6f, 0, 0), 0.03f, Palette.Rope, 3));

    /// <summary>
    /// Map flattens all above 1.3 m into a level deck, which the paint after it tells by its upward
    /// normal. Cabin and masts are added before the Turn and list with the hull; the snowdrifts
    /// come after it and stay level.
    /// </summary>
    [NatureLook("prop_wreck")]
    private Shape Shipwreck() => Shape.Loft(8, Vector3.UnitZ, (At(0, 0.5f, -3), 1.2f, 1), (At(0, 0.4f, -1), 1.75f, 1.4f),
        (At(0, 0.4f, 1.4f), 1.6f, 1.4f), (At(0, 1, 3.6f), 0.1f, 0.5f))
        .Map(point => point with { Y = Math.Min(point.Y, 1.3f) })
            .Paint((center, normal, _) => normal.Y > 0.8f ? Palette.Wood : center.Y > 0.6f ? CompanyRed : Hex("#485060")).Speckle(seed)
        .Add(Block(1.6f, 1, 1.5f, Canvas, 0.1f).Move(0, 1.3f, -1.5f), Block(1.85f, 0.16f, 1.75f, Snow, 0.08f).Move(0, 2.3f, -1.5f),
            Block(1.64f, 0.3f, 1, Hex("#384860")).Move(0, 1.8f, -1.5f))
        .Add(Rod(At(0, 1.2f, 0.9f), At(0.2f, 4.2f, 0.7f), 0.12f, Palette.DarkWood),
            Rod(At(-1.1f, 3.6f, 0.75f), At(1.3f, 3.2f, 0.75f), 0.07f, Palette.DarkWood))
        .Turn(-5, 0, 14).Add(Circle(3, _ => Snowdrift().Scale(1.4f).Move(0, 0, 2)));

    /// <summary>
    /// The door stands out to 0.38, just where the cog that serves as its wheel begins.
    /// </summary>
    [NatureLook("survey_safe")]
    private Shape Safe() => Block(0.8f, 0.85f, 0.7f, Hex("#48605c"), 0.06f)
        .Add(Block(0.6f, 0.62f, 0.06f, Hex("#608078")).Move(0, 0.1f, 0.35f), Cog(0.15f, Brass).Turn(90, 0, 0).Move(0, 0.42f, 0.38f));
}
