/*
 * Runs a routine while the ability is learned that waits out the period and then strikes random
 * targets in a series. TryStrike gathers the targets anew for every strike, so one that has died
 * or moved out of range in the meantime isn't picked.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Platform.Routines;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>Lightning strikes enemies near the player, in a series every few seconds.</summary>
[TypeKey<SpiritCaveAbility>("thunder")]
public sealed class ThunderSpiritCaveAbility(BattleController battle, ThunderSpiritCaveAbilityModel model)
    : SpiritCaveAbility(battle, model)
{
    private Routine? _routine;

    public override void UpdateState()
    {
        if (!model.IsLearned)
            _routine?.Stop();
        else if (_routine is not { IsDone: false })
            _routine = Battle.Run(Thunder());
    }

    public override void Dispose()
    {
        _routine?.Stop();
        base.Dispose();
    }

    private IEnumerator Thunder()
    {
        for (var delay = model.Period; ;)
        {
            yield return Wait.Seconds(delay);
            delay = model.Period;
            // The pauses within a series are taken off the next wait, so that series begin one
            // period apart. With a period of 5, three strikes and pauses of 0.5, two pauses pass
            // and the next wait is 4. A strike that finds no target ends the series early.
            for (var strikes = 1; TryStrike() && strikes < model.StrikesCount; strikes++)
            {
                yield return Wait.Seconds(model.AdditionalHitsDelay);
                delay -= model.AdditionalHitsDelay;
            }
        }
    }

    private bool TryStrike()
    {
        var targets = Battle.Location.Characters.GetValues().Where(IsTarget).ToList();
        if (targets.Count == 0)
            return false;

        var hit = new HitParams { Damage = model.Description.GetDamage(World) };
        Strike(targets[Battle.Stage.Random.Range(0, targets.Count)], hit, model.EffectPrefab, model.SfxView);
        return true;
    }

    /// <summary>The design data gives the square of the range.</summary>
    private bool IsTarget(CharacterModel other) =>
        !other.IsDead && Battle.CheckCharacterIsActiveInBattle(other) && PlayerModel.GetRelationTo(other).Attitude == Attitude.Aggressive
        && Vector3.DistanceSquared(other.Position, PlayerModel.Position) <= model.Range;
}
