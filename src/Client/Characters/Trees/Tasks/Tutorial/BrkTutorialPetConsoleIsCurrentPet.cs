using Murvel.Client.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The pet that is selected in the console has one of the avatars and one of the roles.</summary>
public sealed class BrkTutorialPetConsoleIsCurrentPet : BrkConditional
{
    public SharedStringList avatarIds = new();
    public SharedBool isCombat = new();
    public SharedBool isWorker = new();
    public SharedBool isFree = new();

    protected override bool Holds() => Context.GameManager.DialogsManager.Find<PetConsoleDialog>()?.SelectedPet is { } pet
        && new PetTutorialHighlightContext(
            avatarIds.Value, FirstCombatPet: isCombat.Value, FirstWorkerPet: isWorker.Value, FirstFreePet: isFree.Value)
            .Matches(pet);
}
