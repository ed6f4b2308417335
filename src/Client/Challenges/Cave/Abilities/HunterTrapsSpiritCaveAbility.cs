/*
 * Runs one routine that drops traps at the player's feet while the ability is learned and ticks
 * those that lie until they are gone. The trap list belongs to the object, not to the routine, so
 * traps survive a restart by UpdateState.
 */
using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Platform.Routines;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>The player drops a trap every few seconds.</summary>
[TypeKey<SpiritCaveAbility>("hunter_traps")]
public sealed class HunterTrapsSpiritCaveAbility(BattleController battle, HunterTrapsSpiritCaveAbilityModel model)
    : SpiritCaveAbility(battle, model)
{
    /// <summary>Seconds.</summary>
    private const float Step = 0.1f;

    private readonly List<TrapController> _traps = [];

    private Routine? _routine;

    public override void UpdateState()
    {
        // The old routine has to stop first, or two would tick the same traps.
        _routine?.Stop();
        _routine = Battle.Run(LayTraps());
    }

    public override void Dispose()
    {
        _routine?.Stop();
        _traps.ForEach(static trap => trap.Dispose());
        _traps.Clear();
        base.Dispose();
    }

    /// <summary>Those that lie run their course when the ability is lost.</summary>
    private IEnumerator LayTraps()
    {
        // Starting from 0, the first trap falls at once, also after a new level restarts the
        // routine. Once the ability is lost, the loop goes on until the last trap has gone.
        for (var nextTime = 0.0; model.IsLearned || _traps.Count > 0;)
        {
            if (model.IsLearned && Battle.Stage.Time.Now >= nextTime)
            {
                nextTime = Battle.Stage.Time.Now + model.Description.SpawnTime;
                SpawnTrap(model.Description);
            }

            _traps.RemoveAll(TickUntilGone);
            yield return Wait.Seconds(Step);
        }
    }

    private void SpawnTrap(HunterTrapsSpiritCaveAbilityDescription description)
    {
        var ground = Battle.LocationController.LocationContainer.LocationTransform.Owner;
        if (Manager.CacheManager.TakeByPath<TrapController>(description.TrapPrefab, ground) is not { } trap)
            return;

        trap.Transform.Position = PlayerModel.Position;
        trap.Init(Battle, PlayerModel, description.ZoneTrigger.Id, description.LifeTime);
        _traps.Add(trap);
    }

    /// <summary>
    /// A predicate with a side effect: RemoveAll ticks each trap through it, and a trap that has
    /// finished disappearing is disposed as it leaves the list.
    /// </summary>
    private static bool TickUntilGone(TrapController trap)
    {
        trap.Tick();
        if (trap.State != TrapState.DisappearanceCompleted)
            return false;

        trap.Dispose();
        return true;
    }
}
