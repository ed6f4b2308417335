/*
 * Shows the pet icon and name from its own kind of record, and a bad mark while the feeder's
 * status is critical. The mark is worked out when the button appears and after each
 * FoodAmountAdded.
 */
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
    /// <summary>
    /// The cast throws at construction if a record with this button type has another class.
    /// </summary>
    private readonly PetRightPanelButtonDescription _description = (PetRightPanelButtonDescription)description;

    public override string GetIcon() => _description.CombatPetIcon;

    public override string GetName() => _description.CombatPetName;

    protected override void OnShow()
    {
        ListenWhileShown(Player.Pets.Pets, nameof(PetsModel.FoodAmountAdded), Mark);
        Mark();
    }

    /// <summary>
    /// False also when the context is no pet dialog or its building has no feeder, so the mark is
    /// then cleared.
    /// </summary>
    private void Mark() => Notify.Set(
        Contexts.TemporaryContext is PetDialogContext { Building.Workbench: PetFeederWorkbench feeder }
        && feeder.GetFeederStatus() == PetFeederStatus.Critical,
        isBad: true);
}
