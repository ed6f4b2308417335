/*
 * Turns the animator's callbacks into flags of one enum and passes them to Check, where a derived
 * class compares them with its settings. Raise stands between the two: it looks for the controller
 * and drops the event if there is none.
 */
using Murvel.Platform.Animation;

namespace Murvel.Client.Characters;

/// <summary>
/// Settings can join several events: 3 means both entering and leaving a state.
/// </summary>
[Flags]
public enum CustomAnimStateEvent
{
    Never = 0,
    StateEnter = 1,
    StateExit = 2,
    StateMachineEnter = 4,
    StateMachineExit = 8,

    /// <summary>Once in each round of the clip, in its last tenth.</summary>
    StateEnd = 16,
}

/// <summary>A state behaviour whose settings say at which events it acts.</summary>
public abstract class AnimStateEventBehaviour : CharacterAnimStateBehaviourBase
{
    private bool _stateEndTriggered;

    public override void OnStateEnter(BodyAnimator animator, AnimatorState state, int layer) =>
        Raise(animator, CustomAnimStateEvent.StateEnter);

    public override void OnStateExit(BodyAnimator animator, AnimatorState state, int layer) =>
        Raise(animator, CustomAnimStateEvent.StateExit);

    public override void OnStateMachineEnter(BodyAnimator animator, int stateMachine) =>
        Raise(animator, CustomAnimStateEvent.StateMachineEnter);

    public override void OnStateMachineExit(BodyAnimator animator, int stateMachine) =>
        Raise(animator, CustomAnimStateEvent.StateMachineExit);

    public override void OnStateUpdate(BodyAnimator animator, AnimatorState state, int layer)
    {
        // The remainder drops the rounds already played: 2.95 gives 0.95, which is in the last
        // tenth.
        var ending = state.NormalizedTime % 1 > 0.9f;
        if (ending && !_stateEndTriggered)
            Raise(animator, CustomAnimStateEvent.StateEnd);

        // Turns false again when the next round begins, which readies the event for that round.
        _stateEndTriggered = ending;
    }

    protected abstract void Check(CharacterAnimatorController controller, CustomAnimStateEvent happened);

    private void Raise(BodyAnimator animator, CustomAnimStateEvent happened)
    {
        // Tried at each event, so a controller that becomes ready in the middle of a state is
        // still found.
        TryToInit(animator);
        if (Controller is not null)
            Check(Controller, happened);
    }
}
