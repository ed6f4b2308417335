using Murvel.Platform.Templates;

namespace Murvel.Platform.Ui;

/// <summary>A small animation of some values at a time.</summary>
[Authored]
public sealed class UiClip
{
    public string Name { get; set; } = "";

    public bool Loop { get; set; }

    public List<UiTrack> Tracks { get; set; } = [];

    /// <summary>In seconds.</summary>
    public float Length
    {
        get
        {
            var end = 0f;
            foreach (var track in Tracks)
                end = Math.Max(end, track.Start + track.Time);
            return end;
        }
    }
}
