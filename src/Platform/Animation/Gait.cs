namespace Murvel.Platform.Animation;

/// <summary>Stands and moves: blends the clips of the move mode, which all keep the same step.</summary>
internal sealed class Gait(BodyAnimator animator, AnimatorGraph graph)
{
    private static readonly int ModeNumber = Animator.Hash("MoveMode");
    private static readonly int Index = Animator.Hash("MoveAnimIdx");
    private static readonly int Speed = Animator.Hash("MoveAnimSpeed");

    private float _standing;
    private float _rounds;

    public MoveMode? Mode { get; private set; } = Find(animator, graph, 0);

    public AnimatorState State => new(0, At >= 0.5f ? _rounds : _standing / Math.Max(Length(0), 0.01f), Length((int)MathF.Round(At)), Loop: true);

    /// <summary>0 stands, 1 plays the second clip, and so on.</summary>
    private float At => Mode is null ? 0 : Math.Clamp(animator.GetFloat(Index), 0, Math.Max(Mode.Clips.Length - 1, 0));

    /// <summary>True when another mode begins.</summary>
    public bool Advance(float delta)
    {
        var mode = Find(animator, graph, animator.GetInt(ModeNumber));
        var isNew = mode != Mode;
        Mode = mode;
        if (mode is null || mode.Clips.Length == 0)
            return isNew;
        var standing = _standing;
        _standing += delta;
        var at = At;
        // Two clips of different lengths are played so that their feet touch the ground together.
        var (slow, fast) = (Math.Max((int)at, 1), Math.Max((int)MathF.Ceiling(at), 1));
        var length = float.Lerp(Length(slow), Length(fast), at - (int)at);
        var rounds = _rounds;
        if (at > 0.01f && length > 0)
            _rounds += delta * animator.GetFloat(Speed, 1) / length;
        var main = (int)MathF.Round(at);
        if (main == 0)
            animator.Raise(Clip(0), standing, _standing);
        else
            animator.Raise(Clip(main), rounds * Length(main), _rounds * Length(main));
        return isNew;
    }

    /// <summary>Jumps ahead by a share of a stride.</summary>
    public void Shift(float share) => (_rounds, _standing) = (_rounds + share, _standing + share * Length(0));

    public void Sample(BodyPose pose, BodyPose scratch)
    {
        if (Mode is null || Mode.Clips.Length == 0)
            return;
        var at = At;
        var low = (int)at;
        Apply(low, pose);
        if (at - low >= 0.01f)
        {
            scratch.Rest();
            Apply(low + 1, scratch);
            pose.Blend(scratch, at - low);
        }
        if (Mode.Over is { } over)
            animator.Bind(over).Apply(pose, _standing);
    }

    /// <summary>A body without clips for a mode moves as it always does.</summary>
    private static MoveMode? Find(BodyAnimator animator, AnimatorGraph graph, int number)
    {
        foreach (var mode in graph.Modes)
        {
            if (mode.Number == number && (mode.When is null || animator.GetBool(mode.When)))
                return mode;
        }
        return graph.Modes.Find(static mode => mode.When is null);
    }

    private AnimationClip Clip(int index) => animator.ReplacementFor(Mode!.Clips[Math.Min(index, Mode.Clips.Length - 1)]);

    private float Length(int index) => Mode is null || Mode.Clips.Length == 0 ? 1 : Clip(index).Length;

    private void Apply(int index, BodyPose pose) =>
        animator.Bind(Clip(index)).Apply(pose, index == 0 ? _standing : _rounds * Length(index));
}
