/*
 * Tracks how many fitting pets are at work, and first sends the player to catch a listed species
 * that is not owned yet. Each change of a worker counts the whole worker list anew, so progress
 * follows the present state. Beside this, a condition list holds the missing species; changes of
 * pets or location mark it dirty, and UpdateConditions rebuilds it. MissingProtoPet reads that
 * list and so decides whether the pin goes to wild creatures or to workplaces.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Have pets at work. While the player lacks a listed species, the objective asks to catch it.</summary>
[TypeKey<Objective>("get_pet_workers")]
public sealed class GetPetWorkersObjective(RawNode node, References references) : PetObjective(node, references)
{
    /// <summary>The workplaces that count, in any tier; empty for any.</summary>
    public IReadOnlyList<BuildingDescription> Furnitures { get; } = references.Buildings.GetAll(node, "furniture_ids");

    /// <summary>A skill that the worker must have; empty for any.</summary>
    public string WorkTaskId { get; } = node.GetId<WorkTaskDescription>("work_task_id");

    /// <summary>
    /// Null when the key is absent, which HasSkill treats differently from a level of 0.
    /// </summary>
    public int? MinWorkTaskLevel { get; } = node.ContainsKey("min_work_task_level") ? node.GetInt("min_work_task_level") : null;

    /// <summary>A quest also counts those at work already; a task always does.</summary>
    public bool AutocompleteHasInStorage { get; } = node.GetBool("autocomplete_has_in_storage");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    protected override void CollectArguments(ObjectiveArguments arguments)
    {
        base.CollectArguments(arguments);
        if (Furnitures is [var building, ..])
            arguments.AddTerm("furnitureId", building.View.Name);
    }

    private sealed class Counter(GetPetWorkersObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        /// <summary>
        /// One list is cleared and refilled by UpdateConditions; it holds at most one entry.
        /// </summary>
        private readonly List<QuestSubjectCondition> _conditions = [];

        public override bool EnumerateAllLocation => true;

        protected override PinnedTargets Targets => PinnedTargets.Building | PinnedTargets.Character;

        protected override IReadOnlyList<QuestSubjectCondition> Conditions => _conditions;

        private PetWorkersModel Workers => Player.Pets.PetWorkers;

        /// <summary>
        /// Looking at the first entry is enough, because UpdateConditions adds no more than one.
        /// </summary>
        private ProtoPetDescription? MissingProtoPet => GetConditions() is [{ CatchPetCondition: { } wild }, ..] ? wild.ProtoPet : null;

        public override void Subscribe(WorldEventBus bus)
        {
            Workers.WorkerChanged += OnWorkerChanged;
            Pets.PetAdded += OnPetsChanged;
            Pets.PetRemoved += OnPetsChanged;
            bus.OnEnterLocation += OnEnterLocation;
            // Rebuilds the list directly, where the other events only mark it dirty.
            bus.OnPinnedTaskTrackingChanged += UpdateConditions;
            // The player's pets may have changed before the counter subscribed, so the list must
            // be built afresh.
            MarkConditionsDirty();
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            Workers.WorkerChanged -= OnWorkerChanged;
            Pets.PetAdded -= OnPetsChanged;
            Pets.PetRemoved -= OnPetsChanged;
            bus.OnEnterLocation -= OnEnterLocation;
            bus.OnPinnedTaskTrackingChanged -= UpdateConditions;
        }

        public override void CatchUp()
        {
            if (IsTask || objective.AutocompleteHasInStorage)
                Follow(Workers.WorkersList.Count(Counts));
        }

        /// <summary>
        /// Workplaces are pinned only once no species is missing; until then the overload for
        /// characters takes over.
        /// </summary>
        public override bool CheckRelationTo(BuildingModel building) => MissingProtoPet is null && IsWorkplace(building);

        /// <summary>
        /// Compares skins, so a wild creature fits if it looks like the missing species, and it
        /// must also be catchable.
        /// </summary>
        public override bool CheckRelationTo(CharacterModel character) =>
            MissingProtoPet is { } missing && character.AvatarDescription.PetSkin == missing.PetSkin
            && CreatureFilter.IsCatchTarget(character, World);

        protected override void UpdateConditions()
        {
            // Takes the first listed species of which no pet is owned, working or not. With three
            // listed and only the first owned, the second is chosen. An empty list gives null and
            // thus no condition.
            string? id = objective.ProtoPetIds.FirstOrDefault(id => !Pets.AllPets.Exists(pet => pet.ProtoPetDescription.Id == id));
            _conditions.Clear();
            if (id is not null && World.References.ProtoPets[id] is var missing)
                _conditions.Add(new(CatchPetCondition: new(missing, missing.PetSkin.GetAvatarView().Name)));
        }

        /// <summary>
        /// The test for an empty list is needed because IsWorkplace is false for any building when
        /// nothing is listed.
        /// </summary>
        private bool Counts(PetModel pet) =>
            objective.Matches(pet) && HasSkill(pet) && (objective.Furnitures.Count == 0 || IsAtWorkplace(pet));

        /// <summary>
        /// A pet whose workbench leads to no building does not count when workplaces are listed.
        /// </summary>
        private bool IsAtWorkplace(PetModel pet) =>
            Workers.TryFindWorkbenchBuilding(pet.WorkbenchInstanceId, out var place) && IsWorkplace(place);

        /// <summary>
        /// Comparing root ids rather than ids lets any tier of a listed building count.
        /// </summary>
        private bool IsWorkplace(BuildingModel building) =>
            objective.Furnitures.Any(listed => listed.RootId == building.Description.RootId);

        /// <summary>
        /// With neither a skill nor a level asked for, any pet passes, even one without skills.
        /// Otherwise a single skill must meet both demands: if level 2 is wanted, the named skill
        /// at 1 and another at 3 do not add up to a match. A given level of 0 still needs one skill
        /// to be present.
        /// </summary>
        private bool HasSkill(PetModel pet) =>
            objective is { WorkTaskId.Length: 0, MinWorkTaskLevel: null } || pet.WorkTasks.Any(skill =>
                (objective.WorkTaskId.Length == 0 || skill.Key.Id == objective.WorkTaskId)
                && skill.Value.Level >= (objective.MinWorkTaskLevel ?? 0));

        private void OnPetsChanged(PetModel pet) => MarkConditionsDirty();

        private void OnEnterLocation(LocationModel location) => MarkConditionsDirty();

        private void OnWorkerChanged(PetModel pet)
        {
            MarkConditionsDirty();
            // Counts the list anew instead of adding one, as the event also covers pets that stop
            // working.
            Follow(Workers.WorkersList.Count(Counts));
            Owner.OnCounted();
        }
    }
}
