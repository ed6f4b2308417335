using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>One material of a price: what the base holds of it, and what is needed.</summary>
public sealed class BuildPanelItemPriceController : ControllerBase, ITooltipInfoProvider
{
    private const float LackingAlpha = 0.5f;

    [Authored] private Image _icon;
    [Authored] private Text _amount;
    [Authored] private Color _enoughColor;
    [Authored] private Color _notEnoughColor;

    private World? _world;
    private string? _stackId;

    /// <summary>Slots that the recipe doesn't fill are hidden.</summary>
    /// <param name="slots">One for each material.</param>
    /// <param name="recipe">Paid at once.</param>
    /// <param name="battle">Of the base.</param>
    /// <returns>Whether the base holds enough of everything.</returns>
    public static bool ShowAll(BuildPanelItemPriceController[] slots, RecipeDescription recipe, BattleController battle)
    {
        var (used, hasEnough, storage) = (0, true, battle.Location.Builder.StorageInventories);
        foreach (var (stackId, needed) in recipe.Ingredients)
        {
            var owned = storage.StackAmount(stackId);
            hasEnough &= owned >= needed;
            if (used < slots.Length)
                slots[used++].Show(battle.World, stackId, owned, needed);
        }

        for (var i = 0; i < slots.Length; i++)
            slots[i].Owner.SetActive(i < used);
        return hasEnough;
    }

    public ITooltipModel? GetTooltipModel() => _world is null || _stackId is null ? null : TooltipModel.BuildFromId(_stackId, _world);

    private void Show(World world, string stackId, int amount, int amountNeed)
    {
        if (stackId != _stackId)
            _icon.ShowSprite(world.References.InventoryStacks[stackId].Sprite);
        (_world, _stackId) = (world, stackId);
        _amount.ShowFraction(amount, amountNeed);
        _amount.Color = amount >= amountNeed ? _enoughColor : _notEnoughColor;
        _icon.SetAlpha(amount >= amountNeed ? 1 : LackingAlpha);
    }
}
