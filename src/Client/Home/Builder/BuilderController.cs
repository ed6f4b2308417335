using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Home;

/// <summary>
/// The scene's side of building. It keeps a view for each building of the location, and is the only way by which the scene changes
/// them: checks go to the location's builder, changes to its console, and the views follow the model's events.
/// </summary>
public sealed partial class BuilderController : ControllerBase, IBattlePart
{
    private readonly List<BattleBehaviour> _features = [];
    private GameManager _manager = null!;
    private IBuilderConsole _builderConsole = null!;

    [Authored] public BuilderContainer BuilderContainer { get; private set; }

    [Authored] public string BuildingCompleteSoundId { get; private set; } = "";

    [NotAuthored]
    public BattleController BattleController { get; private set; } = null!;

    public BuilderGridController BuilderGrid => field ??= new(this);

    public LocationModel LocationModel => BattleController.Location;

    public bool IsLowPerformance => _manager.QualityManager.CurrentQualityType != QualityType.Ultra;

    private IBuilderModel Model => LocationModel.Builder;

    private NewLocationController LocationController => BattleController.LocationController;

    public static Vector3 SnapToFloor(Vector3 position) => position with { Y = 0 };

    public void Init(BattleController battleController)
    {
        (_manager, BattleController, _mouseAtStart) = (battleController.Manager, battleController, Stage.Input.MousePosition);
        _builderConsole = battleController.World.Providers.BuilderConsole.GetBuilderConsole(LocationModel)
            ?? throw new InvalidOperationException($"{LocationModel.Id} has no builder console.");
        _features.Add(new BuilderTeleportAutoUpgrader(battleController, _builderConsole));
        if (battleController.IsHome)
            _features.Add(new WorkbenchesController(battleController));
        if (Model.ElectricitySystem is { } electricity)
            _features.Add(new ElectricitySystemController(battleController, electricity));
        BuilderContainer.BuildingSelectionTargetController.Init(_manager, rotationSyncEnabled: false);
        _builderModeExecutionGripPosition = battleController.LocationGrid.CreateSlowExecutionPosition(ExecutionRadius);
        LoadBuilderSetup();
        LocationController.InitBuilderBlockedSlots();
        _features.Add(new BuilderFences(battleController));
        if (LocationModel.IsMyClanBase)
            Listen(BattleController.Player.Clan, nameof(ClanPlayerModel.OnRoleChange), LeaveUnlessLeader);
    }

    /// <summary>Only the leader builds on the grounds of a clan.</summary>
    private void LeaveUnlessLeader()
    {
        if (BattleController.Player.Clan.PlayerRole != ClanRole.Leader)
            BattleController.BattleUiController.SetState(BattleUiState.Default);
    }

    /// <summary>Comes before the location and its grid are taken down.</summary>
    public void FreeLocationGridPositions()
    {
        foreach (var view in _buildings.Values)
            view.RemoveLocationGridIntegration();
        Draft?.RemoveLocationGridIntegration();
        _builderModeExecutionGripPosition?.Reset();
        _builderModeExecutionGripPosition = null;
    }

    public void Dispose()
    {
        EndListening();
        _input.End();
        if (BuilderMode)
            (BuilderMode, _manager.PostEffectController.HasBloom) = (false, true);

        Stage.Rendering.Globals.Set(ShaderProperties.BorderRectId, NoBorder);
        BuilderContainer.BuildingSelectionTargetController.Dispose();
        Draft?.Dispose();
        foreach (var view in _buildings.Values)
            view.Dispose();
        _buildings.Clear();
        _features.ForEach(static feature => feature.Dispose());
        _features.Clear();
    }

    /// <param name="place">Where it sounds; none for a sound of the interface.</param>
    /// <returns>False if there is no sound to choose from.</returns>
    public bool PlayAnyOf(IReadOnlyList<AudioView> sounds, Transform? place = null)
    {
        if (sounds.Count > 0)
            _manager.SoundManager.PlaySound(sounds[Stage.Random.Range(0, sounds.Count)].Id, place, is3D: place is not null);
        return sounds.Count > 0;
    }
}
