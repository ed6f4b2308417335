/*
 * Fills one codex cell from an AchievementCodexItem, the only kind of item its cast accepts. While
 * the cell is shown, a change of the showcase runs the same fill again, so the showcase mark keeps
 * up with the player's choices.
 */
using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Story;

/// <summary>An achievement's cell: its emblem, the way to its next stage, and a mark while it is in the showcase.</summary>
public sealed class AchievementGridItemController : CodexGridItemController
{
    [Authored] private AchievementIconController _achievementIcon;
    [Authored] private ProgressBar _progressBar;
    [Authored] private SceneObject _visibilityIcon;
    [Authored] private float _lockedAchievementIconAlpha = 0.7f;

    private SharedAchievements Showcase => Manager.RunningPlayer.AchievementsSystem.SharedAchievements;

    public override void UpdateState(ICodexItem item)
    {
        base.UpdateState(item);
        var achievement = ((AchievementCodexItem)item).Achievement;
        _achievementIcon.SetIcon(achievement.GetCurrentStage().Icon, item.IsLocked);
        _achievementIcon.ApplyAlphaTint(item.IsLocked ? _lockedAchievementIconAlpha : 1);
        // Uses the same ratio as the detail view, so the two bars agree.
        _progressBar.Value = AchievementViewPanel.ProgressOf(achievement);
        _visibilityIcon.SetActive(Showcase.Contains(achievement));
    }

    /// <summary>
    /// The redraw takes the cell's current Model, which must be set before a change arrives.
    /// </summary>
    protected override void OnSubscribe() => ListenWhileShown(Showcase, nameof(Showcase.Changed), () => UpdateState(Model!));

    protected override void OnUnsubscribe() => EndListeningWhileShown();
}
