/*
 * Plays one sound for each list event it handles. The drop sound doesn't depend on whether the
 * drop was accepted, and the selection sound also plays when nobody is selected.
 */
using Murvel.Client.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>The sounds of a list.</summary>
public sealed class SoundPetListWidgetComponent : PetListWidgetComponent
{
    /// <summary>
    /// A click on a cell that isn't locked makes no sound here.
    /// </summary>
    public override void OnClick(IPetCell cell)
    {
        if (cell is IPetLockableCell { IsLocked: true })
            Manager.SoundManager.PlaySound(UiSounds.LockedCellClick);
    }

    public override void Select(PetModel? petModel) => Manager.SoundManager.PlaySound(UiSounds.InventoryCellSelect);

    public override void OnBeginDrag(PointerEvent pointer, IPetCell cell) => Manager.SoundManager.PlaySound(UiSounds.Drag);

    public override void OnDrop(PointerEvent pointer, IPetCell cell) => Manager.SoundManager.PlaySound(UiSounds.Drop);
}
