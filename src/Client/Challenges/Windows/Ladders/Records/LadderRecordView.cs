/*
 * Draws one line of a ranking, either a participant or the border of a zone. Init has to run
 * first, since it hands the manager to the nested controllers. SetData chooses the visible root
 * and, for a participant, lets ShowParticipant and ShowPlace fill it; the player's own line may
 * also play its change of place. The ladder and tier kept on the way are what the score button
 * opens the rewards list with.
 */
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Story;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Challenges;

/// <summary>A line of a ranking. Its template is <c>ladders/Record</c>.</summary>
public sealed class LadderRecordView : ControllerBase, IInstantiableUiElement
{
    [Authored] private Button _row;
    [Authored] private SelectionHandler _selection;
    [Authored] private SceneObject _rootRecord;
    [Authored] private SceneObject _rootPromotionUp;
    [Authored] private SceneObject _rootPromotionDown;
    [Authored] private SceneObject _localPlayerBg;
    [Authored] private Image _positionImage;
    [Authored] private Text _positionLabel;
    [Authored] private Text _prevPositionLabel;
    [Authored] private SceneObject _positiveArrow;
    [Authored] private SceneObject _negativeArrow;
    [Authored] private SceneObject _neutralArrow;
    [Authored] private Text _nameLabel;
    [Authored] private ClanIconController _clanIcon;
    [Authored] private AchievementIconsController _achievementIcons;
    [Authored] private SpiritCaveLadderAbilitiesLine _abilities;
    [Authored] private Text _levelLabel;
    [Authored] private Text _scoreLabel;
    [Authored] private Image _scoreImage;
    [Authored] private Button _scoreButton;
    [Authored] private UiAnimator _animator;
    [Authored] private TutorialUiHighlight _highlight;
    [Authored] private Color _positiveColor;
    [Authored] private Color _negativeColor;

    private GameManager _manager = null!;
    private LadderModel _ladder = null!;
    /// <summary>
    /// Set by ShowParticipant for the record on show, and null if no tier is found for its place.
    /// </summary>
    private LadderTier? _tier;

    /// <summary>The clips of a change of place have these names.</summary>
    public enum AnimationType
    {
        /// <summary>
        /// SetData passes the member's name to the animator as the trigger, so renaming a member
        /// here breaks the link to its clip.
        /// </summary>
        PositionSame = 0,
        PositionUp = 1,
        PositionDown = 2,
        PositionUpTop = 3,
        PositionDownTop = 4,
        PositionUpFirstPlace = 5,
    }

    public event Action? OnSelected;

    /// <summary>
    /// While this is false, the player's line neither registers its highlight nor plays a clip, and
    /// the line is not marked as notified.
    /// </summary>
    public bool AnimatePositionChange { get; set; }

    /// <summary>
    /// Places count from 1; anything lower means no place and gives a dash.
    /// </summary>
    public static string GetPositionString(int position) => position < 1 ? "-" : position.ToStringLookup();

    /// <summary>
    /// A smaller place is better, and a previous place below 1 counts as no change. From 5 to 2
    /// gives PositionUpTop, 2 to 1 PositionUpFirstPlace, 1 to 3 PositionDownTop and 3 to 7
    /// PositionDown. The test for place 1 has to stand before the one for the top 3, which would
    /// also match it.
    /// </summary>
    public static AnimationType ChooseAnimation(int now, int before) =>
        before < 1 || now == before ? AnimationType.PositionSame
        : now > before ? (now <= 3 ? AnimationType.PositionDownTop : AnimationType.PositionDown)
        : now == 1 ? AnimationType.PositionUpFirstPlace
        : now <= 3 ? AnimationType.PositionUpTop
        : AnimationType.PositionUp;

    public void Select() => _row.Select();

    public void Init(GameManager manager)
    {
        _manager = manager;
        _clanIcon.Init(manager);
        _achievementIcons.Init(manager);
        _abilities.Init(manager);
        Listen(_selection, nameof(SelectionHandler.OnSelected), () => OnSelected?.Invoke());
        // The fields are read at the click, so a reused row opens the list for the record it shows
        // by then.
        Listen(_scoreButton, nameof(Button.Clicked), () => manager.DialogsManager.Get<LadderRewardsListDialog>()?.Show(_ladder, _tier));
    }

    /// <summary>The player's own line, outside of a list.</summary>
    public void ShowPlayer(LadderModel ladder) => SetData(new(LadderRecordScrollModel.ViewType.Record, ladder.PlayerRecord, true), ladder);

    public void SetData(LadderRecordScrollModel line, LadderModel ladder)
    {
        _ladder = ladder;
        _rootRecord.SetActive(line.RecordModel is not null);
        _rootPromotionUp.SetActive(line.Type == LadderRecordScrollModel.ViewType.PromotionUp);
        _rootPromotionDown.SetActive(line.Type == LadderRecordScrollModel.ViewType.PromotionDown);
        // A border has no record, so the parts under the hidden record root are left as they were.
        if (line.RecordModel is not { } record)
            return;

        _localPlayerBg.SetActive(line.IsPlayer);
        ShowParticipant(record);
        ShowPlace(record);
        if (!line.IsPlayer || !AnimatePositionChange)
            return;

        _highlight.Register(_manager.SceneController, "leaderboard_panel_player");
        // The flag belongs to the line, not to this view, so a row filled again with the same line
        // does not replay the clip. ShowPlayer makes a new line at each call, whose flag is still
        // unset.
        if (!line.IsNotified)
            _animator.SetTrigger(ChooseAnimation(record.Position, record.PrevPosition).ToString());
        line.IsNotified = true;
    }

    private void ShowParticipant(LadderRecord record)
    {
        _clanIcon.Owner.SetActive(_ladder.ViewDescription.ScrollView.ShowClanIcon);
        _clanIcon.Set(record.ClanIcon);
        _nameLabel.SetLocalizedText(TextHelper.NoParse(record.Name));
        _achievementIcons.Setup(record.Achievements.Select(static pair => (pair.Key, pair.Value.Stage)));
        _abilities.Setup(record.Abilities);
        _scoreLabel.SetNumber(record.Score);
        _levelLabel.SetNumber(record.Level);
        _levelLabel.Owner.SetActive(_ladder.ViewDescription.ScrollView.HeaderShowLevel);

        _tier = _ladder.GetTierByPosition(record.Position);
        _scoreImage.SetSprite(_tier?.ScoreSpriteId);
        // Follows the image, which SetSprite has just updated: without a score image there is no
        // button to the rewards list.
        _scoreButton.Owner.SetActive(_scoreImage.Enabled);
    }

    private void ShowPlace(LadderRecord record)
    {
        _positionImage.ShowSprite(_ladder.DivisionViewDescription?.GetOrCreatePlaceDescription(record.Position).Sprite);
        // The number is written only where the place has no image of its own.
        _positionLabel.Value = _positionImage.Enabled ? "" : GetPositionString(record.Position);

        // Counted so that a climb is positive: from 8 to 5 gives 3 and the positive arrow, from 5
        // to 8 gives -3 and the negative one, and both show "3". Without a previous place it is 0,
        // with the neutral arrow and no number.
        var climbed = record.PrevPosition < 1 ? 0 : record.PrevPosition - record.Position;
        _positiveArrow.SetActive(climbed > 0);
        _negativeArrow.SetActive(climbed < 0);
        _neutralArrow.SetActive(climbed == 0);
        _prevPositionLabel.Value = climbed == 0 ? "" : Math.Abs(climbed).ToStringLookup();
        // At 0 the text is empty, so the colour chosen then is not seen.
        _prevPositionLabel.Color = climbed > 0 ? _positiveColor : _negativeColor;
    }
}
