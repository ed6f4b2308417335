namespace Murvel.Platform.Behaviors;

/// <summary>Tells whether something holds. Composites may ask it again while later tasks run, see <see cref="AbortMode"/>.</summary>
public abstract class ConditionalTask : BehaviorTask
{
    internal override BehaviorStatus? Recheck() => base.Advance();
}
