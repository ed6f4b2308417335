/*
 * Holds a mask of events for each effect and tests them all against the one event that Check
 * receives, so a single event can cause several effects. A mask left at Never matches nothing.
 */
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Switches root motion, shows a prop and draws a random parameter.</summary>
public sealed class CharacterAnimStateBehaviour : AnimStateEventBehaviour
{
    [Authored] private CustomAnimStateEvent _enableRootMotion;
    [Authored] private CustomAnimStateEvent _disableRootMotion;
    [Authored] private string _item = "";
    [Authored] private CustomAnimStateEvent _showItem;
    [Authored] private CustomAnimStateEvent _hideItem;
    [Authored] private string _randomParamName = "random";
    [Authored] private CustomAnimStateEvent _updateRandom;

    protected override void Check(CharacterAnimatorController controller, CustomAnimStateEvent happened)
    {
        // Disabling wins if both masks hold the event: with 1 to enable and 3 to disable, entering
        // the state (1) switches root motion off.
        if (((_enableRootMotion | _disableRootMotion) & happened) != 0)
            controller.Get<CharacterRootMotionHandler>()?.SetRootMotion((_disableRootMotion & happened) == 0);

        if ((_showItem & happened) != 0)
            controller.SetAnimatedObjectState(_item, AnimatedObjectsController.Shown);

        // Comes after showing, so an event in both masks leaves the prop hidden.
        if ((_hideItem & happened) != 0)
            controller.SetAnimatedObjectState(_item, AnimatedObjectsController.Hidden);

        if ((_updateRandom & happened) != 0)
            controller.SkeletonContainer.Animator.SetFloat(_randomParamName, controller.Stage.Random.Value);
    }
}
