namespace Murvel.Worlds.Story;

/// <content>Fights.</content>
public sealed partial class ModelStoryPlayer
{
    private const double FightStep = 0.1;

    /// <summary>Seconds at the nexus that restore the player.</summary>
    private const double RestTime = 45;

    protected override bool Fight(CharacterModel enemy, float until)
    {
        WalkTo(enemy.Position);
        var pet = until > 0 ? null : SummonCompanion();
        pet?.SetPosition(enemy.Position + Vector3.UnitX);
        Test.Stage(enemy);
        Hero.States.AttackPressed.Activate();
        for (int step = 0; !enemy.IsDead && enemy.Stats.Health.Percent > until - 1e-6; step++)
        {
            if (step > 3000 || (Health < 0.5f && !DrinkTonic() && Health < 0.3f))
                break;
            Test.KeepAttacking(Hero, enemy);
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
            World.WorldEventBus.SendKill(enemy, enemy.LastHit.WeaponDescription, Hero.AvatarId);
        return Hero.IsDead ? throw Stuck($"{enemy.AvatarId} of level {enemy.Level} has killed the player")
            : enemy.IsDead || enemy.Stats.Health.Percent <= until;
    }

    protected override void LeaveAlone(CharacterModel enemy) => enemy.Stats.Health.FullHeal(notify: false);

    protected override void Recover()
    {
        Hero.Stats.Health.FullHeal(notify: true);
        Spend(RestTime);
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

    protected override void FightInvasion()
    {
        foreach (var invader in Test.StartInvasionAttack())
        {
            while (!Fight(invader, until: 0))
                Rest();
            Player.Invasion.AttackerDied(invader);
        }

        Player.Invasion.TryEndAttack(onPlayerDead: false);
        Player.Invasion.EndInvasionResults();
    }

    /// <summary>One run of the arena's challenge, as its altar would send the waves.</summary>
    protected override int FightWaves(int waves)
    {
        var challenge = Player.CanyonChallengeModel;
        challenge.SetPresetId(CanyonChallengeModel.PresetIdFallback);
        for (challenge.Activate(Test.Clock.Now); WinWave() && challenge.WaveNumber < waves;)
            challenge.NextWave();
        int reached = challenge.WaveNumber;
        challenge.FinishChallenge();
        return reached;

        bool WinWave()
        {
            var mobs = from wave in challenge.GetCurrentWave()!.MobPack.MobWaves
                       from _ in Enumerable.Range(0, wave.Amount)
                       select Test.Spawn(wave.AvatarId, Hero.Position + 8 * Vector3.UnitZ, wave.GetMobLevel(challenge.WaveNumber), wave.MobRank);
            if (!mobs.All(mob => Fight(mob, until: 0)))
                return false;
            challenge.CompleteWave();
            return true;
        }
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
