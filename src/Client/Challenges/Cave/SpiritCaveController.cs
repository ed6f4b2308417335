/*
 * Init sorts the location into three cases: outside the cave it does nothing, in the hub it sets
 * up the abilities and their choice, and among the rooms it prepares altars, doors and waves as
 * well. From then on the run's model leads: its events start and end rooms here, while OnUpdate
 * drives the waves of the active room. Whether _waves is null tells the rest of the code if there
 * are rooms at all. Dispose ends the listening and drops everything that Init made.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Challenges;

/// <summary>The scene's side of a run in the spirit cave: it ties the level's rooms to altars and doors, and follows the run.</summary>
public sealed class SpiritCaveController : ControllerBase, IBattlePart
{
    /// <summary>Seconds.</summary>
    private const float FailDialogDelay = 5;

    /// <summary>
    /// Filled by GatherObjects; a room without an altar is missing here, and AltarOf then gives
    /// null, which callers pass over.
    /// </summary>
    private readonly Dictionary<SpiritCaveRoomDescription, SpiritCaveAltarController> _rooms = [];

    [Authored] private float _cameraDistanceOverride;

    /// <summary>Metres from its altar within which the player stands in a room.</summary>
    [Authored] private float _minRoomRadius;

    /// <summary>Where enemies wait, unseen.</summary>
    [Authored] private Vector3 _spawnPoolPoint = new(0, 0, -20);

    private BattleController _battle = null!;
    private SpiritCaveAbilitySelectionController? _abilitySelection;
    private CharacterSpiritCaveAbilities? _abilities;

    /// <summary>Null anywhere but among the rooms.</summary>
    private SpiritCaveRoomWaves? _waves;

    public bool EndsBeforeCharacters => true;

    /// <summary>
    /// Can be read only after Init has set the battle.
    /// </summary>
    private SpiritCaveModel Model => _battle.Player.SpiritCaveModel;

    private SpiritCaveDescription Description => _battle.World.References.SpiritCave;

    private SoundManager Sound => _battle.Manager.SoundManager;

    public void Init(BattleController battle)
    {
        _battle = battle;
        if (!Model.IsAllowedOnLocation(battle.Location.Description))
            return;

        // Rooms come before abilities: by then the level's own hostiles are gone and the player
        // stands at the entrance, where the summoned spirits are to appear.
        if (battle.Location.Description.Id == Description.LocationId)
            InitRooms();
        _abilities = new CharacterSpiritCaveAbilities(battle);
        _abilitySelection = new SpiritCaveAbilitySelectionController(battle);
    }

    public void Dispose()
    {
        StopAll();
        // Listening ends before the fields are cleared, so that an event of the model, which
        // belongs to the player, doesn't reach a controller half taken down.
        EndListening();
        _abilitySelection?.Dispose();
        _abilities?.Dispose();
        _rooms.Clear();
        (_abilitySelection, _abilities, _waves) = (null, null, null);
    }

    /// <summary>
    /// False in the hub and for a room without an altar.
    /// </summary>
    public bool CheckPlayerInCurrentRoom() =>
        _waves is not null && AltarOf(Model.GetCurrentRoom()) is { } altar
        && _battle.Player.Character.Position.IsInRange(altar.Transform.Position, _minRoomRadius);

    protected override void OnUpdate()
    {
        // The waves are tested first, since before Init there is no battle to ask. They stand
        // still while the battle isn't playing or no room is active.
        if (_waves is not null && _battle.IsPlaying && Model.IsRoomActive && AltarOf(Model.GetCurrentRoom()) is { } altar)
            _waves.Update(altar);
    }

    private void InitRooms()
    {
        _battle.CameraSystemController.LockCameraDistance(this, _cameraDistanceOverride);
        Listen(Model, nameof(Model.OnRoomStart), OnRoomStart);
        Listen(Model, nameof(Model.OnRoomComplete), () => EndRoom());
        Listen(Model, nameof(Model.OnCancel), OnCancel);
        Listen(Model, nameof(Model.OnFinish), OnFinish);
        GatherObjects();
        _waves = new SpiritCaveRoomWaves(_battle, _spawnPoolPoint);
        // GetHostiles returns a list of its own, so the location can lose characters while it is
        // gone through.
        _battle.GetHostiles().ForEach(_battle.Location.RemoveLocationObject);
        MovePlayerToEntrance();
        UpdateDoors();
        // A scene can open on a run that is already cancelled, when no OnCancel will come.
        TryShowFailDialog();
    }

    private IEnumerable<T> Find<T>() => _battle.LocationController.ControllersOfType<T>();

    private SpiritCaveAltarController? AltarOf(SpiritCaveRoomDescription? room) => room is null ? null : _rooms.GetValueOrDefault(room);

    private void GatherObjects()
    {
        var rooms = Description.GetRoomsByLevelIndex(Model.LevelIndex);
        Find<SpiritCaveExitController>().FirstOrDefault()?.Setup(Model.LevelIndex);
        // Pairing goes by order, not by equal index: doors with indexes 0, 2 and 5 get the first
        // three rooms. Zip leaves doors beyond the last room without a setup.
        foreach (var (door, room) in Find<SpiritCaveDoorController>().OrderBy(static door => door.RoomLevelIndex).Zip(rooms))
            door.Setup(room.Number);
        foreach (var (index, altar) in Find<SpiritCaveAltarController>().OrderBy(static altar => altar.RoomLevelIndex).Index())
        {
            // Altars beyond the last room are still set up, with null: of five altars in a level
            // with three rooms, the last two get no number and no entry in the dictionary.
            altar.Setup(rooms.ElementAtOrDefault(index)?.Number);
            if (index < rooms.Count)
                _rooms[rooms[index]] = altar;
        }
    }

    private void MovePlayerToEntrance()
    {
        // Snapped to the navigation mesh, so that the player arrives where walking is possible.
        if (Find<SpiritCaveEntranceController>().FirstOrDefault() is { } entrance)
            _battle.Player.Character.Teleport(_battle.Manager.PathfindingManager.SnapOnNavMesh(entrance.Arrival.Position));
    }

    private void UpdateDoors()
    {
        foreach (var gate in Find<SpiritCaveGateController>())
            gate.UpdateState();
    }

    private void OnRoomStart()
    {
        _waves?.Start();
        UpdateDoors();
        // The model has already made the started room its current one.
        AltarOf(Model.GetCurrentRoom())?.PlayStartEffect();
        Sound.PlaySound(Description.RoomStartSound);
        Sound.PlayMusic(Description.RoomMusic, loop: true);
        Sound.PlayLoopSound(Description.RoomLoopSound, null, is3D: false);
    }

    private void EndRoom()
    {
        UpdateDoors();
        SinkAltar();
        // A cancelled run can leave enemies alive.
        _waves?.RemoveAliveEnemies();
        PlayFinish();
    }

    private void OnCancel()
    {
        EndRoom();
        TryShowFailDialog();
    }

    private void OnFinish()
    {
        // The end of the run repeats the sounds and the doors, and sinks the last room's altar; an
        // altar that has already sunk ignores the call.
        PlayFinish();
        UpdateDoors();
        SinkAltar();
    }

    private void PlayFinish()
    {
        // The loop runs until it is stopped by hand, while the location's own theme takes over
        // from the room's music.
        Sound.StopLoopSound(Description.RoomLoopSound);
        Sound.PlayMusic(_battle.Location.Description.MusicTheme, loop: true);
        Sound.PlaySound(Description.RoomFinishSound);
    }

    /// <summary>A completed room has already made way for the next, but for the last one, whose altar sinks with the end of the run.</summary>
    private void SinkAltar() =>
        AltarOf(Model.IsCanceled || Model.IsComplete ? Model.GetCurrentRoom() : Model.GetPreviousRoom())?.PlayEndEffect();

    private void TryShowFailDialog()
    {
        // Called both when the scene is set up and on cancelling, so the state is checked here,
        // not by the callers.
        if (Model.IsCanceled)
            Run(ShowFailDialogLater());
    }

    private IEnumerator ShowFailDialogLater()
    {
        yield return Wait.Seconds(FailDialogDelay);
        _battle.Manager.DialogsManager.Get<SpiritCaveFailDialog>()?.Show();
    }
}
