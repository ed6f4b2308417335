/*
 * Shows one find as an icon with a tooltip, for the popup's lists of resources and elements.
 * Either Show sets icon, rarity frame and tooltip together, so an item that is shown again keeps
 * nothing of its former content. The tooltip is stored as a function and built when
 * GetTooltipModel asks for it.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Places;

/// <summary>Something that is found at a location: an item or an element, with its tooltip.</summary>
public sealed class NavigationMapLocationResourceItem : ControllerBase, ITooltipInfoProvider, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private CellRarityController _rarity;

    /// <summary>
    /// Null before the first Show, and for a resource that is no inventory stack; there is no
    /// tooltip then.
    /// </summary>
    private Func<ITooltipModel>? _tooltip;

    public void Show(GlobalMapLocationResourceDescription resource, World world)
    {
        // An empty StackId marks a plain resource, which has neither rarity nor tooltip.
        var item = resource.StackId.Length > 0 ? world.References.InventoryStacks[resource.StackId] : null;
        // Without an item, or with one that has no sprite, the picture comes from the resource's
        // content view, and is null if there is none.
        _icon.ShowSprite(item?.Sprite ?? world.References.ContentViews.GetValueOrDefault(resource.Resource)?.Sprite);
        _rarity.Owner.SetActive(item is not null);
        _rarity.Setup(item?.GetRarity(world.Player.BattlepassLevel) ?? Rarity.Unknown);
        // A lootbox gets a tooltip made from its description, other items one found by their id.
        _tooltip = item is null ? null : () => item.TryGetLootboxDescription(out var box)
            ? new NavMapLootboxTooltipModel(box)
            : TooltipModel.BuildFromId(item.Id, world);
    }

    public void Show(ElementDescription element, World world)
    {
        _icon.ShowSprite(element.IconRhombus);
        _rarity.Owner.SetActive(false);
        _tooltip = () => TooltipModel.BuildFromText(element.Name.ToLocalized(), element.View.TooltipDescription.ToLocalized(), world);
    }

    public ITooltipModel? GetTooltipModel() => _tooltip?.Invoke();
}
