/*
 * Carries an arrow's hit to the character it reaches, and with the right modifier spreads a burst
 * around that character. FlightLocationAction flies the arrow, sticks it and then calls Land,
 * which hands the hit back to the bow's attack through LandArrow. Burst comes after that and deals
 * its own damage.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>An arrow, which deals its bow's hit when it arrives.</summary>
public sealed class ArrowLocationAction(Flight flight, BowAttackAction shot, bool startedFromCanyonChallenge, BattleController battle)
    : FlightLocationAction(flight, shot.Character, shot.Weapon, battle)
{
    protected override void Land(CharacterModel target)
    {
        // The wave that it was shot in may be over.
        if (target.IsDead || (startedFromCanyonChallenge && Battle.Manager.Player is not { CanyonChallengeModel.IsWaveActive: true }))
            return;
        shot.LandArrow(target);
        if (shot.Character.SpiritCaveModifiers?.ArrowBurst is { } burst)
            Burst(burst, target.Position);
    }

    private void Burst(TntArcherSpiritCaveAbilityDescription burst, Vector3 center)
    {
        if (burst.DamageFx is { } effect)
            FxSpawner.Spawn(new FxSpawnArgs { PrefabPath = effect.Prefab, Position = center });
        var hit = new HitParams { Damage = burst.GetDamage(Battle.Manager.World!), Attacker = shot.Character, SourcePosition = center };
        // The list is made before the first hit, so a death during the loop doesn't change who was
        // picked. The struck target isn't left out: if it survives the arrow and is still hostile,
        // the burst hits it as well.
        foreach (var other in Battle.Location.Characters.GetValues().Where(IsInReach).ToList())
        {
            other.Hit(hit);
            other.ProcessKillBehaviour(shot.Character);
        }

        bool IsInReach(CharacterModel other) => !other.IsDead && other.Position.IsInRange(center, burst.Radius)
            && shot.Character.GetRelationTo(other).Attitude == Attitude.Aggressive;
    }
}
