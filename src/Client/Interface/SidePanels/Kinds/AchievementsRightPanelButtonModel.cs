/*
 * Keeps the badge equal to the player's count of new achievements while the button is shown. A
 * changed and a watched achievement each trigger a full recount, and OnShow counts once itself
 * because the events report only later changes.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Counts the achievements that the player hasn't seen.</summary>
[TypeKey<RightPanelButtonModel>("achievements")]
public sealed class AchievementsRightPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    protected override void OnShow()
    {
        ListenWhileShown(Player.AchievementsSystem, nameof(AchievementsSystem.OnAchievementChanged), (Achievement _) => Count());
        ListenWhileShown(Player.AchievementsSystem, nameof(AchievementsSystem.OnAchievementWatched), Count);
        Count();
    }

    private void Count() => Notify.Set(Player.AchievementsSystem.GetNewAchievementsCount());
}
