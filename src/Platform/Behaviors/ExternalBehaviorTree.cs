namespace Murvel.Platform.Behaviors;

/// <summary>A loaded tree that components borrow, one after another, instead of building their own.</summary>
public sealed class ExternalBehaviorTree(BehaviorSource source)
{
    public BehaviorSource Source => source;
}
