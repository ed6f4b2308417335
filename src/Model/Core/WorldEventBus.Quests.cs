/*
 * Relays the progress of quests and battle passes, and holds the registry of task listeners. The
 * Send methods run the subscribers before they return.
 */
using Murvel.Model.Story;

namespace Murvel.Model.Core;

public sealed partial class WorldEventBus
{
    public event Action<BattlepassModel>? OnBattlepassLevelCompleted;

    public event Action<BattlepassTaskModel>? OnBattlepassTaskCompleted;

    public event Action<Quest>? OnQuestAdded;

    public event Action<QuestSubjectModel>? OnQuestSubjectCompleted;

    /// <summary>
    /// Created with the bus and never replaced, so it lasts as long as the bus and isn't shared
    /// between worlds.
    /// </summary>
    public BattlepassTaskListenersRegistry ListenersRegistry { get; } = new();

    public void SendBattlepassLevelCompleted(BattlepassModel battlepassModel) => OnBattlepassLevelCompleted?.Invoke(battlepassModel);

    public void SendBattlepassTaskCompleted(BattlepassTaskModel taskModel) => OnBattlepassTaskCompleted?.Invoke(taskModel);

    public void SendQuestAdded(Quest quest) => OnQuestAdded?.Invoke(quest);

    public void SendQuestSubjectCompleted(QuestSubjectModel subject) => OnQuestSubjectCompleted?.Invoke(subject);
}
