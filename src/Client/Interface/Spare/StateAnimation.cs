/*
 * Apply plays the stored clip on the animator; Take fills ClipName from the animator's
 * PlayOnEnable, or with an empty string if that is null.
 */
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Plays a clip for each state.</summary>
public sealed class StateAnimation : StateElement<UiAnimator, StateAnimationInfo>;

public sealed class StateAnimationInfo : StateInfo<UiAnimator>
{
    public string ClipName { get; set; } = "";

    public override void Apply(UiAnimator target) => target.Play(ClipName);

    public override void Take(UiAnimator target) => ClipName = target.PlayOnEnable ?? "";
}
