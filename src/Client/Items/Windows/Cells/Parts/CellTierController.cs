/*
 * Shows either the quest mark or the tier number, and hides itself when there is neither.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Items;

/// <summary>An item's tier, or the mark of a quest item.</summary>
public sealed class CellTierController : ControllerBase
{
    [Authored] private Text _text;
    [Authored] private SceneObject? _questMarker;

    public void Setup(InventoryStackDescription? item, int bpLevel)
    {
        // Without a marker in the template, a quest item is treated like others and may show its
        // tier.
        var isQuest = item is { IsQuestItem: true } && _questMarker is not null;
        // 0 stands for no tier to show.
        var tier = !isQuest && item is { ShowTierInInventory: true } ? item.GetTier(bpLevel) : 0;
        Owner.SetActive(isQuest || tier > 0);
        _questMarker?.SetActive(isQuest);
        _text.Value = tier > 0 ? tier.ToStringLookup() : "";
    }
}
