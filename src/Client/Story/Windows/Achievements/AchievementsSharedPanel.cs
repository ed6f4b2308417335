/*
 * Lays the showcase out over a fixed row of cells. Init gives each cell a callback that raises
 * OnSelected with an achievement's id, and UpdateState sets every cell again from the showcase's
 * present content and number of places.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>The showcase: its achievements, its free places, and those that a better building would add.</summary>
public sealed class AchievementsSharedPanel : ControllerBase
{
    [Authored] private AchievementSharedCell[] _cells;
    [Authored] private UiAnimator _animator;
    [Authored] private TooltipProviderController _info;

    private GameManager _manager = null!;

    /// <summary>Tells the achievement's id.</summary>
    public event Action<string>? OnSelected;

    private SharedAchievements Showcase => _manager.RunningPlayer.AchievementsSystem.SharedAchievements;

    public void Init(GameManager manager)
    {
        _manager = manager;
        // The model is built inside the callback, so the tooltip reads the name and showcase when
        // it is asked for.
        _info.Setup(() => new ProfileInfoTooltipModel(
            "ui_achievements_info_tooltip_name", "ui_achievements_info_tooltip_description", manager.RunningPlayer.Name,
                [.. Showcase.Get()]));
        foreach (var cell in _cells)
            cell.Init(manager, id => OnSelected?.Invoke(id));
    }

    public void UpdateState()
    {
        var (shown, places) = (Showcase.Get(), Showcase.GetMaxSharedAchievementsCount());
        for (var i = 0; i < _cells.Length; i++)
        {
            // With 5 cells, 2 achievements and 3 places, cells 0 and 1 are filled, 2 is free, and
            // 3 and 4 are locked. Cell 3 asks for the level that opens a count of 4, hence i + 1.
            // Achievements beyond the allowed places are still shown.
            if (i < shown.Count || i < places)
                _cells[i].SetModel(shown.ElementAtOrDefault(i));
            else
                _cells[i].SetLocked(Showcase.GetLevelToUnlockSharedAchievementsCount(i + 1));
        }
    }

    public void Shake() => _animator.SetTrigger("Shake");
}
