using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Model.Story;

/// <summary>Counts an objective that lists what must be got for it. Changes only mark the list, which is refreshed when read.</summary>
public abstract class ResourceTreeCounter(Objective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
{
    private StorageInventories? _watchedStorage;
    private readonly List<QuestSubjectCondition> _conditions = [];
    private List<string> _detours = [];

    /// <summary>Null until the objective is started, and for one without a recipe.</summary>
    protected ResourceTree? Tree { get; private set; }

    /// <summary>As of the last refresh, something is missing or still being made.</summary>
    protected bool NeedResources { get; private set; }

    protected override PinnedTargets Targets => PinnedTargets.ItemSources | PinnedTargets.Route;

    protected override IReadOnlyList<string> Detours => _detours;

    /// <summary>The last step, once nothing is missing, can only be taken at home.</summary>
    protected virtual bool EndsAtHome => false;

    protected override IReadOnlyList<QuestSubjectCondition> Conditions => _conditions;

    /// <summary>The whole base for an objective that counts at home, else what the player carries.</summary>
    protected ContainerType ContainersAtTarget
    {
        get
        {
            string homeId = World.GlobalMapMovement.HomeLocationId;
            var locationIds = Owner is QuestSubjectModel subject ? subject.GlobalMapLocationIds : Objective.LocationIds;
            return locationIds.Allows(homeId) && !Objective.ExcludeLocationIds.Contains(homeId)
                ? ResourceTree.WholeBase : ResourceTree.Carried;
        }
    }

    public override void Subscribe(WorldEventBus bus)
    {
        Tree ??= CreateTree();
        _watchedStorage = World.GetHomeStorage();
        _watchedStorage?.InventoriesChanged += OnStorageChanged;
        bus.OnCraftQueueChanged += MarkConditionsDirty;
        bus.OnEnterLocation += OnEnterLocation;
        bus.OnPinnedTaskTrackingChanged += UpdateConditions;
        MarkConditionsDirty();
    }

    public override void Unsubscribe(WorldEventBus bus)
    {
        _watchedStorage?.InventoriesChanged -= OnStorageChanged;
        bus.OnCraftQueueChanged -= MarkConditionsDirty;
        bus.OnEnterLocation -= OnEnterLocation;
        bus.OnPinnedTaskTrackingChanged -= UpdateConditions;
    }

    public override int GetTrackingHash() => Tree?.CalculateTrackingHash(Progress) ?? Progress;

    public override bool CheckRelationTo(ResourceObjectModel resourceObject) =>
        NeedResources && Tree is { } tree && ResourceTrackingHelper.CheckResourceObject(resourceObject, tree.IsMissing, World);

    public override bool CheckRelationTo(CharacterModel character) =>
        NeedResources && Tree is { } tree && ResourceTrackingHelper.CheckCharacter(character, tree.IsMissing, World);

    public override bool CheckRelationTo(LootObjectModel lootObject) =>
        NeedResources && Tree is { } tree && ResourceTrackingHelper.CheckLootObject(lootObject, tree.IsMissing);

    public override bool CheckRelationTo(BuildingModel building) =>
        building is WorkbenchBuildingModel workbench && Tree?.CheckWorkbenchForCrafting(workbench) == true;

    protected abstract ResourceTree? CreateTree();

    protected ResourceTree? CreateTree(RecipeDescription? recipe) =>
        recipe is null ? null : new ResourceTree(new ResourceNode(World.References, recipe, Amount), hideRoot: true);

    protected virtual void CountOwned(ResourceNode root, StorageInventories storage) =>
        root.UpdateCurrentAmount(Progress, Amount, storage, ResourceTree.WholeBase);

    /// <summary>Books what has been handed in already; true if that leaves nothing to get.</summary>
    protected virtual bool BookDeposits(ResourceNode root) => false;

    protected sealed override void UpdateConditions()
    {
        if (Tree is not { } tree || World.GetHomeStorage() is not { } storage)
            return;
        CountOwned(tree.Root, storage);
        tree.CorrectCrafted(World);
        bool isPaid = BookDeposits(tree.Root);
        NeedResources = tree.UpdateConditions() && !isPaid;
        var open = tree.Conditions.Select(static line => line.StackCondition!).Where(static line => line.IsOpen);
        List<QuestSubjectStackCondition> missing = NeedResources ? [.. open] : [];
        _detours = FindDetours(missing);
        _conditions.Clear();
        _conditions.AddRange(FindMissingBenches(missing, tree.Root));
        _conditions.AddRange(tree.Conditions);
    }

    protected virtual void OnStorageChanged() => MarkConditionsDirty();

    /// <summary>What could be made now if the home had the workbench for it.</summary>
    private IEnumerable<QuestSubjectCondition> FindMissingBenches(List<QuestSubjectStackCondition> missing, ResourceNode root) =>
        from bench in missing.Select(static line => line.Stack).Append(root.CanBeMade ? root.Stack : null)
            .Select(static item => item?.ProducedAtWorkbenchBuilding).OfType<BuildingDescription>().Distinct()
        where !World.GetHomeBuildings().Any(building => building.Description.RootId == bench.RootId)
        select new QuestSubjectCondition(MissingBuilding: bench);

    /// <summary>First to where the missing materials grow, then home to the workbenches.</summary>
    private List<string> FindDetours(List<QuestSubjectStackCondition> missing)
    {
        var places = PlacesWith(id => missing.Exists(line => line.Stack.Id == id));
        var leadsHome = NeedResources ? missing.TrueForAll(line => line.Stack.CraftRecipes is [{ Ingredients.Count: > 0 }, ..]) : EndsAtHome;
        return places.Count == 0 && leadsHome ? [World.GlobalMapMovement.HomeLocationId] : places;
    }

    private void OnEnterLocation(LocationModel location)
    {
        MarkConditionsDirty();
        Recount();
    }
}
