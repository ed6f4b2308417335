/*
 * Shows a technology's name, tier, icon and rarity, and below them the main stat and property rows
 * of the item it makes. The first part comes from the model's description, the second from the
 * item's own tooltip model nested in it.
 */
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>A technology, with the stats of what it makes.</summary>
public sealed class TooltipTechnologyController : TooltipView<TechnologyTooltipModel>
{
    [Authored] private Text _caption;
    [Authored] private Image _icon;
    [Authored] private Text _tierText;
    [Authored] private CellRarityController _backgroundRarityController;
    [Authored] private SceneObject _statPanel;
    [Authored] private Text _statLabel;
    [Authored] private Text _statValue;
    [Authored] private SceneObject _itemsRoot;

    /// <summary>
    /// Created by the first Build and kept, so later builds refill the same rows under the same
    /// root.
    /// </summary>
    private TooltipPropertiesItems? _rows;

    protected override void Build(TechnologyTooltipModel model)
    {
        var (technology, item) = (model.Description, model.CommonTooltipModel);
        _caption.SetLocalizedText(technology.GetLocalizedName(World));
        _tierText.SetNumber(technology.ShowingTier);
        _icon.SetSprite(technology.Icon);
        _backgroundRarityController.Setup((Rarity)technology.Rarity);
        // An empty label term means that the item has no main stat, so the panel that holds label
        // and value is hidden.
        _statPanel.SetActive(item.TooltipStatLabelTerm.Length > 0);
        _statLabel.SetTerm(item.TooltipStatLabelTerm);
        _statValue.SetLocalizedText(item.FormatStatValue());
        (_rows ??= new(_itemsRoot)).BuildItems(item.Items.Values);
    }
}
