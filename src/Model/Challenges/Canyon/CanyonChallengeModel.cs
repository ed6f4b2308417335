/*
 * Keeps the state of a player's run through the arena's waves and tells listeners of each change.
 * Activate clears the old run and starts wave 1; each wave then ends in CompleteWave or
 * CancelWave. After a cancelled wave NextWave does nothing until Retry lifts the cancellation, and
 * Retry doesn't start the wave itself. RollRewards marks the result as fixed, and FinishChallenge
 * clears the run. Progress lives in the shared data object, while the reservation of a wave and
 * the preset id live only in this model.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Challenges;

/// <summary>
/// The player's challenge in the arena. The altar spawns and reports the waves, the window starts waves and retries, and the ladder
/// scores it and gives the rewards.
/// </summary>
public sealed class CanyonChallengeModel(CanyonChallengeData data, World world) : Entity("canyon_challenge")
{
    public const string PresetIdFallback = "preset_common_1";

    private readonly CanyonChallengeDescription _description = world.References.CanyonChallengeDescription;
    /// <summary>
    /// Set by ReserveNextWave before the wave is active, and cleared by DeactivateWave and Reset.
    /// </summary>
    private bool _isWaveActiveReserved;
    private string? _presetId;

    public event Action? OnChallengeStart;
    public event Action? OnChallengeFinish;
    public event Action? OnRewardsCalculated;
    public event Action? OnWaveStart;
    public event Action? OnWaveComplete;
    public event Action? OnWaveCancel;
    public event Action? OnReset;

    /// <summary>From 1; a lost wave is taken back.</summary>
    public int WaveNumber => data.WaveNumber;

    /// <summary>Groups of the current wave that have come.</summary>
    public int MobWaveNumber => data.MobWaveNumber;

    public bool IsWaveActive => data.IsWaveActive;

    /// <summary>Also during the countdown to a wave.</summary>
    public bool IsWaveActiveOrReserved => IsWaveActive || _isWaveActiveReserved;

    /// <summary>The last wave was lost, and waits for a retry or the end.</summary>
    public bool IsCanceled => data.IsCanceled;

    public double StartTime => data.StartTs;
    public int RetryCount => data.RetryCount;
    public int AttemptsCount => data.AttemptsCount;
    public string LocationId => _description.Location;
    public bool IsPlayerAtLocation => world.GlobalMapMovement.GlobalMapLocationDescription.Id == LocationId;

    /// <summary>The player then arrives at the altar instead of the entrance.</summary>
    public bool ShouldSpawnInsideLocation => IsPlayerAtLocation && IsChallengeActive(world.Player.Vips.Global.IsActive);

    /// <summary>The ladder chooses the programme; it is not saved.</summary>
    public void SetPresetId(string presetId)
    {
        _presetId = presetId;
        GameLog.Info($"[CanyonChallengeModel]:Set Preset Id:{presetId}");
    }

    /// <summary>
    /// Without a preset from the ladder, the error is logged at each call and the fallback used, so
    /// that waves can still be found.
    /// </summary>
    public string GetPresetId()
    {
        if (!string.IsNullOrEmpty(_presetId))
            return _presetId;

        GameLog.Error($"Canyon Ladder PresetId not set, reset to default {PresetIdFallback}");
        return PresetIdFallback;
    }

    public CanyonChallengeWaveDescription? GetCurrentWave() => GetWave(WaveNumber);

    /// <summary>
    /// Numbers start at 1 and indexes at 0. Number 0, before the first wave, has no wave and gives
    /// null.
    /// </summary>
    public CanyonChallengeWaveDescription? GetWave(int waveNumber) => waveNumber < 1 ? null : GetWaveByIndex(waveNumber - 1);

    public CanyonChallengeWaveDescription? GetWaveByIndex(int waveIndex) => _description.GetWave(GetPresetId(), waveIndex);

    /// <summary>The waves that are won.</summary>
    public int GetPetWaveIndex() => Math.Max(0, IsWaveActive ? WaveNumber - 1 : WaveNumber);

    /// <summary>
    /// True once as many groups were counted as the wave's pack holds, and also when there is no
    /// current wave.
    /// </summary>
    public bool IsWaveSpawned() => GetCurrentWave() is not { } wave || MobWaveNumber >= wave.MobPack.MobWaves.Count;

    /// <summary>
    /// A cancelled challenge lives on only while a retry is left. Otherwise it is active during a
    /// wave, and between waves once the first has started.
    /// </summary>
    public bool IsChallengeActive(bool isVip) => IsWaveActive || (IsCanceled ? IsRetryAllowed(isVip) : WaveNumber > 0);

    public bool IsAfterWave() => !IsWaveActive && (WaveNumber >= 1 || IsCanceled);

    public bool IsRewardsCalculated() => data.ChallengeFinished;

    public bool IsRetryAllowed(bool isVip) => HasVipRetry(isVip) || RetryCount < _description.RetryCount;

    public bool IsRetryFree(bool isVip) => data.HasFreeRetry || HasVipRetry(isVip);

    /// <summary>
    /// Null means that nothing is to be paid. RetryCount counts paid retries only, so free and VIP
    /// retries don't raise the price.
    /// </summary>
    public ShopV2WalletAmountDescription? GetRetryPrice(bool isVip) => IsRetryFree(isVip) ? null : _description.GetRetryPrice(RetryCount);

    /// <summary>
    /// The order matters: a fixed result comes before the question of retries, so a finished
    /// challenge shows the finish hint even when a retry would be allowed.
    /// </summary>
    public string GetHint(bool isVip) =>
        !IsAfterWave() ? _description.ActivateHint
        : IsRewardsCalculated() ? _description.FinishHint
        : !IsCanceled ? _description.NextWaveHint
        : IsRetryAllowed(isVip) ? _description.RestartHint
        : _description.FinishHint;

    public void Activate(double tsNow)
    {
        // Also lifts a cancellation, without which NextWave would return at once.
        Reset();
        data.StartTs = tsNow;
        OnChallengeStart?.Invoke();
        NextWave();
        // Reset leaves this count alone, so it runs on across challenges. Listeners to the two
        // start events still see the old count.
        data.AttemptsCount++;
    }

    public void Reset()
    {
        data.RetryCount = data.VipRetryCount = data.WaveNumber = 0;
        _isWaveActiveReserved = data.IsWaveActive = data.IsCanceled = data.HasFreeRetry = data.ChallengeFinished = false;
        OnReset?.Invoke();
    }

    public void ReserveNextWave() => _isWaveActiveReserved = true;

    public void NextWave()
    {
        if (IsCanceled)
            return;

        // The state is complete before OnWaveStart, so listeners see the new number and no groups
        // spawned yet.
        _isWaveActiveReserved = data.IsWaveActive = true;
        data.WaveNumber++;
        ResetSpawnedMobs();
        OnWaveStart?.Invoke();
    }

    public void IncrementMobWaveNumber() => data.MobWaveNumber++;

    public void ResetSpawnedMobs() => data.MobWaveNumber = 0;

    public void CompleteWave()
    {
        // Listeners find the wave already inactive. WaveNumber stays at the won wave, as only
        // NextWave raises it.
        DeactivateWave();
        OnWaveComplete?.Invoke();
        world.WorldEventBus.SendCanyonChallengeWaveComplete(WaveNumber);
    }

    public void DeactivateWave()
    {
        _isWaveActiveReserved = data.IsWaveActive = false;
        var character = world.Player.Character;
        // Won and lost waves alike end the passing effects on the character, on the pet if one is
        // out, and on taming.
        character.StatusEffects.ClearNonPersistentStatusEffects();
        world.Player.Pets.Pets.PetCharacter?.StatusEffects.ClearNonPersistentStatusEffects();
        character.Taming.ClearNonPersistentStatusEffects();
    }

    /// <summary>A retry plays the lost wave again.</summary>
    public void CancelWave()
    {
        if (IsCanceled)
            return;

        // Has to come before DeactivateWave, since GetPetWaveIndex takes one off only while the
        // wave is active. A loss in wave 5 stores 4, and after a retry NextWave makes it 5 again.
        data.WaveNumber = GetPetWaveIndex();
        data.IsCanceled = true;
        DeactivateWave();
        OnWaveCancel?.Invoke();
    }

    /// <summary>For a wave during which the game was closed.</summary>
    public void CancelWaveWithFreeRetry()
    {
        CancelWave();
        data.HasFreeRetry = true;
    }

    public void Retry(bool isVip)
    {
        data.IsCanceled = false;
        // The free retry is used up first; it touches neither counter and doesn't heal.
        if (data.HasFreeRetry)
        {
            data.HasFreeRetry = false;
            return;
        }

        // The VIP retry, one for each challenge, goes before the paid ones.
        if (HasVipRetry(isVip))
            data.VipRetryCount = 1;
        else
            data.RetryCount++;
        FullHeal();
    }

    public void FullHeal() => world.Player.Character.Stats.Health.FullHeal(true);

    /// <summary>Ends the challenge of a player who leaves.</summary>
    public void DepleteRetries()
    {
        CancelWave();
        AwardRewards();
        // With both counters used up, IsRetryAllowed is false with or without VIP, and the
        // cancelled challenge no longer counts as active.
        data.RetryCount = _description.RetryCount;
        data.VipRetryCount = 1;
    }

    /// <summary>Fixes the result.</summary>
    public void RollRewards()
    {
        // Without a current wave nothing is fixed: a loss in wave 1 brings the number back to 0,
        // so the challenge isn't marked as finished and no event is sent.
        if (GetCurrentWave() is null)
            return;
        data.ChallengeFinished = true;
        OnRewardsCalculated?.Invoke();
    }

    public void AwardRewards()
    {
        // Keeps OnRewardsCalculated from being raised again for a result that is already fixed.
        if (!IsRewardsCalculated())
            RollRewards();
    }

    public void FinishChallenge()
    {
        // Listeners to OnChallengeFinish find the run already cleared, with WaveNumber at 0.
        Reset();
        OnChallengeFinish?.Invoke();
    }

    public void CheatSetWaveNumber(int waveNumber) => data.WaveNumber = waveNumber;

    private bool HasVipRetry(bool isVip) => isVip && data.VipRetryCount == 0;
}
