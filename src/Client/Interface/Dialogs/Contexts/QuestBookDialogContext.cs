using Murvel.Model.Story;

namespace Murvel.Client.Interface;

/// <summary>Opens the battle pass's window on its quests.</summary>
/// <param name="quest">The one to show first.</param>
/// <param name="pool">Whose offers can be taken.</param>
public sealed class QuestBookDialogContext(Quest? quest = null, QuestPoolModel? pool = null) : DialogContext("battlepass")
{
    public Quest? Quest => quest;

    public QuestPoolModel? Pool => pool;
}
