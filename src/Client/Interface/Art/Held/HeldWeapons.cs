/*
 * Builds the meshes of swords, spears, bows, pistols and rifles, with one recipe method for each
 * line and a switch for its tiers. The helpers at the end make the recurring parts: Blade and Sun
 * for edged weapons, Barrel and Coils for firearms. Parts are modelled around the origin and then
 * moved to their place, with the grip left where the hand is. Colours by tier and the final step
 * to a mesh come from HeldTools.
 */
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using static Murvel.Client.Interface.HeldTools;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>The five lines of weapons in four tiers. The grip is at the origin; blades run up and barrels along z.</summary>
public static class HeldWeapons
{
    /// <summary>
    /// Height of the barrel's axis above the grip. Barrel and the parts that are placed by hand at
    /// a muzzle share it, so that they stay in line.
    /// </summary>
    private const float Bore = 0.09f;

    /// <param name="tier">0 is a surveyor's rule with an edge.</param>
    [Recipe("mesh/held/sword")]
    public static Mesh Sword(int tier = 1)
    {
        // Each blade starts at height 0 and is lifted onto the guard below, so the tiers may
        // differ in length without touching the hilt.
        var blade = tier switch
        {
            0 => Plate(Tones.Brass, 0.03f, new(-0.055f, 0), new(-0.055f, 0.74f), new(0.055f, 0.64f), new(0.055f, 0)).Add(
                Group([.. Enumerable.Range(0, 6).Select(static i => Block(Tones.Ink, new(0, 0.1f + i * 0.1f, -0.035f), 0.036f, 0.014f, i % 2 == 0 ? 0.04f : 0.025f))])),
            1 => Plate(Metal(1), 0.03f, new(-0.04f, 0), new(-0.05f, 0.4f), new(-0.1f, 0.68f), new(0.05f, 0.55f), new(0.075f, 0.35f),
                new(0.04f, 0))
                .Add(Block(Tones.Teal, new(0, 0.2f, -0.01f), 0.034f, 0.3f, 0.05f)),
            2 => Blade(Metal(2), (0.06f, 0), (0.06f, 0.6f), (0, 0.76f)).Add(Sun(0.07f).Move(0, 0.02f, 0)),
            3 => Blade(Metal(3), (0.04f, 0), (0.06f, 0.2f), (0.11f, 0.48f), (0, 0.86f))
                .Add(Block(Tones.Rust, new(0, 0.3f, 0), 0.066f, 0.6f, 0.022f)),
            _ => Blade(Metal(4), (0.08f, 0), (0.1f, 0.76f), (0, 0.98f)).Add(
                Block(Tones.FrostLight, new(0, 0.38f, 0), 0.062f, 0.74f, 0.04f),
                Group([.. Enumerable.Range(0, 3)
                    .Select(static i => Spike(Tones.Blue, new(0, 0.2f + i * 0.2f, -0.06f), new(0, 0.26f + i * 0.2f, -0.19f), 0.045f))])),
        };
        // The guard widens with the tier, from 0.12 to 0.36. Its height rises with the square of
        // z, so the ends bend towards the blade: at tier 4 an end at z 0.18 is lifted by about
        // 0.05.
        var guard = Block(Fitting(tier), default, 0.06f, 0.045f, 0.12f + 0.06f * tier, 0.012f)
            .Map(static at => at with { Y = at.Y + at.Z * at.Z * 1.6f });
        // Tier 0 has its own grip colour, but its guard and pommel use Fitting, which gives it the
        // colour of the last tier.
        return Finish(Group(blade.Move(0, 0.11f, 0), guard.Move(0, 0.09f, 0),
            Band(tier switch { 0 => Tones.Signal, 1 => Tones.Red, _ => Haft(tier) }, -0.11f, 0.08f, 0.027f, 0.027f, 6),
            Bead(Fitting(tier), new(0, -0.13f, 0), 0.042f)));
    }

    [Recipe("mesh/held/spear")]
    public static Mesh Spear(int tier = 1)
    {
        // Heads are modelled with 0 at the end of the shaft and lifted by 1.12 afterwards; what
        // lies below 0 overlaps the shaft and hides the joint. In the third blade the profile
        // steps back from 0.16 to 0.12 as it widens, which makes barbs that hang down.
        var head = tier switch
        {
            1 => Spike(Metal(1), default, new(0, 0.3f, 0), 0.04f).Add(
                Shape.Tube(4, (new(0, 0.04f, 0), 0.028f), (new(0, 0.12f, 0.1f), 0.028f), (new(0, 0.05f, 0.17f), 0.022f),
                    (new(0, -0.07f, 0.15f), 0)).Paint(Metal(1))),
            2 => Blade(Metal(2), (0.03f, 0), (0.08f, 0.12f), (0, 0.42f)).Add(Sun(0.085f).Move(0, -0.06f, 0)),
            3 => Blade(Metal(3), (0.025f, 0), (0.025f, 0.16f), (0.13f, 0.12f), (0, 0.48f)).Add(
                Plate(Tones.Copper, 0.03f, new(-0.02f, -0.2f), new(-0.02f, -0.02f), new(0.08f, -0.08f), new(0.13f, 0.04f),
                    new(0.22f, -0.01f), new(0.16f, -0.05f),
                    new(0.13f, -0.2f)),
                Plate(Tones.Red, 0.03f, new(0, -0.2f), new(-0.2f, -0.14f), new(-0.17f, 0.03f), new(0, -0.08f))),
            _ => Shape.Lathe(5, (0.04f, -0.1f), (0.085f, 0.04f), (0, 0.66f)).Paint(Tones.FrostLight)
                .Add(Around(4, Spike(Tones.Ice, new(0, -0.12f, 0.02f), new(0, 0.14f, 0.17f), 0.045f))),
        };
        return Finish(Group(Band(Haft(tier), -0.5f, 1.12f, 0.024f, 0.024f, 6), Band(Fitting(tier), 1, 1.12f, 0.034f, 0.034f, 6),
            Band(Fitting(tier), -0.53f, -0.45f, 0.032f, 0.032f, 6), head.Move(0, 1.12f, 0)));
    }

    /// <summary>Its string is on the side of the archer.</summary>
    [Recipe("mesh/held/bow")]
    public static Mesh Bow(int tier = 1)
    {
        // Length and thickness of one limb: 0.47 and 0.026 at tier 1, 0.62 and 0.038 at tier 4.
        var (end, thick) = (0.42f + 0.05f * tier, 0.022f + 0.004f * tier);
        // Only the upper limb is modelled. It leans slightly forward near the grip and then curves
        // back to z -0.2, thinning to half at the tip.
        var limb = Shape.Tube(5, (default, thick), (new(0, end * 0.3f, 0.01f), thick * 1.1f), (new(0, end * 0.68f, -0.07f), thick * 0.85f),
            (new(0, end, -0.2f), thick * 0.5f)).Paint(Haft(tier));
        // Added before the limb is copied, so that the lower limb gets the same ornament. Most
        // positions are fractions of the limb's length and follow it, but the plate of the last
        // tier has fixed ones that are matched to 0.62.
        limb.Add(tier switch
        {
            1 => Group(Bead(Palette.Leaf, new(0, end * 0.6f, -0.02f), 0.035f), Bead(Palette.Leaf, new(0, end, -0.19f), 0.03f)),
            2 => Spike(Palette.Gold, new(0, end * 0.9f, -0.16f), new(0, end * 1.15f, -0.25f), 0.035f),
            3 => Shape.Tube(4, (new(0, end * 0.9f, -0.17f), 0.025f), (new(0, end * 1.08f, -0.19f), 0.035f),
                (new(0, end * 1.22f, -0.05f), 0)).Paint(Tones.Chrome),
            _ => Plate(Tones.AuroraLight, 0.025f, new(0, 0.1f), new(-0.06f, 0.4f), new(-0.21f, 0.72f), new(0.03f, 0.5f), new(0.04f, 0.38f),
                new(0.13f, 0.3f)),
        });
        // The negative scale flips the copy downwards to make the lower limb, and the band covers
        // the seam at the grip.
        return Finish(Group(limb, limb.Copy().Scale(1, -1, 1), Band(Fitting(tier), -0.08f, 0.08f, thick * 1.4f, thick * 1.4f, 6)));
    }

    [Recipe("mesh/held/pistol")]
    public static Mesh Pistol(int tier = 1)
    {
        // Only the grip is tilted by 14 degrees: the barrel is added after the turn and stays
        // level. At tier 3 the barrel is moved off the middle before it is mirrored, as otherwise
        // its twin would coincide with it. The tubes of the last tier are arranged upright, laid
        // along z by the turn of 90 degrees and only then raised to Bore.
        var pistol = Block(Haft(tier), default, 0.045f, 0.17f, 0.065f, 0.012f).Turn(14, 0, 0).Add(tier switch
        {
            1 => Group(Barrel(Tones.Signal, -0.04f, 0.22f, 0.046f), Barrel(Tones.Snow, 0.2f, 0.25f, 0.056f)),
            2 => Group(Barrel(Metal(2), -0.05f, 0.3f, 0.032f), Barrel(Palette.Gold, 0.02f, 0.12f, 0.062f),
                Barrel(Tones.Slate, 0.27f, 0.32f, 0.042f)),
            3 => Group(Barrel(Metal(3), -0.05f, 0.34f, 0.03f).Move(0.026f, 0, 0).Mirrored(), Barrel(Tones.Brass, 0.2f, 0.25f, 0.064f),
                Bead(Tones.Ice, new(0, 0.16f, 0.04f), 0.06f, 1)),
            _ => Group(Around(3, Band(Tones.Ice, 0.1f, 0.38f, 0.024f, 0.024f, 5).Move(0, 0, 0.034f)).Turn(90, 0, 0).Move(0, Bore, 0),
                Barrel(Tones.Blue, -0.08f, 0.14f, 0.068f), Coils(Tones.FrostLight, 0.17f, 2, 0.068f)),
        });
        // Short as it is, it lies in the palm: at the wrist it would look like a sleeve.
        return Finish(pistol.Move(0, 0, 0.16f));
    }

    [Recipe("mesh/held/rifle")]
    public static Mesh Rifle(int tier = 1)
    {
        // The upper edge runs at 0.09 to 0.1, about the height of Bore, so barrels lie half sunk
        // in the stock.
        var stock = Plate(Haft(tier), 0.06f, new(-0.27f, -0.06f), new(-0.27f, 0.1f), new(0.4f, 0.09f), new(0.38f, 0.03f), new(0.05f, 0.01f),
            new(0.02f, -0.08f), new(-0.04f, -0.08f), new(-0.06f, 0.01f));
        // Barrels start near z 0, above the grip. The second one at tier 2 is raised by another
        // 0.075 and sits above the first like a sight.
        return Finish(stock.Add(tier switch
        {
            1 => Group(Barrel(Metal(1), 0, 0.74f, 0.036f), Barrel(Tones.Teal, 0.7f, 0.78f, 0.05f), Coils(Palette.Rope, 0.16f, 2, 0.055f)),
            2 => Group(Barrel(Metal(2), -0.02f, 0.84f, 0.027f), Barrel(Palette.Gold, 0.02f, 0.32f, 0.034f).Move(0, 0.075f, 0),
                Coils(Tones.Red, 0.52f, 3, 0.032f)),
            3 => Group(Barrel(Metal(3), -0.02f, 0.7f, 0.042f),
                Rod(Tones.Brass, new(0, Bore, 0.66f), new(0, Bore, 0.86f), 0.042f, 0.115f, 8),
                Coils(Tones.Copper, 0.1f, 4, 0.066f)),
            _ => Group(Barrel(Tones.Snow, -0.04f, 0.56f, 0.055f), Coils(Tones.FrostLight, 0.1f, 4, 0.075f),
                Bead(Tones.WarmLight, new(0, Bore, 0.66f), 0.05f),
                Shape.Tube(4, (new(0.02f, Bore, 0.52f), 0.03f), (new(0.11f, Bore, 0.66f), 0.035f), (new(0.05f, Bore, 0.96f), 0))
                    .Paint(Tones.Ice).Mirrored()),
        }));
    }

    /// <summary>
    /// Takes pairs of radius and height from the bottom up; a last radius of 0 closes the blade to
    /// a point. The turn must come before the squeeze to 0.3 in x, otherwise the flat of the blade
    /// would end up 45 degrees away from z.
    /// </summary>
    private static Shape Blade(Color metal, params ReadOnlySpan<(float Radius, float Height)> profile) =>
        Shape.Lathe(4, profile).Turn(0, 45, 0).Scale(0.3f, 1, 1).Paint(metal);

    /// <summary>
    /// The disc and its eight rays are built around the y axis; the last turn lays that axis along
    /// x, so the sun faces the same way as the flat of a blade. Rays reach 1.8 times the radius,
    /// 0.126 for a radius of 0.07.
    /// </summary>
    private static Shape Sun(float radius) => Group(
        Band(Palette.Gold, -0.035f, 0.035f, radius, radius),
        Around(8, Spike(Tones.Signal, default, new(0, 0, radius * 1.8f), radius * 0.5f))).Turn(0, 0, 90);

    private static Shape Barrel(Color color, float from, float to, float radius) =>
        Rod(color, new(0, Bore, from), new(0, Bore, to), radius, sides: 7);

    /// <summary>
    /// Rings 0.04 long that start every 0.1, leaving gaps of 0.06. From 0.52, three of them cover
    /// 0.52 to 0.56, 0.62 to 0.66 and 0.72 to 0.76. The radius has to exceed that of the barrel for
    /// them to show.
    /// </summary>
    private static Shape Coils(Color color, float from, int count, float radius) =>
        Group([.. Enumerable.Range(0, count).Select(i => Barrel(color, from + i * 0.1f, from + i * 0.1f + 0.04f, radius))]);
}
