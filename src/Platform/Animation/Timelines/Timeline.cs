using Murvel.Platform.Templates;

namespace Murvel.Platform.Animation;

/// <summary>A sequence of a <see cref="TimelineDirector"/>: tracks that run side by side.</summary>
[Authored]
public sealed class Timeline
{
    public string Name { get; set; } = "";

    /// <summary>In seconds; 0 lasts as long as the last track.</summary>
    public float Length { get; set; }

    public List<TimelineTrack> Tracks { get; set; } = [];

    public float Duration
    {
        get
        {
            var end = Length;
            foreach (var track in Tracks)
                end = Length > 0 ? end : Math.Max(end, track.End);
            return end;
        }
    }
}
