using Murvel.Client.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Introduces the pet that a purchase brought.</summary>
[TypeKey<DialogController>("shop_v2_horse_result")]
public sealed class ShopV2PetResultDialogController : ModalDialogController
{
    [Authored] private PetDetailsPanelController _petPanel;

    public void Show(IReadOnlyList<PetModel> newPets)
    {
        _petPanel.SetPet(newPets[0]);
        Show();
    }

    protected override void OnInit() => _petPanel.Init(_manager);

    protected override void OnDispose() => _petPanel.Dispose();

    protected override void OnShow() => _petPanel.Show();

    protected override void OnHide() => _petPanel.Hide();
}
