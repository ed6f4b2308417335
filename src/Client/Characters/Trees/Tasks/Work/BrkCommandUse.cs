/*
 * Issues one use command on the first update, reports Running while this task still owns the
 * character's command, then turns the flag set by the callback into the final status.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Walks to something and uses it; fails if that is interrupted.</summary>
public sealed class BrkCommandUse : CommandTask
{
    public SharedBrkUseTargetVariable useTarget = new();
    public SharedBool sendUse = new();

    private bool _isUsed;

    protected override BehaviorStatus Update(GameCharacterController controller)
    {
        // The same instance can run again, so a success left from the last run must not end this
        // one at once.
        if (IsFirstUpdate)
            _isUsed = false;
        if (_isUsed)
            return BehaviorStatus.Success;
        if (useTarget.Unwrap is not { } target)
            return BehaviorStatus.Failure;

        if (IsFirstUpdate && sendUse.Value)
            controller.Command.UseBehaviour(target, false, this, OnUsed);
        else if (IsFirstUpdate)
            controller.Command.Use(target, false, this, OnUsed);
        return controller.Command.IsCurrentOwner(this) ? BehaviorStatus.Running : _isUsed.ToStatus();
    }

    private void OnUsed() => _isUsed = true;
}
