/*
 * Takes a location from its model to a finished scene over several frames. InitAsync checks that
 * the game is running, makes the controllers that need no ground, and starts GenerateLocation,
 * which lays terrain and water, places the objects, waits for the walkable ground and calls back
 * at the end. The fields filled on the way are read through accessors, some of which throw while
 * theirs is empty. Tick drives the terrain and the offline cleanup, and Dispose stops the build
 * before it takes the parts down.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Builds the scene of a location from its model, and keeps its views in step with the model for as long as it lives.</summary>
public sealed partial class NewLocationController : ControllerBase
{
    /// <summary>Milliseconds that the loading may take of one frame.</summary>
    public const int RoutineCodeExecutionMinTime = 400;

    [Authored] private LocationContainer _locationContainer;
    [Authored] private Curve _lerpScrollCurve = new(new CurveKey(0, 1), new CurveKey(1, 1));

    private GameManager? _manager;
    /// <summary>
    /// Made by the first call of AcquireExecutionYield, which reads the Development setting through
    /// GameManager, so InitAsync has to come before it.
    /// </summary>
    private LoadingBudget? _budget;
    private BattleController? _battleController;
    private LocationModel? _locationModel;
    private BaseTerrain? _terrain;
    private TerrainGenerator? _terrainGenerator;
    private LocationLiveOfflineCleanupController? _liveOfflineCleanup;
    private BehaviorDesignerIntegrationObject? _behaviorTrees;
    private LocationDropController? _drop;
    private LocationLandmarksController? _landmarks;

    public GameManager GameManager => _manager ?? throw NotLoaded();

    public BattleController BattleController => _battleController ?? throw NotLoaded();

    public LocationModel Location => _locationModel ?? throw NotLoaded();

    public LocationDescription Description => Location.Description;

    public References References => Location.References;

    public LocationContainer LocationContainer => _locationContainer;

    /// <summary>Level ground until the terrain has been built.</summary>
    public BaseTerrain LocationTerrain => _terrain ??= new BaseTerrain(Transform, new TerrainGrid(LocationDescription.ChunkScale, 0, 0));

    public LocationDecorVisibility LocationDecorVisibility { get; } = new();

    public LocationLiveController? Live { get; private set; }

    public LocationRoadsController? Roads { get; private set; }

    public LocationLeaveBorderController? LeaveBorder { get; private set; }

    public bool Water { get; private set; }

    /// <summary>The height of the water's surface.</summary>
    public float WaterPlane { get; private set; }

    public Texture? WaterMask { get; private set; }

    public Vector2 WaterMaskTile { get; private set; }

    private LocationGenResult Layout =>
        Location.GenContext?.Result ?? throw new InvalidOperationException($"{Location.Id} isn't generated.");

    /// <summary>Returns at once; the build goes on over the next frames.</summary>
    public void InitAsync(GameManager manager, BattleController battleController, LocationModel locationModel, Action? onComplete)
    {
        (_manager, _battleController, _locationModel) = (manager, battleController, locationModel);
        // Comes before any part is made, so a failed check leaves only the three fields above set.
        if (manager is not { Engine: { } engine, World: { } world })
            throw new InvalidOperationException("A location needs a running game.");
        if (locationModel.Live is { } live)
            Live = new LocationLiveController(engine, battleController, live);
        _liveOfflineCleanup = new LocationLiveOfflineCleanupController(world, locationModel);
        Roads = new LocationRoadsController(locationModel);
        _drop = new LocationDropController(Stage, manager.PathfindingManager, battleController.LocationGrid, locationModel.Drop);
        ListenToObjects(locationModel);
        Run(GenerateLocation(onComplete));
    }

    /// <summary>True when the loading has had its share of this frame. All routines that build the scene share one budget.</summary>
    public bool AcquireExecutionYield() =>
        (_budget ??= new LoadingBudget(RoutineCodeExecutionMinTime, GameManager.Settings.Development)).IsSpent();

    public void EnableLivePoolTransformForWarming(bool enable) => _locationContainer.LivePoolTransform.Owner.SetActive(enable);

    public void InitBehaviourTreeIntegration()
    {
        _behaviorTrees = GameManager.BehaviorDesignerManager.CreateBehaviorDesignerIntegrationObject(this, Description.Behaviour);
        _behaviorTrees?.SetMetronome(GameManager.Engine?.FastMetronome);
    }

    public void AfterLoadingScreenVanishes()
    {
        Teleports.ForEach(static teleport => teleport.AfterLoadingScreenVanishes());
    }

    public void FlexGrass(Area flexZone, bool flex) => LocationTerrain.FlexGrass(flexZone, flex);

    public void ChangeScrollSpeed(Vector3 speed, float time) => LocationTerrain.SetTerrainScrollSpeed(speed, time, _lerpScrollCurve);

    /// <summary>
    /// May be called during the build: until GenerateTerrain has run, it ticks the level ground
    /// that LocationTerrain makes on demand.
    /// </summary>
    public void Tick()
    {
        LocationTerrain.Tick(Stage.Time.Delta);
        _liveOfflineCleanup?.Update();
    }

    /// <summary>May come before the build has finished.</summary>
    public void Dispose()
    {
        // First, or the build's routine could go on adding views and terrain while they are being
        // taken down.
        StopAll();
        // Ends before the views go, so that a change in the model can't reach a view that is
        // already disposed.
        EndListening();
        DisposeViews();
        _terrainGenerator?.Dispose();
        _terrain?.Dispose();
        // The globals belong to the stage and would go on naming the height map of a disposed
        // terrain.
        Stage.Rendering.Globals.Remove(ShaderProperties.HeightMapId);
        _drop?.Dispose();
        _landmarks?.Dispose();
        _locationContainer.WaterMeshLinkSurfaces?.Dispose();
        Roads?.Dispose();
        Live?.Dispose();
        LocationDecorVisibility.Dispose();
        _behaviorTrees?.RemoveIntegration();
        (_terrainGenerator, _drop, _landmarks, _liveOfflineCleanup, _behaviorTrees) = (null, null, null, null, null);
        (Live, Roads, LeaveBorder, WaterMask) = (null, null, null, null);
    }

    /// <summary>
    /// From here on the GameManager and BattleController accessors throw, so whatever needs them
    /// has to run before. Location and Description still answer.
    /// </summary>
    public void NullifyEverything() => (_manager, _battleController) = (null, null);

    private static InvalidOperationException NotLoaded() => new("No location is loaded.");

    /// <summary>
    /// Each yielded step is finished before the next begins, except the walkable ground, which is
    /// started first and waited for after the pool's warming.
    /// </summary>
    private IEnumerator GenerateLocation(Action? onComplete)
    {
        // Before the water, whose size comes from the terrain's grid; in the other order it would
        // be measured on the level ground of LocationTerrain.
        GenerateTerrain();
        InitWater();
        // A global location snaps its objects to the walkable ground, so that has to exist first.
        if (!Description.Global)
            yield return PlaceResourcesAndLoots();
        yield return PlaceDecorsAndInteractables();
        // The sample stays open across the pool's warming, so its time can be longer than the
        // ground itself takes.
        var sample = TimeSample.Get("NavMeshGrid UpdateNavMeshInitial time ", 0);
        var walkableGround = BattleController.NavMeshGridIntegrator.UpdateNavMeshInitial();
        // Workers build it, and what waits in the pool doesn't stand on it.
        if (Live is not null)
            yield return Live.PoolController.PrePoolingProcessStage1();
        yield return walkableGround;
        sample.Finish();
        if (Description.Global)
            yield return PlaceResourcesAndLoots();
        FindEntrances();
        _landmarks = new LocationLandmarksController(Stage, BattleController.LocationGrid, Location.Landmarks);
        LeaveBorder = LocationLeaveBorderController.Create(this);
        LocationTerrain.ScrollEnabled = true;
        // Last, so that the caller finds terrain, objects, landmarks and border in place; a build
        // stopped by Dispose doesn't get here.
        onComplete?.Invoke();
    }

    private void GenerateTerrain()
    {
        var generateGrass = GameManager.QualityManager.CurrentQualityType != QualityType.Low;
        _terrainGenerator = new TerrainGenerator(Stage, Location, _locationContainer);
        // PlaceTerrainMods is an argument, so it has returned before Generate starts, and its
        // result goes into the generation.
        _terrain = _terrainGenerator.Generate(PlaceTerrainMods(), BattleController.NavMeshGridIntegrator, generateGrass);
        var globals = Stage.Rendering.Globals;
        globals.Set(ShaderProperties.HeightMapId, _terrain.HeightMap);
        globals.Set(ShaderProperties.HeightMapStId, _terrain.HeightMapST);
        globals.Set(ShaderProperties.HeightMapDataId, _terrain.HeightMapData);
    }

    private void InitWater()
    {
        Water = Layout.Water;
        // A dry location leaves WaterPlane as it was, 0 in a new controller, so ask Water before
        // using that height.
        if (Water)
            WaterPlane = Description.WaterPlaneY;
        var plane = _locationContainer.WaterPlane;
        plane.SetActive(Water && Layout.WaterVisual);
        // Water without a visual ends here: Water and WaterPlane are set, but no material is
        // loaded and the mask stays null.
        if (!plane.ActiveSelf)
            return;
        // A chunk more than the ground has, so that its edge stays out of sight.
        plane.Transform.LocalScale = (LocationTerrain.Grid.Size + new Vector2(LocationTerrain.Grid.ChunkScale)).ToV3(1);
        plane.Transform.Position = plane.Transform.Position with { Y = WaterPlane };
        var material = _locationContainer.WaterRenderer.Material = Stage.Assets.Load<Material>(Description.WaterMaterial);
        WaterMask = material?.GetTexture(ShaderProperties.BlendMaskId);
        // The first two numbers of an _ST vector are the tiling and the last two the offset, so
        // (4, 4, 0.5, 0) gives (4, 4); without a material it is (0, 0).
        WaterMaskTile = material?.GetVector("_BaseMap_ST").AsVector2() ?? default;
    }
}
