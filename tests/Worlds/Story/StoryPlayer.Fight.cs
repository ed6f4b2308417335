namespace Murvel.Worlds.Story;

/// <content>Fighting and catching.</content>
public sealed partial class StoryPlayer
{
    private const double FightStep = 0.1;
    private const int Tonics = 10;

    /// <summary>Seconds at the nexus that restore the player.</summary>
    private const double RestTime = 45;

    /// <summary>The places by the level of the strongest murvels in them.</summary>
    private static readonly (string Place, int Level)[] Grounds =
    [
        ("home", 3), ("field", 10), ("forest", 25), ("lake", 30), ("foothill", 45), ("plateau", 55), ("canyon", 63), ("coastline", 69),
        ("isle", 74), ("island", 80),
    ];

    private float Health => Hero.Stats.Health.Percent;

    /// <summary>The first place that has murvels of that level, or the last one that can be reached.</summary>
    private string HuntingGround(int level)
    {
        var open = Grounds.Where(ground => FindWay(ground.Place) is not null).ToList();
        return open.FirstOrDefault(ground => ground.Level >= level, open[^1]).Place;
    }

    private Move Train() => Hunt(null, [HuntingGround(Player.Level)]);

    private Move HuntFor(string item) => Hunt(null, [item.EndsWith("meat_2") ? HuntingGround(Math.Min(Player.Level, 25)) : HuntingGround(10)], item);

    private IEnumerable<CharacterModel> Wild() => Test.Location.Characters.GetValues()
        .Where(character => CreatureFilter.IsWild(character, World) && !character.Immortal.IsImmortal && !character.AvatarId.Contains("_npc_"));

    /// <param name="kinds">Null for any but a boss.</param>
    private Move Hunt(List<string>? kinds, List<string> places, string keep = "")
    {
        if (places is ["home"] && kinds?.Exists(kind => kind.Contains("machine")) == true)
            return RepelInvasion();

        bool isBoss = kinds?.Exists(kind => kind.Contains("boss")) == true;
        return Then(GetFit(isBoss), () => Stalk(kinds, places, _ => true, prey =>
        {
            if (!Fight(prey, until: 0))
                return Retreat(prey);
            prey.MakeDrop();
            Loot(prey.Inventories, keep);
            return Did($"beats {prey.AvatarId} of level {prey.Level}", 1);
        }));
    }

    /// <summary>Seeks a creature. Where none of its kind is about, others are chased off so that new ones come.</summary>
    private Move Stalk(List<string>? kinds, List<string> places, Func<CharacterModel, bool> suits, Func<CharacterModel, Move> act)
    {
        places = places.Count > 0 ? places : Atlas.Instance.PlacesOf(kinds!);
        bool IsWanted(CharacterModel wild) => (kinds?.Contains(wild.AvatarId) ?? wild.AvatarRole is null) && suits(wild);
        var move = Seek(string.Join(' ', kinds ?? []), places, () => Wild().Where(IsWanted), SeemsAt, act);
        if (move != Move.Waiting || !places.Contains(_place))
            return move;

        var other = Wild().Where(wild => wild.AvatarRole is null).MinBy(wild => Vector3.DistanceSquared(SeemsAt(wild), Hero.Position));
        return other is null ? move : Fight(other, until: 0) ? Did($"chases {other.AvatarId} off", 0) : Retreat(other);
    }

    /// <summary>A creature is worth a detour of 15 m for each level that it is above the player.</summary>
    private Vector3 SeemsAt(CharacterModel wild) => wild.Position + Vector3.UnitY * 15 * Math.Max(0, wild.Level - Player.Level);

    /// <summary>Armed, healthy enough, and with tonics for a hard fight.</summary>
    private Move GetFit(bool forBoss)
    {
        if (Hero.EquipCells.WeaponCell?.Stack is not { } weapon || !IsSound(weapon))
        {
            var sword = References.Recipes.Values.LastOrDefault(recipe => recipe.Id.StartsWith("mur_weapon_melee_s") && recipe.Id == recipe.ResultId && IsAtHand(recipe));
            return PutOn(sword!.Id);
        }

        if (forBoss && PackTonics(Tonics) is var supply and not Move.Ready)
            return supply;

        while (Health < 0.6f && !IsHome && DrinkTonic())
            continue;
        return Health >= (forBoss ? 0.6f : 0.5f) ? Move.Ready : Rest();
    }

    /// <summary>Fills the quick slot when it holds fewer than that.</summary>
    private Move PackTonics(int least) =>
        References.Recipes.Values.LastOrDefault(recipe => recipe.Id.Contains("heal_tonic") && IsAtHand(recipe)) is not { } tonic
            ? Move.Locked
            : Hero.Equip.StackAmount(tonic.Id) >= least ? Move.Ready : PutOn(tonic.Id, Tonics);

    private bool DrinkTonic()
    {
        var remedy = Hero.Equip.GetAllStacks().Concat(Test.Bag.GetAllStacks()).FirstOrDefault(stack => stack.GetStat("health") > 0
            && stack.GetDescription().Tags.Contains("quick"));
        return remedy is not null && Consume(remedy.Id) == Move.Acted;
    }

    private Move Rest() => Then(GoTo("home"), () =>
    {
        Hero.Stats.Health.FullHeal(notify: true);
        return Did("rests", RestTime);
    });

    private Move Retreat(CharacterModel enemy)
    {
        Did($"runs from {enemy.AvatarId} of level {enemy.Level}", 0);
        enemy.Stats.Health.FullHeal(notify: false);
        return Rest();
    }

    /// <summary>Trades blows until the enemy is down to a share of its health. False when the player had to give up.</summary>
    private bool Fight(CharacterModel enemy, float until)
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

    private Move PocketCompanion()
    {
        if (Companion is not { InPocket: false } best)
            return Move.Ready;

        foreach (var carried in Test.Pocket.Pocket.ToList())
            Test.Pocket.TryRemoveFromPocket(carried);
        Test.Pocket.TrySetInPocketAndCurrentPet(best);
        return best.InPocket ? Did($"takes {best.ProtoPetDescription.Id} along") : throw Stuck("The pocket refuses the companion");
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

    private Move Catch(List<string>? kinds, List<string> places, Func<CharacterModel, bool>? suits = null)
    {
        if (Test.Pets.IsVaultFull)
            return RecyclePet();
        if (places.Count == 0 && Atlas.Instance.PlacesOf(kinds!).TrueForAll(place => FindWay(place) is null))
            return Move.Locked;

        var best = References.Recipes.Values.LastOrDefault(recipe => recipe.Id.Contains("murdice") && IsAtHand(recipe))
            ?? References.Recipes["mur_tools_murdice_1"];
        var inHand = Hero.EquipCells.CatchBallCell?.Stack;
        var dice = inHand is not null && inHand.GetDescription().Tier >= Test.Item(best.Id).Tier ? Move.Ready : PutOn(best.Id, 8);
        return Then(dice, () => Then(GetFit(forBoss: false),
            () => Stalk(kinds, places, wild => CreatureFilter.IsCatchable(wild) && suits?.Invoke(wild) != false, Tame)));
    }

    private Move Tame(CharacterModel wild)
    {
        var catches = Player.Pets.CatchSystem;
        var die = Hero.EquipCells.CatchBallCell!.Stack!;
        var toss = (CatchBallWeaponAttackActionDescription)References.Weapons[die.Id].AttackActionDescription;
        var outlook = catches.PredictCatchChance(new CatchContext(wild, Player, toss.MaxCatchStepCount, toss.CatchPower, die.Id, 0));
        if (outlook.Result == CatchResult.FailByLowPlayerLevel && Player.Level < Level)
            return Train();
        if (!Fight(wild, until: outlook.IsErrorResult ? 0 : 0.4f))
            return Retreat(wild);

        var result = outlook.Result;
        while (!wild.IsDead && result != CatchResult.Success && Hero.EquipCells.CatchBallCell.Stack is not null)
        {
            result = Throw(wild);
            if (result is not (CatchResult.Miss or CatchResult.Success))
                break;
        }

        return Did($"tries to catch {wild.AvatarId} of level {wild.Level}: {result}", 0);
    }

    private CatchResult Throw(CharacterModel wild)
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

    private Move RepelInvasion() => Then(GoTo("home"), () => Then(GetFit(forBoss: false), () =>
    {
        foreach (var invader in Test.StartInvasionAttack())
        {
            while (!Fight(invader, until: 0))
                Rest();
            Player.Invasion.AttackerDied(invader);
        }

        Player.Invasion.TryEndAttack(onPlayerDead: false);
        Player.Invasion.EndInvasionResults();
        return Did("repels an invasion");
    }));

    /// <summary>One run of the arena's challenge, as its altar would send the waves.</summary>
    private Move FightInArena(int waves) => Then(GetFit(forBoss: true), () => Then(GoTo("arena"), () =>
    {
        var challenge = Player.CanyonChallengeModel;
        challenge.SetPresetId(CanyonChallengeModel.PresetIdFallback);
        for (challenge.Activate(Test.Clock.Now); WinWave() && challenge.WaveNumber < waves;)
            challenge.NextWave();
        int reached = challenge.WaveNumber;
        challenge.FinishChallenge();
        return Did($"reaches wave {reached}");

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
    }));
}
