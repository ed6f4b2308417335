namespace Murvel.Platform.Behaviors.Flow;

/// <summary>Waits for some seconds of the tree's own time, which stands still while the tree isn't ticked.</summary>
public sealed class Delay : ActionTask
{
    public SharedFloat seconds = new() { Value = 1 };

    /// <summary>Up to this many seconds are added by chance.</summary>
    public SharedFloat spread = new();

    private double _end;

    public override void OnStart() => _end = Owner!.Time + seconds.Value + (Owner.Stage.Random.Value * spread.Value);

    public override BehaviorStatus OnUpdate() => Owner!.Time >= _end ? BehaviorStatus.Success : BehaviorStatus.Running;
}
