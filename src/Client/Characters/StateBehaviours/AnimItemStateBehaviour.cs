using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Sets the state of a prop when an action begins or ends.</summary>
public sealed class AnimItemStateBehaviour : AnimStateEventBehaviour
{
    [Authored] private string _itemName = "";

    /// <summary>See <see cref="AnimatedObjectsController.Shown"/>.</summary>
    [Authored] private int _state;
    [Authored] private CustomAnimStateEvent _when = CustomAnimStateEvent.StateMachineExit;
    [Authored] private bool _lockItemDuringState;

    /// <summary>The prop goes away when the character leaves the state by walking off.</summary>
    [Authored] private bool _checkMoveSpeed;

    protected override void Check(CharacterAnimatorController controller, CustomAnimStateEvent happened)
    {
        if ((_when & happened) != 0)
            controller.SetAnimatedObjectState(_itemName, _state);

        var leaves = happened is CustomAnimStateEvent.StateExit or CustomAnimStateEvent.StateMachineExit;
        if (_lockItemDuringState)
            controller.LockAnimatedObject(_itemName, !leaves);

        if (leaves && _checkMoveSpeed && controller.SkeletonContainer.Animator.GetFloat("MoveAnimSpeed") > 0.01f)
            controller.SetAnimatedObjectState(_itemName, AnimatedObjectsController.Hidden);
    }
}
