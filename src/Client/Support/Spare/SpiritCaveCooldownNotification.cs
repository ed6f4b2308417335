/*
 * Times a reminder for the end of the spirit cave's cooldown, offered while some of it remains.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>The spirit cave is open again.</summary>
public sealed class SpiritCaveCooldownNotification(string id, GameManager manager, string titleKey, string textKey)
    : Notification(id, manager, titleKey, textKey)
{
    /// <summary>
    /// Asked of the model on each access, so the check and the delay don't rely on a stored value.
    /// </summary>
    private int Cooldown => Player.SpiritCaveModel.GetCooldown();

    public override TimeSpan GetDelay() => TimeSpan.FromSeconds(Cooldown);

    protected override bool OnCheck() => Cooldown > 0;
}
