/*
 * Reads the looks and the length of a teleport's preparation from one design node at construction,
 * resolving view ids through the references.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>How a character prepares a teleport.</summary>
public sealed class TeleportDescription(RawNode node, References references)
{
    public FxView? PreparingFx { get; } = references.FxViews.GetOptional(node, "preparing_fx_view_id");

    /// <summary>Seconds.</summary>
    public float PreparingDuration { get; } = node.GetFloat("preparing_duration");

    /// <summary>
    /// Like both effects, it may be null, so whoever plays it has to check.
    /// </summary>
    public AnimationView? PreparingAnimation { get; } = references.AnimationViews.GetOptional(node, "preparing_animation_id");
    public FxView? EndFx { get; } = references.FxViews.GetOptional(node, "end_fx_view_id");
}
