/*
 * Puts one new pet into a cell and opens the dialog. The cell is initialised and disposed of
 * together with the dialog.
 */
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Introduces the pet that a purchase brought.</summary>
[TypeKey<DialogController>("shop_v2_horse_result")]
public sealed class ShopV2PetResultDialogController : ModalDialogController
{
    [Authored] private PetCellView _petCell;

    public void Show(IReadOnlyList<PetModel> newPets)
    {
        // The list must not be empty, which the observer checks before calling. Further pets are
        // not shown.
        _petCell.Show(newPets[0]);
        Show();
    }

    protected override void OnInit() => _petCell.Init(_manager);

    protected override void OnDispose() => _petCell.Dispose();

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }
}
