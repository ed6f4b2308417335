using Murvel.Client.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Claims the compass until it is broken off. The claim of the highest priority is shown.</summary>
public sealed class BrkTutorialShowCompasIdle : PointingTask
{
    public int priority;
    public SharedVector3 positionTarget = new();

    private readonly TutorialCompasHandler _compasHandler = new();

    public override void OnStart()
    {
        (_compasHandler.Priority, _compasHandler.Target, _compasHandler.TargetPosition) = (priority, Target, positionTarget.Value);
        Context.TutorialUi.RegisterCompasHandler(_compasHandler);
    }

    public override BehaviorStatus OnUpdate() => BehaviorStatus.Running;

    public override void OnEnd()
    {
        Context.TutorialUi.UnregisterCompasHandler(_compasHandler);
        _compasHandler.Target = null;
    }
}
