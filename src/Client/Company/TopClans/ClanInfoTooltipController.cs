/*
 * Fills a tooltip with a clan's icon, name and properties, all read from the one ClanModel that
 * the tooltip model carries.
 */
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>What is known about a clan.</summary>
public sealed class ClanInfoTooltipController : TooltipView<ClanTooltipModel>
{
    [Authored] private ClanIconController _clanIconController;
    [Authored] private Text _clanName;
    [Authored] private ClanPropertyDrawer _properties;

    protected override void Build(ClanTooltipModel model)
    {
        // Both child controllers receive the manager on every Build, each before it is handed the
        // clan's data.
        _clanIconController.Init(Manager);
        _clanIconController.Set(model.ClanModel.Icon);
        _clanName.SetLocalizedText(Manager.ShowWritten(model.ClanModel.ClanName));
        _properties.Init(Manager);
        _properties.ShowClan(model.ClanModel, isIncomeLast: false);
    }
}
