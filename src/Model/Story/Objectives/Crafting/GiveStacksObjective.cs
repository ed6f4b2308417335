/*
 * Counts items handed to one character and tracks how many more the player has to obtain. The tree
 * has the item at its root and is counted from storage against what is still to be given. Once
 * there is enough, the CheckRelationTo overloads point at the receiver. OnInteract does the
 * handover: it picks the containers, speaks a phrase, removes the items and only then adds
 * progress.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Hand items over to a character. Away from home only what the player carries can be given.</summary>
[TypeKey<Objective>("give_stacks")]
public sealed class GiveStacksObjective(RawNode node, References references) : Objective(node, references), IUseTargetObjective
{
    /// <summary>
    /// Only the first listed id is used; further ones are ignored.
    /// </summary>
    public InventoryStackDescription Stack { get; } = references.InventoryStacks[node.GetStringList("stack_ids").FirstOrDefault()];

    public string UseTargetId { get; } = node.GetId<AvatarDescription>("use_target_id");

    /// <summary>What the character says when the player has none.</summary>
    public IReadOnlyList<string> NoStacksPhrases { get; } = node.GetTerms("no_stacks_phrases");

    public IReadOnlyList<string> GiveStacksPhrases { get; } = node.GetTerms("give_stacks_phrases");

    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    protected override void CollectArguments(ObjectiveArguments arguments)
    {
        arguments.AddTerm("stackId", Stack.Name);
        if (arguments.References.AvatarsView.TryGetValue(UseTargetId, out var view))
            arguments.AddTerm("name", view.Name);
    }

    private sealed class Counter(GiveStacksObjective objective, IObjectiveOwner owner) : ResourceTreeCounter(objective, owner)
    {
        protected override PinnedTargets Targets => PinnedTargets.ItemSources | PinnedTargets.UseTarget;

        public override void Subscribe(WorldEventBus bus)
        {
            base.Subscribe(bus);
            bus.OnInteract += OnInteract;
            bus.OnCraftCompleted += OnCraftCompleted;
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            base.Unsubscribe(bus);
            bus.OnInteract -= OnInteract;
            bus.OnCraftCompleted -= OnCraftCompleted;
        }

        /// <summary>
        /// The receiver relates once the root's amount covers its need; before that it can still
        /// relate through the base check, like other characters.
        /// </summary>
        public override bool CheckRelationTo(CharacterModel character) =>
            (IsReceiver(character) && Tree?.Root is { } root && root.CurrentAmount >= root.NeedAmount) || base.CheckRelationTo(character);

        public override bool CheckRelationTo(string useTargetId) => !NeedResources && useTargetId == objective.UseTargetId;

        /// <summary>
        /// The root's line stays visible because it shows items in hand, while the counter shows
        /// items already given.
        /// </summary>
        protected override ResourceTree CreateTree() =>
            new(new ResourceNode(World.References, objective.Stack, 1, Amount, 0), hideRoot: false);

        /// <summary>
        /// Given items have left storage, so the need shrinks with progress: with 4 of 10 given and
        /// 5 in stock, the root reads 5 of 6.
        /// </summary>
        protected override void CountOwned(ResourceNode root, StorageInventories storage) =>
            root.UpdateCurrentAmounts(Amount - Progress, storage, ContainersAtTarget);

        private bool IsReceiver(CharacterModel character) => character.AvatarDescription.Id == objective.UseTargetId;

        /// <summary>
        /// Crafting adds no progress, as only a handover does, but it can change the lines.
        /// </summary>
        private void OnCraftCompleted(string recipeId, int amount) => MarkConditionsDirty();

        private void OnInteract(string useTargetId)
        {
            // Nothing is said or taken for another target, for an owner that isn't an active quest
            // subject, or before home storage exists.
            if (useTargetId != objective.UseTargetId || Owner is not QuestSubjectModel { IsActive: true }
                || World.GetHomeStorage() is not { } storage)
                return;
            var containers = World.GlobalMapMovement.IsOnHomeLocation ? ResourceTree.WholeBase : ResourceTree.Carried;
            // A partial handover is allowed: with 4 of 10 given and 3 in reach, min(6, 3) = 3 are
            // taken and progress becomes 7.
            int amount = Math.Min(Amount - Progress, storage.StackAmount(objective.Stack.Id, containers));
            Say(amount > 0 ? objective.GiveStacksPhrases : objective.NoStacksPhrases);
            // With nothing to give, the character has spoken its phrase and storage and progress
            // stay as they are.
            if (amount <= 0)
                return;
            storage.RemoveStackAmountAutoRepeat(objective.Stack.Id, amount, containers, false, null);
            MarkConditionsDirty();
            AddProgressAmount(amount);
        }

        private void Say(IReadOnlyList<string> phrases)
        {
            // Silent if there are no phrases, no current location or no receiver in it; the
            // handover goes on regardless.
            if (phrases.Count > 0 && World.GlobalMap.Current?.Characters.GetValues().FirstOrDefault(IsReceiver) is { } receiver)
                receiver.SpeechModel.Say(phrases[World.Randoms.EngineRange(0, phrases.Count)]);
        }
    }
}
