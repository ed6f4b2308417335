using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>The canyon is always open, so there is nothing to tell.</summary>
public sealed class CanyonCooldownNotification(string id, GameManager manager, string titleKey, string textKey)
    : Notification(id, manager, titleKey, textKey)
{
    public override TimeSpan GetDelay() => TimeSpan.Zero;

    protected override bool OnCheck() => false;
}
