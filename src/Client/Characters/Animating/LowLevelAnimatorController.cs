using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Animation;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>How far a character is in an interaction with a decoration.</summary>
public enum InteractionState
{
    Inactive,
    Active,
    InTransition,
}

/// <summary>The one way to start and stop actions on a skeleton's animator: a trigger, the index of a variant and a speed.</summary>
public sealed class LowLevelAnimatorController : ControllerBase
{
    public const string ParamStopActionGently = "StopActionGently";
    public const string IdleAction = "ActionIdle";

    // Long enough for a repeated command to start its next action, in seconds.
    private const float LoopGrace = 0.15f;

    private static readonly int ActionStop = Animator.Hash(ParamStopActionGently);
    private static readonly int ActionSpeed = Animator.Hash("ActionAnimSpeed");
    private static readonly int ActionIndex = Animator.Hash("ActionAnimIdx");

    /// <summary>Accepts animation views that bring clips of their own.</summary>
    [Authored] private bool _canBeOverridden = true;

    /// <summary>Logs each start and stop of an action.</summary>
    [Authored] private bool _dbgLogAnimActions;

    private Routine? _pendingStop;

    [NotAuthored]
    public InteractionState InteractionState { get; private set; }

    /// <summary>Set by a decoration; its clip calls it at the right moment.</summary>
    [NotAuthored]
    public Action? InteractionAction { get; set; }

    /// <summary>The action that was started last, which may have ended since; -1 for none.</summary>
    [NotAuthored]
    public int LastActionTrigger { get; private set; } = -1;

    [NotAuthored]
    public ActionStateBehaviour? CurrentActionState { get; set; }

    private BodyAnimator Body => field ??= Get<BodyAnimator>()!;

    public void Init() => LastActionTrigger = -1;

    public void Dispose() => CurrentActionState = null;

    public void Animate(AnimationView view)
    {
        var isDynamic = view.AnimationOverrideIds.Count > 0;
        if (view.AnimationTrigger == ParamStopActionGently)
        {
            StopCurrentActionGently();
        }
        else if (!isDynamic || _canBeOverridden)
        {
            if (!isDynamic && Body.Graph?.Knows(Animator.Hash(view.AnimationTrigger)) == false)
                DevelopmentBuild.Warning($"Animation `{view.Id}`: Animator doesn't have `{view.AnimationTrigger}`. Use dynamic actions (overrides) instead");
            SetAnimationOverride(view.AnimationOverrideIds);
            StartBuiltInAction(view.AnimationTrigger, isDynamic ? 0 : view.AnimationIndex, view.AnimationOverrideSpeed);
        }
        else if (view.Id != "work_standing")
        {
            Stage.Log.Error($"anim overrides are incompatible with this character. AnimView.Id:`{view.Id}`", this);
        }
    }

    public void StartBuiltInAction(string trigger, int index = 0, float speed = 1) =>
        StartBuiltInAction(Animator.Hash(trigger), index, speed);

    /// <summary>Replaces the running action, and takes back a stop that hasn't happened yet.</summary>
    public void StartBuiltInAction(int actionParam, int index, float speed)
    {
        if (_dbgLogAnimActions)
            Stage.Log.Info($"[{Stage.Time.FrameCount}] StartBuiltInAction: {actionParam}");
        _pendingStop?.Stop();
        _pendingStop = null;
        Body.ResetTrigger(ActionStop);
        Body.ResetTrigger(LastActionTrigger);
        LastActionTrigger = actionParam;
        SetActionSpeed(speed);
        Body.SetInt(ActionIndex, index);
        Body.SetTrigger(actionParam);
    }

    public void SetActionSpeed(float speed) => Body.SetFloat(ActionSpeed, speed);

    public void StopCurrentActionGently()
    {
        if (_dbgLogAnimActions)
            Stage.Log.Info($"[{Stage.Time.FrameCount}] StopCurrentActionGently:");
        Body.SetTrigger(ActionStop);
    }

    /// <summary>Stops a clip that would repeat for ever, unless another action follows at once. Others play to their end.</summary>
    public void StopLoopUnlessContinued()
    {
        _pendingStop?.Stop();
        _pendingStop = Run(StopLoop());
    }

    /// <summary>Goes back to standing before the animator's next step.</summary>
    public void EndActionAtOnce() => Body.Play(IdleAction);

    /// <param name="animationOverride">The names of the clips to replace, by the address of each replacement.</param>
    public void SetAnimationOverride(IReadOnlyDictionary<string, string> animationOverride)
    {
        foreach (var (address, name) in animationOverride)
            Body.Replace(name, Stage.Assets.Load<AnimationClip>(address));
    }

    public void SetInteractionActive(InteractionState state) => InteractionState = state;

    public void AnimCb_InvokeDecorAction() => InteractionAction?.Invoke();

    /// <summary>Whether the bones are posed even while no camera sees them.</summary>
    public void SetAlwaysAnimate(bool always) => Body.PosesUnseen = always;

    private IEnumerator StopLoop()
    {
        yield return Wait.Seconds(LoopGrace);
        if (Body.State.Loop)
            StopCurrentActionGently();
    }
}
