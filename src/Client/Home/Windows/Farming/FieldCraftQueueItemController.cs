/*
 * Draws one slot of a field's crop, with icon, amount, rarity and progress. The authored _isSeeds
 * decides through Item whether the slot stands for the seeds or the harvest, and the tooltip
 * follows the same choice. Refresh redraws the slot, and OnUpdate moves only the bar.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>The seeds in a field, or the harvest that they will give.</summary>
public sealed class FieldCraftQueueItemController : FieldPart, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private Text _amount;
    [Authored] private CellRarityController _rarity;
    [Authored] private ProgressBar _craftProgressBar;
    [Authored] private bool _isSeeds;

    private InventoryStackDescription? Item => _isSeeds ? Field?.GetSeedsItemStackDescription() : Field?.GetResultItemStackDescription();

    public ITooltipModel? GetTooltipModel() => Item is { } item ? TooltipModel.BuildFromRecipeIngredientId(item.Id, World) : null;

    protected override void Refresh()
    {
        Owner.SetActive(Field is not null);
        // Without an item a faint placeholder takes the icon's place, at an alpha of 0.15.
        _icon.SetSprite(Item?.Sprite ?? (_isSeeds ? "icon/seed" : "icon/wheat"));
        _icon.SetAlpha(Item is null ? 0.15f : 1);
        _amount.Value = Field?.GrowingItem?.Amount.ToStringLookup() ?? "";
        _rarity.Setup(Item?.GetRarity(World.Player.BattlepassLevel) ?? Rarity.Unknown);
        _craftProgressBar.Owner.SetActive(Field?.HasItem == true);
        // Sets the bar at once, so that it doesn't show the progress of an earlier crop until the
        // next update.
        OnUpdate();
    }

    protected override void OnUpdate() => _craftProgressBar.Value = Field?.GetGrowingProgress() ?? 0;
}
