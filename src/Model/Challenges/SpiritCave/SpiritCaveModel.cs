using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Challenges;

/// <summary>
/// The player's run through the spirit cave. The scene spawns the waves and reports them. A running room is not saved: after a
/// restart the run goes on at that room's altar.
/// </summary>
public sealed partial class SpiritCaveModel
{
    private const string DovecoteMessageId = "sprit_cave";

    private readonly SpiritCaveData _data;
    private readonly SpiritCaveDescription _description;
    private readonly DovecoteModel _dovecote;
    private readonly World _world;
    private int _cheatDivision = -1;

    public SpiritCaveModel(SpiritCaveData data, DovecoteModel dovecote, World world)
    {
        _data = data;
        _dovecote = dovecote;
        _world = world;
        _description = world.References.SpiritCave;
        Abilities = new SpiritCaveAbilitiesModel(data, world);
        if (!IsActive)
            Abilities.Reset();
    }

    public event Action? OnStart;
    public event Action? OnFinish;
    public event Action? OnCancel;

    /// <summary>Outside a run none is learned.</summary>
    public SpiritCaveAbilitiesModel Abilities { get; }

    public int RoomIndex => _data.RoomIndex;
    public int LevelIndex => _data.LevelIndex;
    public bool IsActive => _data.IsActive;
    public bool IsCanceled => _data.IsCanceled;
    public bool IsComplete => _data.IsComplete;
    public int Difficulty => _data.Difficulty;

    /// <summary>The player's division of the ladder when the run started.</summary>
    public int Division => _data.Division;

    public int AttemptsCount => _data.AttemptsCount;

    public bool IsAllowedOnLocation(LocationDescription location) => _description.IsAllowedOnLocation(location.Id);

    public float GetDifficultyLevelMod() => _description.GetDifficultyLevelMod(Difficulty);

    public int GetReferenceDamage() => Math.Max(1, (int)_description.ReferenceDamage.Get(Division));

    public string SpiritCaveLadderViewId => _world.References.LadderSystem.SpiritCaveLadderViewId;

    public int GetCurrentDivisionFromLadder() =>
        _cheatDivision > 0 ? _cheatDivision : _world.Ladders.GetLadderModelByViewId(SpiritCaveLadderViewId)?.Division ?? 1;

    /// <summary>Seconds until a new run may start.</summary>
    public int GetCooldown() => IsActive ? 0 : (int)Math.Max(0, (float)(_data.StartTs + _description.Cooldown - _world.TsNow.Now));

    /// <summary>Whether the player can pay for not waiting.</summary>
    public bool CheckResetCooldown(Player player, out TimePriceCalculator.State timePrice) =>
        _description.ResetCooldownHourPrice.CheckTime((ulong)GetCooldown(), player, out timePrice);

    public void ResetCooldown() => _data.StartTs = _world.TsNow.Now - _description.Cooldown;

    public void Activate()
    {
        Reset();
        _data.IsActive = true;
        _data.Division = GetCurrentDivisionFromLadder();
        _data.StartTs = _world.TsNow.Now;
        _data.AttemptsCount++;
        _dovecote.ScheduleMessage(DovecoteMessageId, _data.StartTs + _description.Cooldown, false);
        OnStart?.Invoke();
    }

    public void Reset()
    {
        _data.RoomIndex = _data.LevelIndex = 0;
        IsRoomActive = _data.IsActive = _data.IsCanceled = _data.IsComplete = false;
        _firstOptionalWaveIndex = -1;
        Abilities.Reset();
    }

    /// <summary>Anywhere but in the cave and its hub a run ends without a word.</summary>
    public void UpdateOnEnterLocation(LocationDescription location)
    {
        if (IsAllowedOnLocation(location))
            return;

        Reset();
        if (_world.Ladders.LadderSpiritCaveChallenge is { IsChallengeStarted: true } run)
            run.FinishChallenge();
    }

    public void IncrementLevel() => _data.LevelIndex = Math.Clamp(LevelIndex + 1, 0, _description.GetMaxLevelIndex(Division));

    public void Complete()
    {
        _data.IsComplete = true;
        _data.IsActive = false;
        Abilities.Reset();
        OnFinish?.Invoke();
    }

    /// <summary>The ability to revive, while it is unused, saves the run.</summary>
    public void HandleDeathDuringChallenge()
    {
        if (!Abilities.Modifiers.IsReviveAvailable())
            CancelRoom();
    }

    /// <summary>The player has fallen or left. In the optional tail of the last room that still wins the run.</summary>
    public void CancelRoom()
    {
        if (!IsActive)
            return;

        if (IsCurrentWaveOptional())
        {
            CompleteRoom();
            return;
        }

        Cancel();
        OnCancel?.Invoke();
    }

    public void Cancel()
    {
        IsRoomActive = _data.IsActive = false;
        _data.IsCanceled = true;
        Abilities.Reset();
        _world.Player.DemandingSave.SetLogicSave();
    }

    public void CheatSetDifficulty(int difficulty) => _data.Difficulty = difficulty;

    public void CheatSetDivision(int division) => _data.Division = _cheatDivision = division;
}
