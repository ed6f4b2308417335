namespace Murvel.Playing.Story;

/// <content>The arena and cutscenes.</content>
public sealed partial class ScreenStoryPlayer
{
    protected override void Watch(string stepId) =>
        Await(() => World.QuestSystem.GetActiveQuests().All(quest => quest.GetSubject(stepId) is not { IsComplete: false }), 60);
}
