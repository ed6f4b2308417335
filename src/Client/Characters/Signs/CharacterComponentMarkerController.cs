/*
 * Keeps the id of the one marker a character should carry and raises OnChanged when it becomes a
 * different one. The constructor settles whether quests, talks or the chat concern this character
 * and subscribes to the events that matter; status effects and death are followed in any case.
 * Handlers lead to UpdateState, which works the id out afresh through GetMarkerId, so only the
 * list of custom markers has to be kept up to date between events. Dispose ends the subscriptions
 * and empties that list.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Story;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Works out which marker a character carries above its head: one that was set on it, or one for a quest or a talk.</summary>
public sealed class CharacterComponentMarkerController
{
    private readonly World _world;
    private readonly Subscriptions _subscriptions = new();
    private readonly QuestPoolModel? _questPool;
    private readonly List<ConversationDescription> _conversations;

    /// <summary>The newest is first.</summary>
    private readonly List<CharacterCustomMarker> _customMarkers = [];

    /// <summary>
    /// HasMarkers is settled here and stays as it is for the life of the object. The closing
    /// UpdateState runs before anyone can listen to OnChanged, so a consumer has to read
    /// CurrentMarkerId once by itself.
    /// </summary>
    public CharacterComponentMarkerController(World world, CharacterModel model)
    {
        (_world, Model) = (world, model);
        var effects = model.StatusEffects;
        _subscriptions.Add(effects, nameof(effects.OnStatusEffectAdded), OnStatusEffectAdded);
        _subscriptions.Add(effects, nameof(effects.OnStatusEffectRemoved), OnStatusEffectRemoved);
        _subscriptions.Add(model, nameof(model.OnDeath), OnDeath);
        _questPool = View.QuestPoolId.Length > 0 ? world.Player.QuestPoolCollection.GetOrCreatePool(View.QuestPoolId) : null;
        _questPool?.PopulateQuests();
        // Talks already completed are dropped unless they repeat with a marker. The list later
        // serves only as a gate: when it is empty, GetConversation does not ask for an available
        // talk.
        _conversations = [.. View.ConversationIds.Select(id => world.References.Conversations[id]).Where(CanShowMarker)];
        HasMarkers = _questPool is not null || _conversations.Count > 0 || View.FinishQuestIds.Count > 0 || GetUseTargetQuest() is not null;
        if (HasMarkers)
            FollowQuests();
        // A character that only answers questions gets HasMarkers without FollowQuests, so besides
        // its custom markers only a change of the chat limits refreshes it.
        if (AnswersQuestions)
        {
            HasMarkers = true;
            _subscriptions.Add(Questions, nameof(Questions.OnLimitsChanged), (AIChatLimits? _) => UpdateState());
        }

        UpdateState();
    }

    public event Action? OnChanged;

    public CharacterModel Model { get; }

    /// <summary>It can have quest and conversation markers at all.</summary>
    public bool HasMarkers { get; }

    /// <summary>A key of the character marker views; null for none.</summary>
    public string? CurrentMarkerId { get; private set; }

    private AvatarViewDescription View => Model.AvatarView;

    private AIChatModel Questions => _world.Player.AIChat;

    private bool AnswersQuestions => Questions.IsAvatarChatActive(View.Id);

    private IReadOnlyList<Quest> ActiveQuests => _world.QuestSystem.GetActiveQuests();

    private PinnedTaskModel PinnedTask => _world.BattlepassSystem.PinnedTask;

    public void Dispose()
    {
        _subscriptions.End();
        _customMarkers.Clear();
    }

    /// <summary>A new key goes in front of the others; a known one keeps its place.</summary>
    public void SetCustomMarker(string markerKey, string markerViewId, bool removeOnDeath)
    {
        // The death that would take such a marker away has already happened, so it would stay on
        // the body.
        if (removeOnDeath && Model.IsDead)
            return;

        var marker = new CharacterCustomMarker(markerKey, markerViewId, removeOnDeath);
        // With the keys [b, a], setting a again replaces it in second place and b stays visible;
        // setting c gives [c, b, a] and shows c.
        if (_customMarkers.FindIndex(known => known.Id == markerKey) is >= 0 and var index)
            _customMarkers[index] = marker;
        else
            _customMarkers.Insert(0, marker);

        UpdateState();
    }

    public void RemoveCustomMarker(string markerId)
    {
        _customMarkers.RemoveAll(marker => marker.Id == markerId);
        UpdateState();
    }

    /// <summary>
    /// The new id is stored before the event is raised, so listeners read the current value. An
    /// unchanged id raises nothing, which lets handlers call this freely.
    /// </summary>
    public void UpdateState()
    {
        var id = GetMarkerId();
        if (id == CurrentMarkerId)
            return;

        CurrentMarkerId = id;
        OnChanged?.Invoke();
    }

    private void FollowQuests()
    {
        var quests = _world.QuestSystem;
        _subscriptions.Add(_questPool, nameof(_questPool.OnQuestStatusChange), UpdateState);
        _subscriptions.Add(quests, nameof(quests.OnQuestAdded), (Quest _) => UpdateState());
        _subscriptions.Add(quests, nameof(quests.OnQuestCompleted), OnQuestsFinishStateChange);
        _subscriptions.Add(quests, nameof(quests.OnQuestRewardCollected), OnQuestsFinishStateChange);
        _subscriptions.Add(quests, nameof(quests.OnSubjectUpdated), (Quest _, QuestSubjectModel _) => UpdateState());
        _subscriptions.Add(_world.Conversations, nameof(ConversationsModel.OnFinished), (string _) => UpdateState());
        _subscriptions.Add(PinnedTask, nameof(PinnedTask.OnPinnedTaskChanged), UpdateState);
    }

    private void OnQuestsFinishStateChange(Quest quest)
    {
        // The pool is refilled before the update, so that GetExclamationQuest already sees quests
        // which this one has unlocked.
        if (_questPool is not null && (View.FinishQuestIds.Contains(quest.Id) || _questPool.HasDependentQuests(quest.Id)))
            _questPool.PopulateQuests();

        UpdateState();
    }

    private void OnStatusEffectAdded(StatusEffect effect)
    {
        // Both a key and a view are needed to show a marker, while removal goes by the key alone.
        if (effect.TypeDescription is { LegacyCharacterMarkerKey: { Length: > 0 } key, CharacterMarkerView: { } view })
            SetCustomMarker(key, view.Id, removeOnDeath: true);
    }

    private void OnStatusEffectRemoved(StatusEffect effect)
    {
        if (effect.TypeDescription.LegacyCharacterMarkerKey is { Length: > 0 } key)
            RemoveCustomMarker(key);
    }

    private void OnDeath()
    {
        // Markers set without removeOnDeath stay on the body, and there is no update when nothing
        // was removed.
        if (_customMarkers.RemoveAll(marker => marker.RemoveOnDeath) > 0)
            UpdateState();
    }

    /// <summary>
    /// The first match wins: custom marker, quest to hand in or to finish by talking, errand that
    /// targets this character, quest on offer, talk, chat. Null means no marker.
    /// </summary>
    private string? GetMarkerId()
    {
        if (_customMarkers is [var newest, ..])
            return newest.MarkerViewId;

        if (!HasMarkers)
            return null;

        // Fetched once for two uses: to find a quest that this talk would finish, and further down
        // for the plain talk marker.
        var conversation = GetConversation();
        if ((ActiveQuests.FirstOrDefault(IsHandedInHere) ?? GetConversationQuest(conversation)) is { } finished)
            return QuestionOf(finished);

        if (GetUseTargetQuest() is { } errand)
        {
            // The marker for handing over items needs the current step to be active; until then
            // the errand shows its question mark.
            var gives = errand.GetCurrentSubject() is { IsActive: true, Description.Objective: GiveStacksObjective };
            return gives ? CharacterMarkerView.QuestGiveStacksMarkerId : QuestionOf(errand);
        }

        if (GetExclamationQuest() is { } offered)
            return offered.Description.GetMarkerId(isQuestion: false, isTracking: false);

        // In a tutorial location the plain talk marker is held back, but a quest that waits for
        // the talk has already returned its question mark above.
        if (conversation is not null && !_world.GlobalMapMovement.IsInsideTutorialLocation)
            return CharacterMarkerView.ConversationMarkerId;

        return AnswersQuestions && !Questions.IsRequestLimit() ? CharacterMarkerView.CommonQuestExclamationMarkerId : null;
    }

    private string QuestionOf(Quest quest) => quest.Description.GetMarkerId(isQuestion: true, isTracking: PinnedTask.Quest == quest);

    /// <summary>
    /// A finisher named by the quest decides alone: if it names "smith", a character with the view
    /// "miller" is passed over even when the quest came from its own pool. Without a name, the
    /// quest goes back to the pool it came from.
    /// </summary>
    private bool IsHandedInHere(Quest quest) => quest is { IsComplete: true, IsRewardCollected: false }
        && (_questPool is not null || View.FinishQuestIds.Count > 0)
        && (quest.Description.FinishAvatarViewId is { Length: > 0 } finisher
            ? finisher == View.Id
            : _questPool is not null && quest.PoolId == _questPool.Description.Id);

    /// <summary>
    /// A completed talk passes only with Repeat set and HideMarkerOnRepeat not set.
    /// </summary>
    private bool CanShowMarker(ConversationDescription conversation) =>
        !_world.Conversations.IsComplete(conversation.Id) || conversation is { Repeat: true, HideMarkerOnRepeat: false };

    /// <summary>
    /// The check is repeated here because a talk may have been completed since the constructor
    /// filtered the list.
    /// </summary>
    private ConversationDescription? GetConversation() =>
        _conversations.Count > 0 && _world.Conversations.GetAvailableForAvatarView(View, _world.Player) is { } offered
            && CanShowMarker(offered)
            ? offered
            : null;

    /// <summary>
    /// Looks through all subjects of a quest, not just the current one, for an open one that this
    /// talk completes.
    /// </summary>
    private Quest? GetConversationQuest(ConversationDescription? conversation) => conversation is null
        ? null
        : ActiveQuests.FirstOrDefault(quest => quest.Subjects.Any(subject =>
            subject is { IsComplete: false, IsCanceled: false, Description.Objective: FinishConversationObjective talk }
                && talk.ConversationId == conversation.Id));

    /// <summary>
    /// Only the current subject counts here, and the target is compared with the avatar id of the
    /// model, not with the id of its view.
    /// </summary>
    private Quest? GetUseTargetQuest() => ActiveQuests.FirstOrDefault(quest => quest is { IsComplete: false, IsCanceled: false }
        && quest.GetCurrentSubject() is { IsComplete: false, Description.Objective: IUseTargetObjective use }
        && use.UseTargetId == Model.AvatarId);

    /// <summary>One that could be taken now, unless the player is busy with a quest of the same board.</summary>
    private Quest? GetExclamationQuest() =>
        _questPool?.HasActiveQuests(includingFinishedElsewhere: true) == false && _questPool.CheckIsActive(_world.Player, out _)
            ? _questPool.QuestBoard.FirstOrDefault(static quest =>
                quest.CanStart() && quest.GetStartInactivityReason() == QuestRequirementResult.Ok)
            : null;

    private readonly record struct CharacterCustomMarker(string Id, string MarkerViewId, bool RemoveOnDeath);
}
