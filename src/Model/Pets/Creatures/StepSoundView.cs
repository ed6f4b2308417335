/*
 * Resolves the step and run sounds of front and back legs while it is built, so the audio table
 * must be filled first. No list falls back to another: run sounds left out are not replaced by
 * step sounds.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The steps of one kind of feet on one kind of surface.</summary>
public sealed class StepSoundView(RawNode node, References references)
{
    public List<AudioView> FrontLegStep { get; } = references.AudioViews.GetAll(node, "front_leg_step_sound");
    public List<AudioView> BackLegStep { get; } = references.AudioViews.GetAll(node, "back_leg_step_sound");
    public List<AudioView> FrontLegRun { get; } = references.AudioViews.GetAll(node, "front_leg_run_sound");
    public List<AudioView> BackLegRun { get; } = references.AudioViews.GetAll(node, "back_leg_run_sound");
}
