using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Keeps the player from deleting an item, or allows it again.</summary>
public sealed class BrkTutorialBlockStackDelete : SimpleAction
{
    public SharedString stackId = new();
    public SharedBool enable = new();

    protected override void Apply() => Context.World.Tutorial.TutorialUi.SetStackDeleteBlocked(stackId.Text(), enable.Value);
}
