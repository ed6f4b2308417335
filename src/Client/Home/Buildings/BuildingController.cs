using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>
/// The view of one building, or a draft: a view without a model, which shows where a building would go. Only the
/// <see cref="BuilderController"/> makes, places and ends them; each kind adds its use tag and what it shows of its model.
/// </summary>
public abstract partial class BuildingController : ControllerBase, IBuildingUseTarget, IMetronomeFollower
{
    [Authored] private BuilderStructureEffectController? _effectController;

    private List<IsolatedPropsLogic> _isolatedLogic = [];
    private bool _isDisposed;

    [Authored] public BuildingContainer Container { get; private set; }

    [NotAuthored]
    public GameManager Manager { get; private set; } = null!;

    [NotAuthored]
    public BattleController BattleController { get; private set; } = null!;

    /// <summary>What it was made for; a draft has one too.</summary>
    [NotAuthored]
    public BuildingDescription BuildingDescriptionView { get; private set; } = null!;

    /// <summary>None for a draft, except for that of an upgrade in place, which borrows the building that it stands on.</summary>
    [NotAuthored]
    public BuildingModel? Model { get; private set; }

    public BuildingModel Building => Model ?? throw new InvalidOperationException($"{Owner.Path} is a draft.");

    public BuilderController BuilderController => BattleController.BuilderController;

    /// <summary>Whether what floats over the building may show.</summary>
    [NotAuthored]
    public bool IsUiElementsActive { get; private set; } = true;

    /// <summary>It shows a building of the location: it is neither a draft nor disposed.</summary>
    protected bool IsAttached { get; private set; }

    /// <summary>It was attached while the player looked on, not with the scene.</summary>
    protected bool PlayBuildAnim { get; private set; }

    protected World World => BattleController.World;

    protected LocationModel Location => BattleController.Location;

    public void InitView(GameManager manager, BuildingDescription description, BattleController battleController)
    {
        (Manager, BuildingDescriptionView, BattleController) = (manager, description, battleController);
        _structureMarker = new StructureMarker(battleController, Origin);
        _buildingMaterialsController = new BuildingMaterialsController(Container.Renderers);
        Container.HatchController?.Init(this);
        OnInitView();
        Container.EntryPointContainer.EntryTrigger?.Init(this);

        UpdateBuilderMode();
        _isolatedLogic = Owner.Down<IsolatedPropsLogic>();
        foreach (var logic in _isolatedLogic)
            logic.Init(manager, battleController, null, null);
    }

    public void Init(BuildingModel building, bool playBuildAnim)
    {
        if (Model is not null)
            throw new NotSupportedException("init twice without detach, support resource acquisition");
        _navMeshGridObject = BattleController.NavMeshGridIntegrator.IntegrateNavMeshGridComponents(Owner);
        _gridPosition = BattleController.LocationGrid.CreateFollowerPosition(this);
        Container.SelectorCollider.Init(this);
        Attach(building, playBuildAnim);

        BattleController.Player.Replay.AssaultRecorder?.WriteBuildingSpawn(BattleController.Location, building);
    }

    /// <summary>For the draft of a building that is being moved: takes over its looks.</summary>
    public virtual void Setup(BuildingModel building)
    {
    }

    /// <param name="upgraded">The building over which the draft stands, if it is an upgrade in place.</param>
    public void SetupDraft(BuildingModel? upgraded)
    {
        Model = upgraded;
        Container.MiniMapIconLive?.SetActive(false);
        Container.SelectorCollider.Dispose();
        Container.EnableLamps(false);
        foreach (var collider in Container.ObstacleColliders)
            collider.Enabled = false;
        PrepareWorkerEffects();
    }

    public virtual void SetUiVisible(bool isEnabled) => IsUiElementsActive = isEnabled;

    public virtual void SetMetronome(CyclesMetronome? metronome)
    {
    }

    /// <summary>It leaves the game at once; only its model is still seen while that sinks.</summary>
    public void DestroyObject(bool playAnim)
    {
        Dispose();
        if (!playAnim || _effectController is null || !Owner.ActiveInTree)
            Owner.Destroy();
        else
            _effectController.Deconstruct(Owner.Destroy);
    }

    public void Dispose()
    {
        if (_isDisposed)
            return;
        _isDisposed = true;
        OnDispose();
        IsAttached = false;
        EndListening();
        ReleaseHuds();
        StopAll();
        RemoveLocationGridIntegration();
        _isolatedLogic.ForEach(static logic => logic.Dispose());
        _structureMarker.DisposeMarker();
        _navMeshGridObject?.RemoveNavMeshGridComponentsIntegration();
        _navMeshGridObject = null;
        Container.HatchController?.Dispose();
        Container.SelectorCollider.Dispose();
        Container.EntryPointContainer.EntryTrigger?.Dispose();
    }

    /// <summary>Drafts get here too.</summary>
    protected virtual void OnInitView()
    {
    }

    protected virtual void OnAttach()
    {
    }

    /// <summary>For what there is besides listeners and routines, which end by themselves. Drafts get here too.</summary>
    protected virtual void OnDispose()
    {
    }

    protected override void OnEnable()
    {
        if (IsAttached)
            SetConstruction();
    }

    protected override void OnDisable() => ReleaseHuds();

    private void Attach(BuildingModel building, bool playBuildAnim)
    {
        (Model, PlayBuildAnim, IsAttached) = (building, playBuildAnim, true);
        SetPositionFromState();
        SetBroken(building.IsBroken, onStart: true, blow: false);
        PrepareWorkerEffects();
        SetConstruction();
        UpdateMinimapIcon();
        OnAttach();
        if (playBuildAnim && !building.IsBroken)
            _effectController?.Build();
        FollowWork();
    }

    private void ReleaseHuds()
    {
        StopConstruction();
        HideConstructionCompletedHud();
        ReleaseNotifyHud();
    }
}
