using Murvel.Model.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>
/// Queues the banners of one area. It may queue all that are pending again and again: once one has been shown, its copies are
/// no longer actual.
/// </summary>
public abstract class NotificationProvider
{
    protected Subscriptions Events { get; } = new();

    public abstract void Init(World world, BattleNotificationQueue queue);

    public void Dispose() => Events.End();
}
