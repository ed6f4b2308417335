using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Carries a red mark while the open feeder is nearly empty.</summary>
[TypeKey<RightPanelButtonModel>("pet_feeder")]
public sealed class PetFeederRightPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    public override string GetIcon() => (Description as PetRightPanelButtonDescription)?.CombatPetIcon ?? base.GetIcon();

    public override string GetName() => (Description as PetRightPanelButtonDescription)?.CombatPetName ?? base.GetName();

    protected override void OnShow()
    {
        ListenWhileShown(Player.Pets.Pets, nameof(PetsModel.FoodAmountAdded), Mark);
        Mark();
    }

    private void Mark() => Notify.Set(
        Contexts.TemporaryContext is PetDialogContext { Building.Workbench: PetFeederWorkbench feeder }
        && feeder.GetFeederStatus() == PetFeederStatus.Critical,
        isBad: true);
}
