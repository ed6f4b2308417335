/*
 * Shows the icon and the needed amount of one item in a building's price, with a tooltip looked up
 * by the item's id.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>An item that a building costs.</summary>
public sealed class ClanBuildingsListPanelIngredientController : ControllerBase, IInstantiableUiElement, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private Text _amountLabel;

    private GameManager _manager = null!;
    private string _stackId = "";

    public void Init(GameManager manager) => _manager = manager;

    public void Setup(string stackId, int amountNeed)
    {
        _stackId = stackId;
        // The indexer throws on an unknown id, so a recipe may name just items that the references
        // hold.
        _icon.SetSprite(_manager.RunningWorld.References.InventoryStacks[stackId].Sprite);
        _amountLabel.SetNumber(amountNeed);
    }

    /// <summary>
    /// Before Setup there is no id to look up, and so no tooltip.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _stackId.Length == 0 ? null : TooltipModel.BuildFromId(_stackId, _manager.RunningWorld);
}
