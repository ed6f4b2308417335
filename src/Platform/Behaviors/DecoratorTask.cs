namespace Murvel.Platform.Behaviors;

/// <summary>Has one child, and changes how often it runs or how it ends.</summary>
public abstract class DecoratorTask : ParentTask
{
    internal override BehaviorStatus? Recheck() =>
        Children is [var child] && child.Recheck() is { } status ? Decorate(status) : null;
}
