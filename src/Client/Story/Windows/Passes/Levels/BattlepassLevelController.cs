/*
 * Draws one cell of the list of levels, and can be set up again for another cell. Init prepares
 * the reward lines and the repeating level, then Setup picks one of four looks: ordinary level,
 * repeating level, tier banner or maximum banner. It switches the panels off as well as on, so
 * nothing stays from the previous cell. The tier heading is decided separately, and the level's
 * number, colours and lines are filled only for an ordinary level.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>One place in the list of levels: a level with its lines, the level that repeats, or a banner.</summary>
public sealed class BattlepassLevelController : ControllerBase, IInstantiableUiElement
{
    [Authored] private SceneObject _tierPanel;
    [Authored] private Text _tierText;
    [Authored] private SceneObject _tierLocked;
    [Authored] private SceneObject _tierComplete;
    [Authored] private SceneObject _tab;
    [Authored] private SceneObject _defaultLevel;
    [Authored] private Text _levelText;
    [Authored] private Image _levelPlate;
    [Authored] private SceneObject _major;
    [Authored] private BattlepassLevelRewardLineController[] _rewardLines;
    [Authored] private BattlepassLevelInfiniteLevelController _infiniteLevel;
    [Authored] private SceneObject _levelCapBanner;
    [Authored] private SceneObject _levelMaxLevelBaner;

    private GameManager _manager = null!;

    [Authored] public TutorialUiHighlight Highlight { get; private set; }

    public void Init(GameManager manager)
    {
        _manager = manager;
        _infiniteLevel.Init(manager);
        foreach (var line in _rewardLines)
            line.Init(manager);
    }

    public void Setup(BattlepassLevel level, BattlepassLevelCell.Kinds kind)
    {
        // Banner cells carry a level too, so the kind has to be checked before anything is read
        // from level.IsInfinite.
        var isLevel = kind == BattlepassLevelCell.Kinds.Level;
        _levelCapBanner.SetActive(kind == BattlepassLevelCell.Kinds.TierCapBanner);
        _levelMaxLevelBaner.SetActive(kind == BattlepassLevelCell.Kinds.MaxLevelBanner);
        _defaultLevel.SetActive(isLevel && !level.IsInfinite);
        _tab.SetActive(_defaultLevel.ActiveSelf);
        _infiniteLevel.Setup(isLevel && level.IsInfinite ? level : null);
        ShowTier(level, isLevel);
        if (_defaultLevel.ActiveSelf)
            ShowLevel(level);
    }

    public TutorialUiHighlight SetTutorialHighlightLevel(
        bool enable, string? textId, TextPosition textPosition, bool listenTouches, string? speakerIcon)
    {
        Highlight.SetEnabledWithText(enable, textId, textPosition, forceTop: true, speakerIcon);
        Highlight.ListenTouches(listenTouches);
        return Highlight;
    }

    /// <summary>
    /// Turns touch listening off together with the highlight, so that a cell which is no longer the
    /// target doesn't keep reacting.
    /// </summary>
    public void DisableTutorialHighlight() => SetTutorialHighlightLevel(false, null, TextPosition.Top, listenTouches: false, null);

    private void ShowTier(BattlepassLevel level, bool withRange)
    {
        var tier = level.GetBattlepassStoryTier();
        // Only the first level of a tier carries the heading: for a tier of levels 11 to 20 that
        // is level 11. A null tier compares as false and hides it.
        _tierPanel.SetActive(tier?.MinLevel == level.Level);
        if (tier is null || !_tierPanel.ActiveSelf)
            return;

        // The pass's present level, not this cell's; it decides whether the tier counts as locked
        // or complete.
        var reached = level.Battlepass.Level;
        _tierLocked.SetActive(tier.IsLocked(reached));
        _tierComplete.SetActive(tier.IsComplete(reached));
        // For levels 11 to 20 this adds " (11-20)"; a banner gets the tier number alone.
        var range = withRange ? $" ({tier.MinLevel}-{tier.MaxLevel})" : "";
        _tierText.SetLocalizedText($"{"ui_tooltip_tier_no_number".ToLocalized()} {tier.Tier}{range}");
        // Locked and complete tiers share a colour, which leaves "danger" to the tier in between.
        _tierText.Color = Stage.Ui.Theme.Color(tier.IsLocked(reached) || tier.IsComplete(reached) ? "leather" : "danger");
    }

    private void ShowLevel(BattlepassLevel level)
    {
        var theme = Stage.Ui.Theme;
        _levelText.SetNumber(level.Level);
        _levelText.Color = theme.Color(level.IsInProgress ? "danger" : "leather");
        // Progress is tested first, so a level in progress gets "accent" even if it also counts as
        // reached.
        _levelPlate.Color = theme.Color(level.IsInProgress ? "accent" : level.IsReached ? "good" : "paperRule");
        _major.SetActive(level.IsMajor);
        // Views and lines are paired by position, so the authored order must follow the order of
        // the references. Zip stops at the shorter side, and a line that this level lacks arrives
        // as null and is drawn empty.
        foreach (var (view, line) in _rewardLines.Zip(_manager.RunningWorld.References.BattlepassLines.Values))
            view.Setup(level.Lines.GetValueOrDefault(line.Id));
    }
}
