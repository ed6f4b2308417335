namespace Murvel.Platform.Behaviors;

/// <summary>Does something.</summary>
public abstract class ActionTask : BehaviorTask;
