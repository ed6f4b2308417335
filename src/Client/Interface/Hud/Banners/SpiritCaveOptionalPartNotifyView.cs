/*
 * Queues a fixed banner each time the cave model raises OnFirstOptionalWaveSpawn. The model
 * carries no data and keeps the default IsActual, so a queued one is never dropped as outdated.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;

namespace Murvel.Client.Interface;

/// <summary>Announces that the waves of a room have become optional; its template has the words.</summary>
public sealed class SpiritCaveOptionalPartNotifyView : NotifyView
{
    public override void Show(BattleNotificationModel model)
    {
    }
}

public sealed class SpiritCaveOptionalPartNotifyModel : BattleNotificationModel
{
    public override float AnimationDuration => 2.5f;

    public override string GetViewAddress() => "@QuestsNotifyViewSpiritCave";
}

public sealed class SpiritCaveNotificationProvider : NotificationProvider
{
    /// <summary>
    /// Nothing is queued at once here: a wave that spawned before Init isn't announced.
    /// </summary>
    public override void Init(World world, BattleNotificationQueue queue) =>
        Events.Add(
            world.Player.SpiritCaveModel, nameof(SpiritCaveModel.OnFirstOptionalWaveSpawn),
            () => queue.AddNotification(new SpiritCaveOptionalPartNotifyModel()));
}
