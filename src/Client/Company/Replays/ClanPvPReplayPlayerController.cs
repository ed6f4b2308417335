/*
 * Opens the same recording twice and drives both dispatchers from one routine, Play. The reader
 * that runs ahead shows the characters and gives them targets to glide to; the other one keeps the
 * time and shows attacks, hits, deaths, heals, buildings and safes. Both find icons by their
 * recorded instance id and pass over a character that isn't there. Init has to precede
 * StartPlaying, and Reset belongs between two replays, as it stops the routine, disposes of both
 * dispatchers and clears the icons and times.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Replay;
using Murvel.Shared.Replay.Views;

namespace Murvel.Client.Company;

/// <summary>
/// Plays a recorded raid as icons on a map, with a log beside it. A second reader runs ahead of the first, so that everybody can glide to
/// where they will be.
/// </summary>
public sealed class ClanPvPReplayPlayerController : ControllerBase
{
    /// <summary>A long raid has some ten thousand. Packed well, a small file can hold millions.</summary>
    private const int MostRecords = 300_000;

    /// <summary>The next ones wait a frame, however close in time they are.</summary>
    private const int RecordsPerFrame = 2000;

    [Authored] private Rect _canvas;
    [Authored] private ClanPvPReplayPool _characters;
    [Authored] private ClanPvPReplayBuildingPool _buildings;
    [Authored] private ClanPvPReplayPool _dragBoxes;
    [Authored] private ScrollRectCenterer _centerer;

    /// <summary>Seconds of the replay by which the second reader is ahead.</summary>
    [Authored] private float _predictionTime = 3;

    /// <summary>Seconds that a glide takes at most.</summary>
    [Authored] private float _movementTimeMax = 3;

    /// <summary>Since the last time mark. The blow that felled them is recorded after their death.</summary>
    private readonly List<ClanPvPReplayCharacterController> _fallen = [];

    private GameManager _manager = null!;
    private ClanPvPReplayLogController _log = null!;
    private ClanPvPReplayPositionCalculator _calculator = null!;
    private ReplayPlayerDispatcher? _dispatcher;
    private ReplayPlayerDispatcher? _predictionDispatcher;
    private Routine? _playRoutine;
    /// <summary>
    /// The character with instance id 0; while it is null, no theft or finish line is logged.
    /// </summary>
    private ClanPvPReplayCharacterController? _attacker;
    private AssaultReplayView? _assaultReplayView;

    // Seconds into the replay.
    private double _playtimeOffset;
    /// <summary>
    /// The latest time mark of the first reader. Play waits for its clock to get there before it
    /// reads on.
    /// </summary>
    private double _timeViewOffset;
    private double _predictionPlaytimeOffset;
    /// <summary>
    /// The mark that the second reader has met but not yet passed. Play copies it to
    /// _predictionPlaytimeOffset just before reading on, so the records after a mark are handled
    /// with that mark's time.
    /// </summary>
    private double _nextPredictionPlaytimeOffset;
    private bool _safeStealLogged;
    private bool _timeUpdated;
    /// <summary>
    /// False until the first reader meets a time mark. Until then the second reader waits, and
    /// hits, heals and death lines are left out, as those records describe the state at the start.
    /// </summary>
    private bool _timeStarted;

    public event Action<string>? OnAttackerAppeared;

    public event Action? OnPlayingError;

    [NotAuthored] public int PlaySpeed { get; private set; } = 1;

    /// <summary>The raid was on the player's own clan, or on a copy of its grounds.</summary>
    public bool IsOnOwnGrounds =>
        _assaultReplayView?.AssaultData.ClanInfo is { } raided && (string.IsNullOrEmpty(raided.ClanUid) || raided.ClanUid == _manager.ClanManager.MyClan?.Uid);

    private string ClanName => _assaultReplayView?.AssaultData.ClanInfo?.ClanName.Value ?? "";

    public void Init(GameManager manager, ClanPvPReplayLogController log)
    {
        (_manager, _log) = (manager, log);
        _centerer.Init();
    }

    /// <param name="key">The assault's id, which unmasks the file.</param>
    /// <param name="replayData">The file as Base64 text. It comes from another player, and may be anything.</param>
    public void StartPlaying(string key, string replayData)
    {
        _calculator = new ClanPvPReplayPositionCalculator(_manager, _canvas);
        try
        {
            var bytes = Convert.FromBase64String(replayData);
            _predictionDispatcher = ReadAhead(Open(bytes, key, decrypt: true));
            // The order counts: this call passes decrypt false over the same array, so it relies
            // on the one above having unmasked it.
            _dispatcher = Read(Open(bytes, key, decrypt: false));
        }
        catch (Exception e)
        {
            _manager.RequestManager.Log.Error("ReplayPlayer: " + e.Message);
            // No routine has been started for this replay. If only the second Open failed, the
            // first dispatcher is already in its field, where Reset finds and disposes of it.
            OnPlayingError?.Invoke();
            return;
        }

        _playRoutine = Run(Play(_dispatcher, _predictionDispatcher));
    }

    public void SetSpeed(int speed)
    {
        // Kept for characters that appear later and for the clock in Play; those already on the
        // map are told below.
        PlaySpeed = speed;
        foreach (var character in _characters.GetInstances<ClanPvPReplayCharacterController>())
            character.SetPlaySpeed(speed);
    }

    public void Reset()
    {
        // Comes first, because Play reads from the dispatchers that are disposed of below.
        StopCoroutine();
        _characters.Clear();
        _buildings.Clear();
        _dragBoxes.Clear();
        _centerer.SetTarget(null);
        _dispatcher?.Dispose();
        _predictionDispatcher?.Dispose();
        (_dispatcher, _predictionDispatcher, _attacker, _assaultReplayView) = (null, null, null, null);
        (_playtimeOffset, _timeViewOffset, _predictionPlaytimeOffset, _nextPredictionPlaytimeOffset) = (0, 0, 0, 0);
        (_safeStealLogged, _timeUpdated, _timeStarted) = (false, false, false);
        _fallen.Clear();
    }

    public void Dispose() => Reset();

    public void StopCoroutine()
    {
        _playRoutine?.Stop();
        _playRoutine = null;
    }

    private static ReplayPlayer Open(byte[] bytes, string key, bool decrypt)
    {
        var player = new ReplayPlayer(bytes, ReplayRecorderModel.ScrambleAddend, key, ReplayRecorderModel.ScrambleModulus, decrypt);
        // Exactly 300,000 records still pass; one more throws, which StartPlaying catches and
        // reports as a playing error.
        return player.Count <= MostRecords ? player : throw new InvalidDataException($"The replay has {player.Count} records.");
    }

    private static double Seconds(TimeReplayView time) => time.TimeOffsetMs * 0.001;

    /// <summary>Null for one that the replay never showed: of what happens to it, nothing is seen.</summary>
    private ClanPvPReplayCharacterController? FindCharacter(short id) => _characters.Find<ClanPvPReplayCharacterController>(id);

    private ReplayPlayerDispatcher ReadAhead(ReplayPlayer player) => new ReplayPlayerDispatcher(player)
        .AddHandler<TimeReplayView>(time => { _nextPredictionPlaytimeOffset = Seconds(time); })
        .AddHandler<CharacterReplayView>(ShowCharacter)
        .AddHandler<CharacterPetReplayView>(pet => FindCharacter(pet.InstanceId)?.SetupPet(pet.IsWounded))
        .AddHandler<CharacterMountReplayView>(mount => FindCharacter(mount.InstanceId)?.SetupMount())
        .AddHandler<CharacterEquipReplayView>(equip =>
        {
            if (FindCharacter(equip.InstanceId) is { } user)
                _log.LogAttackItem(user.Name, _manager.References!.InventoryStacks.GetValueOrDefault(equip.EquipStackId)?.GetName(0) ?? "");
        })
        .AddHandler<CharacterPositionReplayView>(place =>
        {
            if (FindCharacter(place.InstanceId) is { } character)
            {
                // The glide takes as long as the recording did since the character's last place:
                // from 10 to 10.5 it is 0.5 seconds. After standing still from 10 to 60 it is cut
                // to the maximum, 3 by default, instead of creeping for 50.
                var duration = Math.Clamp(_predictionPlaytimeOffset - character.LastPositionTime, 0, _movementTimeMax);
                character.SetTargetPosition(place.Position, _predictionPlaytimeOffset, duration);
            }
        });

    private ReplayPlayerDispatcher Read(ReplayPlayer player) => new ReplayPlayerDispatcher(player)
        .SubscribeOnError(() => OnPlayingError?.Invoke())
        .AddHandler<AssaultReplayView>(assault => { _assaultReplayView = assault; })
        .AddHandler<TimeReplayView>(time =>
        {
            // Has to run before the log gets the new time, so that these lines carry the time of
            // the mark at which the characters fell. The hits recorded since have set
            // LastHitCharacter by now.
            LogDeaths();
            (_timeUpdated, _timeStarted, _timeViewOffset) = (true, true, Seconds(time));
            _log.UpdateTimeView(time);
        })
        .AddHandler<CharacterAttackReplayView>(attack =>
        {
            // The attacker turns to where the target's icon is at this moment of its glide, not to
            // a recorded place. Without a known target the attack isn't shown.
            if (FindCharacter(attack.TargetInstanceId) is { } target)
                FindCharacter(attack.InstanceId)?.Attack(target.Position);
        })
        .AddHandler<CharacterHitReplayView>(ShowHit)
        .AddHandler<CharacterDeadReplayView>(death =>
        {
            if (FindCharacter(death.InstanceId) is not { } character)
                return;
            character.Death();
            // Somebody dead before the first time mark is shown so, but gets no line.
            if (_timeStarted)
                _fallen.Add(character);
        })
        .AddHandler<CharacterHealReplayView>(heal =>
        {
            if (!_timeStarted || FindCharacter(heal.InstanceId) is not { } character)
                return;
            character.Heal();
            _log.LogHeal(character.Name, heal.Heal);
        })
        .AddHandler<BuildingReplayView>(building =>
        {
            var subType = _manager.References!.Buildings.GetValueOrDefault(building.BuildingId)?.SubType ?? "";
            _buildings.CreateBuilding(building.InstanceId, subType).Setup(_manager, _calculator, building);
        })
        .AddHandler<DragBoxReplayView>(
            box => _dragBoxes.GetOrCreate<ClanPvPReplayDragboxController>(box.InstanceId).Setup(_manager.TsNow, _calculator, box))
        .AddHandler<DragBoxResetPositionReplayView>(reset => FindSafe(reset.InstanceId)?.SetPosition(reset.Position))
        .AddHandler<DragBoxUpReplayView>(up =>
        {
            // Without a known carrier the safe stays where it is, and nothing is logged.
            if (FindCharacter(up.CharacterInstanceId) is not { } carrier)
                return;
            FindSafe(up.InstanceId)?.AttachToCharacter(carrier);
            _log.LogDragboxUp(carrier.Name);
        })
        .AddHandler<DragBoxDownReplayView>(down =>
        {
            if (FindSafe(down.InstanceId) is not { Carrier: { } carrier } safe)
                return;
            // After a theft the safe is still detached, but putting it down gets no line of its
            // own.
            if (!_safeStealLogged)
                _log.LogDragboxDown(carrier.Name);
            safe.DetachFromCharacter();
        })
        .AddHandler<AssaultStealDragBoxReplayView>(theft =>
        {
            // The stolen resource is named after the fuel of the building it was taken from; an
            // unknown building, or one without fuel, gives an empty term.
            if (_attacker is not null)
                _log.LogDragboxSteal(_attacker.Name, _buildings.Find<ClanPvPReplayBuildingController>(theft.BuildingInstanceId)?.FuelStackNameId ?? "");
            _safeStealLogged = true;
        })
        .AddHandler<CounterAttackStartReplayView>(_ => _log.LogCounterAttackStart());

    private ClanPvPReplayDragboxController? FindSafe(short id) => _dragBoxes.Find<ClanPvPReplayDragboxController>(id);

    private void ShowCharacter(CharacterReplayView view)
    {
        var character = _characters.GetOrCreate<ClanPvPReplayCharacterController>(view.InstanceId);
        character.Setup(_manager.TsNow, _calculator, view, PlaySpeed);

        // Whoever recorded the raid entered first.
        var isAttacker = view.InstanceId == 0;
        // Pets and mounts get the enemy's look here too, until their own records replace the
        // sprites.
        character.SetupVisual(!isAttacker);
        if (!isAttacker)
            return;

        _attacker = character;
        _centerer.SetTarget(character.RectTransform);
        _log.LogStartMessage(character.Name, ClanName);
        OnAttackerAppeared?.Invoke(character.Name);
    }

    private void ShowHit(CharacterHitReplayView hit)
    {
        if (!_timeStarted || FindCharacter(hit.InstanceId) is not { } target)
            return;

        var attacker = FindCharacter(hit.AttackerInstanceId);
        target.Hit(attacker);
        // A hit by somebody unknown still plays on the target, but gives no line.
        if (attacker is not null)
            _log.LogHit(attacker.Name, target.Name, hit.DamagePenetrated);
    }

    private void LogDeaths()
    {
        foreach (var character in _fallen)
            _log.LogDeath(character.LastHitCharacter?.Name ?? "", character.Name);
        _fallen.Clear();
    }

    private IEnumerator Play(ReplayPlayerDispatcher dispatcher, ReplayPlayerDispatcher ahead)
    {
        var (isReading, records, clock, last) = (true, 0, 0.0, _manager.TsNow.Now);
        while (isReading)
        {
            // With the clock's mark at 10 and a lead of 3, records after a mark of 12.9 are read,
            // and a mark of 13 stops the loop. Since nothing is read ahead before the first
            // reader's first mark, an assault record found up to there already supplies the clan
            // name for the start line.
            while (_timeStarted && _nextPredictionPlaytimeOffset < _playtimeOffset + _predictionTime)
            {
                _predictionPlaytimeOffset = _nextPredictionPlaytimeOffset;
                // At the end of the recording the second reader drops out, and the first one goes
                // on alone.
                if (!ahead.Read())
                    break;
                // The count is shared by both readers, so together they yield after every 2000
                // records.
                if (++records % RecordsPerFrame == 0)
                    yield return null;
            }

            // The time handler sets this again, which ends the loop right after the next mark. The
            // records behind that mark are read in the next round, once the clock has reached it.
            _timeUpdated = false;
            while (!_timeUpdated && (isReading = dispatcher.Read()))
            {
                if (++records % RecordsPerFrame == 0)
                    yield return null;
            }

            // The clock goes on between the steps, so short ones don't each cost a whole frame.
            _playtimeOffset = _timeViewOffset;
            while (isReading && clock < _playtimeOffset)
            {
                yield return null;
                // Speed applies to the time since the last reading, so a change takes effect from
                // frame to frame: 0.02 seconds at speed 4 add 0.08. Time spent on yields while
                // reading is included, as last is left alone there.
                clock += (_manager.TsNow.Now - last) * PlaySpeed;
                last = _manager.TsNow.Now;
            }
        }

        // Those who fell after the last time mark have no later one to log them.
        LogDeaths();
        if (_attacker is not null && _assaultReplayView is not null)
            _log.LogFinishMessage(_attacker.Name, ClanName);
        _centerer.SetTarget(null);
    }
}
