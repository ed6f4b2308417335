/*
 * Fills a fixed row of emblems from pairs of achievement id and stage. Both Setup methods lead to
 * the same loop, which looks up the icons and hides the places left over.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The row of achievements that a player shows off.</summary>
public sealed class AchievementIconsController : HudPart
{
    [Authored] private AchievementIconController[] _achievementIcons;

    public void Setup(IEnumerable<Achievement> achievements) =>
        Setup(achievements.Select(static achievement => (achievement.Description.Id, achievement.GetCurrentStageIndex())));

    /// <summary>Unknown achievements and stages leave no gap.</summary>
    public void Setup(IEnumerable<(string AchievementId, int Stage)> stages)
    {
        // OfType drops the nulls, so a known, an unknown and a known achievement fill the first
        // two places.
        var icons = stages.Select(pair => GetIcon(pair.AchievementId, pair.Stage)).OfType<AchievementIcon>().ToList();
        // Runs over the places and not the icons, so icons beyond the row's length are not shown.
        for (var i = 0; i < _achievementIcons.Length; i++)
        {
            _achievementIcons[i].Owner.SetActive(i < icons.Count);
            if (i < icons.Count)
                _achievementIcons[i].SetIcon(icons[i], isLocked: false);
        }
    }

    protected override void OnInit()
    {
        foreach (var icon in _achievementIcons)
            icon.Owner.SetActive(false);
    }

    /// <summary>
    /// A stage outside the list, a negative one included, gives null and not an exception.
    /// </summary>
    private AchievementIcon? GetIcon(string achievementId, int stage) =>
        References.Achievements.TryGetValue(achievementId, out var achievement) ? achievement.Stages.ElementAtOrDefault(stage)?.Icon : null;
}
