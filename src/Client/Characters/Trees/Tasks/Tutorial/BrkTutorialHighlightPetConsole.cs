using Murvel.Client.Pets;
using Murvel.Client.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Points at the first pet in the console that has one of the avatars and one of the roles.</summary>
public sealed class BrkTutorialHighlightPetConsole : HighlightTask
{
    public SharedStringList avatarIds = new();
    public TextPosition textPosition;
    public SharedBool firstCombat = new();
    public SharedBool firstWorker = new();
    public SharedBool firstFree = new();

    protected override BehaviorStatus Highlight(string? icon)
    {
        Context.GameManager.DialogsManager.Find<PetConsoleDialog>()?.SetTutorialHighlightPet(
            new(avatarIds.Value, localizationId.Value, textPosition, firstCombat.Value, firstWorker.Value, firstFree.Value, icon));
        return BehaviorStatus.Success;
    }
}
