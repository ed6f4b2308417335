/*
 * Keeps the finished conversations in the saved data and picks the next one on offer by testing
 * the design data against the player. FinishConversation writes the record that IsComplete reads,
 * and GetAvailableForAvatarView uses that to pass over talks that don't repeat. The constructor
 * runs Validate, so saved ids that the design data no longer has are gone before anything is
 * asked.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <summary>Remembers which conversations the player has had, and finds the next that a character offers.</summary>
public sealed class ConversationsModel
{
    private readonly ConversationsData _data;
    private readonly World _world;
    private readonly Descriptions<ConversationDescription> _descriptions;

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
        // The ids are gathered into a list first, so that Items is not changed while its keys are
        // being walked.
        foreach (string id in _data.Items.Keys.Where(id => !_descriptions.ContainsKey(id)).ToList())
            _data.Items.Remove(id);
    }

    public void FinishConversation(string conversationId)
    {
        // Recorded before the events, so handlers already see the conversation as complete.
        // OnFinished comes before OnChange.
        _data.Items[conversationId] = new ConversationData { Finished = true };
        OnFinished?.Invoke(conversationId);
        OnChange?.Invoke();
    }

    /// <summary>
    /// Makes a talk that doesn't repeat available again, without raising OnChange.
    /// </summary>
    public void Reset(string conversationId) => _data.Items.Remove(conversationId);

    public bool IsComplete(string conversationId) => _data.Items.GetValueOrDefault(conversationId) is { Finished: true };

    /// <param name="avatarView">Null for any speaker.</param>
    public ConversationDescription? GetAvailableForAvatarView(AvatarViewDescription? avatarView, Player player)
    {
        // The first match wins, so when several talks are available the order of the descriptions
        // decides.
        foreach (var conversation in _descriptions.Values)
        {
            if ((avatarView is null || avatarView == conversation.AvatarView) && IsAvailable(conversation, player))
                return conversation;
        }

        return null;
    }

    /// <summary>
    /// Every condition must hold, and one that is not set passes. A repeating talk skips only the
    /// check for completion; its requirement, resource and quest status are still tested.
    /// </summary>
    private bool IsAvailable(ConversationDescription talk, Player player) =>
        (talk.Repeat || !IsComplete(talk.Id))
        && (talk.Requirement?.Check(player, _world) ?? true)
        && (talk.StaticResourceId == "" || player.Resources[talk.StaticResourceId].Amount >= 1)
        && (talk.QuestCondition?.Check(player, _world) ?? true);
}
