/*
 * Writes one authored value to an animator parameter when a state is entered, left or both. The
 * two flags choose the moments, and both moments go through Write.
 */
using Murvel.Platform.Animation;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

public enum ParamType
{
    Float,
    Bool,
    Int,
    Trigger,
}

/// <summary>Sets a parameter when its state begins or ends.</summary>
public sealed class SetParamStateBehaviour : AnimatorBehaviour
{
    [Authored] private ParamType _paramType;
    [Authored] private string _paramName = "random";
    [Authored] private float _value;
    [Authored] private bool _onStateEnter = true;
    [Authored] private bool _onStateExit;

    public override void OnStateEnter(BodyAnimator animator, AnimatorState state, int layer)
    {
        if (_onStateEnter)
            Write(animator);
    }

    public override void OnStateExit(BodyAnimator animator, AnimatorState state, int layer)
    {
        if (_onStateExit)
            Write(animator);
    }

    private void Write(Animator animator)
    {
        // A trigger ignores the value, and a bool is true for anything but 0. Int is rounded but
        // still sent as a float, halves going to the even number: 2.5 gives 2, 3.5 gives 4.
        if (_paramType == ParamType.Trigger)
            animator.SetTrigger(_paramName);
        else if (_paramType == ParamType.Bool)
            animator.SetBool(_paramName, _value != 0);
        else
            animator.SetFloat(_paramName, _paramType == ParamType.Int ? MathF.Round(_value) : _value);
    }
}
