/*
 * Draws one clan as a row: emblem, name, leader, score and member count. The base class calls
 * OnInit once Manager is set, and OnModelSet for each model given to the row, so that must write
 * every field or the former clan's would remain.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>One clan of a list.</summary>
public sealed class ClanListItemController : AbstractClanListItemController<ClanModel>
{
    [Authored] private ClanIconController _clanIcon;
    [Authored] private Text _clanNameLabel;
    [Authored] private Text _clanLeaderLabel;
    [Authored] private Text _scoreLabel;
    [Authored] private Text _membersLabel;

    /// <summary>
    /// Without a model the null result isn't true, so the row isn't marked.
    /// </summary>
    protected override bool IsOwn => Model?.IsMyClan() == true;

    protected override void OnInit() => _clanIcon.Init(Manager);

    protected override void OnModelSet(ClanModel clan)
    {
        _clanIcon.Set(clan.Icon);
        _clanNameLabel.SetLocalizedText(Manager.ShowWritten(clan.ClanName));
        _clanLeaderLabel.SetLocalizedText("ui_clan_leader_list_item_name".ToLocalized(Manager.ShowWritten(clan.LeaderName)));
        _scoreLabel.SetNumber(clan.Score);
        _membersLabel.SetLocalizedText(clan.GetMembersCounter());
    }
}
