/*
 * Builds a replay as a stream of typed view records, written through one ReplayRecorder as things
 * happen. The constructor records the assault, the spawn methods get ids from the recorder and
 * keep them in dictionaries, and later events look those ids up. WriteStartReplay sets the clock,
 * after which WriteTime can put time marks between the records. Attacks, hits, heals and deaths go
 * through BeginEvent, which sees to time and position before the event's own record. Finish comes
 * last and returns the result as bytes and text.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Replay;
using Murvel.Shared.Replay.Views;

namespace Murvel.Model.Company;

/// <summary>
/// Turns what happens in an assault into the records of a replay. Small movements are left out, and so are events of anything
/// that wasn't seen to spawn.
/// </summary>
public sealed class ReplayRecorderModel
{
    /// <summary>With <see cref="ScrambleModulus"/>, what a reader needs to unmask the file.</summary>
    public const int ScrambleAddend = 17;

    public const int ScrambleModulus = 211;

    private const int InitialCapacity = 0x6000;

    /// <summary>Events within so many milliseconds share a time mark: a frame of a film.</summary>
    private const int TimeStep = 41;

    // Metres that a character may be from its last recorded position: while it walks, when it fights, and when it touches something.
    private const float WalkSensitivity = 3;
    private const float FightSensitivity = 0.5f;
    private const float TouchSensitivity = 0.1f;

    /// <summary>
    /// Stands in where there is no id: for a null or never spawned attacker or target, or a
    /// building without an entry.
    /// </summary>
    private const short Nobody = -1;

    private readonly ReplayRecorder _recorder = new(ReplayMeta.LatestFormat, InitialCapacity);
    /// <summary>
    /// Entries are never removed, so a dead or departed character keeps its id.
    /// </summary>
    private readonly Dictionary<CharacterModel, short> _characters = [];
    private readonly Dictionary<string, short> _buildingsByInstanceId = [];
    private readonly Dictionary<DragboxObjectModel, short> _dragBoxes = [];
    private readonly ITsNow _tsNow;
    private readonly WorldInstanceInfo _instanceInfo;
    /// <summary>
    /// Null until play starts, and until then WriteTime writes nothing. The time view is kept and
    /// changed in place, because its offset is also the last mark to compare with.
    /// </summary>
    private (StartReplayView Start, TimeReplayView Time)? _clock;

    public ReplayRecorderModel(ITsNow tsNow, WorldInstanceInfo instanceInfo, AssaultData assault)
    {
        (_tsNow, _instanceInfo) = (tsNow, instanceInfo);
        _recorder.AcquireNewAndWrite<AssaultReplayView>(view => view.AssaultData = assault);
    }

    /// <summary>Play begins; what came before has no time.</summary>
    public void WriteStartReplay()
    {
        // A second call must not move the start, since all offsets are counted from it.
        if (_clock is not null)
            return;

        var start = _recorder.AcquireNewAndWrite<StartReplayView>(view => view.StartTime = _tsNow.Now);
        // The time view shares the start view's id, and its offset of 0 is the base for the first
        // comparison in WriteTime.
        _clock = (start, _recorder.AcquireAndWrite<TimeReplayView>(start.InstanceId, view => view.TimeOffsetMs = 0));
    }

    /// <summary>One that comes again, as a pet does out of the pocket, is the same.</summary>
    public void WriteCharacterSpawn(CharacterModel character)
    {
        WriteTime();
        var view = _characters.TryGetValue(character, out var id)
            ? _recorder.AcquireAndWrite<CharacterReplayView>(id, Describe)
            : _recorder.AcquireNewAndWrite<CharacterReplayView>(Describe);
        // On a first spawn the lookup leaves id at 0, so it must be taken from the view before the
        // records below use it.
        id = _characters[character] = view.InstanceId;
        if (IsWounded(character) is { } isWounded)
            WritePet(id, isWounded);
        if (character.IsPlayer)
            WriteEquipment(id, character);

        void Describe(CharacterReplayView view) =>
            (view.Name, view.Position, view.Rotation, view.IsDead) = (character.Name, character.Position, character.Rotation, character.IsDead);
    }

    public void WriteCharacterPosition(CharacterModel character) => RefreshPosition(character, WalkSensitivity);

    public void WriteCharacterAttack(CharacterModel character, CharacterModel? target)
    {
        // The null test comes first, so an attack without a target leaves no time or position
        // behind either.
        if (target is null || BeginEvent(character, FightSensitivity) is not { } id)
            return;

        // The target's move goes ahead of the attack, so a reader knows both places by then. A
        // target that never spawned is skipped here and becomes Nobody below.
        RefreshPosition(target, FightSensitivity);
        _recorder.AcquireAndWrite<CharacterAttackReplayView>(id, view => view.TargetInstanceId = IdOf(target));
    }

    public void WriteCharacterHit(CharacterModel character, HitParams hit)
    {
        if (BeginEvent(character, FightSensitivity) is not { } id)
            return;

        _recorder.AcquireAndWrite<CharacterHitReplayView>(id, view =>
            (view.AttackerInstanceId, view.DamagePenetrated, view.DamageAbsorbed) = (IdOf(hit.Attacker), hit.Damage, hit.ResistedAmount));
        // IsWounded gives null for anything but a pet, and null == true is false, so other
        // characters get no pet record.
        if (IsWounded(character) == true)
            WritePet(id, isWounded: true);
    }

    public void WriteCharacterDead(CharacterModel character)
    {
        if (BeginEvent(character, TouchSensitivity) is { } id)
            _recorder.Write(_recorder.Acquire<CharacterDeadReplayView>(id));
    }

    public void WriteCharacterHeal(CharacterModel character, int heal)
    {
        if (BeginEvent(character, FightSensitivity) is not { } id)
            return;

        _recorder.AcquireAndWrite<CharacterHealReplayView>(id, view => view.Heal = heal);
        if (IsWounded(character) == false)
            WritePet(id, isWounded: false);
    }

    public void WriteBuildingSpawn(LocationModel location, BuildingModel building)
    {
        WriteTime();
        var cell = building.GetGridPosition(location.Description);
        var view = _recorder.AcquireNewAndWrite<BuildingReplayView>(view => (view.BuildingId, view.GridPosX, view.GridPosY, view.RotationIndex) =
            (building.Description.Id, (short)cell.X, (short)cell.Z, (short)building.RotatorRotationIndex));
        _buildingsByInstanceId[building.InstanceId] = view.InstanceId;
    }

    public void WriteDragBoxSpawn(DragboxObjectModel dragBox)
    {
        WriteTime();
        _dragBoxes[dragBox] = _recorder.AcquireNewAndWrite<DragBoxReplayView>(view => view.Id = dragBox.Description.Id).InstanceId;
    }

    public void WriteDragBoxResetPosition(DragboxObjectModel dragBox)
    {
        if (!_dragBoxes.TryGetValue(dragBox, out var id))
            return;

        WriteTime();
        _recorder.AcquireAndWrite<DragBoxResetPositionReplayView>(id, view => view.Position = dragBox.Position);
    }

    public void WriteDragBoxUp(CharacterModel character, DragboxObjectModel dragBox)
    {
        // The box is looked up first, so an unknown one leaves no stray time or position. The
        // record goes under the box's id and names the carrier.
        if (_dragBoxes.TryGetValue(dragBox, out var id) && BeginEvent(character, TouchSensitivity) is { } carrier)
            _recorder.AcquireAndWrite<DragBoxUpReplayView>(id, view => view.CharacterInstanceId = carrier);
    }

    public void WriteDragBoxDown(CharacterModel character, DragboxObjectModel dragBox)
    {
        // The character must be known and its position is refreshed, but the record itself holds
        // only the box's id.
        if (_dragBoxes.TryGetValue(dragBox, out var id) && BeginEvent(character, TouchSensitivity) is not null)
            _recorder.Write(_recorder.Acquire<DragBoxDownReplayView>(id));
    }

    /// <summary>
    /// A dictionary throws on a null key, so a missing index is replaced before the lookup. An
    /// index without a building gives Nobody.
    /// </summary>
    public void WriteAssaultStealDragBox(AssaultData assault) => _recorder.AcquireNewAndWrite<AssaultStealDragBoxReplayView>(view =>
        view.BuildingInstanceId = _buildingsByInstanceId.GetValueOrDefault(assault.DragboxStealBuildingIndex ?? "", Nobody));

    public void WriteCounterAttackStart()
    {
        WriteTime();
        _recorder.Write(_recorder.AcquireNew<CounterAttackStartReplayView>());
    }

    internal (byte[] Bytes, string Text) Finish(string key)
    {
        // A last mark lets the replay's length include a quiet stretch at the end, if it was
        // longer than TimeStep.
        WriteTime();
        return _recorder.Finish(ScrambleAddend, key, ScrambleModulus, _instanceInfo.BuildNumber, _instanceInfo.BuildVersion);
    }

    /// <summary>Null for a character that is no pet.</summary>
    private static bool? IsWounded(CharacterModel character) => character.IsPet ? character.States.Wounded.Activated : null;

    private short IdOf(CharacterModel? character) => character is null ? Nobody : _characters.GetValueOrDefault(character, Nobody);

    /// <summary>Writes when and where it happens.</summary>
    /// <returns>The character's id in the replay; null for one that never spawned.</returns>
    private short? BeginEvent(CharacterModel character, float sensitivity)
    {
        if (!_characters.TryGetValue(character, out var id))
            return null;

        WriteTime();
        RefreshPosition(character, sensitivity);
        return id;
    }

    private void RefreshPosition(CharacterModel character, float sensitivity)
    {
        if (!_characters.TryGetValue(character, out var id))
            return;

        var view = _recorder.Acquire<CharacterPositionReplayView>(id);
        var way = character.Position - view.Position;
        // Height is ignored, and squares are compared to save a root. With a sensitivity of 3, a
        // move of (2, 2) gives 8 <= 9 and is dropped, while (3, 1) gives 10 and is recorded. Small
        // moves still add up, since a dropped one leaves view.Position as it was.
        if (way.X * way.X + way.Z * way.Z <= sensitivity * sensitivity)
            return;

        WriteTime();
        view.Position = character.Position;
        _recorder.Write(view);
    }

    private void WriteTime()
    {
        if (_clock is not var (start, time))
            return;

        var elapsed = ((_tsNow.Now - start.StartTime) * 1000).ToIntOrMin();
        // After a mark at 1000 ms, an event at 1041 still shares it and one at 1042 gets a new
        // mark. The subtraction is done in long, because an elapsed time near int.MinValue would
        // overflow an int.
        if ((long)elapsed - time.TimeOffsetMs <= TimeStep)
            return;

        time.TimeOffsetMs = elapsed;
        _recorder.Write(time);
    }

    private void WritePet(short id, bool isWounded) => _recorder.AcquireAndWrite<CharacterPetReplayView>(id, view => view.IsWounded = isWounded);

    private void WriteEquipment(short id, CharacterModel character)
    {
        foreach (var stack in character.Equip.GetAllStacks())
        {
            // Each stack is a record of its own under the character's id. A stack that has no
            // durability is written with 0.
            _recorder.AcquireAndWrite<CharacterEquipReplayView>(id, view => (view.EquipStackId, view.Amount, view.Durability) =
                (stack.Id, stack.GetAmount(), (stack as DurabilityInventoryStack)?.Durability ?? 0));
        }
    }
}
