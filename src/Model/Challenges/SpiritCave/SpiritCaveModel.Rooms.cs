/*
 * Runs the rooms of a cave run one at a time. StartRoom picks a mob pack and keeps the waves that
 * suit the player, difficulty and division; the spawner then takes GetCurrentMobWave and reports
 * each with SetMobWaveSpawned until IsRoomSpawned. CompleteRoom moves on to the next room or,
 * after the last, ends the run. Room and pack indexes live in the saved data, while the wave
 * position lasts only as long as this object.
 */
namespace Murvel.Model.Challenges;

public sealed partial class SpiritCaveModel
{
    private int _mobWaveIndex;

    /// <summary>-1 in a room without an optional tail.</summary>
    private int _firstOptionalWaveIndex = -1;

    private int _cheatMobPackIndex = -1;

    public event Action? OnRoomStart;
    public event Action? OnRoomComplete;
    public event Action? OnFirstOptionalWaveSpawn;

    public bool IsRoomActive { get; private set; }
    public int MobPackIndex => _data.MobPackIndex;
    public List<SpiritCaveMobWaveDescription> CurrentRoomMobWaves { get; private set; } = [];
    public string? CurrentRoomBossAvatarId { get; private set; }

    private bool IsLastRoom => RoomIndex >= GetRoomsCount() - 1;

    public SpiritCaveRoomDescription? GetCurrentRoom() => _description.GetRoom(RoomIndex);

    /// <summary>
    /// Null in the first room.
    /// </summary>
    public SpiritCaveRoomDescription? GetPreviousRoom() => _description.GetRoom(RoomIndex - 1);

    public int GetRoomsCount() => _description.GetRoomsCount(Division);

    public bool CheckAltarActive(int roomNumber) => IsActive && !IsRoomActive && GetCurrentRoom()?.Number == roomNumber;

    /// <summary>
    /// Without a current room the comparison with null is false, so only IsComplete can make this
    /// true.
    /// </summary>
    public bool CheckAltarWasCompleted(int roomNumber) => IsComplete || (IsActive && roomNumber < GetCurrentRoom()?.Number);

    /// <summary>Starts the current room; the caller asks <see cref="CheckAltarActive"/> first.</summary>
    public void ActivateAltar()
    {
        if (IsActive && !IsRoomActive)
            StartRoom();
    }

    public void StartRoom()
    {
        if (IsCanceled || GetCurrentRoom() is not { } room)
            return;

        // Must be set before GetWaves, which reads it back through MobPackIndex.
        _data.MobPackIndex = room.GetRandomWaveMobsIndex(_cheatMobPackIndex, _world);
        IsRoomActive = true;
        _mobWaveIndex = 0;
        CurrentRoomMobWaves = GetWaves(room, MobPackIndex);
        // Stores the wave's place in the table, not in the filtered list, because
        // IsCurrentWaveOptional compares it with the Index of the next wave.
        _firstOptionalWaveIndex = IsLastRoom ? CurrentRoomMobWaves.Find(wave => wave.IsFirstOptionalWave)?.Index ?? -1 : -1;
        CurrentRoomBossAvatarId = CurrentRoomMobWaves.Find(wave => wave.IsBoss)?.AvatarId;
        OnRoomStart?.Invoke();
    }

    /// <summary>
    /// True at once if no wave passed the filter.
    /// </summary>
    public bool IsRoomSpawned() => _mobWaveIndex >= CurrentRoomMobWaves.Count;

    /// <summary>The next to spawn.</summary>
    public SpiritCaveMobWaveDescription? GetCurrentMobWave() => CurrentRoomMobWaves.ElementAtOrDefault(_mobWaveIndex);

    public void SetMobWaveSpawned()
    {
        // Raised before the step forward, so listeners still get the optional wave from
        // GetCurrentMobWave.
        if (GetCurrentMobWave() is { IsFirstOptionalWave: true })
            OnFirstOptionalWaveSpawn?.Invoke();
        _mobWaveIndex++;
    }

    /// <summary>Whether the first optional wave is out.</summary>
    public bool IsCurrentWaveOptional() =>
        _firstOptionalWaveIndex >= 0 && (GetCurrentMobWave() is not { } next || next.Index > _firstOptionalWaveIndex);

    public void CompleteRoom()
    {
        IsRoomActive = false;
        // Read before the index moves. With 5 rooms, finishing index 3 moves to 4, and asking only
        // then would end the run one room early.
        bool wasLast = IsLastRoom;
        if (!wasLast)
            _data.RoomIndex++;
        // Listeners hear of the finished room before the run itself is completed.
        OnRoomComplete?.Invoke();
        if (wasLast)
            Complete();
    }

    public void CheatSetRoomNumber(int roomNumber)
    {
        // Room numbers count from 1 here, indexes from 0. The index is set first because
        // GetCurrentRoom below depends on it.
        _data.RoomIndex = roomNumber - 1;
        _data.LevelIndex = GetCurrentRoom()?.LevelIndex ?? LevelIndex;
    }

    public void CheatSetMobPackIndex(int index) => _cheatMobPackIndex = index;

    /// <summary>
    /// Counts the waves of pack 0 that pass the filter for the current player, difficulty and
    /// division; 0 if there is no such room.
    /// </summary>
    public int CheatCountMobs(int roomNumber) => _description.GetRoom(roomNumber - 1) is { } room ? GetWaves(room, 0).Count : 0;

    private List<SpiritCaveMobWaveDescription> GetWaves(SpiritCaveRoomDescription room, int packIndex) =>
        room.GetMobPack(packIndex).MobWaves.FindAll(wave => wave.CheckStatus(_world.Player, Difficulty, Division));
}
