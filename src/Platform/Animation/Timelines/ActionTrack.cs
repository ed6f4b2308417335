using Murvel.Platform.Objects;

namespace Murvel.Platform.Animation;

/// <summary>Fires a trigger of an animator when its moment comes, also when the timeline jumps over it.</summary>
public sealed class ActionTrack : TimelineTrack
{
    public Animator? Target { get; set; }

    public string Trigger { get; set; } = "";

    internal override void Show(float time, float before)
    {
        if (before < Start && time >= Start && Target.Alive())
            Target.SetTrigger(Trigger);
    }
}
