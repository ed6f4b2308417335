using Murvel.Model.Story;

namespace Murvel.Client.Interface;

/// <summary>Opens the battle pass's window on its quests.</summary>
/// <param name="quest">The one to show first.</param>
public sealed class QuestBookDialogContext(Quest? quest = null) : DialogContext("battlepass")
{
    public Quest? Quest => quest;
}
