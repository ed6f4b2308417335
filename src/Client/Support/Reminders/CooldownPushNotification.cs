using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Platform.Behaviors.Decorators;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>A wait that the design data describes is over.</summary>
public sealed class CooldownPushNotification(GameManager manager, CooldownPushNotificationDescription description)
    : Notification(description.Id, manager, description.Title, description.Text)
{
    private double _cooldown;

    public override TimeSpan GetDelay() => TimeSpan.FromSeconds(_cooldown);

    protected override bool OnCheck()
    {
        // Asked for once: another time it may be drawn anew.
        _cooldown = description.Cooldown.Generate(Player, Manager.World!);
        return _cooldown > 0 && _cooldown >= description.RequiredMinCooldownTime;
    }
}
