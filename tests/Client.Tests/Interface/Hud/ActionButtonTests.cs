/*
 * Checks what the keys and buttons for attack, use, catching, quick slots, auto mode and emotions
 * do, played through whole sessions. A test sets the scene by wearing items and spawning creatures
 * at offsets from the player, then sends input and waits for a condition or lets a set time pass.
 * The results are read from the character's states and current action, the targets, the counted
 * hits and the messages of the HUD. Many tests count hits through OnHit, which has to be
 * subscribed before the key goes down.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Client.Tests.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Interface;

public class ActionButtonTests
{
    /// <summary>
    /// About 1.8 from the player, near enough for a blow. Tests multiply it for more distance: 2
    /// gives 3.6 and 4 gives 7.2.
    /// </summary>
    private static readonly Vector3 Beside = new(1.5f, 0, -1);

    [Fact]
    public void AHeldAttackKeyStrikesAgainAndAgainUntilItIsLetGo()
    {
        using var play = PlaySession.AtHome();
        var enemy = play.SpawnStill(HudMoves.Tripod, Beside, level: 20).Model;
        var hits = 0;
        enemy.OnHit += _ => hits++;

        // The key is let go at the third hit, but a blow already begun may still land, so three or
        // four are right.
        play.HoldUntil(Key.F, () => hits == 3).Pass(3);
        var settled = hits;

        Assert.InRange(settled, 3, 4);
        // The state is read after the two seconds have passed, and the hits after that. If the
        // attack is still on, -1 stands in for the count and can't equal it, so one assertion
        // covers both.
        Assert.Equal(settled, play.Pass(2).Character.States.AttackPressed.Activated ? -1 : hits);
    }

    [Theory]
    [InlineData(1, Key.W)]
    [InlineData(0.2, Key.R)]
    public void AHeldAttackKeyStrikesOnAfterAnotherKey(double seconds, Key key)
    {
        using var play = PlaySession.InMidGame().InTheOpen().UntilMortal();
        play.Character.Hurt(300);
        var enemy = play.SpawnStill(HudMoves.Tripod, Beside, level: 20).Model;
        var hits = 0;
        // Hits marked IsDot don't count, since they are no strikes of the key.
        enemy.OnHit += hit => hits += hit.IsDot ? 0 : 1;

        // F stays down to the end. Only the other key is pressed and released in between.
        play.Down(Key.F).Until(() => hits == 1, 5).Down(key).Pass(seconds).Up(key);
        var before = hits;
        // One more hit could come from a blow already begun, so it takes two to show that the
        // attack goes on.
        play.Until(() => hits > before + 1, 8);
    }

    [Theory]
    [InlineData(Key.Tab)]
    [InlineData(Key.M)]
    public void AWindowEndsAHeldAttack(Key window)
    {
        using var play = PlaySession.InMidGame().InTheOpen().UntilMortal();
        var enemy = play.Spawn(HudMoves.Tripod, Beside, level: 60).Model;
        var hits = 0;
        enemy.OnHit += hit => hits += hit.IsDot ? 0 : 1;

        // The second after the window has opened lets a blow already begun land before the hits
        // are noted.
        play.Down(Key.F).Until(() => hits == 2, 5).Press(window).Until(() => play.TopWindow is not null).Pass(1);
        var before = hits;
        play.Press(Key.Escape).Until(() => play.TopWindow is null);
        // F is still held when the window has closed, and yet it must not strike again until it is
        // released and pressed anew. As above, -1 makes the comparison fail if the attack is on.
        Assert.Equal(before, play.Pass(2).Character.States.AttackPressed.Activated ? -1 : hits);

        play.Up(Key.F).Down(Key.F).Until(() => hits > before, 5);
    }

    [Theory]
    [InlineData(2, 3)]
    [InlineData(3, 0)]
    [InlineData(4, 3)]
    public void AllBowsButTheThirdShootWhileTheKeyIsHeld(int tier, int shots)
    {
        using var play = PlaySession.AtHome(test => test.Wear($"mur_weapon_range_bow_{tier}_common")).InTheOpen();
        var enemy = play.SpawnStill(HudMoves.Tripod, 4 * Beside, level: 70).Model;
        var hits = 0;
        enemy.OnHit += _ => hits++;

        play.Down(Key.F).Pass(6);
        // Six seconds have to bring three to six hits. For the third bow the range is 0 to 0, so a
        // single shot fails the test.
        Assert.InRange(hits, shots, 2 * shots);
    }

    [Fact]
    public void ThePistolsBurstSlowsItsTarget()
    {
        using var play = PlaySession.AtHome(static test => test.Wear("mur_weapon_range_pistol_3_common")).InTheOpen();
        var enemy = play.SpawnStill(HudMoves.Tripod, 2 * Beside, level: 70).Model;
        // The speed is noted before the first shot, and any drop below it will do.
        var speed = enemy.Stats.MoveSpeed.Amount;
        play.Down(Key.F).Until(() => enemy.Stats.MoveSpeed.Amount < speed, 8);
    }

    [Fact]
    public void WhoeverIsHalfBeatenStaysTheTargetWhoeverComesCloser()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var foe = play.SpawnStill(HudMoves.Tripod, 1.2f * Beside, level: 20);
        foe.Model.States.Agro.Activate();
        // The foe stands about 2.2 away and the other will come to 1.1, so by distance alone the
        // target would change. Half its health lost is what has to hold it.
        foe.Model.Stats.Health.Set(foe.Model.Stats.Health.Maximum / 2);
        play.Down(Key.F).Pass(1.5);
        var other = play.SpawnStill(HudMoves.Tripod, new Vector3(-1.1f, 0, 0), level: 20);
        other.Model.States.Agro.Activate();
        var isHit = false;
        other.Model.OnHit += _ => isHit = true;

        play.Pass(2);
        Assert.Equal((foe, foe.Model), (play.Targets.EnemyTarget, play.Hud.EnemyHealthBarsController.EnemyHealthController.Character));
        Assert.False(isHit);

        // F has been down all along. With the foe dead, the same press must go over to the other
        // enemy.
        foe.Model.Stats.Health.Kill();
        play.Until(() => isHit, 5);
    }

    [Theory]
    [InlineData(Key.E)]
    [InlineData(Key.F)]
    public void UseFellsATreeAndSoDoesAttackOutsideAFight(Key key)
    {
        using var play = WithAxe();
        // The bag has to be empty at the start, or the condition would hold at once and nothing
        // would be felled.
        play.StandAt(NearestTree(play)).HoldUntil(key, () => !play.Character.Inventories.IsEmpty());
    }

    [Theory]
    [InlineData("nexus_seed_1")]
    [InlineData("bush_cage_1")]
    [InlineData("primary_scrap_ship_wall")]
    [InlineData("primary_scrap_ship_1")]
    public void AHeldKeyGoesOnUntilSomethingToughIsBrokenPieceByPiece(string id)
    {
        // Both tools are worn, so that the same setup serves whatever tool each of the objects
        // asks for.
        using var play = PlaySession.AtHome(static test =>
        {
            test.Wear("mur_tools_axe_1");
            test.Wear("mur_tools_pickaxe_1");
        });
        var tough = play.Nearest<LocationResourceController>(each => each.UseTargetId == "mur_resourse_object_" + id);
        // E goes down once and isn't released, so this one press has to last until nothing is left
        // of the object.
        play.StandAt(tough).Down(Key.E).Until(() => tough.ResourceModel.Amount == 0, 15);
    }

    [Fact]
    public void TheAttackKeyGathersNothingOnceSomebodyHasTurnedOnThePlayer()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var enemy = play.Spawn("mur_avatar_machine_tripod", new Vector3(6, 0, 0), level: 3);
        play.Until(() => enemy.Model.States.Agro.Activated, 15);
        // The stun keeps the enemy where it is, while its Agro state stays on.
        enemy.Afflict("stun", 30);
        // The thing needs no tool and lies more than 8 from the enemy, so that standing there
        // leaves a use target but no enemy target. Otherwise the key would simply attack.
        var thing = play.Nearest<LocationResourceController>(
            each => each.ResourceModel.Description.ToolTag == "" && !each.Transform.Position.IsInRangeXZ(enemy.Model.Position, 8));
        play.StandAt(thing).Until(() => play.Targets is { EnemyTarget: null, UseTarget: not null });

        play.Down(Key.F).Pass(0.5);
        Assert.IsNotType<GatheringAction>(play.Character.Actions.Peek());

        // Once nobody is angry, the attack key gathers again, but it takes a new press.
        enemy.Model.States.Agro.Deactivate();
        play.Up(Key.F).Pass(0.5).Down(Key.F).Until(() => play.Character.Actions.Peek() is GatheringAction, 5);
    }

    [Fact]
    public void ATapRightAfterAFindTakesTheNext()
    {
        using var play = PlaySession.AtHome();
        var thing = play.Nearest<LocationResourceController>(each => each.ResourceModel.Description.ToolTag == "");
        play.StandAt(thing).Press(Key.E).Until(() => play.Targets.UseTarget is { } other && other != thing, 5);

        var next = play.Targets.UseTarget;
        // The tap lasts only 0.12 seconds and must still take the find. That shows when the target
        // is no longer the one noted before.
        play.Down(Key.E).Pass(0.12).Up(Key.E).Until(() => play.Targets.UseTarget != next, 5);
    }

    [Fact]
    public void APressWhoseReleaseNeverArrivesEndsWhenTheHudIsSwitchedOff()
    {
        using var play = PlaySession.AtHome();
        play.StandAt(play.Nearest<LocationResourceController>());
        // The press goes straight to the button, and no release follows it. Switching the HUD off
        // has to end it instead.
        play.Hud.AttackController.OnPointerDown(new PointerEvent());

        play.Battle.BattleUiController.SetInteractible(false);
        Assert.False(play.Character.States.AttackPressed.Activated);

        // Nothing of the lost press may remain, so the key has to strike as usual after the HUD is
        // back.
        play.Battle.BattleUiController.SetInteractible(true);
        var isHit = false;
        play.InTheOpen().SpawnStill(HudMoves.Tripod, Beside, level: 20).Model.OnHit += _ => isHit = true;
        play.HoldUntil(Key.F, () => isHit);
    }

    [Fact]
    public void AKeyWithoutAUseHereSaysWhy()
    {
        using var play = PlaySession.InMidGame();
        play.Travel("home_to_field").Press(Key.U).Frames(2);
        Assert.Contains("ui_hud_key_home".ToLocalized(), play.Hud.NotifyHud.ShownMessages);
    }

    [Fact]
    public void TheCatchKeyAsksForABallAndThrowsOne()
    {
        using var empty = PlaySession.AtHome();
        // What lies in the shop inbox would count as a supply of balls, so it is used up first to
        // make the key ask for one.
        empty.Player.ShopInbox.GetStackItems("mur_tools_murdice_1").ForEach(static gift => gift.DepleatAmount(gift.Count));
        Assert.Contains("ui_hud_empty_murdices_hint".ToLocalized(), empty.Press(Key.V).Frames(2).Hud.NotifyHud.ShownMessages);

        using var play = PlaySession.InMidGame();
        var balls = play.Character.EquipCells.CatchBallCell!.Stack!;
        play.SpawnStill(HudMoves.Lizard, 2 * Beside);
        Assert.True(play.Pass(0.5).Picture("hud_catch").Shows("%"));

        // The number is exact, so it rests on the supply that a session in mid-game starts with.
        // The extra frame lets the button show it.
        play.Press(Key.V).Until(() => balls.GetAmount() == 11).Frames();
        Assert.Contains("11", play.TextsIn(play.Hud.CatchBallButtonController));
    }

    [Fact]
    public void ADieFliesOutOfAutoModeWhichThenGoesOn()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_field");
        var balls = play.Character.EquipCells.CatchBallCell!.Stack!;
        var before = balls.GetAmount();
        play.Press(Key.Q).Until(IsGathering, 15);
        play.SpawnStill(HudMoves.Lizard, 2 * Beside);

        // The throw has to come within two seconds although gathering is under way. Q isn't
        // pressed again, so the return to gathering is auto mode's own doing.
        play.Pass(0.3).Press(Key.V).Until(() => balls.GetAmount() == before - 1, 2).Until(IsGathering, 15);
        Assert.True(play.Character.States.Auto.Activated);

        bool IsGathering() => play.Character.Actions.Peek() is GatheringAction;
    }

    [Fact]
    public void AChestOpensOutOfAutoModeWhichThenGoesOn()
    {
        using var play = PlaySession.AtHome();
        var finds = play.All<LocationResourceController>().FindAll(static each => each.ResourceModel is { Amount: > 0, Description.ToolTag: "" });
        // The chest is a locked one that takes at least a second to open, and of those the one
        // closest to any find that needs no tool. So auto mode has both the time and a reason to
        // walk off. Min throws on an empty list, so there must be at least one such find.
        var chest = play.All<LocationChestController>()
            .Where(static each => !each.IsUnlocked && each.CheckUse() && each.LootModel.Description.UnlockDescription.UnlockDuration >= 1)
            .MinBy(each => finds.Min(find => Vector3.Distance(find.Transform.Position, each.Transform.Position)))!;
        var place = play.StandAt(chest).Character.Position;
        play.Press(Key.Q).Frames(2).Press(Key.E).Until(() => play.TopWindow is not null, 8);
        Assert.True(chest.IsUnlocked);
        // Auto mode must not have drawn the player away while the chest was being opened.
        Assert.InRange(Vector3.Distance(place, play.Character.Position), 0, 0.5f);

        play.Pass(2).Window<LootDialog>();
        play.Press(Key.Escape).Until(() => play.Character.Actions.Peek() is GatheringAction, 15);
    }

    [Fact]
    public void AutoModeAnswersAnAngryEnemyOnceTheUseKeyIsLetGo()
    {
        using var play = WithAxe();
        // E is pressed while auto mode is on and takes over the gathering. F isn't touched in this
        // test, so a hit can only come from auto mode.
        play.StandAt(NearestTree(play)).Press(Key.Q).Frames(2).Down(Key.E).Until(() => play.Character.Actions.Peek() is GatheringAction, 5);
        var foe = play.SpawnStill(HudMoves.Tripod, Beside, level: 20).Model;
        foe.States.Agro.Activate();
        var isHit = false;
        foe.OnHit += _ => isHit = true;
        play.Pass(1).Up(Key.E).Until(() => isHit, 5);
    }

    [Fact]
    public void AQuickTakeComesBeforeTheNextFindOfAutoMode()
    {
        using var play = PlaySession.AtHome(options: new() { Design = HudMoves.SearchedCrawlers }).InTheOpen();
        var wreck = play.SpawnStill(HudMoves.Crawler, Beside);
        // The damage is far beyond any health the crawler has, and names the player as the one who
        // dealt it.
        wreck.Model.Hurt(100_000, play.Character);
        play.Pass(3).StandAt(wreck).Pass(0.5);
        var loot = wreck.Model.Inventories;
        var before = loot.OccupiedCellsCount();

        // The click comes two frames after auto mode has started. The cell must empty within three
        // seconds, and only then is gathering waited for.
        play.Press(Key.Q).Frames(2).Click(play.All<QuickLootCellController>()[0]).Until(() => loot.OccupiedCellsCount() < before, 3)
            .Until(() => play.Character.Actions.Peek() is GatheringAction, 15);
    }

    [Fact]
    public void TheAttackButtonStaysDarkAfterAnEnemyWhoWasInSightForAMoment()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var glow = play.Hud.AttackController.Owner.Find("glow")!.Get<CanvasGroup>()!;
        var enemy = play.SpawnStill(HudMoves.Tripod, Beside);
        play.Until(() => play.Targets.EnemyTarget is not null);

        // This takes the enemy out of the targets without moving or removing it, and undoing it
        // below brings it back.
        enemy.Model.Immortal.SetImmortalConversation(true);
        // The glow gets a second to fade before its alpha is read, here and below.
        play.Until(() => play.Targets.EnemyTarget is null).Pass(1);
        Assert.Equal(0, glow.Alpha);

        enemy.Model.Immortal.SetImmortalConversation(false);
        play.Until(() => play.Targets.EnemyTarget is not null).Pass(1);
        Assert.Equal(1, glow.Alpha);
    }

    [Fact]
    public void OfTwoThatGrazeTheOneAheadIsMeant()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var ahead = play.SpawnStill(HudMoves.Lizard, new Vector3(-3.6f, 0, 0));
        var aside = play.SpawnStill(HudMoves.Lizard, new Vector3(0, 0, -2.2f));
        foreach (var one in new[] { ahead, aside })
        {
            // Turning to the first, 3.6 away, must choose it over the one at 2.2, and turning to
            // the second must choose that one. So direction decides here, not distance.
            play.Character.SetDirectionTo(one.Model.Position);
            Assert.Equal(one, play.Pass(0.3).Targets.EnemyTarget);
        }
    }

    [Fact]
    public void InAFightNobodyIsMeantWhoGrazesBesideThePlayer()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var enemy = play.Spawn(HudMoves.Tripod, new Vector3(-4, 0, 0));
        enemy.Model.Hit(new HitParams { Damage = 1, Attacker = play.Character });
        play.Until(() => play.Player.IsCombatState(), 5);
        // The offset is one unit long and points from the enemy to the player, so the lizard
        // stands right behind the player as seen from the fight. It is worked out from where the
        // enemy is now, since it isn't held still.
        play.SpawnStill(HudMoves.Lizard, Vector3.Normalize(play.Character.Position - enemy.Model.Position));

        Assert.Equal(enemy, play.Pass(0.3).Targets.EnemyTarget);
    }

    [Fact]
    public void WhoeverGrazesInFrontOfThePlayerIsMeantRatherThanAFightFurtherOff()
    {
        using var play = PlaySession.AtHome(static test => test.Wear("mur_weapon_range_rifle_1_common")).InTheOpen();
        var enemy = play.SpawnStill(HudMoves.Tripod, new Vector3(8.9f, 0, 0));
        enemy.Model.States.Agro.Activate();
        // Alone, the enemy is a target even at 8.9. So the lizard wins below because it is
        // preferred, not because the enemy is out of range.
        Assert.Equal(enemy, play.Pass(0.3).Targets.EnemyTarget);

        var wanted = play.SpawnStill(HudMoves.Lizard, new Vector3(-1, 0, 0));
        play.Character.SetDirectionTo(wanted.Model.Position);
        Assert.Equal(wanted, play.Pass(0.3).Targets.EnemyTarget);
    }

    [Fact]
    public void WhoeverGrazesInFrontOfThePlayerIsMeantRatherThanAMachineBehindThatHasNoticedNobody()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var machine = play.SpawnStill(HudMoves.Tripod, new Vector3(4, 0, 0));
        // Alone, the machine is the target. Its Agro state is left off, unlike that of the enemy
        // in the test before, and it ends up behind the player, who turns the other way.
        Assert.Equal(machine, play.Pass(0.3).Targets.EnemyTarget);

        var wanted = play.SpawnStill(HudMoves.Lizard, new Vector3(-1, 0, 0));
        play.Character.SetDirectionTo(wanted.Model.Position);
        Assert.Equal(wanted, play.Pass(0.3).Targets.EnemyTarget);
    }

    /// <summary>A blow of the tripod leaves it open for whoever has stepped aside.</summary>
    [Fact]
    public void WhoeverGrazesBesideThePlayerIsLeftOutOfAFightAFewStepsAway()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var enemy = play.SpawnStill(HudMoves.Tripod, new Vector3(5, 0, 0));
        enemy.Model.States.Agro.Activate();
        // The lizard is much closer, 1.6 against 5, but at a right angle to where the player
        // looks, and the angry enemy ahead comes first.
        play.SpawnStill(HudMoves.Lizard, new Vector3(0, 0, -1.6f));
        play.Character.SetDirectionTo(enemy.Model.Position);

        Assert.Equal(enemy, play.Pass(0.3).Targets.EnemyTarget);
    }

    [Fact]
    public void OfTwoThatGrazeTheOneCloseByIsMeantAlsoAsideOfThePlayer()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var far = play.SpawnStill(HudMoves.Lizard, new Vector3(0, 0, -4.6f));
        var near = play.SpawnStill(HudMoves.Lizard, new Vector3(-1.5f, 0, 0));
        // The player faces the one at 4.6, and still the one at 1.5 to the side is meant. At 2.2
        // to the side, as in OfTwoThatGrazeTheOneAheadIsMeant, the direction wins.
        play.Character.SetDirectionTo(far.Model.Position);

        Assert.Equal(near, play.Pass(0.3).Targets.EnemyTarget);
    }

    [Fact]
    public void WhomThePlayerWalksRightUpToIsMeantWhoeverElseFights()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var other = play.SpawnStill(HudMoves.Tripod, Beside, level: 20);
        other.Model.States.Agro.Activate();
        // At 0.75 this one is closer than the angry enemy at 1.8, and so close that the fight
        // doesn't matter.
        var wanted = play.SpawnStill(HudMoves.Lizard, new Vector3(-0.75f, 0, 0), level: 20);
        var struck = new List<GameCharacterController>();
        foreach (var one in new[] { other, wanted })
            one.Model.OnHit += _ => struck.Add(one);

        Assert.Equal(wanted, play.Pass(0.3).Targets.EnemyTarget);
        play.Down(Key.F).Until(() => struck.Count >= 3, 8);
        // Three strikes have landed by now, so the list isn't empty, and not one of them may have
        // gone to the other.
        Assert.All(struck, one => Assert.Equal(wanted, one));
    }

    [Fact]
    public void AQuickSlotIsShownWhileItHoldsSomethingAndItsKeyUsesThat()
    {
        using var play = PlaySession.InMidGame();
        var (slot, cell) = (play.Hud.QuickButtonController1, play.Character.EquipCells.QuickCell!);
        play.UntilMortal().Character.Hurt(300);

        play.Press(Key.R).Frames(2);
        Assert.Contains("5", play.TextsIn(slot));

        cell.Remove();
        // No frame passes after the cell is emptied, so the slot has to hide at once.
        Assert.False(slot.Container.Root.ActiveSelf);
    }

    [Fact]
    public void AutoModeGathersUntilThePlayerSteers()
    {
        using var play = PlaySession.AtHome();

        play.Press(Key.C).Frames();
        Assert.True(play.Character.States.Stealth.Activated);

        // Gathering has to bring four pieces in all, whatever they are, within 90 seconds.
        // Starting it also ends the stealth that C has switched on.
        play.Press(Key.Q).Until(() => play.Character.Inventories.GetAllStacks().Sum(stack => stack.GetAmount()) >= 4, 90);
        Assert.Equal((true, false), (play.Character.States.Auto.Activated, play.Character.States.Stealth.Activated));

        Assert.False(play.Hold(Key.S, 2).Character.States.Auto.Activated);
    }

    [Fact]
    public void AutoModeWaitsForATalkAndGoesOnAfterIt()
    {
        using var play = PlaySession.AtHome();
        // The talk has several lines and belongs to the character that is spawned below.
        var talk = play.References.Conversations.Values.First(each => each.Lines.Count >= 3 && each.AvatarView?.Id.Contains("odo") == true);
        var command = play.Battle.PlayerCharacter.Command;
        play.Spawn("mur_npc_odo", new Vector3(1.5f, 0, -1));
        play.Press(Key.Q).Until(() => command.CurrentTarget is not null, 10);

        play.BattleUi.ConversationController.Show(talk.Id);
        play.Pass(2);
        // During the talk auto mode stays on but has no target, so it is paused and not ended.
        Assert.Equal((true, true), (play.Character.States.Auto.Activated, command.CurrentTarget is null));

        play.BattleUi.ConversationController.Hide(withDelay: false);
        play.Until(() => command.CurrentTarget is not null, 10);
        Assert.NotNull(command.CurrentTarget);
    }

    [Fact]
    public void AutoModeSaysOnceWhyItCannotGather()
    {
        using var play = PlaySession.AtHome(test =>
        {
            while (test.Bag.EmptyCellsCount() > 0)
                test.Give("mur_armor_body_1_common");
        });
        // What the bag could still take is removed, so only finds that fail for lack of room are
        // left. The loop runs over a copy, which ending a resource can't change.
        foreach (var resource in play.Battle.Location.ResourceObjects.AsSpan().ToArray())
        {
            if (resource?.CheckInventoryRequirement(play.Character) == true)
                resource.EndResourceObjectLife();
        }

        // The further 1.2 seconds give a repeated message time to appear, and the comparison with
        // a list of one would then fail.
        play.Press(Key.Q).Until(() => play.Hud.NotifyHud.ShownMessages.Any()).Pass(1.2);

        Assert.Equal(["ui_notify_inventory_is_full".ToLocalized()], play.Hud.NotifyHud.ShownMessages);
    }

    [Fact]
    public void AutoModeDoesNotHackAwayWithABrokenTool()
    {
        using var play = PlaySession.AtHome();
        var pickaxe = (DurabilityInventoryStack)play.NewStack("mur_tools_pickaxe_1");
        // Taking off all the durability it has leaves 0, so the pickaxe is in the bag but broken.
        pickaxe.ChangeDurability(-pickaxe.Durability);
        play.Bag.Add(pickaxe);
        // Where no tool is found at all, the resource is removed. What is left has a matching
        // tool, so the broken one is what stands in the way.
        foreach (var resource in play.Battle.Location.ResourceObjects.AsSpan().ToArray())
        {
            if (resource?.FindTagTool(play.Character, out _, out _) == false)
                resource.EndResourceObjectLife();
        }

        play.Press(Key.Q).Until(() => play.Hud.NotifyHud.ShownMessages.Any()).Pass(1.2);

        Assert.Equal(["ui_notify_need_to_craft_tool".ToLocalized()], play.Hud.NotifyHud.ShownMessages);
        Assert.IsNotType<GatheringAction>(play.Character.Actions.Peek());
    }

    [Fact]
    public void TheQuickLootBarOffersWhatAnEnemyDropped()
    {
        using var play = PlaySession.AtHome(options: new() { Design = HudMoves.SearchedCrawlers });
        var wreck = play.InTheOpen().SpawnStill(HudMoves.Crawler, Beside);
        wreck.Model.Hurt(100_000, play.Character);
        play.Pass(3).StandAt(wreck).Pass(0.5).Picture("hud_loot");
        var loot = wreck.Model.Inventories;
        var offered = play.All<QuickLootCellController>();
        // The bar shows one cell for each that is filled, up to six: eight filled cells give six,
        // three give three.
        Assert.Equal(Math.Min(6, loot.OccupiedCellsCount()), offered.Count);

        // Not by the bag: a catch ball goes straight to its own cell.
        var before = loot.OccupiedCellsCount();
        play.Click(offered[0]).Until(() => loot.OccupiedCellsCount() < before).Frames(2);

        // The bar must follow the loot: from eight filled cells to seven it still shows six, from
        // four to three it shows one less.
        Assert.Equal(Math.Min(6, loot.OccupiedCellsCount()), play.All<QuickLootCellController>().Count);
    }

    [Fact]
    public void AQuickTakeTellsHowMuchTheBagHadRoomFor()
    {
        const string wood = "mur_resourse_primary_wood_1";
        using var play = PlaySession.AtHome(static test =>
        {
            // The wood comes first and armour fills the remaining cells, so the only room for more
            // wood is in a stack already begun.
            test.Give(wood, 70);
            while (test.Bag.EmptyCellsCount() > 0)
                test.Give("mur_armor_body_1_common");
        });
        var item = play.World.References.InventoryStacks[wood];
        var room = play.Bag.StackAmountFreeSpace(item);
        var loot = play.InTheOpen().SpawnStill("mur_avatar_machine_tripod", Beside).Model.Inventories;
        // There are 20 more than fit, so the message must name the amount taken and not the amount
        // found.
        loot.Add(item.CreateStack(play.World, room + 20));

        var cells = loot.Cells.Where(static cell => cell.Stack?.Id == wood).ToList();
        play.Character.Enqueue(new QuickLootAction(play.Character, null, play.Character.Position, cells, animate: true, play.World));
        play.Until(() => play.Hud.NotifyHud.ShownMessages.Any(static message => message.StartsWith('+')));

        // The space after the number matters: without it, a room of 3 would also match "+ 30".
        Assert.Contains(play.Hud.NotifyHud.ShownMessages, message => message.StartsWith($"+ {room} ", StringComparison.Ordinal));
    }

    [Fact]
    public void TheWheelPlaysTheEmotionThatThePointerRestsOn()
    {
        using var play = PlaySession.AtHome();
        // Holding H opens the wheel, W moves to an emotion, and letting go of H plays it.
        play.Down(Key.H).Pass(1).Down(Key.W).Frames(2).Picture("hud_wheel").Up(Key.H).Frames(2);

        Assert.Equal("rejoice_of_pet", Assert.IsType<EmotionAction>(play.Character.Actions.Peek()).EmotionId);
    }

    [Fact]
    public void SlidingOffTheWheelKeepsTheEmotionUntilThePointerIsBackOnTheButton()
    {
        using var play = PlaySession.AtHome();
        var button = play.Hud.EmotionsController.Owner.Down<EmotionsButton>()[0].Owner;
        // The wheel is still closed, so its sectors are found only with inactive ones included.
        var sector = button.Down<EmotionButton>(inactive: true).Find(static each => each.Emotion?.Id == "rejoice_of_pet")!.Owner;
        var beside = new Vector2(play.Stage.Screen.Width, play.Stage.Screen.Height) / 2;

        // The pointer passes over the sector and the middle of the screen, but returns to the
        // button before the release, which calls the emotion off.
        play.Hover(button).Set(MouseButton.Left, down: true).Pass(1).Hover(sector).MoveMouse(beside).Hover(button).Set(MouseButton.Left, down: false).Frames(2);
        Assert.IsNotType<EmotionAction>(play.Character.Actions.Peek());

        // The pointer still rests on the button from before. This time it is released in the
        // middle of the screen, off the wheel, and the sector passed last counts.
        play.Set(MouseButton.Left, down: true).Pass(1).Hover(sector).MoveMouse(beside).Set(MouseButton.Left, down: false).Frames(2);
        Assert.Equal("rejoice_of_pet", Assert.IsType<EmotionAction>(play.Character.Actions.Peek()).EmotionId);
    }

    private static PlaySession WithAxe() => PlaySession.AtHome(static test => test.Wear("mur_tools_axe_1"));

    /// <summary>
    /// Picks the nearest resource that needs a tool and accepts one the player has, so the tool
    /// must be there first, as WithAxe sees to.
    /// </summary>
    private static LocationResourceController NearestTree(PlaySession play) =>
        play.Nearest<LocationResourceController>(each => each.ResourceModel.Description.ToolTag.Length > 0 && each.ResourceModel.CheckTool(play.Character));
}
