using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Hides the buttons of the inventory windows, or shows them again.</summary>
public sealed class BrkTutorialHideInventoryUi : SimpleAction
{
    public SharedBool enable = new();

    protected override void Apply() => Context.World.Tutorial.TutorialUi.DialogButtonsHidden = enable.Value;
}
