/*
 * Builds the rigs of two-legged and four-legged bodies from a few proportions. Each recipe scales
 * its joints through a local At, then gives a RigBuilder the bones, the sockets and the ragdoll
 * parts, and returns what Build makes of them. Bones go first and parents before children, because
 * the builder looks up a named bone at once and throws if it is missing. The parent of a ragdoll
 * part is looked up only in Build, so that part may be added later.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Physics;

namespace Murvel.Platform.Animation;

/// <summary>The kinds of bodies. Lengths below are parts of the height.</summary>
public static class RigRecipes
{
    /// <summary>
    /// Left before right, which settles the numbers of the ragdoll parts: in both recipes the left
    /// arm gets 2 and 3, the right arm 4 and 5.
    /// </summary>
    private static readonly string[] Sides = ["_l", "_r"];

    /// <summary>Somebody on two legs.</summary>
    /// <param name="height">In metres.</param>
    /// <param name="build">1 is average, more is broader.</param>
    /// <param name="head">The size of the head, 1 is average.</param>
    [Recipe("rig/biped")]
    public static Rig Biped(float height = 1.8f, float build = 1, float head = 1)
    {
        var rig = new RigBuilder("biped", height);
        // Scales what lies sideways and the thickness of the flesh, except the head's, so build
        // leaves the heights alone. With a height of 1.8 and a build of 1.2 it is 2.16: the upper
        // arm starts 0.118 * 2.16 = 0.25 m from the middle and 0.785 * 1.8 = 1.41 m up.
        var wide = height * build;
        rig.Bone("root", null, Vector3.Zero, Vector3.Zero, 0);
        rig.Bone("hips", "root", At(0, 0.51f, 0), At(0, 0.6f, 0), 0.088f * wide);
        rig.Bone("spine", "hips", At(0, 0.59f, 0), At(0, 0.68f, 0), 0.08f * wide);
        rig.Bone("chest", "spine", At(0, 0.67f, 0), At(0, 0.81f, 0), 0.1f * wide);
        rig.Bone("neck", "chest", At(0, 0.81f, 0), At(0, 0.845f, 0.006f), 0.034f * wide);
        // A head of 1 ends at 0.84 + 0.16 = 1, the full height; a larger one rises above it.
        rig.Bone("head", "neck", At(0, 0.84f, 0.006f), At(0, 0.84f + 0.16f * head, 0.01f), 0.072f * height * head);
        // Pair takes the parent's name as it is if a bone has it, like chest, and otherwise adds
        // the side, so upper_arm_l hangs on shoulder_l.
        rig.Pair("shoulder", "chest", At(0.03f, 0.785f, 0), At(0.115f, 0.79f, 0), 0.04f * wide);
        rig.Pair("upper_arm", "shoulder", At(0.118f, 0.785f, 0), At(0.142f, 0.635f, -0.004f), 0.034f * wide);
        rig.Pair("lower_arm", "upper_arm", At(0.142f, 0.635f, -0.004f), At(0.156f, 0.495f, 0.01f), 0.028f * wide);
        rig.Pair("hand", "lower_arm", At(0.156f, 0.495f, 0.01f), At(0.16f, 0.415f, 0.018f), 0.026f * wide);
        rig.Pair("upper_leg", "hips", At(0.055f, 0.505f, 0), At(0.06f, 0.28f, 0.004f), 0.05f * wide);
        rig.Pair("lower_leg", "upper_leg", At(0.06f, 0.28f, 0.004f), At(0.062f, 0.05f, -0.008f), 0.038f * wide);
        rig.Pair("foot", "lower_leg", At(0.062f, 0.05f, -0.008f), At(0.066f, 0.02f, 0.095f), 0.03f * wide);

        // With x at 0 the offset needs no mirroring for the left hand.
        var grip = new Vector3(0, -0.045f, 0.012f) * height;
        rig.Socket("grip_r", "hand_r", grip, Angles.FromEuler(90, 0, 0));
        rig.Socket("grip_l", "hand_l", grip, Angles.FromEuler(90, 0, 0));
        rig.Socket("back", "chest", new Vector3(0, 0.06f * height, -0.1f * wide), Quaternion.Identity);
        rig.Socket("hat", "head", new Vector3(0, 0.13f * head, 0.004f) * height, Quaternion.Identity);

        // Game data knows the parts by their number in this order.
        rig.Limp("head", "head", "chest", 0.08f, new JointLimits(-30, 40, 25, 40));
        // The weights, with both sides counted, add up to 1, so the bodies together weigh the
        // ragdoll's Mass; changing one means changing another. The parent is the name of a part,
        // not of a bone, and a name that no part has gives -1 without an error.
        rig.Limp("chest", "chest", "spine", 0.24f, new JointLimits(-20, 35, 15, 20), thickness: 0.9f);
        foreach (var side in Sides)
        {
            rig.Limp("upper_arm" + side, "upper_arm" + side, "chest", 0.04f, new JointLimits(-120, 60, 80, 40));
            // The capsule reaches to the tip of the hand, which has no part of its own and moves
            // along with the lower arm.
            rig.Limp("lower_arm" + side, "lower_arm" + side, "upper_arm" + side, 0.03f, new JointLimits(-130, 5, 0, 0), until: "hand" + side);
        }
        // Having no parent, it gets -1, so Ragdoll leaves its joint off and the default limits do
        // not matter. At 1.8 m its length is 0.17 * 1.8 = 0.306 m, and the builder holds the
        // radius to 0.49 of that, 0.15 m, instead of the 0.158 m of the hips.
        rig.Limp("spine", "hips", null, 0.2f, default, until: "spine");
        foreach (var side in Sides)
        {
            rig.Limp("upper_leg" + side, "upper_leg" + side, "spine", 0.1f, new JointLimits(-90, 25, 30, 15));
            rig.Limp("lower_leg" + side, "lower_leg" + side, "upper_leg" + side, 0.07f, new JointLimits(-2, 125, 0, 0));
        }
        return rig.Build();

        Vector3 At(float x, float y, float z) => new(x * wide, y * height, z * height);
    }

    /// <summary>An animal on four legs, from a rabbit to a bear.</summary>
    /// <param name="height">At the shoulder, in metres.</param>
    /// <param name="length">From chest to rump, in shoulder heights.</param>
    /// <param name="build">1 is a slim runner, 1.6 a bear.</param>
    /// <param name="legs">The length of the legs, 1 is average.</param>
    /// <param name="neck">The length of the neck, in shoulder heights.</param>
    /// <param name="head">The size of the head, 1 is average.</param>
    /// <param name="tail">The length of the tail, in shoulder heights.</param>
    [Recipe("rig/quadruped")]
    public static Rig Quadruped(
        float height = 0.9f, float length = 1.1f, float build = 1, float legs = 1, float neck = 0.3f, float head = 1, float tail = 0.45f)
    {
        var rig = new RigBuilder("quadruped", height);
        // With average legs the belly is at 0.56 and the middle of the trunk at 0.73. The clamp
        // keeps the belly under the back, so depth stays positive, and the elbows above the paws'
        // joints at 0.07: at the least 0.2 * 0.62 = 0.124.
        var belly = Math.Clamp(0.56f * legs, 0.2f, 0.75f);
        var back = 0.9f;
        var middle = (belly + back) / 2;
        var depth = (back - belly) / 2 * height;
        var half = length / 2;
        var rise = neck * 0.75f;
        // In shoulder heights, (0, 1.125, 0.79) by default, so it must be multiplied by the height
        // wherever it is used.
        var skull = new Vector3(0, back + rise, half + 0.06f + neck * 0.6f);

        rig.Bone("root", null, Vector3.Zero, Vector3.Zero, 0);
        rig.Bone("hips", "root", At(0, middle, -half * 0.7f), At(0, middle, -half), depth * 1.02f);
        rig.Bone("spine", "hips", At(0, middle, -half * 0.4f), At(0, middle, half * 0.25f), depth * 0.98f);
        rig.Bone("chest", "spine", At(0, middle, half * 0.25f), At(0, middle, half), depth * 1.15f);
        rig.Bone("neck", "chest", At(0, back - 0.06f, half), skull * height, 0.1f * height * build);
        rig.Bone("head", "neck", skull * height, (skull + new Vector3(0, -0.05f, 0.34f) * head) * height, 0.115f * height * head);
        var (earFoot, earTip) = (skull + new Vector3(0.07f, 0.08f, 0.02f) * head, skull + new Vector3(0.1f, 0.22f, 0) * head);
        rig.Pair("ear", "head", earFoot * height, earTip * height, 0.03f * height * head);
        // Both the tip of tail_1 and the joint of tail_2, so the tail has no gap. A tail of 0 puts
        // all its points in one place, which works because no ragdoll part, whose length gets
        // normalized, is made of it.
        var middleOfTail = At(0, back - 0.06f - tail * 0.2f, -half - tail * 0.5f);
        rig.Bone("tail_1", "hips", At(0, back - 0.06f, -half), middleOfTail, 0.035f * height);
        rig.Bone("tail_2", "tail_1", middleOfTail, At(0, back - 0.06f - tail * 0.5f, -half - tail * 0.9f), 0.03f * height);

        var reach = half * 0.78f;
        var thick = 0.055f * height * build;
        rig.Pair("upper_arm", "chest", At(0.13f, middle - 0.02f, reach), At(0.14f, belly * 0.62f, reach - 0.03f), thick * 1.3f);
        rig.Pair("lower_arm", "upper_arm", At(0.14f, belly * 0.62f, reach - 0.03f), At(0.14f, 0.07f, reach), thick);
        rig.Pair("hand", "lower_arm", At(0.14f, 0.07f, reach), At(0.14f, 0.02f, reach + 0.09f), thick);
        rig.Pair("upper_leg", "hips", At(0.12f, middle, -reach), At(0.14f, belly * 0.66f, -reach + 0.05f), thick * 1.6f);
        rig.Pair("lower_leg", "upper_leg", At(0.14f, belly * 0.66f, -reach + 0.05f), At(0.14f, 0.07f, -reach - 0.04f), thick);
        rig.Pair("foot", "lower_leg", At(0.14f, 0.07f, -reach - 0.04f), At(0.14f, 0.02f, -reach + 0.05f), thick);

        rig.Socket("mouth", "head", new Vector3(0, -0.08f, 0.32f) * height * head, Quaternion.Identity);
        // Depth is in metres already. From the spine's joint it leads up to the line of the back:
        // 0.73 + 0.17 = 0.9 by default.
        rig.Socket("back", "spine", new Vector3(0, depth, 0), Quaternion.Identity);

        // One capsule for neck and head. It sits on the neck bone, and the head bone follows as
        // its child.
        rig.Limp("head", "neck", "chest", 0.12f, new JointLimits(-40, 50, 35, 30), until: "head");
        rig.Limp("chest", "chest", "spine", 0.28f, new JointLimits(-15, 15, 15, 15));
        foreach (var side in Sides)
        {
            rig.Limp("upper_arm" + side, "upper_arm" + side, "chest", 0.045f, new JointLimits(-60, 60, 15, 10));
            rig.Limp("lower_arm" + side, "lower_arm" + side, "upper_arm" + side, 0.035f, new JointLimits(-20, 100, 0, 0));
        }
        // Comes after the arms as in the biped, so that a part has the same number in both kinds.
        rig.Limp("spine", "hips", null, 0.28f, default, until: "spine");
        foreach (var side in Sides)
        {
            rig.Limp("upper_leg" + side, "upper_leg" + side, "spine", 0.05f, new JointLimits(-60, 60, 15, 10));
            rig.Limp("lower_leg" + side, "lower_leg" + side, "upper_leg" + side, 0.03f, new JointLimits(-60, 60, 0, 0));
        }
        return rig.Build();

        Vector3 At(float x, float y, float z) => new(x * height * build, y * height, z * height);
    }
}
