/*
 * Decides when a condition that has already ended must break off the running child. ParentTask
 * calls FindChanged at each tick while a child runs; an index stops that child and goes to
 * OnConditionalAbort, -1 changes nothing. Nested composites are asked whatever Aborts says here,
 * since their own LowerPriority flag decides.
 */
namespace Murvel.Platform.Behaviors;

/// <summary>Runs several children in some order.</summary>
public abstract class CompositeTask : ParentTask
{
    public AbortMode Aborts;

    internal override int FindChanged(int running)
    {
        for (var i = 0; i < Children.Count; i++)
        {
            if (i == running)
                continue;
            var child = Children[i];
            if ((Aborts & AbortMode.Self) != 0 && HasChanged(child) || child is CompositeTask composite && composite.InterruptsOthers())
                return i;
        }
        return -1;
    }

    /// <summary>It has ended, and one of its conditions would now end it differently.</summary>
    private bool InterruptsOthers() =>
        (Aborts & AbortMode.LowerPriority) != 0 && HasEnded(this)
        && Children.Exists(static child => HasChanged(child) || child is CompositeTask inner && inner.InterruptsOthers());

    /// <summary>
    /// Recheck gives null where there is nothing to compare, which counts as unchanged; Running
    /// differs from either end, so it counts as a change.
    /// </summary>
    private static bool HasChanged(BehaviorTask task) => HasEnded(task) && task.Recheck() is { } now && now != task.Status;

    private static bool HasEnded(BehaviorTask task) => task.Status is BehaviorStatus.Success or BehaviorStatus.Failure;
}
