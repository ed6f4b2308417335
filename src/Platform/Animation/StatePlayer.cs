/*
 * Runs the state machine of one animator: an action plays its own clips and steps, or, while there
 * is no clip, the gait moves the body. Advance does one step: it follows at most one waiting
 * trigger, moves the fade and the time on, and leaves a clip that has ended. Begin changes the
 * action, GoTo the step within it and ChangeMode the behaviours of the gait; each reports the exit
 * before it changes anything and the entry afterwards. Sample then reads the pose from the same
 * clip and time. Behaviours and listeners may call back in and begin something else, so the order
 * of the calls matters.
 */
using System.Numerics;

namespace Murvel.Platform.Animation;

/// <summary>Goes from state to state as the triggers say, and tells the behaviours and the clips' listeners about it.</summary>
internal sealed class StatePlayer
{
    internal static readonly int Stop = Animator.Hash("StopActionGently");
    private static readonly int ActionSpeed = Animator.Hash("ActionAnimSpeed");
    private static readonly int ActionIndex = Animator.Hash("ActionAnimIdx");

    private readonly BodyAnimator _animator;
    private readonly AnimatorGraph _graph;
    /// <summary>
    /// By action and by gait mode. The callbacks go to copies made for this player, not to the
    /// behaviours in the graph.
    /// </summary>
    private readonly Dictionary<object, AnimatorBehaviour[]> _behaviours = [];
    private readonly Gait _gait;
    private AnimatorAction? _action;
    /// <summary>
    /// -1 while the action's own clips play, otherwise the number of the step in its Steps.
    /// </summary>
    private int _step;
    private AnimationClip? _clip;
    /// <summary>
    /// Seconds into the clip. It is not set back when a clip loops, so 2.5 s into a clip of 2 s
    /// gives a share of 1.25 in State.
    /// </summary>
    private float _time;
    private AnimatorBehaviour[] _modeBehaviours = [];
    /// <summary>
    /// Set by Restart and used by the next Advance, since Begin(null) has no state to fade into
    /// yet.
    /// </summary>
    private float _firstFade;

    public StatePlayer(BodyAnimator animator, AnimatorGraph graph)
    {
        _animator = animator;
        _graph = graph;
        _gait = new Gait(animator, graph);
        foreach (var action in graph.Actions)
            _behaviours[action] = graph.BehavioursOf(action).Select(static behaviour => behaviour.Copy()).ToArray();
        foreach (var mode in graph.Modes)
            _behaviours[mode] = mode.Behaviours.Select(static behaviour => behaviour.Copy()).ToArray();
    }

    /// <summary>Seconds that the change into the present state takes, and how many of them are over.</summary>
    public (float Length, float Passed) Fade { get; private set; }

    public IEnumerable<AnimatorBehaviour> Behaviours => _behaviours.Values.SelectMany(static group => group);

    /// <summary>
    /// Without a clip this is the gait's state under the action's hash, or 0 without an action. A
    /// clip is only set by Enter and is dropped before the action changes, so there is an action
    /// whenever there is a clip.
    /// </summary>
    public AnimatorState State => _clip is null
        ? _gait.State with { Name = _action?.Hash ?? 0 }
        : new AnimatorState(_action!.Hash, _time / _clip.Length, _clip.Length, _clip.Loop);

    public bool IsIn(string state) => _action?.Trigger == state || _clip?.Name == state;

    /// <summary>The way that the clip's root made in this step.</summary>
    public (Vector3 Way, Quaternion Turn) RootMotion { get; private set; } = (Vector3.Zero, Quaternion.Identity);

    /// <summary>
    /// A step that follows a trigger sends no OnStateUpdate, because the new state has just had its
    /// OnStateEnter. The new clip still moves on by this step's delta.
    /// </summary>
    public void Advance(float delta)
    {
        if (_action is null)
            Begin(DefaultAction(), _firstFade);
        if (!FollowTrigger())
            Call(static (behaviour, animator, state) => behaviour.OnStateUpdate(animator, state, 0));
        Fade = (Fade.Length, Fade.Passed + delta);
        // Cleared first, so that a step of the gait does not repeat the last way of a clip.
        RootMotion = (Vector3.Zero, Quaternion.Identity);
        if (_clip is null)
        {
            if (_gait.Advance(delta))
                ChangeMode();
            return;
        }
        var before = _time;
        _time += delta * _animator.GetFloat(ActionSpeed, 1);
        PlayThrough(_clip, before, _time);
        // The clip is looked at again because its listeners ran in PlayThrough and may have begun
        // something else.
        if (_clip is not null && !_clip.Loop && _time >= _clip.Length)
            Continue();
    }

    /// <summary>Leaves everything; the next step goes on from standing.</summary>
    /// <param name="fade">Seconds in which the body gets there.</param>
    public void Restart(float fade)
    {
        Begin(null);
        _firstFade = fade;
    }

    /// <param name="share">Of the state's length, for the fade. Gaits go on from that point of their stride.</param>
    public void BeginAgain(float share)
    {
        // The fade is set only after Begin, because the length of the state is not known until
        // Enter has picked the clip. A share of 0.25 in a state of 2 s fades for 0.5 s.
        Begin(_action ?? DefaultAction(), 0);
        Fade = (share * State.Length, 0);
        _gait.Shift(share);
    }

    public void Sample(BodyPose pose, BodyPose scratch)
    {
        pose.Rest();
        if (_clip is null)
            _gait.Sample(pose, scratch);
        else
            _animator.Bind(_clip).Apply(pose, _time);
    }

    /// <summary>
    /// The action must be one of the graph's, or Call finds no behaviours for it and throws. The
    /// old action gets its exits while clip and action are still in place, so State describes what
    /// is ending. Without a fade the action's own is taken.
    /// </summary>
    public void Begin(AnimatorAction? next, float? fade = null)
    {
        if (_action is not null)
        {
            Call(static (behaviour, animator, state) => behaviour.OnStateExit(animator, state, 0));
            Call(static (behaviour, animator, state) => behaviour.OnStateMachineExit(animator, state.Name));
        }
        LeaveClip();
        _action = next;
        _step = -1;
        _modeBehaviours = [];
        if (next is null)
            return;
        Call(static (behaviour, animator, state) => behaviour.OnStateMachineEnter(animator, state.Name));
        // A behaviour may have started something else already.
        if (_action == next)
            Enter(next.Clips, fade ?? next.Fade);
    }

    /// <summary>
    /// An action without clips leaves the clip empty in Enter, which hands the body to the gait.
    /// Null if the graph has none; Advance then tries again at each step, and the gait runs all the
    /// same.
    /// </summary>
    private AnimatorAction? DefaultAction() => _graph.Actions.Find(static action => action.Clips.Length == 0);

    /// <summary>
    /// Steps of the present action go before actions with the same trigger. It returns once it has
    /// reset one, so further triggers wait for later steps, and those that lead nowhere are left
    /// waiting, as is Stop while no clip plays.
    /// </summary>
    private bool FollowTrigger()
    {
        foreach (var trigger in _animator.WaitingTriggers)
        {
            if (_action?.FindStep(trigger) is >= 0 and var step)
            {
                _animator.ResetTrigger(trigger);
                GoTo(step);
                return true;
            }
            if (_graph.Find(trigger) is { } action)
            {
                _animator.ResetTrigger(trigger);
                Begin(action);
                return true;
            }
            if (trigger == Stop && _clip is not null)
            {
                _animator.ResetTrigger(trigger);
                Begin(DefaultAction(), 0.25f);
                return true;
            }
        }
        return false;
    }

    /// <summary>
    /// Goes on to the next step by itself only if that step needs no trigger; from -1 that is step
    /// 0. An action that stays keeps its ended clip and comes back here each step until a trigger
    /// leads on.
    /// </summary>
    private void Continue()
    {
        var next = _step + 1;
        if (next < _action!.Steps.Count && _action.Steps[next].On is null)
            GoTo(next);
        else if (!_action.Stays)
            Begin(DefaultAction(), 0.25f);
    }

    /// <summary>
    /// The action goes on, so there are no calls for leaving or entering the state machine.
    /// </summary>
    private void GoTo(int step)
    {
        Call(static (behaviour, animator, state) => behaviour.OnStateExit(animator, state, 0));
        LeaveClip();
        _step = step;
        Enter(_action!.Steps[step].Clips, 0.1f);
    }

    private void Enter(AnimationClip[] clips, float fade)
    {
        _time = 0;
        // A number out of range takes the nearest clip: with three clips 5 becomes 2 and -1
        // becomes 0. The inner Max keeps the upper bound at 0 for an empty array, where Clamp
        // would otherwise throw.
        var index = Math.Clamp(_animator.GetInt(ActionIndex), 0, Math.Max(clips.Length - 1, 0));
        _clip = clips.Length == 0 ? null : _animator.ReplacementFor(clips[index]);
        if (_clip is null && _gait.Mode is { } mode)
            _modeBehaviours = _behaviours[mode];
        Fade = (fade, 0);
        _animator.KeepPose();
        // Comes last, so that nothing here overwrites what a behaviour begins from this call.
        Call(static (behaviour, animator, state) => behaviour.OnStateEnter(animator, state, 0));
    }

    /// <summary>
    /// Only the mode's behaviours hear of this, because the action has not changed.
    /// </summary>
    private void ChangeMode()
    {
        Call(static (behaviour, animator, state) => behaviour.OnStateExit(animator, state, 0), ofActionToo: false);
        _modeBehaviours = _gait.Mode is { } mode ? _behaviours[mode] : [];
        Fade = (0.2f, 0);
        _animator.KeepPose();
        Call(static (behaviour, animator, state) => behaviour.OnStateEnter(animator, state, 0), ofActionToo: false);
    }

    private void LeaveClip()
    {
        if (_clip is { Travels: true })
            _animator.ForgetTravel();
        // Parameters that the clip was driving go back to 0, or its last values would linger after
        // it. Without a clip there is nothing to do.
        foreach (var (parameter, _) in _clip?.Values ?? [])
            _animator.SetFloat(parameter, 0);
        _clip = null;
    }

    private void PlayThrough(AnimationClip clip, float from, float to)
    {
        foreach (var (parameter, values) in clip.Values)
            _animator.SetFloat(parameter, values.MoveAt(clip.Wrap(to)).X);
        // These take the times unwrapped, so a step over the seam of a 2 s loop is a span from 1.9
        // to 2.1. Listeners are called last and find the values and the root motion of this step.
        RootMotion = _animator.Bind(clip).RootBetween(from, to);
        _animator.Raise(clip, from, to);
    }

    private void Call(Action<AnimatorBehaviour, BodyAnimator, AnimatorState> callback, bool ofActionToo = true)
    {
        // Read once before any callback, so all behaviours get the same state even if one of them
        // begins another.
        var state = State;
        if (ofActionToo && _action is not null)
            Call(_behaviours[_action], callback, state);
        Call(_modeBehaviours, callback, state);
    }

    /// <summary>
    /// An exception is logged for its behaviour alone; the others are still called and the change
    /// of state is completed.
    /// </summary>
    private void Call(AnimatorBehaviour[] behaviours, Action<AnimatorBehaviour, BodyAnimator, AnimatorState> callback, AnimatorState state)
    {
        foreach (var behaviour in behaviours)
        {
            try
            {
                callback(behaviour, _animator, state);
            }
            catch (Exception error)
            {
                _animator.Stage.Log.Exception(error, _animator);
            }
        }
    }
}
