/*
 * Completes a quest subject when the bus reports the configured conversation as finished or, if
 * the data allows it, when the player's record already shows it complete. The conversation's
 * avatar view also supplies the name for the text and the character to point at.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Hear a conversation out.</summary>
[TypeKey<Objective>("finish_conversation")]
public sealed class FinishConversationObjective(RawNode node, References references) : Objective(node, references)
{
    public string ConversationId { get; } = node.GetId<ConversationDescription>("conversation_id");

    /// <summary>Having had the conversation before is enough.</summary>
    public bool AutocompleteAlreadyTalked { get; } = node.GetBool("autocomplete_already_talked");

    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    protected override void CollectArguments(ObjectiveArguments arguments)
    {
        // A conversation without an avatar view adds no name term.
        if (arguments.References.Conversations[ConversationId].AvatarView is { } view)
            arguments.AddTerm("name", view.Name);
    }

    private sealed class Counter(FinishConversationObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        protected override PinnedTargets Targets => PinnedTargets.Character;

        /// <summary>
        /// Without the flag an earlier conversation doesn't count, and only the finish event
        /// completes the subject.
        /// </summary>
        public override bool IsMet => objective.AutocompleteAlreadyTalked && World.Conversations.IsComplete(objective.ConversationId);

        public override void Subscribe(WorldEventBus bus) => bus.OnConversationFinished += OnConversationFinished;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnConversationFinished -= OnConversationFinished;

        /// <summary>
        /// Compares avatar views, not character ids, so each character that shares the
        /// conversation's view is marked.
        /// </summary>
        public override bool CheckRelationTo(CharacterModel character) =>
            character.AvatarView == World.References.Conversations[objective.ConversationId].AvatarView;

        private void OnConversationFinished(string conversationId)
        {
            if (conversationId == objective.ConversationId)
                SetComplete();
        }
    }
}
