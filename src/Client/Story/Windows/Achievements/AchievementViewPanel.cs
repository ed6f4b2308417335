/*
 * Shows the achievement chosen in the codex and lets the player put it into the showcase or take
 * it out. UpdateState stores the achievement that SwitchVisibility acts on, so it has to run
 * before the toggle is used. A switch that succeeds redraws the panel; a refused one raises
 * AddSharedAchievementFailure and opens a tooltip at the toggle.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>One achievement in detail, with the switch that puts it into the showcase.</summary>
public sealed class AchievementViewPanel : ControllerBase
{
    [Authored] private Text _name;
    [Authored] private AchievementIconController _icon;
    [Authored] private SceneObject _iconLock;
    [Authored] private Text _description;
    [Authored] private ProgressBar _progressBar;
    [Authored] private Text _counter;
    [Authored] private Button _visibilityToggle;
    [Authored] private SceneObject _checkIcon;
    [Authored] private SceneObject _showIcon;
    [Authored] private SceneObject _hideIcon;

    private GameManager _manager = null!;
    private Achievement _achievement = null!;

    public event Action? AddSharedAchievementFailure;

    private SharedAchievements Showcase => _manager.RunningPlayer.AchievementsSystem.SharedAchievements;

    /// <summary>0 to 1, of the way to the next stage.</summary>
    public static float ProgressOf(Achievement achievement) =>
        achievement.GetNextStageAmount() is > 0 and var next ? (float)achievement.GetCurrentAmount() / next : 1;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_visibilityToggle, nameof(Button.Clicked), SwitchVisibility);
    }

    public void UpdateState(Achievement achievement)
    {
        var (isLocked, current, next) = (achievement.NoStagesComplete, achievement.GetCurrentAmount(), achievement.GetNextStageAmount());
        _achievement = achievement;
        _name.Term = achievement.Description.Name;
        _icon.SetIcon(achievement.GetCurrentStage().Icon, isLocked);
        _iconLock.SetActive(isLocked);
        // A finished achievement has no next stage to describe, so its completed text is filled
        // with the current stage's description instead.
        _description.SetLocalizedText(achievement.AllStagesComplete
            ? achievement.Description.CompletedText.ToLocalized(achievement.GetCurrentStage().Description.ToLocalized())
            : achievement.GetNextStage()!.Description.ToLocalized());
        // 3 of 12 gives 0.25; a next amount of 0 gives a full bar and is never divided by.
        _progressBar.Value = ProgressOf(achievement);
        // Without a next amount the current one stands on both sides: 12 and 0 are shown as 12 and
        // 12.
        _counter.SetLocalizedText("ui_slash_counter".ToLocalized(current, next < 1 ? current : next));
        _visibilityToggle.Owner.SetActive(!isLocked);
        var isShown = Showcase.Contains(achievement);
        _checkIcon.SetActive(isShown);
        _showIcon.SetActive(isShown);
        _hideIcon.SetActive(!isShown);
    }

    private void SwitchVisibility()
    {
        // The condition also does the work: Remove or Add runs here, and its result says whether
        // the switch took place.
        if (Showcase.Contains(_achievement) ? Showcase.Remove(_achievement) : Showcase.Add(_achievement))
        {
            // This panel doesn't listen to the showcase, so it has to redraw itself.
            UpdateState(_achievement);
            return;
        }

        AddSharedAchievementFailure?.Invoke();
        var place = (Rect)_visibilityToggle.Transform;
        var why = TooltipModel.BuildFromTermText(
            "ui_achievements_slot_tooltip_name", "ui_achievements_slot_tooltip_description", _manager.RunningWorld);
        _manager.UiManager.TooltipsController.Show(place.Position, place.Area, why);
    }
}
