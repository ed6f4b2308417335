/*
 * Shows in the Build state when the draft's check gives Price and the shop sells the building.
 */
using Murvel.Model.Core;

namespace Murvel.Client.Home;

/// <summary>Offers the shop's pack for a building whose materials the player lacks.</summary>
public sealed class PurchaseBuildButton : BuildButtonControllerBase
{
    protected override bool CheckIsVisible(BuildingController view) =>
        State == BuildButtonsUiState.Build && CanBePurchased(BuilderController.CheckDraft());

    protected override void ApplyAction(BuildingController view)
    {
        Manager.SoundManager.PlayClickSound();
        var id = view.BuildingDescriptionView.Id;
        // The pack is made for the draft's cell and rotation. When none comes back, the press ends
        // with the click sound.
        if (Player.ShopV2Model.TryCreateBuildingPack(id, null, BuilderController.DraftCells.Position, view.RotationIndex) is { } pack)
            Manager.ShowPack(pack, "build", id);
    }
}
