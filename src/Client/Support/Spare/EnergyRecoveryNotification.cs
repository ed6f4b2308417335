/*
 * Times a reminder for the moment when energy reaches its maximum, and offers it while energy is
 * below that.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>The player can run as far as ever.</summary>
public sealed class EnergyRecoveryNotification(string id, GameManager manager, string titleKey, string textKey)
    : Notification(id, manager, titleKey, textKey)
{
    /// <summary>
    /// The difference of two times in seconds is the wait.
    /// </summary>
    public override TimeSpan GetDelay() => TimeSpan.FromSeconds(Player.Energy.TsAtAmount(Player.Energy.MaxAmount) - Now);

    protected override bool OnCheck() => Player.Energy.Amount < Player.Energy.MaxAmount;
}
