/*
 * Fills one ingredient row with picture, name, rarity and two amounts, and dims and recolours it
 * when the stock falls short. Init has to come first, since SetItem reads the running player
 * through the manager stored there. SetItem also keeps the item, from which GetTooltipModel later
 * builds the tooltip on request.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>One ingredient: how many there are and how many are needed.</summary>
public sealed class DescriptionResourceCostController : ControllerBase, IInstantiableUiElement, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private Text _currentAmountLabel;
    [Authored] private Text _needAmountLabel;
    [Authored] private Text _delimiter;
    [Authored] private CellCommonController _cellCommon;
    [Authored] private Color _enoughAmountColor;
    [Authored] private Color _notEnoughAmountColor;
    [Authored] private float _notEnoughAmountIconOpacity = 0.6f;

    private GameManager _manager = null!;
    private InventoryStackDescription? _stackDescription;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(Get<Button>(), nameof(Button.Clicked), manager.SoundManager.PlayClickSound);
    }

    /// <param name="item">The ingredient.</param>
    /// <param name="current">How many the player has.</param>
    /// <param name="needAmount">How many are asked for.</param>
    /// <param name="enoughIfAny">Fewer will do, as with seeds.</param>
    public void SetItem(InventoryStackDescription item, int current, int needAmount, bool enoughIfAny)
    {
        // With enoughIfAny, 1 of 6 is enough and 0 of 6 isn't; otherwise 5 of 6 falls short and 6
        // of 6 is enough.
        var isEnough = enoughIfAny ? current > 0 : current >= needAmount;
        _stackDescription = item;
        _icon.SetSprite(item.Sprite);
        // Alpha and colours are written for both outcomes, so a row given another item keeps no
        // dimming from the one before.
        _icon.SetAlpha(isEnough ? 1 : _notEnoughAmountIconOpacity);
        _cellCommon.Setup(item.GetRarity(_manager.RunningPlayer.BattlepassLevel));
        _name.SetTerm(item.GetName(_manager.RunningPlayer.BattlepassLevel));
        _currentAmountLabel.SetNumber(current);
        _needAmountLabel.SetNumber(needAmount);
        _currentAmountLabel.Color = _delimiter.Color = _needAmountLabel.Color = isEnough ? _enoughAmountColor : _notEnoughAmountColor;
    }

    /// <summary>
    /// Null until SetItem has run, which also keeps the manager from being read before it is set.
    /// </summary>
    public ITooltipModel? GetTooltipModel() =>
        _stackDescription is null ? null : TooltipModel.BuildFromRecipeIngredientId(_stackDescription.Id, _manager.RunningWorld);
}
