using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Items;

/// <summary>What the player has on and could have mended here. It needn't be taken off first.</summary>
public sealed class WornGearController : ControllerBase
{
    [Authored] private InventoryCellController[] _cells;

    /// <param name="validator">Says what the craftsman takes.</param>
    public void Show(GameManager manager, IStackValidator validator)
    {
        Hide();
        var equip = manager.RunningPlayer.Character.Equip;
        var worn = equip.Cells.Where(cell => cell.Stack is DurabilityInventoryStack { NormalizedDurability: < 1 } stack && validator.IsStackValid(stack))
            .Take(_cells.Length).ToList();
        Owner.SetActive(worn.Count > 0);
        foreach (var (index, view) in _cells.Index())
        {
            view.Owner.SetActive(index < worn.Count);
            if (index < worn.Count)
                view.Init(manager, equip, worn[index], validator);
        }
    }

    /// <summary>Lets go of the cells.</summary>
    public void Hide()
    {
        foreach (var view in _cells)
            view.Dispose();
        Owner.SetActive(false);
    }
}
