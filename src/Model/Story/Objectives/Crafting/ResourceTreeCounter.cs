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

    /// <summary>Null until the objective is started, and for one without a recipe.</summary>
    protected ResourceTree? Tree { get; private set; }

    /// <summary>As of the last refresh, something is missing or still being made.</summary>
    protected bool NeedResources { get; private set; }

    protected override PinnedTargets Targets => PinnedTargets.ItemSources;

    protected override IReadOnlyList<QuestSubjectCondition> Conditions => Tree?.Conditions ?? [];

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
    }

    protected virtual void OnStorageChanged() => MarkConditionsDirty();

    private void OnEnterLocation(LocationModel location)
    {
        MarkConditionsDirty();
        Recount();
    }
}
