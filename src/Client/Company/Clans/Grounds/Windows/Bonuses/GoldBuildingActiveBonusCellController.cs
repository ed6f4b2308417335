/*
 * Draws the gold icon with an amount and its limit for the panels that own it. They call Init once
 * for the icon and Setup at each refresh; the cell keeps no amounts itself.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>How much gold there is, and how much there is room for.</summary>
public sealed class GoldBuildingActiveBonusCellController : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private Text _countLabel;

    private GameManager? _manager;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _icon.SetSprite(manager.RunningWorld.References.ResourceViewDescriptions[Player.GoldResourceId].Icon);
    }

    public void Setup(int amount, int maxAmount) => _countLabel.ShowFraction(amount, maxAmount);

    /// <summary>
    /// Null until Init has run, as the tooltip is built from the running world.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _manager is null ? null : TooltipModel.BuildFromId(Player.GoldResourceId, _manager.RunningWorld);
}
