using Murvel.Model.Items;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Base of the parts that mark the pets of the vault that can grow now.</summary>
public abstract class UpgradeMarkerComponent : PetListWidgetComponent
{
    public override void OnSetModels(IReadOnlyList<PetModel> models) => UpdateCellViews();

    public override void Unsubscribe(IPetCell cell)
    {
        base.Unsubscribe(cell);
        (cell as PetVaultCellController)?.SetUpgradeMarker(false);
    }

    protected abstract bool CanGrow(PetModel pet);

    protected void UpdateCellViews()
    {
        foreach (var cell in Cells.OfType<PetVaultCellController>())
            cell.SetUpgradeMarker(cell.Model is { } pet && CanGrow(pet));
    }
}

/// <summary>Marks those for whose next level there is enough essence at home.</summary>
public sealed class LevelUpPetListWidgetComponent : UpgradeMarkerComponent
{
    private StorageInventories? Storage => Manager.RunningWorld.GlobalMap.HomeBuilder?.StorageInventories;

    public override void Show() => WhileShown.Add(Storage, nameof(StorageInventories.InventoriesChanged), UpdateCellViews);

    protected override bool CanGrow(PetModel pet) => Storage is { } storage && Pets.PetLeveling.CheckLevelUp(pet, storage);
}

/// <summary>Marks those whose next rank the codex allows.</summary>
public sealed class RankUpPetListWidgetComponent : UpgradeMarkerComponent
{
    protected override bool CanGrow(PetModel pet) => pet.CanRankUp();
}
