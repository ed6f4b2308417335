using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Story;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Opens the merging of pets, or their training while a quest waits for a level.</summary>
[TypeKey<UseBehaviorBase>("merger")]
public sealed class UseMergerBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    private bool IsLevelWanted => World.QuestSystem.GetActiveQuests().SelectMany(static quest => quest.Subjects)
        .Any(static step => step is { IsActive: true, IsComplete: false, Description.Objective: PetLevelUpObjective or GetPetLevelObjective });

    protected override void Open(IBuildingUseTarget target)
    {
        var pets = World.Player.Pets;
        bool isTraining = IsLevelWanted;
        var ready = isTraining && Location.Builder?.StorageInventories is { } storage
            ? pets.Pets.AllPets.Find(pet => !pet.IsWounded && pets.PetLeveling.CheckLevelUp(pet, storage))
            : null;
        Manager.DialogsManager.ShowFullscreenDialog(
            new PetLevelingDialogContext(isTraining ? PetLevelingDialog.Id : PetMergeDialog.Id, target.Building, Location, ready));
    }
}
