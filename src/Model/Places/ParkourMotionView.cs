using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>One kind of jump over a gap or an obstacle: its animation, and how the character's root moves in it.</summary>
public sealed class ParkourMotionView(string id, RawNode node, References references) : Description(id)
{
    public AnimationView AnimationView { get; } = references.AnimationViews[node.GetString("animation_id")];

    public bool DynamicRootY { get; } = node.GetBool("dynamic_root_y");

    public bool MovementEndXZErrorReductionFromRaw { get; } = node.GetBool("movement_end_xz_error_reduction_from_raw");

    public bool MakeCompensationShiftingExactlyAtRootBone { get; } = node.GetBool("make_compensation_shifting_exactly_at_root_bone");

    public IReadOnlyDictionary<Gender, Motion> RootLocal { get; } = ReadMotions(node.GetNode("root_local"));

    /// <summary>The run-up is faster than walking by this share.</summary>
    public float HoveringSpeedModifier { get; } = node.GetFloat("hovering_speed_modifier");

    private static Dictionary<Gender, Motion> ReadMotions(RawNode motions) =>
        motions.Keys.ToDictionary(gender => Enum.Parse<Gender>(gender, ignoreCase: true), gender => new Motion(motions.GetNode(gender)));

    /// <summary>The root's local offsets at the two ends of the jump.</summary>
    public sealed class Motion(RawNode node)
    {
        public Vector3 Start { get; } = node.GetVector3("start");

        public Vector3 End { get; } = node.GetVector3("end");

        /// <summary>Seconds.</summary>
        public double Duration { get; } = node.GetDouble("duration");
    }
}
