/*
 * Reports achievement amounts to the platform service: a single one when its amount changes, and
 * the full set after a successful sync or once a status change leaves the service connected and
 * logged in. Both ways go through one method, which does nothing without a service. Dispose ends
 * the subscriptions that the constructor makes.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Support;

/// <summary>Tells the platform's own service of the player's achievements, where there is one.</summary>
public sealed class AchievementsManager : IGamePart
{
    private readonly SocialServices _services;
    private readonly AchievementsSystem _achievements;
    private readonly Subscriptions _subscriptions = new();

    public AchievementsManager(SocialServices services, Player player)
    {
        (_services, _achievements) = (services, player.AchievementsSystem);
        _subscriptions.Add(_achievements, nameof(AchievementsSystem.OnAchievementAmountChanged), ReportProgressToSocialService);
        _subscriptions.Add(services, nameof(SocialServices.OnChangeConnectionStatusForPlatformService), OnChangeConnectionStatus);
    }

    /// <summary>The start goes on whatever the platform answers.</summary>
    public void SyncSocialAchievements(AsyncValue step)
    {
        if (_services.PlatformService is not { } service)
        {
            step.Finish();
            return;
        }

        service.UpdateService(
            response =>
            {
                if (response == SocialServiceResponse.Ok)
                {
                    GameLog.Info("Social: Sync Achievement progress");
                    SyncAchievementsToSocial();
                }

                // Stands outside the check so that a refused login finishes the step as well; only
                // the reports are skipped then.
                step.Finish();
            },
            SocialOp.AchievementsLogin);
    }

    public void Dispose() => _subscriptions.End();

    private void ReportProgressToSocialService(Achievement achievement, int amount) =>
        _services.PlatformService?.ReportAchievementProgress(achievement, amount);

    private void OnChangeConnectionStatus()
    {
        // The event carries no state, so it is read here; a change to offline or logged out sends
        // nothing.
        if (_services.PlatformService is { IsConnected: true, IsLoggedIn: true })
            SyncAchievementsToSocial();
    }

    private void SyncAchievementsToSocial()
    {
        // Sends whole current amounts, not differences, so progress made while disconnected is
        // included.
        foreach (var achievement in _achievements.GetAchievements())
            ReportProgressToSocialService(achievement, achievement.GetCurrentAmount());
    }
}
