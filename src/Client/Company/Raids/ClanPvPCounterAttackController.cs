/*
 * Counts down from the moment of entering, starts the counterattack once and later ends the visit.
 * The alarm level, summed over the defended buildings, chooses the delay, and Check recomputes the
 * remaining time until it reaches zero. Listeners get OnTick during the countdown and
 * OnStateChanged at its end.
 */
using Murvel.Client.Places;
using Murvel.Model.Company;

namespace Murvel.Client.Company;

/// <summary>
/// After some time in an enemy's base all defenders leave their posts and go for the attacker; in the end the attacker is sent away.
/// </summary>
public sealed class ClanPvPCounterAttackController : RepeatingRule
{
    /// <summary>
    /// Chosen once on entering: buildings that are defended then and add to the alarm level. Others
    /// are never added later.
    /// </summary>
    private readonly List<ClanBuildingController> _buildings;
    private readonly double _startTs;
    private int _counterAttackLevel;

    public ClanPvPCounterAttackController(BattleController battle) : base(battle)
    {
        _startTs = World.TsNow.Now;
        _buildings = [.. ClanPvPController.GetDefendedBuildings(battle).Where(static building => GetCounterAttackLevel(building) != 0)];
        foreach (var building in _buildings)
            Listen(building, nameof(building.OnDefenceChanged), OnBuildingDefenceChanged);
        // The level comes first, because the delay depends on it.
        UpdateCounterAttackLevel();
        UpdateRemainingTime();
    }

    public event Action? OnTick;

    public event Action? OnStateChanged;

    public bool IsStarted { get; private set; }

    /// <summary>Seconds until it starts.</summary>
    public int RemainingTime { get; private set; }

    /// <summary>
    /// At least 1 for the outside, even without an alarm building; the raw field keeps the 0 that
    /// selects the other delay.
    /// </summary>
    public int CounterAttackLevel => Math.Max(1, _counterAttackLevel);

    private ClanPvPDescription Rules => World.References.ClanPvPDescription;

    protected override void Check()
    {
        if (!IsStarted)
        {
            UpdateRemainingTime();
            if (RemainingTime > 0)
                return;

            StartCounterAttack();
        }

        // Measured from entering, not from the start of the counterattack, and reached only once
        // that has started. The start above falls through to here, so both can happen in one pass.
        if (World.TsNow.Now >= _startTs + Rules.Assault.AttackSessionDuration && Battle.IsPlaying)
            Battle.ChangeLocation(Player.NavigationMap.Description.LoadGameSpawnRoute);
    }

    protected override void OnSecond()
    {
        if (!IsStarted)
            OnTick?.Invoke();
    }

    private static int GetCounterAttackLevel(ClanBuildingController building) =>
        building.IsDefended() && building.BuildingGlobalDefenceBonusDescription is CounterAttackBuildingGlobalDefenceBonusDescription bonus ? bonus.Level : 0;

    private void StartCounterAttack()
    {
        IsStarted = true;
        Player.Replay.AssaultRecorder?.WriteCounterAttackStart();
        OnStateChanged?.Invoke();
    }

    /// <summary>With a building that gives the alarm they come sooner.</summary>
    private void UpdateRemainingTime()
    {
        // Chosen anew each time, so losing the last alarm building shifts a running countdown.
        // With delays of 60 and 180, after 20 seconds the remaining time goes from 40 to 160. The
        // cast drops fractions, so 0.9 seconds already counts as 0.
        var delay = _counterAttackLevel > 0 ? Rules.CounterAttack.StartTime : Rules.CounterAttack.StartTimeWithoutDefence;
        RemainingTime = Math.Max(0, (int)(_startTs + delay - World.TsNow.Now));
    }

    private void OnBuildingDefenceChanged(ClanBuildingController building)
    {
        // Only a building that lost its defenders prompts a new sum, and once the counterattack
        // has started the level stays as it is.
        if (!IsStarted && !building.IsDefended())
            UpdateCounterAttackLevel();
    }

    private void UpdateCounterAttackLevel() => _counterAttackLevel = _buildings.Sum(GetCounterAttackLevel);
}
