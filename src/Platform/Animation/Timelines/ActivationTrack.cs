using Murvel.Platform.Objects;

namespace Murvel.Platform.Animation;

/// <summary>Switches an object on between its two moments, and off otherwise.</summary>
public sealed class ActivationTrack : TimelineTrack
{
    public SceneObject? Target { get; set; }

    /// <summary>It stays on when the timeline is over.</summary>
    public bool Stays { get; set; }

    internal override void Show(float time, float before)
    {
        if (Target.Alive())
            Target.SetActive(time >= Start && (Stays || time < End));
    }
}
