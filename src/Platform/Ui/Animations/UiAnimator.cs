using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>
/// Animates an interface by clips that are called like its parameters: a trigger plays its clip, a truth value runs it to the
/// end when it becomes true and back when it becomes false, and a number n of parameter "place" plays "place/n".
/// </summary>
public sealed class UiAnimator : Animator
{
    private readonly List<Playing> _playing = [];

    private sealed class Playing(UiClip clip, SceneObject?[] targets, (Vector4 From, Vector4 To)[] ends)
    {
        public UiClip Clip => clip;

        public SceneObject?[] Targets => targets;

        public (Vector4 From, Vector4 To)[] Ends => ends;

        public float Time { get; set; }

        /// <summary>1 onwards, -1 backwards, 0 at rest.</summary>
        public int Direction { get; set; }
    }

    public List<UiClip> Clips { get; set; } = [];

    /// <summary>A clip that plays whenever the object is switched on.</summary>
    public string? PlayOnEnable { get; set; }

    /// <summary>Something is moving.</summary>
    public bool IsPlaying => _playing.Exists(static playing => playing.Direction != 0);

    public override void Play(string state) => Start(Find(state), 1, rewind: true);

    public override bool IsIn(string state) => Find(state) is { } clip && Known(clip) is { Direction: not 0 };

    public override float ClipLength(string clip) => Find(clip)?.Length ?? 0;

    /// <summary>Leaves everything as it is now.</summary>
    public void Stop() => _playing.ForEach(static playing => playing.Direction = 0);

    /// <summary>Shows a clip as it is at a time, without playing it.</summary>
    public void Sample(string clip, float time)
    {
        if (Find(clip) is not { } found)
            return;
        var state = Known(found) ?? Bind(found);
        (state.Time, state.Direction) = (time, 0);
        Apply(state);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlayOnEnable is not null)
            Play(PlayOnEnable);
    }

    protected override void OnParameter(int parameter, float value, bool isTrigger)
    {
        if (isTrigger)
            ResetTrigger(parameter);
        foreach (var clip in Clips)
        {
            if (Hash(clip.Name) == parameter)
                Start(clip, value != 0 ? 1 : -1, rewind: isTrigger);
            else if (clip.Name.LastIndexOf('/') is > 0 and var slash && Hash(clip.Name[..slash]) == parameter
                && int.TryParse(clip.Name.AsSpan(slash + 1), out var number) && number == (int)value)
                Start(clip, 1, rewind: true);
        }
    }

    protected internal override void Advance(float delta)
    {
        for (var i = 0; i < _playing.Count; i++)
        {
            var playing = _playing[i];
            if (playing.Direction == 0)
                continue;
            var length = playing.Clip.Length;
            playing.Time += delta * playing.Direction;
            if (playing.Clip.Loop && playing.Direction > 0 && length > 0)
                playing.Time %= length;
            else if (playing.Time >= length && playing.Direction > 0)
                (playing.Time, playing.Direction) = (length, 0);
            else if (playing.Time <= 0 && playing.Direction < 0)
                (playing.Time, playing.Direction) = (0, 0);
            Apply(playing);
        }
    }

    private static void Apply(Playing playing)
    {
        var tracks = playing.Clip.Tracks;
        for (var i = 0; i < tracks.Count; i++)
        {
            if (playing.Targets[i] is { IsDestroyed: false } target && !WaitsForEarlierTrack(playing, i))
                tracks[i].Write(target, Vector4.Lerp(playing.Ends[i].From, playing.Ends[i].To, tracks[i].At(playing.Time)));
        }
    }

    /// <summary>Tracks that change the same value take turns, as in a fade in that is followed by a fade out.</summary>
    private static bool WaitsForEarlierTrack(Playing playing, int index)
    {
        var tracks = playing.Clip.Tracks;
        for (var i = 0; i < index && playing.Time < tracks[index].Start; i++)
        {
            if (playing.Targets[i] == playing.Targets[index] && tracks[i].GetType() == tracks[index].GetType())
                return true;
        }
        return false;
    }

    private UiClip? Find(string name)
    {
        foreach (var clip in Clips)
        {
            if (clip.Name == name)
                return clip;
        }
        return null;
    }

    private Playing? Known(UiClip clip)
    {
        foreach (var playing in _playing)
        {
            if (playing.Clip == clip)
                return playing;
        }
        return null;
    }

    private void Start(UiClip? clip, int direction, bool rewind)
    {
        if (clip is null)
            return;
        var state = Known(clip) ?? Bind(clip);
        if (rewind)
            state.Time = 0;
        state.Direction = direction;
        Apply(state);
    }

    private Playing Bind(UiClip clip)
    {
        var targets = clip.Tracks.Select(track => track.Part is null ? Owner : Owner.Find(track.Part)).ToArray();
        var ends = clip.Tracks.Zip(targets, static (track, target) => track.Ends(target is null ? default : track.Read(target)));
        var state = new Playing(clip, targets, ends.ToArray());
        _playing.Add(state);
        return state;
    }
}
