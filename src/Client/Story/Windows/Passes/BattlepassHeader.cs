/*
 * Draws the top of a pass page. Init sets up the lock's tooltip and the purchase button once; Show
 * stores the pass and fills everything else from it, the running world and the player. The
 * purchase button works on the stored pass, so Show must come before a click. Nothing here listens
 * for changes: the dialog calls Show again when the pass or the character's level changes.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>A pass's name, its level, the way to the next one, and what holds it back.</summary>
public sealed class BattlepassHeader : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private Text _playerNickname;
    [Authored] private Text _level;
    [Authored] private ProgressBar _levelProgressBar;
    [Authored] private Image _scoreIcon;
    [Authored] private Text _score;
    [Authored] private Button _purchaseLevelBtn;
    [Authored] private TimerCoroutineController _endInTimer;
    [Authored] private SceneObject _maxLevelPanel;
    [Authored] private SceneObject _levelCapacityPanel;
    [Authored] private TooltipProviderController _lockIconPanel;

    private GameManager _manager = null!;
    private BattlepassModel _battlepass = null!;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _lockIconPanel.Setup(new PlayerLevelTooltipModel(FromBattlePass: true));
        // The field is read at the click, so one listener serves whichever pass was shown last.
        Listen(_purchaseLevelBtn, nameof(Button.Clicked), () => manager.DialogsManager.Get<BattlepassBuyLevelDialog>()?.Show(_battlepass));
    }

    public void Show(BattlepassModel pass)
    {
        var (world, view) = (_manager.RunningWorld, pass.Description.View);
        // Decides which extras appear: the player's name and the panels about level limits belong
        // to the story pass alone.
        var isStory = pass == world.BattlepassSystem.BattlepassStory.BattlepassModel;
        var (last, playerLevel) = (pass.Levels.MaxDefinedLevel, world.Player.Level);
        _battlepass = pass;
        _icon.SetSprite(view.PanelButtonIcon);
        _name.Term = view.Name;
        _playerNickname.Owner.SetActive(isStory);
        _playerNickname.SetLocalizedText(TextHelper.NoParse(world.Player.Name));
        _level.SetNumber(pass.Level);
        // 30 of 120 gives 0.25. The floor of 1 prevents a division by zero when no score is needed
        // for a next level.
        _levelProgressBar.Value = (float)pass.Score / Math.Max(1, pass.NeedScoreToNextLevel);
        _scoreIcon.SetSprite(view.ScoreIcon);
        _score.ShowFraction(pass.Score, pass.NeedScoreToNextLevel);
        _purchaseLevelBtn.Owner.SetActive(pass.Description.CanPurchaseLevels(world.References));
        _endInTimer.ShowEndOf(pass);
        // Asks whether the pass has reached its last level, while the next line compares the
        // player's own level with it, so both panels can show together.
        _maxLevelPanel.SetActive(isStory && last.IsReached);
        _levelCapacityPanel.SetActive(isStory && playerLevel >= last.Level);

        // The lock takes the number's place.
        var isLocked = isStory && playerLevel < last.Level && playerLevel >= pass.Level;
        _lockIconPanel.Owner.SetActive(isLocked);
        _level.Owner.SetActive(!isLocked);
    }
}
