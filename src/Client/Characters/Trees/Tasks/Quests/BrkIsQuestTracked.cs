/*
 * Looks only among the active quests, so one that is not active gives false.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The quest is active and tracked.</summary>
public sealed class BrkIsQuestTracked : BrkConditional
{
    public SharedString questId = new();

    protected override bool Holds() => Context.World.QuestSystem.GetActiveQuest(questId.Text()) is { IsTracked: true };
}
