/*
 * Picks one transform from the possible targets and lets the tutorial UI follow it, finishing in
 * the same update.
 */
using Murvel.Platform.Behaviors;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Shows a term over it; without a target, hides that.</summary>
public sealed class BrkTutorialHighlightTarget : PointingTask
{
    public SharedString localizationId = new();
    public SharedFloat verticalOffset = new() { Value = 2 };

    public override BehaviorStatus OnUpdate()
    {
        // The first that resolves wins: building, use target, character, then resource. A use
        // target that isn't a Component counts as absent and falls through. If none resolves, null
        // is passed, which hides the term.
        var target = Context.EntriesOf(buildingTarget.Unwrap)?.Origin
            ?? (useTarget.Unwrap as Component)?.Transform
            ?? Context.ControllerOf(characterTarget.Unwrap)?.EntryPointContainer?.Transform
            ?? Context.LocationController.GetResourceController(resourceTarget.Unwrap)?.Transform;
        Context.TutorialUi.FollowHighlightObject(target, localizationId.Value, verticalOffset.Value);
        return BehaviorStatus.Success;
    }
}
