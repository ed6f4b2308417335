using System.Numerics;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Extensions;

namespace Murvel.Worlds.Story;

/// <content>Fights.</content>
public sealed partial class ModelStoryPlayer
{
    private const double FightStep = 0.1;

    /// <summary>From one marked blow of an enemy to the next.</summary>
    private const int MarkSteps = 80;

    /// <summary>Health that the nexus has given, short of a whole point.</summary>
    private double _healing;

    protected override bool Fight(CharacterModel enemy, float until)
    {
        WalkTo(enemy.Position, enemy);
        return TradeBlows(enemy, until);
    }

    protected override void LeaveAlone(CharacterModel enemy) => enemy.Stats.Health.FullHeal(notify: false);

    protected override void Recover()
    {
        // The nexus has to grow before it heals.
        while (Health < 0.95f && World.NexusTree.HealPersist is not null)
            Spend(1);
        while (Health < 0.7f && Obtain(Berry, 3) == Move.Ready)
            Consume(Berry);
    }

    protected override CatchResult Throw(CharacterModel wild)
    {
        var (catches, outcome) = (Player.Pets.CatchSystem, CatchResult.Undefined);
        Hero.States.AttackPressed.Activate();
        var action = Hero.ThrowCatchBallTargetAction(wild)!;
        action.OnArrowLaunched += thrown =>
            catches.TryCatch(action.CreateCatchContext(wild, catches.GetCatchingTries(wild)), (result, _) => outcome = result, out _);
        Spend(0.5, FightStep);
        Hero.States.AttackPressed.Deactivate();
        Spend(5, 0.25);
        return outcome;
    }

    /// <summary>The raid that a quest waits for, which its behaviour tree calls.</summary>
    protected override void FightInvasion()
    {
        Player.Invasion.TutorialSetMaxFury();
        DefendHome();
    }

    /// <summary>One run of the arena's challenge, as its altar would send the waves.</summary>
    protected override int FightWaves(int waves)
    {
        var challenge = Player.CanyonChallengeModel;
        challenge.SetPresetId(CanyonChallengeModel.PresetIdFallback);
        try
        {
            for (challenge.Activate(Test.Clock.Now); WinWave() && challenge.WaveNumber < waves;)
                challenge.NextWave();
        }
        catch (OperationCanceledException)
        {
            // A run goes on after a restart, and the ring would stay shut.
            Player.CanyonChallengeModel.FinishChallenge();
            throw;
        }

        int reached = challenge.WaveNumber;
        challenge.FinishChallenge();
        return reached;

        bool WinWave()
        {
            var mobs = from wave in challenge.GetCurrentWave()!.MobPack.MobWaves
                       from _ in Enumerable.Range(0, wave.Amount)
                       let level = wave.GetMobLevel(challenge.WaveNumber)
                       select Test.Spawn(wave.AvatarId, Hero.Position + 8 * Vector3.UnitZ, level, wave.MobRank);
            if (!mobs.All(mob => Fight(mob, until: 0)))
                return false;
            challenge.CompleteWave();
            return true;
        }
    }

    private void DefendHome()
    {
        if (Player.Invasion.IsPreparation)
            Test.StartInvasionAttack();
        foreach (var invader in Location.Characters.GetValues().Where(one => one is { InvasionAttacker: true, IsDead: false }).ToList())
        {
            while (!Fight(invader, until: 0))
                Regroup();
            Player.Invasion.AttackerDied(invader);
        }

        Player.Invasion.TryEndAttack(onPlayerDead: false);
        Player.Invasion.EndInvasionResults();
        Did("has seen a raid off");
    }

    /// <summary>Sees to weapon and tonics with what there is at home.</summary>
    private void Regroup()
    {
        Rest();
        try
        {
            while (GetFit(forBoss: true) == Move.Acted)
                continue;
        }
        catch (OperationCanceledException)
        {
            // The rest lies further off.
        }
    }

    /// <summary>Whatever is hostile and sees the player attacks. The player runs on from a boss, and when too weak.</summary>
    private void FendOffAttackers(CharacterModel? prey)
    {
        var attackers = Wild().Where(one => one != prey && one is { AvatarRole: null, InvasionAttacker: false }
            && !one.AvatarId.Contains("_boss_") && one.GetRelationTo(Hero).Attitude == Attitude.Aggressive
            && one.Position.IsInRangeXZ(Hero.Position, one.Stats.ViewRange.Amount));
        foreach (var attacker in attackers.ToList())
        {
            var here = Hero.Position;
            Hero.SetPosition(attacker.Position + Vector3.UnitZ);
            if (Health > 0.4f && TradeBlows(attacker, until: 0))
                Did($"fends off {attacker.AvatarId} of level {attacker.Level}", 0);
            Hero.SetPosition(here);
        }
    }

    private bool TradeBlows(CharacterModel enemy, float until)
    {
        // Keepers mark the ground before each blow, and the player steps off it half of the time.
        var isKeeper = enemy.AvatarId.Contains("_boss_");
        var pet = until > 0 ? null : SummonCompanion();
        pet?.SetPosition(enemy.Position + Vector3.UnitX);
        Test.Stage(enemy);
        Hero.States.AttackPressed.Activate();
        for (int step = 0; !enemy.IsDead && enemy.Stats.Health.Percent > until - 1e-6; step++)
        {
            if (step > 3000 || (Health < 0.5f && !DrinkTonic() && Health < 0.3f))
                break;
            // Only a scene plays the marked blows. Whoever answers them finds the enemy out of breath after each.
            if (step % MarkSteps == MarkSteps / 3)
                enemy.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
                {
                    TypeDescription = References.StatusEffectTypes["reduce_defence"], Duration = 2, Modifier = 0.9f,
                });
            Test.KeepAttacking(Hero, enemy);
            if (!isKeeper || step / MarkSteps % 2 == 0)
                Test.KeepAttacking(enemy, Hero);
            if (pet is not null)
                Test.KeepAttacking(pet, enemy);
            Spend(FightStep);
        }

        Hero.States.AttackPressed.Deactivate();
        foreach (var fighter in Test.Characters)
            fighter.Actions.Clear();
        Hero.StatusEffects.ClearNonPersistentStatusEffects();
        Test.ClearStage();
        if (enemy.IsDead)
        {
            Tally.Fights++;
            World.WorldEventBus.SendKill(enemy, enemy.LastHit.WeaponDescription, Hero.AvatarId);
        }

        return Hero.IsDead ? throw Stuck($"{enemy.AvatarId} of level {enemy.Level} has killed the player")
            : enemy.IsDead || enemy.Stats.Health.Percent <= until;
    }

    private void LetNexusHeal(double dt)
    {
        if (World.NexusTree.HealPersist is not { Period: > 0 } heal || (_healing += heal.Value * dt / heal.Period) < 1)
            return;

        Hero.HealInstant((int)_healing);
        _healing %= 1;
    }

    private CharacterModel? SummonCompanion()
    {
        if (Companion is { InPocket: true, IsSpawnedPet: false } pet)
        {
            Test.Pets.SetCurrentPet(pet);
            Test.Pets.TrySpawnCurrentPet(true);
        }

        return Test.Pets.PetCharacter is { } character ? Test.Stage(character) : null;
    }
}
