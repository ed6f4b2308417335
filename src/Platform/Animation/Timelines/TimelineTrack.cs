using Murvel.Platform.Templates;

namespace Murvel.Platform.Animation;

/// <summary>Something that happens between two moments of a timeline, in seconds.</summary>
[Authored]
public abstract class TimelineTrack
{
    public float Start { get; set; }

    public float End { get; set; }

    /// <summary>Brings everything to where it is at a moment, however that was reached.</summary>
    /// <param name="before">The moment shown last; less than 0 at the beginning.</param>
    internal abstract void Show(float time, float before);

    protected float ShareOf(float time) => End <= Start ? (time >= Start ? 1 : 0) : Math.Clamp((time - Start) / (End - Start), 0, 1);
}
