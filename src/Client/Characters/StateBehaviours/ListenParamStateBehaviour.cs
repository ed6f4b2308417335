/*
 * Sets the trigger again in each update in which the parameter reads above 0.01, a small margin
 * that keeps a value such as 0.005 from counting as movement.
 */
using Murvel.Platform.Animation;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Fires a trigger while a parameter is above zero.</summary>
public sealed class ListenParamStateBehaviour : AnimatorBehaviour
{
    [Authored] private string _getParamName = "move";
    [Authored] private string _setParamName = "move";

    public override void OnStateUpdate(BodyAnimator animator, AnimatorState state, int layer)
    {
        if (animator.GetFloat(_getParamName) > 0.01f)
            animator.SetTrigger(_setParamName);
    }
}
