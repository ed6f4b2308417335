/*
 * Wraps a pet vault cell to show one surviving worker, passing Init, Setup and Dispose on to it.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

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

    /// <summary>
    /// Drops the pet when the cell is disabled, so Setup must run again before it shows one.
    /// </summary>
    protected override void OnDisable() => _petCell.SetModel(null);
}
