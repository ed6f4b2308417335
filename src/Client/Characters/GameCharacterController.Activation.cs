/*
 * Decides when the character is updated, by holding positions in the location's grid and passing
 * on the metronome that comes from it. SetMetronomeFromGrid stores that metronome,
 * UpdateCurrentMetronome masks it while a pool holds the character, and SetCurrentMetronome gives
 * the result to the behaviour tree, action updates, splashes and marker. Positions are collected
 * with AddSyncPosition and get their place only from PlaceOnGrid, so a new position needs both
 * calls.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;

namespace Murvel.Client.Characters;

/// <content>A character runs only while the location's grid gives it a metronome and it is in no pool.</content>
public sealed partial class GameCharacterController
{
    private readonly List<GridPosition> _syncPositions = [];
    private CharacterMarkerAttachmentObject? _markerAttachmentObject;
    private CharacterActionUpdateListAttachmentObject? _actionUpdateListAttachmentObject;
    /// <summary>
    /// Kept unmasked, so a pet taken out of its pool runs again without a new word from the grid.
    /// </summary>
    private CyclesMetronome? _metronomeFromGrid;
    private bool _pooledInLivePool;

    /// <summary>Null while the character stands still.</summary>
    public CyclesMetronome? CurrentMetronome { get; private set; }

    public bool IsCharacterInPetPool { get; private set; }

    /// <summary>
    /// Splashes and the marker take CurrentMetronome instead, so death alone does not cut them off.
    /// </summary>
    private CyclesMetronome? MetronomeOfLiving => Model.IsDead ? null : CurrentMetronome;

    public void SetMetronomeFromGrid(CyclesMetronome? metronome)
    {
        _metronomeFromGrid = metronome;
        UpdateCurrentMetronome();
    }

    public void UpdateCurrentMetronome() => SetCurrentMetronome(IsCharacterInPetPool || _pooledInLivePool ? null : _metronomeFromGrid);

    /// <summary>A pet is put away, in the pocket or in a building, or taken out again.</summary>
    public void SetPetPooled(bool isInPool)
    {
        IsCharacterInPetPool = isInPool;
        UpdateCurrentMetronome();
        if (!isInPool)
            Animation.StartIdle();
    }

    /// <summary>The metronome follows from leaving or entering the grid.</summary>
    public void SetPooledInLivePool(bool pooled)
    {
        // Set before the grid is touched, so a metronome reported during the call is already
        // judged by the new state.
        _pooledInLivePool = pooled;
        if (pooled)
            ResetGridPositions();
        else
            PlaceOnGrid();
    }

    public void AddSyncPosition(GridPosition position) => _syncPositions.Add(position);

    /// <summary>Keeps the character running when the player is far away.</summary>
    public void EnableSelfExecution()
    {
        AddSyncPosition(BattleController.LocationGrid.CreateSlowExecutionPosition());
        PlaceOnGrid();
    }

    /// <summary>
    /// Needed after a revival: CurrentMetronome may be the same as before death, and
    /// SetCurrentMetronome passes nothing on when it has not changed.
    /// </summary>
    public void ReviveActionUpdates() => _actionUpdateListAttachmentObject?.SetMetronome(CurrentMetronome);

    public void InitMarkerDeferred()
    {
        _markerAttachmentObject = new CharacterMarkerAttachmentObject(BattleController, this);
        // A marker made late has missed earlier changes and must be given the present metronome.
        _markerAttachmentObject.SetMetronome(CurrentMetronome);
    }

    public void SetMarkerVisible(bool visible)
    {
        _markerAttachmentObject?.SetVisible(visible);
    }

    /// <summary>Shows or hides the whole character. Areas forget a hidden one.</summary>
    public void SetGameObjectActive(bool goEnabled)
    {
        if (Owner.ActiveSelf == goEnabled)
            return;

        // Disposed while the object is still active, and set up again only once it is active.
        if (!goEnabled)
            CharacterContainer.TriggerEntity?.Dispose();

        Owner.SetActive(goEnabled);
        if (goEnabled)
            CharacterContainer.TriggerEntity?.Init(this);
    }

    private void SetCurrentMetronome(CyclesMetronome? metronome)
    {
        if (metronome == CurrentMetronome)
            return;

        CurrentMetronome = metronome;
        BehaviorTrees?.SetMetronome(MetronomeOfLiving);
        _actionUpdateListAttachmentObject?.SetMetronome(MetronomeOfLiving);
        CharacterContainer.WaterSplashEmitter?.SetMetronome(metronome);
        _markerAttachmentObject?.SetMetronome(metronome);
    }

    private void InitGridPositions()
    {
        var grid = BattleController.LocationGrid;
        if (Model.IsPlayer)
        {
            AddSyncPosition(grid.CreateFastExecutionPosition(radius: 1));
            AddSyncPosition(grid.CreateSlowExecutionPosition(radius: 3));
            AddSyncPosition(grid.CreateLocationLiveHeatMapGridPosition(radius: 3));
        }
        else if (Model.InvasionAttacker || Model.SelfExecution || (Model.TryGetPetModel(out var pet) && pet.IsWorker))
        {
            AddSyncPosition(grid.CreateSlowExecutionPosition());
        }

        AddSyncPosition(grid.CreateCharacterPosition(this));
        // A pooled character keeps its positions unset until SetPooledInLivePool(false) places
        // them.
        if (!_pooledInLivePool)
            PlaceOnGrid();
    }

    private void PlaceOnGrid()
    {
        foreach (var position in _syncPositions)
            position.SetPosition(Model.Position);
    }

    private void ResetGridPositions()
    {
        foreach (var position in _syncPositions)
            position.Reset();
    }

    private void LeaveGrid()
    {
        // The positions must be reset while the list still holds them; the null then stops the
        // parts without waiting for the grid.
        ResetGridPositions();
        _syncPositions.Clear();
        SetMetronomeFromGrid(null);
    }
}
