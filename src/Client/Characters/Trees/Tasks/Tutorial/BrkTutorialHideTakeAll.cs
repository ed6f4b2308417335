using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Hides the button that takes all, or shows it again.</summary>
public sealed class BrkTutorialHideTakeAll : SimpleAction
{
    public SharedBool enable = new();

    protected override void Apply() => Context.World.Tutorial.TutorialUi.TakeAllButtonHidden = enable.Value;
}
