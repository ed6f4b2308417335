/*
 * Adds clothed bodies and boots to a BodyShape, in metres above the ground. Dress makes trunk,
 * arms, legs and the skirt of the coat from an Outfit, and Shoe makes the boots, which are a
 * separate part. Limbs are modelled on the right, at joints read from the rig, and AddPair
 * provides both sides, so it gets bone names without a suffix. A shape given several bones bends
 * across them. Pieces overlap at the joints and edges, so that movement opens no gaps.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using static Murvel.Client.Interface.Solids;

namespace Murvel.Client.Interface;

/// <summary>Puts a dressed body and boots on the human rig. Lengths are in metres.</summary>
internal static class Figure
{
    /// <summary>
    /// The skirt begins at this height, hidden by the belt, which reaches from 1.5 cm below it to 4
    /// cm above.
    /// </summary>
    private const float Belt = 0.93f;

    public static void Dress(BodyShape body, Outfit outfit, Gender gender)
    {
        // Thins arms and legs. The trunk has its own measures for each gender.
        var slim = gender == Gender.Female ? 0.86f : 1;
        AddTrunk(body, outfit, gender);
        AddArms(body, outfit, slim);
        // The leg ends at y = 0.2, inside the boot. A boot whose top is lower than that would
        // leave a gap.
        var leg = Shape.Tube(7, (new(0.09f, 0.9f, 0), 0.095f), (new(0.1f, 0.72f, 0.003f), 0.1f), (body.At("lower_leg_r"), 0.078f * slim),
            (new(0.11f, 0.2f, -0.008f), 0.058f * slim));
        body.AddPair(leg.Paint(outfit.Trousers).Speckle(5, 0.03f), "upper_leg", "lower_leg");

        // Each half of the coat's skirt goes with its thigh, so that a stride doesn't cut through it.
        var (hem, wide) = (Belt - outfit.Hem, 0.118f + outfit.Padding + outfit.Hem * 0.07f);
        // The two rings at the hem have the same width and are 3.5 cm apart, to bound the strip of
        // trim. With a hem of 0.2 and no padding, the skirt ends at y = 0.73 with a half width of
        // 0.132 around x = 0.09, so both halves overlap in the middle.
        var skirt = Shape.Loft(8, Vector3.UnitY, (new(0.09f, hem, 0), wide, wide * 1.12f),
            (new(0.09f, hem + 0.035f, 0), wide, wide * 1.12f),
            (new(0.055f, Belt, 0), 0.105f + outfit.Padding, 0.106f + outfit.Padding));
        // The second coat of paint goes over the first, where its condition holds. Short skirts
        // get no trim.
        skirt.Paint(outfit.Coat.Shade(-0.06f)).Paint(outfit.Trim, (at, _) => outfit.Hem > 0.12f && at.Y < hem + 0.03f);
        body.AddPair(skirt.Speckle(6, 0.03f), "hips", "upper_leg");
    }

    /// <param name="top">The height of the shaft.</param>
    /// <param name="cuff">The colour of its upper edge.</param>
    /// <param name="bulk">1 is a light shoe.</param>
    public static void Shoe(BodyShape body, Color leather, Color cuff, Color toe, float top, float bulk = 1, bool spikes = false)
    {
        var x = body.At("foot_r").X;
        // The cuff is wider than the shaft and rises 1 cm above it, so it hides the upper edge.
        var shaft = Group(
            Rod(leather, new(x, 0.08f, -0.012f), new(x, top, -0.004f), 0.066f * bulk, 0.078f * bulk, 7),
            Rod(cuff, new(x, top - 0.05f, -0.005f), new(x, top + 0.01f, -0.004f), 0.088f * bulk, 0.092f * bulk, 7));
        body.AddPair(shaft.Speckle(7, 0.04f), "lower_leg");

        // Runs from heel to toe around x = 0. The sole added below it stands on the ground, from y
        // = 0 to 0.028.
        var foot = Shape.Loft(8, Vector3.UnitZ, (new(0, 0.06f, -0.085f), 0.05f, 0.05f), (new(0, 0.075f, -0.02f), 0.07f, 0.07f),
            (new(0, 0.058f, 0.09f), 0.076f, 0.054f), (new(0, 0.052f, 0.15f), 0.068f, 0.048f), (new(0, 0.04f, 0.185f), 0.04f, 0.028f));
        foot.Paint(leather).Paint(toe, static (at, _) => at.Z > 0.1f)
            .Add(Block(Tones.Ink.Shade(0.12f), new(0, 0.014f, 0.048f), 0.145f, 0.028f, 0.275f, 0.012f));
        // Mirrored while the foot is still centred on x = 0, which gives two spikes on each boot.
        if (spikes)
            foot.Add(Spike(toe, new(0.03f, 0.035f, 0.17f), new(0.035f, 0.02f, 0.24f), 0.022f).Mirrored());
        // Bulk widens the foot around its own middle, so it has to come before the move to the
        // joint.
        body.AddPair(foot.Scale(bulk, 1, 1).Move(x, 0, 0).Speckle(8, 0.04f), "foot");
    }

    private static void AddTrunk(BodyShape body, Outfit outfit, Gender gender)
    {
        var pad = outfit.Padding;
        var (waist, chest, front) = gender == Gender.Female ? (0.132f, 0.172f, 0.142f) : (0.165f, 0.205f, 0.14f);
        // Padding thickens the three middle sections. The lowest and the uppermost stay as they
        // are, so any coat closes at the hips and the collar in the same way.
        var trunk = Shape.Loft(10, Vector3.UnitY,
            (new(0, 0.86f, 0), 0.17f, 0.115f), (new(0, 1.01f, 0), waist + pad, waist * 0.75f + pad),
            (new(0, 1.17f, 0.004f), chest + pad, front + pad),
            (new(0, 1.29f, 0), chest + 0.008f + pad, 0.122f + pad), (new(0, 1.365f, 0), 0.1f, 0.085f));
        trunk.Paint(outfit.Coat).Paint(outfit.Front ?? outfit.Coat, static (at, _) => at is { X: > -0.02f and < 0.02f, Z: > 0 });
        body.Add(trunk.Speckle(1, 0.03f), "hips", "spine", "chest");

        var belt = Band(Tones.Umber, Belt - 0.015f, Belt + 0.04f, 0.186f + pad, 0.14f + pad, 10)
            .Add(Block(Tones.Brass, new(0, Belt + 0.012f, 0.134f + pad), 0.07f, 0.06f, 0.02f));
        body.Add(belt, "hips");
        // Details receive the half depth of the padded chest, so that they can be placed on its
        // surface. Without any, an empty shape is added.
        body.Add(Band(outfit.Trim, 1.34f, 1.375f, 0.108f, 0.094f).Add(outfit.Details?.Invoke(front + pad) ?? new Shape()), "chest");
        body.Add(Rod(Dye.Skin.Shade(-0.1f), new(0, 1.34f, 0), new(0, 1.46f, 0.01f), 0.06f), "chest", "neck");
    }

    private static void AddArms(BodyShape body, Outfit outfit, float slim)
    {
        var (shoulder, elbow, wrist) = (body.At("upper_arm_r"), body.At("lower_arm_r"), body.At("hand_r"));
        var thick = 0.07f * slim + outfit.Padding * 0.6f;
        // Starts 8 cm inwards from the joint, within the trunk, and ends at 80% of the upper arm.
        var sleeve = Shape.Tube(7, (shoulder + new Vector3(-0.08f, 0.012f, 0), thick * 0.65f),
            (shoulder + new Vector3(-0.018f, -0.012f, 0), thick),
            (Vector3.Lerp(shoulder, elbow, 0.35f), thick * 1.03f), (Vector3.Lerp(shoulder, elbow, 0.8f), thick * 0.98f));
        body.AddPair(sleeve.Paint(outfit.Sleeves).Speckle(2, 0.03f), "shoulder", "upper_arm");

        var lower = outfit.LongSleeves ? thick * 0.92f : 0.052f * slim;
        // Starts at 70% of the upper arm, so it overlaps the sleeve by a tenth. It is thinner and
        // slides inside. A bare arm takes no padding.
        var arm = Shape.Tube(7, (Vector3.Lerp(shoulder, elbow, 0.7f), lower), (elbow, lower), (Vector3.Lerp(elbow, wrist, 0.35f), lower),
            (wrist, lower * 0.8f));
        body.AddPair(arm.Paint(outfit.LongSleeves ? outfit.Sleeves : Dye.Skin).Speckle(3, 0.03f), "upper_arm", "lower_arm");
        if (outfit.LongSleeves || outfit.Gloves is not null)
            body.AddPair(Rod(outfit.Trim, Vector3.Lerp(elbow, wrist, 0.74f), wrist, lower * 1.15f, lower * 1.08f, 7), "lower_arm");
        // Made around the origin and moved to the joint of the shoulder.
        if (outfit.Shoulder is not null)
            body.AddPair(outfit.Shoulder().Move(shoulder).Speckle(9, 0.04f), "upper_arm");

        var hand = Shape.Loft(6, Vector3.UnitY, (new(0, -0.14f, 0.012f), 0.026f, 0.036f), (new(0, -0.11f, 0.012f), 0.046f, 0.058f),
                (new(0, -0.045f, 0.008f), 0.046f, 0.058f), (new(0, 0.015f, 0), 0.034f, 0.036f))
            .Add(Shape.Tube(5, (new(-0.01f, -0.025f, 0.03f), 0.024f), (new(-0.025f, -0.075f, 0.078f), 0.019f)));
        // The hand hangs from the origin, so scaling leaves the wrist in place. The square root
        // shrinks a slim hand less than its arm: 0.93 instead of 0.86.
        body.AddPair(hand.Scale(MathF.Sqrt(slim)).Move(wrist).Paint(outfit.Gloves ?? Dye.Skin).Speckle(4, 0.03f), "hand");
    }
}
