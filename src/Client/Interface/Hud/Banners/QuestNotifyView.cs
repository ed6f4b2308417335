/*
 * Fills a banner with a quest's header, a message and a sound for its current notification, and
 * one of two backgrounds.
 */
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A quest's name and what has become of it.</summary>
public sealed class QuestNotifyView : NotifyView
{
    [Authored] private Text _questName;
    [Authored] private Text _questStatus;
    [Authored] private SceneObject _completedBg;
    [Authored] private SceneObject _canceledBg;

    public override void Show(BattleNotificationModel model)
    {
        var quest = ((QuestNotificationModel)model).Quest;
        _questName.Term = quest.Description.Header;
        // Message and sound depend on the live Notification, so Show has to run before SetNotified
        // resets it to None.
        _questStatus.Term = References.QuestSystemDescription.GetNotificationMessage(quest.Notification);
        // Exactly one background is active, whatever the previous quest left on.
        _completedBg.SetActive(!quest.IsCanceled);
        _canceledBg.SetActive(quest.IsCanceled);
        Manager.SoundManager.PlaySound(References.QuestSystemDescription.GetNotificationSound(quest.Notification));
    }
}
