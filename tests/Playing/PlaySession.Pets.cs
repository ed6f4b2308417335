using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;

namespace Murvel.Playing;

/// <content>The windows about murvels.</content>
public sealed partial class PlaySession
{
    /// <summary>Opens one of the windows in which pets grow or leave.</summary>
    public PlaySession OpenChamber(string dialogId, PetModel? selected = null) =>
        Open(new PetLevelingDialogContext(dialogId, null, Battle.Location, selected));

    /// <summary>Its cell in the open vault.</summary>
    public SceneObject CellOf(PetModel pet) => All<PetVaultCellController>().Find(cell => cell.Model == pet)?.Owner
        ?? throw new PlayException($"The vault doesn't show {pet.Name}.");

    public WorkbenchBuildingModel WorkbenchOf<T>() where T : BaseWorkbench =>
        Battle.Location.Buildings.Get<WorkbenchBuildingModel>().First(static building => building.Workbench is T);

    /// <summary>Buys the next rank of the pet that is selected, and agrees if the game asks.</summary>
    public PlaySession BuyRank() => Click("buyRank").TopWindow is SpendCoinsWarningDialog ? Pass(0.4).Click("confirmButton") : this;

    public PlaySession GiveEssence(PetModel pet, int amount)
    {
        Bag.Add(NewStack(Player.Pets.PetLeveling.GetExperienceStack(pet.AvatarDescription.Element)!.Id, amount));
        return this;
    }
}
