/*
 * Plays the spirit cave from its hub to its last room, and tries the abilities that a run gives.
 * InTheHub brings a player to the hub, Enter takes the first ability and goes through the gate,
 * and WinRoom fights for one room; they are called in this order. What a run has come to is kept
 * in the player's SpiritCaveModel, through which tests also learn and reset abilities without the
 * window. Enemies and CanWalkTo look at the battle and the mesh anew at each call.
 */
using System.Numerics;
using Murvel.Client.Challenges;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Animation;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Playing.Visits;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Challenges;

public sealed class SpiritCaveTests
{
    [Fact]
    public void ARunLeadsThroughBothLevelsAndBackOut()
    {
        using var play = InTheHub();
        // The gate can't be used until Enter has taken an ability at the altar.
        Assert.False(play.All<SpiritCaveHubExitController>().Single().CheckUse());
        Enter(play);
        var cave = play.Player.SpiritCaveModel;
        play.Character.Immortal.SetImmortalBehavior(true);
        var second = play.All<SpiritCaveAltarController>().Single(altar => altar.RoomNumber == 2);
        // The way to the second room is barred as long as the first isn't won.
        Assert.False(CanWalkTo(play, second));

        // The first level has three rooms, and each leaves a chest when it is won.
        for (var room = 1; room <= 3; room++)
            WinRoom(play, room);
        Assert.Equal(3, play.All<LocationChestController>().Count);
        Assert.True(play.World.Ladders.LadderSpiritCaveChallenge!.Score > 0);
        var exit = play.All<SpiritCaveExitController>().Single();
        play.WalkTo(exit.Transform.Position, within: 2).Picture("cave_exit").UntilArrived(_ => play.Press(Key.E));

        // Levels count from 0, so this is the second, and the chests of the first are gone.
        Assert.Equal(1, cave.LevelIndex);
        Assert.Empty(play.All<LocationChestController>());
        WinRoom(play, 4);
        WinRoom(play, 5);
        Assert.True(cave.IsComplete);
        Assert.Equal(2, play.All<LocationChestController>().Count);
        // The exit of the last level is out of reach; the way out is the entrance.
        Assert.False(CanWalkTo(play, play.All<SpiritCaveExitController>().Single()));

        play.WalkTo(play.All<SpiritCaveEntranceController>().Single().Transform.Position, within: 2).UntilArrived(_ => play.Press(Key.E));
        play.Pass(1).Window<LadderChallengeFinishDialog>();
        WindowVisit.CloseAll(play);
        play.StandAt(play.Nearest<SpiritCaveHubAltarController>()).Picture("cave_hub_after").Press(Key.E);
        play.Window<SpiritCaveCooldownDialog>();

        // The amount is read after the gift of 500. The range ends one below it, so the reset must
        // have cost something, whatever its price.
        var donuts = play.GiveDonuts(500).Player.Donut.Amount;
        play.Click("resetCooldownButton").Pass(0.4).Click("confirmButton").Until(() => cave.IsActive);
        Assert.InRange(play.Player.Donut.Amount, 0, donuts - 1);
    }

    [Fact]
    public void AbilitiesFightForThePlayerAndEndWithTheRun()
    {
        using var play = InTheHub();
        Enter(play);
        var (cave, stats) = (play.Player.SpiritCaveModel, play.Character.Stats);
        // Clears what came with the arrival and takes away the immortality after it, so that
        // strength and damage show the abilities alone.
        play.Character.StatusEffects.ClearNonPersistentStatusEffects();
        play.Character.Immortal.SetImmortalAfterTeleportation(false);
        var strength = stats.Strength.Amount;
        // All but shape_shift are learned at once; that one follows after the first blow.
        foreach (var ability in cave.Abilities.Values.Where(ability => ability.Description.Id != "shape_shift"))
            cave.Abilities.Learn(ability.Description, play.Game.TsNow.Now);
        Assert.True(stats.Strength.Amount > strength);
        Assert.Single(play.Character.Taming.Defenders, defender => defender.AvatarId.StartsWith("cave_spirit"));
        Assert.NotEmpty(play.All<TrapController>());

        play.WalkTo(play.Nearest<SpiritCaveAltarController>().Transform.Position, within: 2).Press(Key.E);
        play.Until(() => Enemies(play).Count > 0);
        var enemy = Enemies(play)[0];
        // The blow would kill, but an ability catches it: the attacker is hurt, the room goes on,
        // and of 1000 health 250 to 750 are left.
        play.Character.Hit(new HitParams { Damage = 100000, Attacker = enemy });
        Assert.True(enemy.Stats.Health.DamagedHealth > 0);
        Assert.True(cave.IsRoomActive);
        Assert.InRange(stats.Health.Amount, stats.Health.Maximum / 4, stats.Health.Maximum * 3 / 4);

        cave.Abilities.Learn(play.References.SpiritCaveAbilities["shape_shift"], play.Game.TsNow.Now);
        play.Pass(4.2).Picture("cave_abilities");
        // The second such blow is final. It ends the run, and enemies, helpers and the added
        // strength go with it.
        play.Character.Hit(new HitParams { Damage = 100000 });
        play.Frames(2);
        Assert.True(cave.IsCanceled);
        Assert.Empty(play.All<LocationChestController>());
        Assert.Empty(Enemies(play));
        Assert.Equal(strength, stats.Strength.Amount);
        // One that has just fallen fades by itself.
        Assert.DoesNotContain(play.Battle.Characters.Keys, character => !character.IsDead && character.AvatarId.StartsWith("cave_spirit"));
        play.Pass(4).Window<SpiritCaveFailDialog>();
    }

    [Fact]
    public void AnEchoOfThunderFightsAndLeavesNothing()
    {
        using var play = InTheHub();
        Enter(play);
        play.Character.StatusEffects.ClearNonPersistentStatusEffects();
        // Without this the player couldn't be hurt soon after arriving, and the wait for the
        // echo's blow might run out.
        play.Character.Immortal.SetImmortalAfterTeleportation(false);
        var echo = play.Spawn("mur_avatar_cave_echo", new Vector3(0, 0, 3), level: 40).Model;

        play.Pass(0.5).Picture("cave_echo").Until(() => play.Character.Stats.Health.DamagedHealth > 0, 15);
        echo.Hit(new HitParams { Damage = 100000, Attacker = play.Character });
        Assert.True(echo.IsDead);
        // The fallen echo can't be used, so there is nothing to take from it.
        Assert.False(echo.DeadCheckUse());
    }

    [Fact]
    public void ThunderTrapsAndFrostEachHurtAndAWonRoomHeals()
    {
        using var play = InTheHub();
        Enter(play);
        var (cave, health) = (play.Player.SpiritCaveModel, play.Character.Stats.Health);
        play.Character.Immortal.SetImmortalBehavior(true);
        // Waits for what came with the arrival to pass and then drops the ability that Enter took,
        // so that only the one under test can do harm.
        play.Pass(7);
        cave.Abilities.Reset();
        // A spot 3 from the altar; the player crosses it from 3 on one side to 3 on the other.
        var room = play.Nearest<SpiritCaveAltarController>().Transform.Position + new Vector3(0, 0, -3);

        foreach (var (id, offset) in ((string, float)[])[("thunder", -3), ("blizzard", -3), ("hunter_traps", 0)])
        {
            play.PutAt(room + 3 * Vector3.UnitX);
            var victim = play.Spawn("mur_avatar_boss_2", new Vector3(offset, 0, 0), level: 40).Model;
            play.Pass(0.5);
            // The victim must be unhurt before the ability is learned, or the damage found later
            // would prove nothing.
            Assert.Equal(0, victim.Stats.Health.DamagedHealth);
            cave.Abilities.Learn(play.References.SpiritCaveAbilities[id], play.Game.TsNow.Now);
            play.WalkTo(room - 3 * Vector3.UnitX).Until(() => victim.Stats.Health.DamagedHealth > 0, 8, id);
            // Victim and ability both go, and 5 seconds pass for what is still in the air or on
            // the ground, so that nothing reaches the next round.
            play.Battle.Location.RemoveLocationObject(victim);
            cave.Abilities.Reset();
            play.Pass(5);
        }

        cave.Abilities.Learn(play.References.SpiritCaveAbilities["heal_after_room"], play.Game.TsNow.Now);
        // The room is begun and won through the model, without a fight. A quarter of the maximum
        // is added to the 10: with 400 that makes 110.
        cave.ActivateAltar();
        health.Set(10);
        cave.CompleteRoom();
        Assert.Equal(10 + health.Maximum / 4, health.Amount);
    }

    [Fact]
    public void ASummonedHoundBitesHealsItsMasterAndFadesAway()
    {
        // A cloudburst would be its last blow.
        using var play = InTheHub("""{ "avatars": { "cave_spirit_1": { "weapon_3": "$remove" } } }""");
        Enter(play);
        var (cave, health) = (play.Player.SpiritCaveModel, play.Character.Stats.Health);
        play.Character.StatusEffects.ClearNonPersistentStatusEffects();
        // Drops the ability that Enter took, so that the hound is the only defender.
        cave.Abilities.Reset();
        cave.Abilities.Learn(play.References.SpiritCaveAbilities["summon"], play.Game.TsNow.Now);
        var hound = play.Pass(1).Character.Taming.Defenders.Single();
        play.Character.Immortal.SetImmortalAfterTeleportation(false);
        play.WalkTo(play.Nearest<SpiritCaveAltarController>().Transform.Position, within: 2).Press(Key.E);
        // The player doesn't strike here, so a hurt enemy has been bitten.
        play.Until(() => Enemies(play).Exists(enemy => enemy.Stats.Health.DamagedHealth > 0), 20, "a bite");

        // Asking the condition also sets the stage: the player is put back to half health, and the
        // hound and the enemies to full. Thus there is something to heal, and the fight can't end
        // before the effect comes.
        play.Until(
            () =>
            {
                health.Set(health.Maximum / 2);
                hound.Stats.Health.Set(hound.Stats.Health.Maximum);
                Enemies(play).ForEach(enemy => enemy.Stats.Health.Set(enemy.Stats.Health.Maximum));
                return play.Character.StatusEffects.Effects.Any(effect => effect.TypeDescription.Id == "health_regeneration");
            },
            30,
            "dew").Picture("cave_dew");
        // With the enemies gone, nothing but the Kill below ends the hound.
        Enemies(play).ForEach(play.Battle.Location.RemoveLocationObject);

        // The body is looked up while the hound lives, because it is needed after the battle may
        // have let go of it.
        var body = play.Battle.Characters[hound];
        hound.Immortal.SetImmortalBehavior(false);
        hound.Stats.Health.Kill();
        // Three frames after the death the body is still there and fading, and within 3 seconds it
        // is switched off.
        Assert.True(play.Frames(3).Picture("cave_farewell").Battle.Characters.ContainsKey(hound) && body.DeathEffectController.IsFading);
        play.Until(() => !body.Owner.ActiveSelf, 3);
    }

    [Fact]
    public void AnArrowOfThundersnowBurstsAmongAllWhoStandNear()
    {
        using var play = InTheHub();
        Enter(play);
        play.Character.Immortal.SetImmortalBehavior(true);
        // Drops the ability that Enter took, so that the shot is changed by tnt_archer alone.
        play.Player.SpiritCaveModel.Abilities.Reset();
        play.Bag.Add(play.NewStack("mur_weapon_range_bow_3_common"));
        // Using the bow from the bag puts it in hand. The windows are closed so that the key that
        // shoots reaches the game.
        play.Pass(7).OpenBackpack().UseFromBag("mur_weapon_range_bow_3_common").Game.DialogsManager.CloseAllDialogs();
        play.Player.SpiritCaveModel.Abilities.Learn(play.References.SpiritCaveAbilities["tnt_archer"], play.Game.TsNow.Now);
        // The two stand 1.2 apart, so that harm to both shows how the burst spreads.
        CharacterModel[] enemies = [.. new[] { 0, 1.2f }.Select(x => play.Spawn("mur_avatar_boss_2", new Vector3(x, 0, 5), level: 40).Model)];

        play.Hold(Key.F, 1).Until(() => Array.TrueForAll(enemies, enemy => enemy.Stats.Health.DamagedHealth > 0), 3)
            .Frames(3).Picture("cave_thundersnow");
    }

    [Fact]
    public void AFanOfArrowsIsShotFromABowThatLiesLevel()
    {
        using var play = InTheHub();
        Enter(play);
        play.Player.SpiritCaveModel.Abilities.Reset();
        play.Bag.Add(play.NewStack("mur_weapon_range_bow_3_common"));
        play.Pass(7).OpenBackpack().UseFromBag("mur_weapon_range_bow_3_common").Game.DialogsManager.CloseAllDialogs();
        // The bow is measured without the ability first, so that the change can be put down to it.
        Assert.InRange(Slope("cave_bow_upright"), 0.7f, 1);

        play.Player.SpiritCaveModel.Abilities.Learn(play.References.SpiritCaveAbilities["archer"], play.Game.TsNow.Now);
        Assert.InRange(Slope("cave_bow_level"), 0, 0.3f);

        // Gives 1 for a bow that stands upright and 0 for one that lies level, whichever end is
        // up. Ends that are 1 apart both across and in height give about 0.71.
        float Slope(string picture)
        {
            play.Battle.PlayerCharacter.Animation.LowLevel.StartBuiltInAction("ActionAttackBowSimple");
            play.Pass(1).Picture(picture);
            return Math.Abs(Vector3.Normalize(play.Find("Top").Transform.Position - play.Find("Bottom").Transform.Position).Y);
        }
    }

    [Fact]
    public void TheDoubleShotChangesTheClipOfAnAttack()
    {
        // A design of the test's own, where double_shot brings a view that changes the clip of a
        // punch to one that goes on. So the length of a punch tells which clip is played.
        const string Design = """
            {
              "animation_views": { "endless": { "animation_override_ids": { "biped/sit": "punch" } } },
              "spirit_cave_abilities": {
                "double_shot": {
                  "type": "double_shot", "double_attack_animation_view": "endless",
                  "attack_override": { "type": "double_cone", "radius": 4, "angle": 40 }
                }
              }
            }
            """;
        using var play = InTheHub(Design);
        play.StandAt(play.Nearest<SpiritCaveHubAltarController>()).Press(Key.E).Window<SpiritCaveAbilityChoiceDialog>();
        var body = play.Battle.PlayerCharacter.Animation.LowLevel;
        Assert.False(PunchLasts());

        play.Player.SpiritCaveModel.Abilities.Learn(play.References.SpiritCaveAbilities["double_shot"], 0);
        Assert.True(PunchLasts());

        // Begins a punch and looks after 2 seconds whether the body is still in it; the plain clip
        // is over by then.
        bool PunchLasts()
        {
            body.StartBuiltInAction("ActionAttackMeleeFists");
            play.Pass(2);
            return body.Get<BodyAnimator>()!.IsIn("ActionAttackMeleeFists");
        }
    }

    [Fact]
    public void AnEpicThatGrowsOutOfTwoAbilitiesIsShownBeforeTheChoice()
    {
        using var play = PlaySession.InMidGame();
        var (cave, abilities) = (play.Player.SpiritCaveModel, play.References.SpiritCaveAbilities);
        // Starts the run directly, without a visit to the hub.
        play.Game.LadderManager.SpiritCaveLadderManager.TryStartSpiritCave();
        play.Until(() => cave.IsActive);
        // What is rolled is up to chance, so the run is begun anew until an ability comes up that
        // needs at least two others. The check inside fails past 500 tries, where the loop would
        // otherwise go on for ever.
        for (var tries = 0; cave.Abilities.Roll().Find(ability => ability.RequiredAbilities.Count > 1) is null; tries++)
        {
            Assert.InRange(tries, 0, 500);
            cave.Activate();
            cave.CheatSetRoomNumber(4);
            // Learned after Activate in each try, so that the new run has what the epic grows out
            // of.
            foreach (var id in (string[])["archer", "archer", "hunter_traps"])
                cave.Abilities.Learn(abilities[id], 0);
        }

        play.Game.DialogsManager.Get<SpiritCaveAbilityChoiceDialog>()!.Show();
        play.Pass(0.7).Picture("cave_merge").Pass(2.2).Picture("cave_merged");
        // While the merging is shown, there is nothing to choose yet.
        Assert.Empty(play.All<SpiritCaveAbilityChoiceController>());
        play.Click("skipButton").Pass(1.5).Press(Key.Escape).Click("offer0").Picture("cave_choice").Click("take");

        Assert.Null(play.TopWindow);
        // Three abilities learned in the loop and the one just taken make 4.
        Assert.Equal(4, cave.Abilities.SpentPoints);
    }

    /// <summary>
    /// The design is JSON that changes the game's own for this session; null leaves it as it is.
    /// </summary>
    private static PlaySession InTheHub(string? design = null) =>
        PlaySession.InMidGame(world => world.SetStoryLevel(50), new() { Design = design }).Travel("plateau_to_spirit_hub");

    /// <summary>
    /// Needs a player in the hub whose altar offers an ability. Afterwards they are in the cave
    /// with that ability learned.
    /// </summary>
    private static void Enter(PlaySession play)
    {
        play.StandAt(play.Nearest<SpiritCaveHubAltarController>()).Press(Key.E);
        TakeGift(play);
        play.WalkTo(play.Nearest<SpiritCaveHubExitController>().Transform.Position, within: 2).Picture("cave_hub_gate");
        play.UntilArrived(_ => play.Press(Key.E));
    }

    /// <summary>
    /// Takes the first offer, whatever it is. A merging may be shown before, and has to be skipped
    /// before the offers can be clicked.
    /// </summary>
    private static void TakeGift(PlaySession play)
    {
        play.Window<SpiritCaveAbilityChoiceDialog>();
        if (play.Pass(3).All<SpiritCaveAbilityMergeAnimController>().Count > 0)
            play.Click("skipButton").Pass(1);
        play.Click("offer0").Click("take");
    }

    /// <summary>
    /// Needs the player to be nearest to the altar of that room. Afterwards the room is won and its
    /// gift, if there is one, is taken.
    /// </summary>
    private static void WinRoom(PlaySession play, int number)
    {
        var cave = play.Player.SpiritCaveModel;
        var altar = play.Nearest<SpiritCaveAltarController>();
        // Shows also that the rooms come in the order of their numbers.
        Assert.Equal(number, altar.RoomNumber);
        play.WalkTo(altar.Transform.Position, within: 2).Pass(0.3).Picture($"cave_room_{number}").Press(Key.E);
        play.Until(() => Enemies(play).Count > 0).Pass(1.5).Picture($"cave_fight_{number}");
        // No gate may let the player out while the fight goes on.
        Assert.All(play.All<SpiritCaveGateController>(), gate => Assert.True(gate.IsLocked));
        if (number == 2) // The door through which the player came.
            Assert.Single(play.All<SpiritCaveDoorController>(), static door => door.Owner.Find("Open")!.ActiveSelf);

        // Kills once a second, since more enemies may come after the first. After 60 rounds it
        // gives up, and the check below tells that from a win.
        for (var second = 0; second < 60 && cave.IsRoomActive; second++)
        {
            Enemies(play).ForEach(enemy => enemy.Stats.Health.Kill());
            play.Pass(1);
        }

        Assert.False(cave.IsRoomActive);
        // When this room was the run's last, there is no gift to wait for.
        if (cave.IsActive)
            TakeGift(play);
        play.Pass(2).Picture($"cave_won_{number}");
    }

    /// <summary>
    /// The fallen, and those who take no part in the battle yet, are left out.
    /// </summary>
    private static List<CharacterModel> Enemies(PlaySession play) =>
        play.Battle.GetHostiles().FindAll(enemy => !enemy.IsDead && play.Battle.CheckCharacterIsActiveInBattle(enemy));

    /// <summary>
    /// Asks for the point nearest to the thing that can be walked to; within 4 of it counts as
    /// there.
    /// </summary>
    private static bool CanWalkTo(PlaySession play, Component thing) =>
        play.Game.PathfindingManager.GetAccessiblePointOnNavMesh(play.Character.Position, thing.Transform.Position)
            .IsInRangeXZ(thing.Transform.Position, 4);
}
