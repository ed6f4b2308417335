/*
 * Fills the status bar's tooltip from a StatusBarTooltipModel: first a row per condition, then a
 * line per spirit cave ability, then the width. Rows and ability lines stay in two lists from one
 * build to the next, and each list is brought to the needed count before it is written over.
 * Hiding goes through the rows first, as each has a timer of its own to hide.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Explains the icons of the status bar.</summary>
public sealed class StatusBarTooltipController : AbstractTooltipController
{
    private const float PlainWidth = 384;
    private const float RichWidth = 480;

    private readonly List<StatusBarTooltipItemController> _items = [];
    private readonly List<Text> _spiritCaveAbilityItems = [];

    [Authored] private StatusBarTooltipItemController _itemPrefab;
    [Authored] private Text _spiritCaveAbilityItemPrefab;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private SceneObject _spiritCaveAbilityItemsRoot;

    public override void Hide()
    {
        foreach (var item in _items)
            item.Hide();
        base.Hide();
    }

    protected override void OnBuildTooltip(ITooltipModel tooltip, bool dontCapsHeader)
    {
        var model = (StatusBarTooltipModel)tooltip;
        _items.PreparePrefabsCountIfNeeded(model.Items.Count, _itemPrefab, _itemsRoot);
        // With three items the rows 0 and 1 get a separator and row 2 doesn't, as 2 + 1 < 3 fails.
        for (var i = 0; i < model.Items.Count; i++)
            _items[i].Setup(model.Items[i], showSeparator: i + 1 < model.Items.Count);

        var abilities = model.SpiritCaveAbilities;
        _spiritCaveAbilityItemsRoot.SetActive(abilities.Count > 0);
        _spiritCaveAbilityItems.PreparePrefabsCountIfNeeded(abilities.Count, _spiritCaveAbilityItemPrefab, _spiritCaveAbilityItemsRoot);
        // Zip ends with the shorter list, so lines beyond the number of abilities aren't written
        // to.
        foreach (var (line, ability) in _spiritCaveAbilityItems.Zip(abilities))
            line.SetLocalizedText(World.References.SpiritCaveAbilities[ability.AbilityId].GetDescriptionText(ability.Level, World));

        Rect.SizeDelta = Rect.SizeDelta with { X = model.IsRichWidth ? RichWidth : PlainWidth };
    }
}
