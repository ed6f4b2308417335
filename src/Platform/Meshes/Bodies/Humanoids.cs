/*
 * Builds the skinned mesh of a clothed person from the joints, tips and radii of a rig, so a
 * change of the rig's build changes the body with it. Humanoid fills in defaults, then torso,
 * arms, legs and head each add their parts to one shared BodyShape, which turns them into a mesh
 * at the end. Garments are separate shapes that overlap the skin or cloth below them, and their
 * slightly larger radii keep them outside. Limbs are measured on the right side only, and AddPair
 * mirrors them.
 */
using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes.Recipes;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes.Bodies;

/// <summary>People and those who look like them, for rigs on two legs.</summary>
public static class Humanoids
{
    /// <param name="rig">Must be the rig of the skeleton that wears it; it brings height and build.</param>
    /// <param name="sleeves">Whether the shirt covers the lower arms.</param>
    [Recipe("mesh/humanoid")]
    public static Mesh Humanoid(
        Rig? rig = null, Color? skin = null, Color? hair = null, Color? shirt = null, Color? vest = null, Color? trousers = null, Color? boots = null,
        HairStyle style = HairStyle.Short, bool beard = false, bool sleeves = false, bool pointedEars = false)
    {
        // Only the mesh is returned, so a caller who leaves out the rig needs an equal one to pose
        // it: the weights refer to bones by their index.
        rig ??= RigRecipes.Biped(head: 1.2f);
        var body = new BodyShape(rig);
        var look = new Look(
            skin ?? Color.Parse("#eab48c"), hair ?? Color.Parse("#7a4a2c"), shirt ?? Color.Parse("#efe0c0"), vest ?? Color.Parse("#b9503f"),
            trousers ?? Color.Parse("#5d6b7e"), boots ?? Color.Parse("#70482f"));
        AddTorso(body, look);
        AddArms(body, look, sleeves);
        AddLegs(body, look);
        Heads.Add(body, rig.Height, look.Skin, look.Hair, style, beard, pointedEars);
        return body.ToMesh();
    }

    private readonly record struct Look(Color Skin, Color Hair, Color Shirt, Color Vest, Color Trousers, Color Boots);

    private static void AddTorso(BodyShape body, Look look)
    {
        // These bones are looked up by exact name, so the rig must have them.
        var (hips, chest, neck) = (body.At("hips"), body.At("chest"), body.At("neck"));
        var (waist, broad) = (body.Radius("hips"), body.Radius("chest"));
        var up = Vector3.UnitY;
        // Heights on the torso are shares of the distance from hips to neck, and widths are
        // multiples of a bone's radius, so tall and broad builds scale apart.
        var rise = neck.Y - hips.Y;
        var torso = Shape.Loft(8, up,
            (hips - up * rise * 0.38f, waist * 1.56f, waist * 1.22f),
            (hips + up * rise * 0.1f, waist * 1.14f, waist * 0.9f),
            (hips + up * rise * 0.32f, waist * 1.0f, waist * 0.8f),
            (chest + up * rise * 0.16f, broad * 1.16f, broad * 0.84f),
            (chest + up * rise * 0.34f, broad * 1.12f, broad * 0.74f),
            (neck - up * rise * 0.02f, broad * 0.56f, broad * 0.48f));
        // Later coats cover earlier ones. With hips at 0.9 and neck at 1.4, the shirt shows on a
        // front strip above 1.06 and all around above 1.335, and the vest darkens below 0.91.
        torso.Paint(look.Vest)
            .Paint(look.Shirt, (center, _) => MathF.Abs(center.X) < broad * 0.34f && center.Z > 0 && center.Y > hips.Y + rise * 0.32f || center.Y > neck.Y - rise * 0.13f)
            .Paint(look.Vest.Shade(-0.12f), (center, _) => center.Y < hips.Y + rise * 0.02f).Speckle(1, 0.03f);
        // The torso bends at the spine and chest joints, while the belt below follows the hips
        // alone and stays stiff.
        body.Add(torso, "hips", "spine", "chest");
        // Its radii of 1.2 and 1.16 exceed the torso's 1.14 at this height, so the belt lies
        // outside the vest.
        var belt = Shape.Loft(8, up, (hips + up * rise * 0.09f, waist * 1.2f, waist * 0.97f), (hips + up * rise * 0.2f, waist * 1.16f, waist * 0.94f))
            .Paint(look.Boots);
        belt.Add(Shape.Box(waist * 0.5f, rise * 0.13f, waist * 0.14f, waist * 0.04f).Move(hips + new Vector3(0, rise * 0.08f, waist * 0.93f))
            .Paint(Palette.Gold));
        belt.Add(Shape.Box(waist * 0.5f, rise * 0.2f, waist * 0.3f, waist * 0.06f)
            .Move(hips + new Vector3(waist * 0.98f, -rise * 0.06f, waist * 0.25f)).Paint(Palette.Leather));
        body.Add(belt, "hips");
        var collar = Shape.Loft(8, up, (neck - up * rise * 0.06f, broad * 0.6f, broad * 0.54f),
            (neck + up * rise * 0.04f, broad * 0.46f, broad * 0.44f)).Paint(look.Vest.Shade(0.1f));
        body.Add(collar, "chest");
        // The neck starts below its joint, inside the collar, and runs on past its tip into the
        // head, which hides both ends when it bends.
        body.Add(Shape.Tube(6, (neck - up * rise * 0.05f, broad * 0.34f), (body.Tip("neck") + up * rise * 0.06f, broad * 0.33f))
            .Paint(look.Skin.Shade(-0.08f)), "chest", "neck");
    }

    private static void AddArms(BodyShape body, Look look, bool sleeves)
    {
        // The right side has x above 0, as AddPair expects. There the chains below leave out the
        // side, and it is appended to names that the rig lacks without one.
        var (shoulder, elbow, wrist, fingers) = (body.At("upper_arm_r"), body.At("lower_arm_r"), body.At("hand_r"), body.Tip("hand_r"));
        var thick = body.Radius("upper_arm_r");
        var lower = body.Radius("lower_arm_r");
        // The sleeve starts inside the chest, 1.1 radii inwards from the joint, so a raised arm
        // stays attached. It ends at 84% of the upper arm.
        var sleeve = Shape.Tube(6,
            (shoulder + new Vector3(-thick * 1.1f, thick * 0.45f, 0), thick * 0.7f), (shoulder + new Vector3(-thick * 0.25f, thick * 0.1f, 0), thick * 1.12f),
            (Vector3.Lerp(shoulder, elbow, 0.3f), thick * 1.25f), (Vector3.Lerp(shoulder, elbow, 0.84f), thick * 1.25f)).Paint(look.Shirt).Speckle(2, 0.03f);
        body.AddPair(sleeve, "shoulder", "upper_arm");
        // The arm begins at 72%, under the sleeve's end, and is thinner there (0.95 against 1.25),
        // so no gap opens between them.
        var arm = Shape.Tube(6,
            (Vector3.Lerp(shoulder, elbow, 0.72f), thick * 0.95f), (elbow, lower * 1.1f), (Vector3.Lerp(elbow, wrist, 0.3f), lower * 1.2f),
            (wrist, lower * 0.86f));
        // Long sleeves are the same shape in the shirt's colour. The chain of three blends the
        // weights around elbow and wrist.
        body.AddPair(arm.Paint(sleeves ? look.Shirt : look.Skin).Speckle(3, 0.03f), "upper_arm", "lower_arm", "hand");
        var cuff = Shape.Tube(6, (Vector3.Lerp(elbow, wrist, 0.62f), lower * 1.32f), (Vector3.Lerp(elbow, wrist, 0.96f), lower * 1.16f)).Paint(look.Boots);
        body.AddPair(cuff, "lower_arm");
        var palm = Vector3.Lerp(wrist, fingers, 0.5f);
        var hand = Shape.Tube(6, (wrist, lower * 0.8f), (palm, lower * 1.2f), (Vector3.Lerp(wrist, fingers, 0.86f), lower * 1.02f), (fingers, lower * 0.5f));
        // The thumb leaves the hand at a fifth of its length and points forwards, slightly towards
        // the body.
        hand.Add(Shape.Tube(5, (Vector3.Lerp(wrist, fingers, 0.2f), lower * 0.4f), (palm + new Vector3(-lower * 0.35f, 0, lower * 1.35f), lower * 0.36f)));
        body.AddPair(hand.Paint(look.Skin).Speckle(4, 0.03f), "hand");
    }

    private static void AddLegs(BodyShape body, Look look)
    {
        var (hip, knee, ankle, toes) = (body.At("upper_leg_r"), body.At("lower_leg_r"), body.At("foot_r"), body.Tip("foot_r"));
        var (thigh, calf, foot) = (body.Radius("upper_leg_r"), body.Radius("lower_leg_r"), body.Radius("foot_r"));
        // The trousers end at 40% of the shin, inside the boot, whose wider shaft begins at 30%.
        var leg = Shape.Tube(6, (hip + Vector3.UnitY * thigh * 0.4f, thigh * 1.05f), (Vector3.Lerp(hip, knee, 0.35f), thigh * 1.2f),
            (knee, calf * 1.18f), (Vector3.Lerp(knee, ankle, 0.4f), calf * 1.15f));
        body.AddPair(leg.Paint(look.Trousers).Speckle(5, 0.03f), "upper_leg", "lower_leg");
        var boot = Shape.Tube(6, (Vector3.Lerp(knee, ankle, 0.3f), calf * 1.42f), (Vector3.Lerp(knee, ankle, 0.42f), calf * 1.3f),
            (Vector3.Lerp(knee, ankle, 0.8f), calf * 1.08f), (ankle, calf * 1.08f));
        // The lighter band is the top 40% of the shin, as the ankle lies below the knee: with 0.5
        // and 0.1 it starts above 0.5 - 0.4 * 0.4 = 0.34.
        body.AddPair(boot.Paint(look.Boots).Paint(look.Boots.Shade(0.2f), (center, _) => center.Y > knee.Y + (ankle.Y - knee.Y) * 0.4f)
            .Speckle(6, 0.03f), "lower_leg");
        var length = toes.Z - ankle.Z;
        // Heights come from the foot's radius and not from the ankle, which takes the ground to be
        // at 0. From the ankle forwards each ring's height equals its upright radius, so the rings
        // just touch the ground, and the heel ring stays a little above it.
        var shoe = Shape.Loft(6, Vector3.UnitZ,
            (new Vector3(ankle.X, foot * 0.9f, ankle.Z - foot * 1.25f), foot * 0.85f, foot * 0.75f),
            (new Vector3(ankle.X, foot * 1.15f, ankle.Z), foot * 1.15f, foot * 1.15f),
            (new Vector3(ankle.X, foot * 0.85f, ankle.Z + length * 0.6f), foot * 1.25f, foot * 0.85f),
            (new Vector3(ankle.X, foot * 0.6f, toes.Z + foot * 0.4f), foot * 0.85f, foot * 0.6f));
        // Raising the lowest points to 0.004 flattens the sole and keeps it off the ground plane.
        // The darker sole is painted afterwards, from the final heights.
        shoe.Map(point => point with { Y = Math.Max(point.Y, 0.004f) }).Paint(look.Boots)
            .Paint(look.Boots.Shade(-0.35f), (center, _) => center.Y < foot * 0.35f);
        body.AddPair(shoe.Speckle(7, 0.03f), "foot");
    }
}
