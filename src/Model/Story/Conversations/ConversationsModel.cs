using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <summary>Remembers which conversations the player has had, and finds the next that a character offers.</summary>
public sealed class ConversationsModel
{
    /// <summary>Seconds in which somebody who comments on what has just happened has to be heard.</summary>
    private const double Moment = 20;

    private readonly ConversationsData _data;
    private readonly World _world;
    private readonly Descriptions<ConversationDescription> _descriptions;
    private readonly Queue<(ConversationDescription Talk, ConversationLine Line)> _unheard = [];

    /// <summary>When something was last said, or begun to be.</summary>
    private double _saidTs;

    public ConversationsModel(ConversationsData data, World world)
    {
        _data = data;
        _world = world;
        _descriptions = world.References.Conversations;
        Validate();
    }

    public event Action? OnChange;

    public event Action<string>? OnFinished;

    public void Validate()
    {
        foreach (string id in _data.Items.Keys.Where(id => !_descriptions.ContainsKey(id)).ToList())
            _data.Items.Remove(id);
    }

    public void FinishConversation(string conversationId)
    {
        _data.Items[conversationId] = new ConversationData { Finished = true };
        OnFinished?.Invoke(conversationId);
        OnChange?.Invoke();
    }

    /// <summary>Takes a talk for done whose lines are still to be heard, so that nothing waits for them.</summary>
    public void HearInPassing(ConversationDescription talk)
    {
        foreach (var line in talk.Lines)
            _unheard.Enqueue((talk, line));
        _saidTs = _world.TsNow.Now;
        FinishConversation(talk.Id);
        _world.WorldEventBus.SendConversationFinished(talk.Id);
    }

    /// <summary>The next line to be heard in passing. What the player has left behind meanwhile is left out.</summary>
    public ConversationLine? GetUnheardLine()
    {
        while (_unheard.TryPeek(out var next))
        {
            if (!IsLeftBehind(next.Talk) && next.Line.Known?.Check(_world.Player, _world) != true)
                return next.Line;
            _unheard.Dequeue();
        }

        return null;
    }

    /// <summary>Goes on to the line after that.</summary>
    public void SetLineHeard()
    {
        _unheard.TryDequeue(out _);
        _saidTs = _world.TsNow.Now;
    }

    public void Reset(string conversationId) => _data.Items.Remove(conversationId);

    public bool IsComplete(string conversationId) => _data.Items.GetValueOrDefault(conversationId) is { Finished: true };

    /// <param name="avatarView">Null for any speaker.</param>
    public ConversationDescription? GetAvailableForAvatarView(AvatarViewDescription? avatarView, Player player)
    {
        foreach (var conversation in _descriptions.Values)
        {
            if ((avatarView is null || avatarView == conversation.AvatarView) && IsAvailable(conversation, player))
                return conversation;
        }

        return null;
    }

    private bool IsAvailable(ConversationDescription talk, Player player) =>
        (talk.Repeat || !IsComplete(talk.Id))
        && (talk.Requirement?.Check(player, _world) ?? true)
        && (talk.StaticResourceId == "" || player.Resources[talk.StaticResourceId].Amount >= 1)
        && (talk.QuestCondition?.Check(player, _world) ?? true);

    /// <summary>
    /// An opening says what to do, and ends with the first thing that is done for its quest. A call tells of what was done: it ends with
    /// that moment, or with the first thing that is done for the quest after that.
    /// </summary>
    private bool IsLeftBehind(ConversationDescription talk)
    {
        if (talk.QuestId == "" || _world.QuestSystem.GetQuest(talk.QuestId) is not { } quest)
            return false;
        if (talk.QuestSubjectId == "")
            return quest is not { IsActive: true, HasBegun: false };
        if (_world.TsNow.Now > _saidTs + Moment)
            return true;
        if (quest.IsActive)
            return false;

        // Asked in every frame, so without an enumerator.
        var followers = quest.Description.NextQuestIds;
        for (var i = 0; i < followers.Count; i++)
        {
            if (_world.QuestSystem.GetQuest(followers[i]) is { } next && (next.HasBegun || !next.IsActive))
                return true;
        }

        return false;
    }
}
