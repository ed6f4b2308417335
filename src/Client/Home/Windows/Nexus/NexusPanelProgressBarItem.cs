/*
 * Draws one nexus level on the progress bar and supplies its tooltip. Setup stores the tree and
 * the level and gives the item its received or pending look; after that the bar's controller moves
 * the two fills and calls SetAvailable. The scroller at the bar's end takes its picture from
 * IconOf too, so both show the same one for a level.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>One level of the nexus, on its stretch of the bar. Its tooltip tells what the level brings.</summary>
public sealed class NexusPanelProgressBarItem : ControllerBase, IInstantiableUiElement, ITooltipInfoProvider
{
    private const float ReceivedAlpha = 0.7f;
    private const float BackgroundAlpha = 0.7f;
    private const float ReceivedBackgroundAlpha = 0.5f;

    [Authored] private Text _tierText;
    [Authored] private UiAnimator _animator;
    [Authored] private Image _fillBar;
    [Authored] private Image _fillBackBar;
    [Authored] private SceneObject _checkmark;
    [Authored] private Image _icon;
    [Authored] private Image _rewardBackgroundIcon;
    [Authored] private SceneObject _specialMark;
    [Authored] private SceneObject _availableMark;

    private NexusTreeModel? _tree;

    /// <summary>
    /// Null until Setup has run. The bar's controller picks out the special levels by it, and the
    /// scroller computes positions from it.
    /// </summary>
    [NotAuthored]
    public NexusTreeLevelDescription? Level { get; private set; }

    /// <summary>
    /// The image itself holds the fill, so there is no second value to keep in step.
    /// </summary>
    [NotAuthored]
    public float FrontBarProgress
    {
        get => _fillBar.FillAmount;
        set => _fillBar.FillAmount = value;
    }

    [NotAuthored]
    public float BackBarProgress
    {
        get => _fillBackBar.FillAmount;
        set => _fillBackBar.FillAmount = value;
    }

    /// <summary>A level without a picture of its own shows its rarest bonus, which comes last.</summary>
    public static string? IconOf(NexusTreeLevelDescription level) =>
        level.Icon.Length > 0 ? level.Icon : level.Persists.Select(static persist => persist.Icon).LastOrDefault();

    public void Setup(NexusTreeModel tree, NexusTreeLevelDescription level)
    {
        (_tree, Level) = (tree, level);
        // The current level counts as received: at level 3, items 1 to 3 start full and dimmed,
        // and item 4 starts empty at full strength.
        var isReceived = level.Level <= tree.CurrentLevel.Level;
        (_tierText.Value, FrontBarProgress, BackBarProgress) = (level.LevelStr, isReceived ? 1 : 0, 0);
        _icon.ShowSprite(IconOf(level));
        _icon.SetAlpha(isReceived ? ReceivedAlpha : 1);
        _rewardBackgroundIcon.SetAlpha(isReceived ? ReceivedBackgroundAlpha : BackgroundAlpha);
        _checkmark.SetActive(isReceived);
        _specialMark.SetActive(level.Special);
        _animator.SetBool("BestReward", level.Special);
        if (isReceived)
            _animator.SetTrigger("Received");
        // Clears the mark an earlier use of the item may have left. The bar's controller turns it
        // on afterwards where it applies, so Setup has to come first.
        SetAvailable(false);
    }

    /// <summary>
    /// Only true sets off the animation, and it does so on each such call, even when the mark is
    /// already shown.
    /// </summary>
    public void SetAvailable(bool isAvailable)
    {
        _availableMark.SetActive(isAvailable);
        if (isAvailable)
            _animator.SetTrigger("Available");
    }

    public ITooltipModel? GetTooltipModel()
    {
        if (_tree is null || Level is null)
            return null;
        var tooltip = new SimpleTooltipModel("ui_window_nexus_reward_tooltip_name".ToLocalized());
        // Bonuses hidden from the tooltip are skipped here, though IconOf may still take its
        // picture from one of them.
        foreach (var persist in Level.Persists.Where(static persist => !persist.HideFromTooltip))
            tooltip.AddContext(new SimpleTooltipPropertyModelContext(_tree.GetPersistLocalizedDescription(persist), persist.Icon));
        // When the level has no bonus to tell of, null is returned in place of a tooltip with only
        // a title.
        return tooltip.Contexts.Count > 0 ? tooltip : null;
    }
}
