/*
 * Shows how many cells an offer adds, as a label and as rows of five;
 * InventoryBackpackOfferController picks which of its views gets a number above zero.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>Rows of cells that the player could have.</summary>
public sealed class SlotViewController : ControllerBase
{
    private const int RowSlotCount = 5;

    [Authored] private Text _label;

    /// <summary>One for each row.</summary>
    [Authored] private SceneObject[] _slots;
    [Authored] private Button _button;

    public Button Button => _button;

    /// <param name="requiredSlots">None hides it.</param>
    public void Show(int requiredSlots)
    {
        Owner.SetActive(requiredSlots > 0);
        _label.SetLocalizedText("ui_backpack_offer_cells".ToLocalized(requiredSlots));
        // A row shows once any of its cells is needed: 7 cells light rows 0 and 1, as 7 is above 0
        // and 5 but not above 10.
        foreach (var (index, row) in _slots.Index())
            row.SetActive(requiredSlots > RowSlotCount * index);
    }
}
