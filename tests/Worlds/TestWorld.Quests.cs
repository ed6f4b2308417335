using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Story;

namespace Murvel.Worlds;

/// <content>What the client does for quests and battle passes.</content>
public sealed partial class TestWorld
{
    private World? _worldInBattle;

    public BattlepassModel Story => World.BattlepassSystem.BattlepassStory.BattlepassModel;

    /// <summary>Jumps to a level of the story pass, which caps the player's level and unlocks recipes and buildings.</summary>
    public void SetStoryLevel(int level) => Story.SetLevel(level, null);

    /// <summary>Starts the current location as its scene would. Quests, tasks and achievements count nothing before.</summary>
    public void StartBattle()
    {
        _worldInBattle = World;
        World.WorldEventBus.SetBattle(true, Location);
        World.BattlepassSystem.SetBattle(true);
        World.BattlepassSystem.Update();
    }

    /// <summary>Listens to what a quest begins with, which is no step of it.</summary>
    public void HearOpening(Quest quest)
    {
        foreach (var talk in References.Conversations.Values)
        {
            if (talk.QuestId == quest.Id && talk.QuestSubjectId.Length == 0 && !World.Conversations.IsComplete(talk.Id))
                Finish(talk);
        }
    }

    /// <summary>Listens to the end of what somebody has to say, if anything.</summary>
    public void TalkTo(AvatarViewDescription? speaker)
    {
        if (speaker is not null && World.Conversations.GetAvailableForAvatarView(speaker, Player) is { } talk)
            Finish(talk);
    }

    public void StopBattle()
    {
        _worldInBattle = null;
        World.BattlepassSystem.SetBattle(false);
    }

    /// <summary>The game raises a new player to level 1 at the first location; tests shouldn't need one for that.</summary>
    private void StartStory()
    {
        if (Story.Level < 1)
            SetStoryLevel(1);
        World.QuestSystem.Init();
    }

    private void Finish(ConversationDescription talk)
    {
        World.Conversations.FinishConversation(talk.Id);
        World.WorldEventBus.SendConversationFinished(talk.Id);
    }

    private void TickBattlepasses()
    {
        if (_worldInBattle == World)
            World.BattlepassSystem.Update();
    }

    /// <summary>Seasons that are over pay out what they can by themselves, and the next ones begin.</summary>
    private void TickSeasons()
    {
        if (_worldInBattle != World)
            return;
        foreach (var cyclic in World.BattlepassSystem.BattlepassCyclics.Battlepasses.Values.Where(cyclic => !cyclic.IsActivePeriod()))
        {
            cyclic.BattlepassModel?.CollectAllTaskScores();
            cyclic.TryFinishBattlepassIfNeeded();
            cyclic.TryCreateBattlepassIfNeeded();
        }
    }
}
