/*
 * Moves the raid from one phase to the next and checks whether each move is allowed. A Try method
 * quietly does nothing when its Can check fails, so callers may repeat it freely. The path runs
 * from AddFury through TryStartPreparation, TryStartAttack and TryEndAttack to
 * TryEndInvasionResults. Apart from the countdown, the phase lives in flags of the saved data. The
 * statistics model works on the Statistics part of that same data, and the steal model reports its
 * thefts there.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Places;

/// <summary>
/// The raid on the player's home. Kills and catches raise the fury; at its maximum a countdown starts as soon as the player is at
/// home; then the attack runs until the attackers are gone or the player dies; then its results are shown. The scene drives it.
/// </summary>
public sealed partial class InvasionModel
{
    private readonly InvasionData _data;
    private readonly World _world;

    public InvasionModel(InvasionData data, World world)
    {
        _data = data;
        _world = world;
        Description = world.References.InvasionDescription;
        StatisticsModel = new InvasionStatisticsModel(world, data.Statistics);
        StealModel = new InvasionStealModel(world, StatisticsModel);
    }

    public event Action? OnFuryChanged;

    public event Action? OnStateChanged;

    public event Action? OnAttackEnded;

    public InvasionDescription Description { get; }

    public InvasionStatisticsModel StatisticsModel { get; }

    public InvasionStealModel StealModel { get; }

    /// <summary>0 without a countdown. It isn't saved: after a restart the preparation begins again.</summary>
    public double PreparationEndTs { get; private set; }

    public double CurrentFury => _data.CurrentFury;

    /// <summary>Stays set until the results are closed.</summary>
    public bool IsReadyForPreparation => _data.IsReadyForPreparation;

    /// <summary>
    /// Derived from the end time, so setting that to 0 is what ends the countdown.
    /// </summary>
    public bool IsPreparation => PreparationEndTs > 0;

    public bool IsUnderAttack => _data.IsUnderAttack;

    public bool IsInvasionResults => _data.IsInvasionResults;

    public int Difficulty => _data.Difficulty;

    public int AttemptsCount => _data.AttemptsCount;

    /// <summary>Attacks lost in a row; each makes the next one a step easier.</summary>
    public int NextDifficultyOffset => _data.NextDifficultyOffset;

    public bool IsHome => _world.GlobalMapMovement.IsNearHomeLocation;

    public bool IsFeatureEnabled => Description.IsFeatureEnabled && !_world.Tutorial.CheckTutorialInvasionDisabled();

    public bool IsUnlocked => Description.UnlockRequirement?.Check(_world.Player, _world) ?? true;

    private bool IsAvailable => IsFeatureEnabled && IsUnlocked;

    private bool IsAvailableHere => IsHome && IsAvailable;

    /// <summary>
    /// The tutorial value holds until the first attack starts; after that AttemptsCount is above 0
    /// and the player's level decides.
    /// </summary>
    public double GetMaxFury() => AttemptsCount == 0 ? Description.TutorialMaxFury : Description.GetMaxFury(_world.Player.BattlepassLevel);

    public double GetCursedNexusFuryDecreaseAmount() => Description.GetCursedNexusFuryDecreaseAmount(_world.Player.BattlepassLevel);

    /// <summary>
    /// Negative fury, which the clamp in AddFury stops at 0. It doesn't take back a readiness
    /// already reached.
    /// </summary>
    public void CursedNexusDestroyed() => AddFury(-GetCursedNexusFuryDecreaseAmount());

    /// <summary>
    /// Adding the whole maximum reaches it from any current fury, because AddFury clamps the sum.
    /// </summary>
    public void TutorialSetMaxFury() => AddFury(GetMaxFury());

    public void AddFury(double fury)
    {
        if (fury == 0 || !IsAvailable)
            return;

        // With a maximum of 100, 90 plus 30 gives 100, and 20 minus 50 gives 0.
        _data.CurrentFury = Math.Clamp(CurrentFury + fury, 0, GetMaxFury());
        // Readiness must be settled before the handlers run and before TryStartPreparation, which
        // depends on it.
        ValidatePreparationData();
        OnFuryChanged?.Invoke();
        TryStartPreparation();
    }

    /// <summary>
    /// The flag is only ever raised here: if fury reaches 100 of 100 and then drops to 60, the raid
    /// still comes.
    /// </summary>
    public void ValidatePreparationData() => _data.IsReadyForPreparation |= CurrentFury >= GetMaxFury();

    /// <summary>
    /// Readiness stays set through countdown, attack and results, so all three are ruled out to
    /// keep a second countdown from starting.
    /// </summary>
    public bool CanStartPreparation() => IsReadyForPreparation && !IsPreparation && !IsUnderAttack && !IsInvasionResults && IsAvailableHere;

    /// <summary>
    /// Skipping waives the wait alone: a countdown must still be running and the player must be at
    /// home.
    /// </summary>
    public bool CanStartAttack(bool skipTimer) =>
        IsPreparation && (skipTimer || _world.TsNow.Now >= PreparationEndTs) && !IsUnderAttack && !IsInvasionResults && IsAvailableHere;

    public bool CanEndAttack() => IsUnderAttack && !IsInvasionResults && IsAvailableHere;

    /// <summary>
    /// Unlike the earlier phases, the results can be closed away from home.
    /// </summary>
    public bool CanEndInvasionResults() => IsInvasionResults && IsAvailable;

    /// <summary>Whether the invasion holds the player at home: until it is over, and through the results of a victory.</summary>
    public bool CheckProcessing() =>
        IsHome && (IsInvasionResults ? StatisticsModel.GetEscapedAttackersCount() == 0 : IsPreparation || IsUnderAttack);

    public void TryStartPreparation()
    {
        if (!CanStartPreparation())
            return;

        GameLog.Info("Invasion preparation started");
        // Chosen once per countdown and saved, so a level gained while waiting doesn't change the
        // band.
        _data.Difficulty = SelectDifficulty().Difficulty;
        PreparationEndTs = _world.TsNow.Now + Description.PreparationDuration;
        OnStateChanged?.Invoke();
    }

    public void TryStartAttackByTime() => TryStartAttack(skipTimer: false);

    public void TrySkipPreparationAndStartAttack() => TryStartAttack(skipTimer: true);

    public void TryEndAttack(bool onPlayerDead)
    {
        if (!CanEndAttack())
            return;

        GameLog.Info($"Invasion under attack ended player dead: {onPlayerDead}");
        if (onPlayerDead)
        {
            StatisticsModel.SetPlayerDied();
            // Has to come before the report below, which includes the additional stacks registered
            // here.
            StealModel.StealAdditionalStacks();
            IncrementNextDifficultyOffset();
        }
        else
        {
            ResetNextDifficultyOffset();
        }

        var stolen = StatisticsModel.RegisteredAttackers.Values.SelectMany(attacker => attacker.StolenStacks);
        foreach (var stack in stolen.Concat(StatisticsModel.AdditionalStolenStacks))
            _world.Providers.Analytics.SendResourceSpend(stack.StackId ?? "", "invasion", stack.Amount, "invasion", "", "");

        // IsReadyForPreparation stays set, so until the results are closed it is IsInvasionResults
        // that blocks a new countdown.
        _data.CurrentFury = 0;
        _data.IsUnderAttack = false;
        _data.IsInvasionResults = true;
        OnAttackEnded?.Invoke();
        OnStateChanged?.Invoke();
    }

    public void TryEndInvasionResults()
    {
        if (CanEndInvasionResults())
            EndInvasionResults();
    }

    /// <summary>Goes back to gathering fury, from any phase.</summary>
    public void EndInvasionResults()
    {
        GameLog.Info("Invasion Results cleared");
        StatisticsModel.Clear();
        PreparationEndTs = 0;
        _data.IsReadyForPreparation = _data.IsUnderAttack = _data.IsInvasionResults = false;
        // Fury gained while the results were open is dropped as well.
        _data.CurrentFury = 0;
        OnStateChanged?.Invoke();
    }

    public InvasionDifficultyDescription GetCurrentDifficulty() => FindDifficulty(Difficulty);

    public void IncrementNextDifficultyOffset() => _data.NextDifficultyOffset++;

    public void ResetNextDifficultyOffset() => _data.NextDifficultyOffset = 0;

    private void TryStartAttack(bool skipTimer)
    {
        if (!CanStartAttack(skipTimer))
            return;

        GameLog.Info("Invasion under attack started");
        PreparationEndTs = 0;
        _data.IsUnderAttack = true;
        // Counted at the start, so the tutorial fury and band are used up even if this attack is
        // lost.
        _data.AttemptsCount++;
        _world.Providers.Analytics.SendInvasionStart(new AnalyticsMurvelAttackContext().UpdateInvasionFields(this));
        OnStateChanged?.Invoke();
    }

    private InvasionDifficultyDescription SelectDifficulty()
    {
        if (AttemptsCount == 0)
            return Description.TutorialDifficulty;

        var level = _world.Player.BattlepassLevel;
        // Both level bounds are inclusive, and of overlapping bands the first one wins.
        var matched = Description.Difficulties.Values.FirstOrDefault(
            one => one != Description.TutorialDifficulty && one.MinBpLevel <= level && level <= one.MaxBpLevel);
        if (matched is null)
        {
            GameLog.Error($"No difficulty found for battlepass level {level}");
            return Description.DefaultDifficulty;
        }

        // With a matched difficulty of 5, an offset of 2 and a default of 1, band 3 is chosen; an
        // offset of 7 stops at 1.
        return NextDifficultyOffset < 1
            ? matched
            : FindDifficulty(Math.Max(Description.DefaultDifficulty.Difficulty, matched.Difficulty - NextDifficultyOffset));
    }

    /// <summary>
    /// A number that has no band, such as a gap reached through the offset, is logged and answered
    /// with the default band.
    /// </summary>
    private InvasionDifficultyDescription FindDifficulty(int number)
    {
        if (Description.Difficulties.TryGetValue(number, out var difficulty))
            return difficulty;

        GameLog.Error($"No difficulty found for id {number}");
        return Description.DefaultDifficulty;
    }
}
