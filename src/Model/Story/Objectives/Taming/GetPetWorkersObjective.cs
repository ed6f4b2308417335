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
        private readonly List<QuestSubjectCondition> _conditions = [];
        private string[] _detours = [];

        /// <summary>Of the worker's element, while it has no free bed.</summary>
        private MurvelHouseBuildingDescription? _fullHouse;

        public override bool EnumerateAllLocation => true;

        protected override PinnedTargets Targets => PinnedTargets.Building | PinnedTargets.Character | PinnedTargets.Route;

        protected override IReadOnlyList<string> Detours => _detours;

        protected override IReadOnlyList<QuestSubjectCondition> Conditions => _conditions;

        private PetWorkersModel Workers => Player.Pets.PetWorkers;

        private ProtoPetDescription? MissingProtoPet => GetConditions() is [{ CatchPetCondition: { } wild }, ..] ? wild.ProtoPet : null;

        public override void Subscribe(WorldEventBus bus)
        {
            Workers.WorkerChanged += OnWorkerChanged;
            Pets.PetAdded += OnPetsChanged;
            Pets.PetRemoved += OnPetsChanged;
            bus.OnBuildingAdded += OnBuildingAdded;
            bus.OnPinnedTaskTrackingChanged += UpdateConditions;
            MarkConditionsDirty();
        }

        public override void Unsubscribe(WorldEventBus bus)
        {
            Workers.WorkerChanged -= OnWorkerChanged;
            Pets.PetAdded -= OnPetsChanged;
            Pets.PetRemoved -= OnPetsChanged;
            bus.OnBuildingAdded -= OnBuildingAdded;
            bus.OnPinnedTaskTrackingChanged -= UpdateConditions;
        }

        public override void CatchUp()
        {
            if (IsTask || objective.AutocompleteHasInStorage)
                Follow(Workers.WorkersList.Count(Counts));
        }

        public override bool CheckRelationTo(BuildingModel building) => MissingProtoPet is null
            && (_fullHouse is { } house ? building.Description.RootId == house.RootId : IsWorkplace(building));

        public override bool CheckRelationTo(CharacterModel character) =>
            MissingProtoPet is { } missing && character.AvatarDescription.PetSkin == missing.PetSkin
            && CreatureFilter.IsCatchTarget(character, World);

        public override bool CheckRelationTo(AvatarDescription kind) => kind.PetSkin is { } skin && skin == MissingProtoPet?.PetSkin;

        protected override void UpdateConditions()
        {
            string? id = objective.ProtoPetIds.FirstOrDefault(id => !Pets.AllPets.Exists(pet => pet.ProtoPetDescription.Id == id));
            var missing = id is null ? null : World.References.ProtoPets[id];
            var habitat = missing is null ? null : HabitatOf(missing);
            _detours = [habitat?.Levels[0].Id ?? World.GlobalMapMovement.HomeLocationId];
            _conditions.Clear();
            if (missing is not null)
                _conditions.Add(new(CatchPetCondition: new(missing, missing.PetSkin.GetAvatarView().Name, habitat?.Name)));
            if (objective.Furnitures is [var workplace, ..] && !World.GetHomeBuildings().Any(IsReadyWorkplace))
                _conditions.Add(new(MissingBuilding: workplace));
            _fullHouse = FindFullHouse(missing);
            if (_fullHouse is not null)
                _conditions.Add(new(MissingBuilding: _fullHouse));
        }

        /// <summary>Whoever works already takes its bed along.</summary>
        private MurvelHouseBuildingDescription? FindFullHouse(ProtoPetDescription? missing)
        {
            var worker = missing ?? (objective.ProtoPetIds is [var id, ..] ? World.References.ProtoPets[id] : null);
            if (worker is null || Workers.HasFreeHomeSlotForElement(worker.PetSkin.AvatarDescription.Element)
                || Pets.AllPets.Exists(pet => pet.ProtoPetDescription == worker && pet.IsBoundWithWorkbench))
                return null;
            return World.References.Buildings.Values.OfType<MurvelHouseBuildingDescription>()
                .FirstOrDefault(house => house.Element == worker.PetSkin.AvatarDescription.Element);
        }

        /// <summary>The codex lists first where a species is at home, and then where it only visits.</summary>
        private GlobalMapLocationDescription? HabitatOf(ProtoPetDescription species) =>
            World.References.CodexBook.CodexPets.GetValueOrDefault(species.PetSkin)?.View.Locations is [var first, ..] ? first : null;

        private bool Counts(PetModel pet) =>
            objective.Matches(pet) && HasSkill(pet) && (objective.Furnitures.Count == 0 || IsAtWorkplace(pet));

        private bool IsAtWorkplace(PetModel pet) =>
            Workers.TryFindWorkbenchBuilding(pet.WorkbenchInstanceId, out var place) && IsWorkplace(place);

        private bool IsWorkplace(BuildingModel building) =>
            objective.Furnitures.Any(listed => listed.RootId == building.Description.RootId);

        /// <summary>Nobody can work at a site that still lacks materials.</summary>
        private bool IsReadyWorkplace(BuildingModel building) =>
            IsWorkplace(building) && building is WorkbenchBuildingModel or not { Collection.IsCompleted: false };

        private bool HasSkill(PetModel pet) =>
            objective is { WorkTaskId.Length: 0, MinWorkTaskLevel: null } || pet.WorkTasks.Any(skill =>
                (objective.WorkTaskId.Length == 0 || skill.Key.Id == objective.WorkTaskId)
                && skill.Value.Level >= (objective.MinWorkTaskLevel ?? 0));

        private void OnPetsChanged(PetModel pet) => MarkConditionsDirty();

        private void OnBuildingAdded(BuildingModel building) => MarkConditionsDirty();

        private void OnWorkerChanged(PetModel pet)
        {
            MarkConditionsDirty();
            Follow(Workers.WorkersList.Count(Counts));
            Owner.OnCounted();
        }
    }
}
