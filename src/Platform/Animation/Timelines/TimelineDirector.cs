using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Animation;

/// <summary>Plays one of its timelines.</summary>
public sealed class TimelineDirector : Component
{
    private float _shown = -1;

    public event Action? Played;

    /// <summary>It came to its end or was stopped.</summary>
    public event Action? Stopped;

    public List<Timeline> Timelines { get; set; } = [];

    /// <summary>What <see cref="Play"/> plays; the first one unless another was chosen.</summary>
    [NotAuthored]
    public Timeline? Current { get; set; }

    public bool PlaysAtOnce { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>It stands still, and goes on from there.</summary>
    [NotAuthored]
    public bool IsHeld { get; set; }

    public float Duration => (Current ?? Timelines.FirstOrDefault())?.Duration ?? 0;

    /// <summary>Seconds into the timeline. Setting it shows nothing until the next frame or <see cref="Evaluate"/>.</summary>
    [NotAuthored]
    public float Time { get; set; }

    public void Play(Timeline timeline)
    {
        Current = timeline;
        Play();
    }

    /// <summary>From the beginning.</summary>
    public void Play()
    {
        Current ??= Timelines.FirstOrDefault();
        if (Current is null)
            return;
        Stop();
        (Time, _shown, IsPlaying) = (0, -1, true);
        Played?.Invoke();
        Evaluate();
    }

    /// <summary>Leaves everything as it is.</summary>
    public void Stop()
    {
        if (!IsPlaying)
            return;
        IsPlaying = false;
        Stopped?.Invoke();
    }

    /// <summary>Shows the moment now; at the end of the timeline that is how everything ends.</summary>
    public void Evaluate()
    {
        if (Current is null)
            return;
        var before = _shown;
        _shown = Time;
        foreach (var track in Current.Tracks)
            track.Show(Time, before);
    }

    protected override void OnEnable()
    {
        if (PlaysAtOnce)
            Play();
    }

    protected override void OnDisable() => Stop();

    protected override void OnUpdate()
    {
        if (!IsPlaying || IsHeld)
            return;
        Time = Math.Min(Time + Stage.Time.Delta, Duration);
        Evaluate();
        if (Time >= Duration)
            Stop();
    }
}
