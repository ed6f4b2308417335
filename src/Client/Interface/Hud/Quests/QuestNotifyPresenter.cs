using Murvel.Client.Places;
using Murvel.Model.Story;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>Lets the pinned task's place tell of a quest, once nothing else is open.</summary>
public sealed class QuestNotifyPresenter(Quest quest, QuestBookHudWidget widget) : IDialogPresenter
{
    public bool CheckActive() => widget.CheckQuestNotifyPlaying();

    public bool CanShow() => quest.Notification != QuestNotification.None && widget.CheckCanNotifyQuestUpdate(quest);

    public void Show()
    {
        widget.AnimateQuestUpdate(quest);
        quest.Notification = QuestNotification.None;
    }
}
