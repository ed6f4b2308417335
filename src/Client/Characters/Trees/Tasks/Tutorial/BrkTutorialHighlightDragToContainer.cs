using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Shows how to drag an item into the open container, and fails if that isn't possible.</summary>
public sealed class BrkTutorialHighlightDragToContainer : InstantAction
{
    public SharedString includeTagId = new();
    public SharedString excludeTagId = new();
    public SharedStringList stackIds = new();

    protected override bool Try() => Context.TutorialUi.HighlightDragToContainer(stackIds.Value, includeTagId.Value, excludeTagId.Value);
}
