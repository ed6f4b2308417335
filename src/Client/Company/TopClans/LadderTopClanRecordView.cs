/*
 * Draws one clan's row in the ranking: icon, name, leader, score, division and place. Init must
 * run once before SetData, which stores the record and refreshes every part of the row, so the
 * same view can be filled again with another clan. The stored record also feeds the tooltip, while
 * selecting the row only raises OnSelected for the list to handle.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Company;

/// <summary>A clan at its place in the ranking. Its tooltip tells more about it.</summary>
public sealed class LadderTopClanRecordView : ControllerBase, IInstantiableUiElement, ITooltipInfoProvider, ISelectHandler
{
    [Authored] private ClanIconController _iconController;
    [Authored] private LadderDivisionIconController _divisionIcon;
    [Authored] private Image _positionImage;
    [Authored] private Text _positionLabel;
    [Authored] private Text _nameLabel;
    [Authored] private Text _leaderLabel;
    [Authored] private Text _scoreLabel;
    [Authored] private SceneObject _playerBg;
    [Authored] private SceneObject _yourClanGo;

    private GameManager _manager = null!;
    private LadderTopClanRecordModel? _model;

    public event Action? OnSelected;

    /// <summary>
    /// Needs the state InClan as well as an equal id: a player without a clan, or in any other
    /// state towards this one, owns no row.
    /// </summary>
    public static bool IsOwn(GameManager manager, LadderTopClanRecordModel record) =>
        manager.RunningPlayer.Clan is { State: PlayerClanState.InClan, ClanUid: var own } && record.ClanModel.Uid == own;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _iconController.Init(manager);
    }

    public void SetData(LadderTopClanRecordModel record)
    {
        _model = record;
        var clan = record.ClanModel;
        // Null when there is no clan ladder description; the division icon is then hidden and the
        // place gets no sprite.
        var division = _manager.LadderManager.ClanLadderDescription?.GetDivisionDescription(clan.ClanDivision);
        _iconController.Set(clan.Icon);
        _nameLabel.SetLocalizedText(_manager.ShowWritten(clan.ClanName));
        _leaderLabel.SetLocalizedText("ui_clan_leader_list_item_name".ToLocalized(_manager.ShowWritten(clan.LeaderName)));
        _scoreLabel.SetNumber(record.Score);
        _divisionIcon.Owner.SetActive(division is not null);
        _divisionIcon.SetupView(division);
        _divisionIcon.SetPromotion(isEnabled: false, LadderPromotionType.None);
        _positionImage.ShowSprite(division?.GetOrCreatePlaceDescription(record.Position).Sprite);
        // Must follow ShowSprite, because it reads whether the image is enabled: the place is
        // written as text only where no picture stands for it.
        _positionLabel.Value = _positionImage.Enabled ? "" : LadderRecordView.GetPositionString(record.Position);
        _playerBg.SetActive(IsOwn(_manager, record));
        _yourClanGo.SetActive(IsOwn(_manager, record));
    }

    public void OnSelect() => OnSelected?.Invoke();

    /// <summary>
    /// Null until SetData has run, so an unfilled row offers no tooltip.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _model is null ? null : new ClanTooltipModel(_model.ClanModel);
}
