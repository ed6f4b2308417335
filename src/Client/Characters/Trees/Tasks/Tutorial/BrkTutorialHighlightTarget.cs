using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Shows a term over it; without a target, hides that.</summary>
public sealed class BrkTutorialHighlightTarget : PointingTask
{
    public SharedString localizationId = new();
    public SharedFloat verticalOffset = new() { Value = 2 };

    public override BehaviorStatus OnUpdate()
    {
        Context.TutorialUi.FollowHighlightObject(Target, localizationId.Value, verticalOffset.Value);
        return BehaviorStatus.Success;
    }
}
