using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>A cell with the picture of an item or a pet, and a tooltip of its own.</summary>
public sealed class TooltipItemCell : ControllerBase, IInstantiableUiElement, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private CellCommonController _cellCommon;
    [Authored] private Text _counter;
    [Authored] private SceneObject _technologyIcon;
    [Authored] private SceneObject _learnedCheckmark;
    [Authored] private Text? _name;

    private GameManager _manager = null!;
    private Func<ITooltipModel?>? _buildTooltip;

    public void Init(GameManager manager) => _manager = manager;

    public ITooltipModel? GetTooltipModel() => _buildTooltip?.Invoke();

    /// <summary>One thing that a loot box may hold.</summary>
    public void Show(LootboxItemDescription entry, int? amount = null)
    {
        var world = _manager.RunningWorld;
        var icon = entry.CodexPet?.PetSkin.GetIcon(isShiny: false) ?? entry.GetIcon();
        Show(icon, entry.GetRarity(world.Player.BattlepassLevel), amount ?? entry.GetAmount(), () => entry.GetTooltipModel(world));
        _technologyIcon.SetActive(entry.Recipe is not null);
        _learnedCheckmark.SetActive(entry.Recipe is not null && world.Player.Recipes.IsRecipeLearned(entry.Recipe));
    }

    public void Show(SingleRewardInfo reward)
    {
        Show(reward.SpriteId, reward.Rarity, 1, () => TooltipModel.BuildFromSingleRewardInfo(reward, _manager.RunningWorld));
        _cellCommon.Setup(_manager, reward);
        _counter.Value = reward.GetFormattedAmount();
    }

    /// <summary>The egg or pod that a species comes from.</summary>
    public void Show(InventoryStackDescription item)
    {
        Show(item.Sprite, item.Rarity, 1, () => new CodexBookInfoTooltipModel(item));
        _cellCommon.Setup(_manager, item);
    }

    /// <summary>So many of an item, which may be one or none. Gear isn't counted.</summary>
    public void ShowStored(InventoryStackDescription item, int amount)
    {
        var world = _manager.RunningWorld;
        Show(item.Sprite, item.GetRarity(world.Player.BattlepassLevel), amount, () => TooltipModel.BuildFromId(item.Id, world));
        _counter.Value = item is DurabilityInventoryStackDescription ? "" : amount.ToStringLookup();
    }

    /// <summary>Beside the cell, where there is room for that.</summary>
    public void ShowName(string term) => _name?.SetTerm(term);

    public void Show(string? icon, Rarity rarity, int amount, Func<ITooltipModel?>? buildTooltip)
    {
        _icon.SetSprite(icon);
        _cellCommon.Setup(rarity);
        _counter.Value = amount > 1 ? amount.ToStringLookup() : "";
        _technologyIcon.SetActive(false);
        _learnedCheckmark.SetActive(false);
        _buildTooltip = buildTooltip;
    }
}
