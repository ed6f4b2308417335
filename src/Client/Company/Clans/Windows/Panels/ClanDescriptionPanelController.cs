/*
 * Fills the panel with the details of one clan, or hides its content when there is none.
 * SetClanInfo stores the clan before it calls SetContentLoading, which reads _model to decide
 * whether the content root is active. Init has to run first, as the names and messages go through
 * the manager.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Hashes;

namespace Murvel.Client.Company;

/// <summary>The clan that is chosen in the search.</summary>
public sealed class ClanDescriptionPanelController : ControllerBase, IAsyncView
{
    [Authored] private SceneObject _contentRoot;
    [Authored] private ClanIconController _iconController;
    [Authored] private ClanPropertyDrawer _propertyDrawer;
    [Authored] private Text _clanNameLabel;
    [Authored] private Text _welcomeMessageLabel;
    [Authored] private Text _guidLabel;

    private GameManager _manager = null!;
    private ClanModel? _model;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _propertyDrawer.Init(manager);
        _iconController.Init(manager);
    }

    public void SetClanInfo(ClanModel? clan)
    {
        _model = clan;
        SetContentLoading(false);
        // The fields keep the former clan's texts, out of sight because the root is inactive by
        // now.
        if (clan is null)
            return;

        _clanNameLabel.SetLocalizedText(_manager.ShowWritten(clan.ClanName));
        _welcomeMessageLabel.ShowText(clan.WelcomeMessage.Length == 0 ? null : _manager.ShowWritten(clan.WelcomeMessage));
        _iconController.Set(clan.Icon);
        _propertyDrawer.ShowClan(clan, isIncomeLast: true);
        // The short id is made only from a Uid that parses as a GUID; for any other the label is
        // emptied.
        _guidLabel.SetLocalizedText(Guid.TryParse(clan.Uid, out _) ? "ui_clan_id_title".ToLocalized(ShortIdTransformer.FromGuid(clan.Uid)) : "");
    }

    public void SetContentLoading(bool isLoading) => _contentRoot.SetActive(_model is not null);
}
