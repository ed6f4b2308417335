using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Shows how to drag an item onto the equipment.</summary>
public sealed class BrkTutorialHighlightDrag : SimpleAction
{
    public SharedString includeTagId = new();
    public SharedString excludeTagId = new();
    public SharedStringList stackIds = new();

    protected override void Apply() => Context.TutorialUi.HighlightDrag(stackIds.Value, includeTagId.Value, excludeTagId.Value);
}
