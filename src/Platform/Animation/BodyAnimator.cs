using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Animation;

/// <summary>
/// Animates the <see cref="Skeleton"/> on this object by a graph. In a frame it changes states, tells behaviours and the clips'
/// listeners, poses the bones, lets hands reach and hands over root motion, in this order. States and events go on when nobody
/// looks; only posing is left out then.
/// </summary>
public sealed class BodyAnimator : Animator
{
    // How often it looks for renderers that show its body, in frames.
    private const int LookEvery = 30;

    private readonly List<int> _waitingTriggers = [];
    private readonly Dictionary<AnimationClip, ClipBinding> _bindings = [];
    private readonly Dictionary<string, AnimationClip> _replacements = [];
    private HashSet<int>? _reportedTriggers;
    private AnimatorGraph? _graph;
    private Body? _body;
    private float[] _weights = [];
    private List<Renderer> _renderers = [];
    private int _framesToLook;

    public AnimatorGraph? Graph
    {
        get => _graph;
        set
        {
            _graph = value;
            _body = null;
            _weights = value?.Layers.Select(static layer => layer.Weight).ToArray() ?? [];
        }
    }

    /// <summary>Pose the bones even when no camera sees them.</summary>
    public bool PosesUnseen { get; set; }

    public AnimatorState State => Parts?.Player.State ?? default;

    /// <summary>Copies for this animator of all that its graph attaches.</summary>
    public IEnumerable<AnimatorBehaviour> Behaviours => Parts?.Player.Behaviours ?? [];

    /// <summary>The way of the clip's root in this frame, in the world.</summary>
    public Vector3 DeltaPosition { get; private set; }

    public Quaternion DeltaRotation { get; private set; } = Quaternion.Identity;

    /// <summary>Layer 0 is the whole body, the others are the graph's overlays.</summary>
    public int LayerCount => _weights.Length + 1;

    internal List<int> WaitingTriggers => _waitingTriggers;

    private Body? Parts => _body ??= _graph is not null && Get<Skeleton>() is { } skeleton ? new Body(this, _graph, skeleton) : null;

    public override void Play(string state)
    {
        if (_graph?.Find(state) is { } action)
            Parts?.Player.Begin(action, 0);
    }

    /// <summary>Begins the present state anew, and blends over to it for that share of its length.</summary>
    public void CrossFadeToCurrent(float share) => Parts?.Player.BeginAgain(share);

    public override bool IsIn(string state) => Parts?.Player.IsIn(state) ?? false;

    public override float ClipLength(string clip) => AllClips().FirstOrDefault(known => known.Name == clip)?.Length ?? 0;

    /// <summary>It changes over from one state to another.</summary>
    public bool IsInTransition(int layer = 0) => layer == 0 && Parts?.Player.Fade is { } fade && fade.Passed < fade.Length;

    /// <summary>-1 for a name that no layer has.</summary>
    public int FindLayer(string name) => _graph?.Layers.FindIndex(layer => layer.Name == name) is >= 0 and var index ? index + 1 : -1;

    public void SetLayerWeight(int layer, float weight)
    {
        if (layer > 0)
            _weights[layer - 1] = Math.Clamp(weight, 0, 1);
    }

    /// <summary>Plays another clip wherever the graph has one of that name; null takes it back. False when the graph has none.</summary>
    public bool Replace(string clip, AnimationClip? by)
    {
        if (by is null)
            _replacements.Remove(clip);
        else
            _replacements[clip] = by;
        return AllClips().Any(known => known.Name == clip);
    }

    /// <summary>Puts the bones into one moment of a clip, for a body whose animator is off. It gets up from there.</summary>
    public void Pose(AnimationClip clip, float seconds)
    {
        if (Parts is not { } body)
            return;

        body.Pose.Rest();
        Bind(clip).Apply(body.Pose, seconds);
        body.Writer.Write(body.Pose);
    }

    /// <summary>Draws a hand towards a place in the world for this frame; call it in <see cref="IPoseListener.OnAnimatorIK"/>.</summary>
    public void SetHand(Hand hand, Vector3 position, Quaternion rotation, float positionWeight = 1, float rotationWeight = 1)
    {
        if (Parts?.Hands[(int)hand] is not { } reach)
            return;
        (reach.Position, reach.Rotation) = (position, rotation);
        (reach.PositionWeight, reach.RotationWeight) = (positionWeight, rotationWeight);
    }

    internal float GetFloat(int parameter, float otherwise) => Has(parameter) ? GetFloat(parameter) : otherwise;

    internal AnimationClip ReplacementFor(AnimationClip clip) => _replacements.GetValueOrDefault(clip.Name, clip);

    internal ClipBinding Bind(AnimationClip clip)
    {
        if (!_bindings.TryGetValue(clip, out var binding))
            _bindings[clip] = binding = new ClipBinding(clip, Parts!.Pose.Rig);
        return binding;
    }

    /// <summary>What follows blends over from the body as it is now.</summary>
    internal void KeepPose() => _body?.Before.CopyFrom(_body.Pose);

    /// <summary>The object has caught up with the body, which must not slide back from where a clip took it.</summary>
    internal void ForgetTravel() => _body?.Pose.Moves.Clear();

    /// <summary>Calls what the clip's events name between two moments, in rounds for clips that repeat.</summary>
    internal void Raise(AnimationClip clip, float from, float to)
    {
        for (var i = 0; i < clip.Events.Length; i++)
        {
            var happening = clip.Events[i];
            var at = happening.At;
            if (clip.Loop && from > at)
                at += MathF.Ceiling((from - at) / clip.Length) * clip.Length;
            // The very first moment belongs to the beginning.
            if ((at > from || (at == 0 && from == 0)) && at <= to)
                ClipCaller.Call(Owner, happening);
        }
    }

    protected internal override void Advance(float delta)
    {
        if (Parts is not { } body)
            return;
        for (var i = _waitingTriggers.Count - 1; i >= 0; i--)
        {
            if (!GetBool(_waitingTriggers[i]))
                _waitingTriggers.RemoveAt(i);
        }
        body.Player.Advance(delta);
        if (PosesUnseen || IsSeen())
            PoseBody(body);
        HandOverRootMotion(body);
    }

    /// <summary>Wherever others left the bones, the body gets up from there.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        if (_body is null)
            return;
        _body.Writer.Read(_body.Pose);
        _body.Player.Restart(fade: 0.6f);
    }

    protected override void OnParameter(int parameter, float value, bool isTrigger)
    {
        if (!isTrigger)
            return;
        if (_graph is not null && parameter != StatePlayer.Stop && !_graph.Knows(parameter))
        {
            ResetTrigger(parameter);
            if ((_reportedTriggers ??= []).Add(parameter))
                Stage.Log.Warning($"the animator's graph has no trigger '{NameOf(parameter)}'", this);
            return;
        }
        _waitingTriggers.Remove(parameter);
        _waitingTriggers.Add(parameter);
    }

    private void PoseBody(Body body)
    {
        body.Player.Sample(body.Pose, body.Scratch);
        var (length, passed) = body.Player.Fade;
        if (passed < length)
        {
            var share = passed / length;
            body.Pose.Blend(body.Before, 1 - share * share * (3 - 2 * share));
        }
        for (var i = 0; i < _weights.Length; i++)
        {
            if (_weights[i] > 0 && _graph!.Layers[i].Clip is { } clip)
                Bind(clip).Apply(body.Pose, (float)(Stage.Time.Now % clip.Length), _weights[i]);
        }
        body.Writer.Write(body.Pose);
        for (var i = 0; i < Owner.Components.Count; i++)
            (Owner.Components[i] as IPoseListener)?.OnAnimatorIK(0);
        foreach (var hand in body.Hands)
        {
            hand.Apply();
            hand.PositionWeight = hand.RotationWeight = 0;
        }
    }

    private void HandOverRootMotion(Body body)
    {
        var (way, turn) = body.Player.RootMotion;
        if (way == Vector3.Zero && turn.IsIdentity && DeltaPosition == Vector3.Zero && DeltaRotation.IsIdentity)
            return;
        DeltaPosition = Vector3.Transform(way * body.Pose.Rig.Height, Transform.Rotation);
        DeltaRotation = turn;
        for (var i = 0; i < Owner.Components.Count; i++)
            (Owner.Components[i] as IPoseListener)?.OnAnimatorMove();
    }

    private bool IsSeen()
    {
        if (Stage.Display is null)
            return true;
        if (--_framesToLook < 0)
        {
            _framesToLook = LookEvery;
            _renderers = Owner.Down<Renderer>();
            return true;
        }
        return _renderers.Exists(static renderer => renderer.IsVisible);
    }

    private IEnumerable<AnimationClip> AllClips() => _graph is null
        ? []
        : _graph.Modes.SelectMany(static mode => mode.Clips).Concat(_graph.Actions.SelectMany(static action =>
            action.Clips.Concat(action.Steps.SelectMany(static step => step.Clips))));

    /// <summary>What belongs to one skeleton and one graph.</summary>
    private sealed class Body(BodyAnimator animator, AnimatorGraph graph, Skeleton skeleton)
    {
        public StatePlayer Player { get; } = new(animator, graph);

        public BodyPose Pose { get; } = new(skeleton.Rig);

        public BodyPose Before { get; } = new(skeleton.Rig);

        public BodyPose Scratch { get; } = new(skeleton.Rig);

        public PoseWriter Writer { get; } = new(skeleton);

        public HandReach[] Hands { get; } = [new(skeleton, Hand.Left), new(skeleton, Hand.Right)];
    }
}
