using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Turns the compass to it, or to a point, or off.</summary>
public sealed class BrkTutorialShowCompas : PointingTask
{
    public SharedBool enable = new();
    public SharedVector3 positionTarget = new();

    public override BehaviorStatus OnUpdate()
    {
        Context.TutorialUi.ShowCompas(enable.Value ? Target : null, enable.Value ? positionTarget.Value : default);
        return BehaviorStatus.Success;
    }
}
