/*
 * Shows one pet in a vault cell. Init must come before Setup, and disabling clears the pet, so a
 * cell that is shown again needs another Setup.
 */
namespace Murvel.Client.Ui.Invasions;

/// <summary>A worker that has come through a raid.</summary>
public sealed class InvasionPetCell : ControllerBase, IInstantiableUiElement
{
    [Authored] private PetVaultCellController _petCell;

    public void Init(GameManager manager)
    {
        _petCell.Init(manager);
        _petCell.IsInSight = true;
    }

    public void Dispose() => _petCell.Dispose();

    public void Setup(PetModel pet) => _petCell.SetModel(pet);

    protected override void OnDisable() => _petCell.SetModel(null);
}
