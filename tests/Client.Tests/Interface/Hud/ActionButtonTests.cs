using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Interface;

public class ActionButtonTests
{
    private static readonly Vector3 Beside = new(1.5f, 0, -1);

    [Fact]
    public void AHeldAttackKeyStrikesAgainAndAgainUntilItIsLetGo()
    {
        using var play = PlaySession.AtHome();
        var enemy = play.SpawnStill(HudMoves.Tripod, Beside, level: 20).Model;
        var hits = 0;
        enemy.OnHit += _ => hits++;

        play.HoldUntil(Key.F, () => hits == 3).Pass(3);
        var settled = hits;

        Assert.InRange(settled, 3, 4);
        Assert.Equal(settled, play.Pass(2).Character.States.AttackPressed.Activated ? -1 : hits);
    }

    [Fact]
    public void WhomThePlayerStrikesStaysTheTargetWhoeverComesCloser()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var foe = play.SpawnStill(HudMoves.Tripod, 1.4f * Beside, level: 20);
        foe.Model.States.Agro.Activate();
        play.Down(Key.F).Pass(1.5);
        var other = play.SpawnStill(HudMoves.Tripod, new Vector3(-0.9f, 0, 0), level: 20);
        other.Model.States.Agro.Activate();
        var isHit = false;
        other.Model.OnHit += _ => isHit = true;

        play.Pass(2);
        Assert.Equal((foe, foe.Model), (play.Targets.EnemyTarget, play.Hud.EnemyHealthBarsController.EnemyHealthController.Character));
        Assert.False(isHit);

        foe.Model.Stats.Health.Kill();
        play.Until(() => isHit, 5);
    }

    [Theory]
    [InlineData(Key.E)]
    [InlineData(Key.F)]
    public void UseFellsATreeAndSoDoesAttackOutsideAFight(Key key)
    {
        using var play = WithAxe();
        play.StandAt(NearestTree(play)).HoldUntil(key, () => !play.Character.Inventories.IsEmpty());
    }

    [Fact]
    public void AttackPicksNoPlants()
    {
        using var play = PlaySession.AtHome();
        play.StandAt(play.Nearest<LocationResourceController>(each => each.ResourceModel.CheckTool(play.Character))).Hold(Key.F, 2);
        Assert.True(play.Character.Inventories.IsEmpty());
    }

    [Theory]
    [InlineData("nexus_seed_1")]
    [InlineData("bush_cage_1")]
    [InlineData("primary_scrap_ship_wall")]
    public void AHeldKeyGoesOnUntilSomethingToughIsBrokenPieceByPiece(string id)
    {
        using var play = PlaySession.AtHome(static test =>
        {
            test.Wear("mur_tools_axe_1");
            test.Wear("mur_tools_pickaxe_1");
        });
        var tough = play.Nearest<LocationResourceController>(each => each.UseTargetId == "mur_resourse_object_" + id);
        play.StandAt(tough).Down(Key.E).Until(() => tough.ResourceModel.Amount == 0, 15);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AttackLeavesTheTreesToWhoeverStepsBackFromAnAngryEnemy(bool isAngry)
    {
        using var play = WithAxe();
        play.StandAt(NearestTree(play));
        var (enemy, isHit) = (play.SpawnStill(HudMoves.Tripod, new Vector3(0, 0, -6.5f), level: 20).Model, false);
        enemy.OnHit += _ => isHit = true;
        enemy.States.Agro.Set(isAngry);
        play.Character.SetDirectionTo(play.Character.Position + Vector3.UnitZ);
        Assert.Null(play.Pass(0.3).Targets.EnemyTarget);

        play.HoldUntil(Key.F, () => isHit || !play.Character.Inventories.IsEmpty());

        Assert.Equal(isAngry, isHit);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(-1, false)]
    public void AttackMeansWhoeverStandsAheadRatherThanATree(int view, bool isAhead)
    {
        using var play = WithAxe().InTheOpen();
        var plant = NearestTree(play);
        foreach (var other in play.Battle.Location.ResourceObjects.ToList())
        {
            if (other != plant.ResourceModel)
                play.Battle.Location.RemoveLocationObject(other);
        }

        play.StandAt(plant).PutAt(play.Character.Position + 1.2f * Vector3.Normalize(play.Character.Position - plant.Transform.Position));
        var away = Vector3.Normalize(play.Character.Position - plant.Transform.Position) with { Y = 0 };
        var (murvel, isHit) = (play.SpawnStill(HudMoves.Lizard, 5.4f * away).Model, false);
        murvel.OnHit += _ => isHit = true;
        play.Character.SetDirectionTo(play.Character.Position + view * away);
        Assert.Equal((null, plant), (play.Frames(2).Targets.EnemyTarget, play.Targets.UseTarget));

        play.HoldUntil(Key.F, () => isHit || !play.Character.Inventories.IsEmpty());
        Assert.Equal(isAhead, isHit);
    }

    [Fact]
    public void TheKeyThatGathersStrikesAsSoonAsSomebodyAttacksAndThenGathersOn()
    {
        using var play = WithAxe();
        var tree = NearestTree(play).ResourceModel;
        play.StandAt(NearestTree(play)).Down(Key.F).Pass(0.3);
        var (enemy, isHit) = (play.SpawnStill(HudMoves.Tripod, Beside, level: 20).Model, false);
        enemy.OnHit += _ => isHit = true;
        enemy.States.Agro.Activate();

        play.Until(() => isHit, 5);
        var left = tree.Amount;
        play.Battle.Location.RemoveLocationObject(enemy);
        play.Until(() => tree.Amount < left, 8);
    }

    [Fact]
    public void APressWhoseReleaseNeverArrivesEndsWhenTheHudIsSwitchedOff()
    {
        using var play = PlaySession.AtHome();
        play.StandAt(play.Nearest<LocationResourceController>());
        play.Hud.AttackController.OnPointerDown(new PointerEvent());

        play.Battle.BattleUiController.SetInteractible(false);
        Assert.False(play.Character.States.AttackPressed.Activated);

        play.Battle.BattleUiController.SetInteractible(true);
        var isHit = false;
        play.InTheOpen().SpawnStill(HudMoves.Tripod, Beside, level: 20).Model.OnHit += _ => isHit = true;
        play.HoldUntil(Key.F, () => isHit);
    }

    [Fact]
    public void AKeyWithoutAUseHereSaysWhy()
    {
        using var play = PlaySession.InMidGame();
        Assert.True(play.Hud.CatchBallButtonController.Owner.ActiveInTree);
        Assert.Contains("ui_hud_catch_nobody".ToLocalized(), play.Press(Key.V).Frames(2).Hud.NotifyHud.ShownMessages);

        play.Travel("home_to_field").Press(Key.U).Frames(2);
        Assert.Contains("ui_hud_key_home".ToLocalized(), play.Hud.NotifyHud.ShownMessages);
    }

    [Fact]
    public void TheCatchKeyAsksForABallAndThrowsOne()
    {
        using var empty = PlaySession.AtHome();
        empty.Player.ShopInbox.GetStackItems("mur_tools_murdice_1").ForEach(static gift => gift.DepleatAmount(gift.Count));
        Assert.Contains("ui_hud_empty_murdices_hint".ToLocalized(), empty.Press(Key.V).Frames(2).Hud.NotifyHud.ShownMessages);

        empty.Player.ShopInbox.Add(empty.NewStack("mur_tools_murdice_1", 3), ShopV2InboxItemType.Default);
        Assert.Contains("ui_hud_murdices_in_inbox_hint".ToLocalized(), empty.Pass(6).Press(Key.V).Frames(2).Hud.NotifyHud.ShownMessages);

        using var play = PlaySession.InMidGame();
        var balls = play.Character.EquipCells.CatchBallCell!.Stack!;
        play.SpawnStill(HudMoves.Lizard, 2 * Beside);
        Assert.True(play.Pass(0.5).Picture("hud_catch").Shows("%"));

        play.Press(Key.V).Until(() => balls.GetAmount() == 11).Frames();
        Assert.Contains("11", play.TextsIn(play.Hud.CatchBallButtonController));
    }

    [Fact]
    public void GoodDiceAreKeptForWhoeverNeedsThem()
    {
        const string Wooden = "mur_tools_murdice_1", Iron = "mur_tools_murdice_2";
        using var play = PlaySession.InMidGame().InTheOpen();
        string? Ball() => play.Character.EquipCells.CatchBallCell!.Stack?.Id;
        play.Bag.Add(play.NewStack(Iron, 5));
        play.Bag.Add(play.NewStack(Wooden, 5));

        play.Character.EquipCells.CatchBallCell!.Remove();
        var strong = play.SpawnStill(HudMoves.Lizard, 2 * Beside);
        play.Pass(0.5);
        Assert.Equal(Wooden, Ball());

        var (catches, wooden) = (play.Player.Pets.CatchSystem, play.Character.EquipCells.CatchBallCell!.Stack);
        for (var resistance = 1; catches.PredictCatchChance(strong.Model, wooden) is not { Result: CatchResult.FailByCatchPower }; resistance++)
            strong.Model.Stats.CatchResistance.SetDefaultAmount(resistance);
        play.Press(Key.V).Frames(2);
        Assert.Equal(Iron, Ball());

        play.Battle.Location.RemoveLocationObject(strong.Model);
        play.Pass(4).SpawnStill(HudMoves.Lizard, 2 * Beside);
        play.Pass(0.5).Press(Key.V).Frames(2);
        Assert.Equal(Wooden, Ball());
    }

    [Theory]
    [InlineData(Key.W)]
    [InlineData(Key.S)]
    public void WhoeverWalksStopsToThrowADieAndWalksOn(Key way)
    {
        using var play = PlaySession.InMidGame().InTheOpen();
        var balls = play.Character.EquipCells.CatchBallCell!.Stack!;
        var (count, murvel) = (balls.GetAmount(), play.SpawnStill(HudMoves.Lizard, 2 * Beside));
        play.Pass(0.5).Down(way).Pass(0.2);
        Assert.Equal(murvel, play.Targets.EnemyTarget);

        play.Press(Key.V).Until(() => balls.GetAmount() == count - 1, 3);
        var thrownAt = play.Character.Position;
        play.Until(() => !play.Character.Position.IsInRangeXZ(thrownAt, 1), 3).Up(way);
    }

    [Fact]
    public void WhoStandsTooFarFromAMurvelIsToldSo()
    {
        using var play = PlaySession.InMidGame().InTheOpen();
        var murvel = play.SpawnStill(HudMoves.Lizard, new Vector3(0, 0, -9));
        Assert.Contains("ui_hud_catch_too_far".ToLocalized(murvel.Model.LocalizedName), play.Pass(0.5).Press(Key.V).Frames(2).Hud.NotifyHud.ShownMessages);
    }

    [Fact]
    public void AKeyThatIsStillHeldWhenAnEnemyFallsLeavesThePeacefulAloneAndANewPressMeansThem()
    {
        using var play = PlaySession.AtHome(static test => test.Wear("mur_weapon_range_bow_2_common")).InTheOpen();
        var (murvel, isHit) = (play.SpawnStill(HudMoves.Lizard, new Vector3(0, 0, -6)), false);
        murvel.Model.OnHit += _ => isHit = true;
        Assert.Equal(murvel, play.Pass(0.5).Targets.EnemyTarget);

        var enemy = play.SpawnStill(HudMoves.Tripod, Beside, level: 20).Model;
        enemy.States.Agro.Activate();
        play.Down(Key.F).Pass(1);
        play.Battle.Location.RemoveLocationObject(enemy); // What it drops would be taken first.
        Assert.Null(play.Pass(0.5).Targets.EnemyTarget);
        play.Pass(1).Up(Key.F).Pass(0.1);
        Assert.False(isHit);
        play.Down(Key.F).Until(() => isHit, 2);
    }

    [Theory]
    [InlineData(1.2f)]
    [InlineData(3)]
    public void AKeyThatIsStillHeldWhenAnEnemyFallsNeedsANewPressForWhoeverGrazesBesideThePlayer(float range)
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var enemy = play.SpawnStill(HudMoves.Tripod, Beside, level: 20).Model;
        enemy.States.Agro.Activate();
        play.Down(Key.F).Pass(1);
        var (murvel, isHit) = (play.SpawnStill(HudMoves.Lizard, range * Vector3.Normalize(Beside)).Model, false);
        murvel.OnHit += _ => isHit = true;
        play.Battle.Location.RemoveLocationObject(enemy); // What it drops would be taken first.
        isHit = false;

        play.Pass(6);
        Assert.False(isHit);
        play.Up(Key.F).Pass(0.8).Down(Key.F).Until(() => isHit, 3);
    }

    [Fact]
    public void NoDieIsThrownAtAMachine()
    {
        using var play = PlaySession.InMidGame();
        var balls = play.Character.EquipCells.CatchBallCell!.Stack!;
        var count = balls.GetAmount();
        play.SpawnStill(HudMoves.Tripod, 2 * Beside);

        play.Pass(0.5).Press(Key.V).Frames(2);

        Assert.Contains("ui_hud_murvel_catch_status_no_pet_error".ToLocalized(), play.Hud.NotifyHud.ShownMessages);
        Assert.Equal(count, play.Pass(3).Character.EquipCells.CatchBallCell!.Stack!.GetAmount());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADieGoesToTheMurvelBehindAMachineOnlyIfThePlayerHasFoughtIt(bool hasFought)
    {
        using var play = PlaySession.InMidGame();
        var balls = play.Character.EquipCells.CatchBallCell!.Stack!;
        var count = balls.GetAmount();
        play.SpawnStill(HudMoves.Tripod, Beside);
        var murvel = play.SpawnStill(HudMoves.Lizard, 2 * Beside).Model;
        if (hasFought)
            murvel.Stats.Health.Set(murvel.Stats.Health.Maximum / 2);

        play.Pass(0.5).Press(Key.V).Pass(3);
        Assert.Equal(hasFought ? count - 1 : count, balls.GetAmount());
    }

    [Fact]
    public void ADieGoesToWhoeverIsWornOutRatherThanToAHealthyOneThatStandsNearer()
    {
        using var play = PlaySession.InMidGame().InTheOpen();
        var stranger = play.SpawnStill(HudMoves.Lizard, Beside);
        var fought = play.SpawnStill(HudMoves.Lizard, new Vector3(0, 0, -6.5f)).Model;
        fought.Stats.Health.Set(fought.Stats.Health.Maximum / 3);
        Assert.Equal(stranger, play.Pass(0.5).Targets.EnemyTarget);

        play.Press(Key.V).Until(() => play.Player.Pets.CatchSystem.IsCatchProcessing);
        Assert.True(fought.StatusEffects.GetByType<CatchSystemCatchStasisStatusEffect>() is not null);
    }

    [Fact]
    public void ADieGoesToTheMurvelInTheBarRatherThanToAnotherThatIsMoreEasilyCaught()
    {
        using var play = PlaySession.InMidGame().InTheOpen();
        var fought = play.SpawnStill(HudMoves.Lizard, Beside, level: 20).Model;
        var other = play.SpawnStill(HudMoves.Lizard, new Vector3(0, 0, -6)).Model;
        fought.Stats.Health.Set(fought.Stats.Health.Maximum * 9 / 10);
        other.Stats.Health.Set(1);
        play.Pass(0.5).Press(Key.V).Until(() => play.Player.Pets.CatchSystem.IsCatchProcessing);

        Assert.NotNull(fought.StatusEffects.GetByType<CatchSystemCatchStasisStatusEffect>());
    }

    [Fact]
    public void WhoeverBarsTheWayToAnEnemyIsStruck()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var (far, isHit) = (play.SpawnStill(HudMoves.Tripod, new Vector3(-8, 0, 0), level: 20).Model, false);
        far.States.Agro.Activate();
        play.Down(Key.F).Until(() => play.Character.Position.IsInRangeXZ(far.Position, 7));
        var near = play.SpawnStill(HudMoves.Tripod, new Vector3(-1.2f, 0, 0), level: 20).Model;
        near.OnHit += _ => isHit = true;
        near.States.Agro.Activate();
        play.Until(() => isHit, 2);
        Assert.Equal(1, far.Stats.Health.Percent);
    }

    [Fact]
    public void AHeldKeyGoesOnWithTheNextThatFightsAlsoAFewStepsOff()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var (first, next, isHit) = (play.SpawnStill(HudMoves.Tripod, Beside).Model, play.SpawnStill(HudMoves.Tripod, new Vector3(-8, 0, 0), level: 20).Model, false);
        next.OnHit += _ => isHit = true;
        first.States.Agro.Activate();
        next.States.Agro.Activate();
        play.Down(Key.F).Pass(1);
        play.Battle.Location.RemoveLocationObject(first); // What it drops would be taken first.
        play.Until(() => isHit, 5);
    }

    [Fact]
    public void OfTwoThatGrazeTheOneAheadIsMeant()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var ahead = play.SpawnStill(HudMoves.Lizard, new Vector3(-3.6f, 0, 0));
        var aside = play.SpawnStill(HudMoves.Lizard, new Vector3(0, 0, -2.2f));
        foreach (var one in new[] { ahead, aside })
        {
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
        play.SpawnStill(HudMoves.Lizard, Vector3.Normalize(play.Character.Position - enemy.Model.Position));

        Assert.Equal(enemy, play.Pass(0.3).Targets.EnemyTarget);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(7)]
    public void AClickChoosesAmongEnemies(float range)
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var near = play.SpawnStill(HudMoves.Tripod, Beside);
        var far = play.SpawnStill(HudMoves.Tripod, new Vector3(-range, 0, 0));
        Assert.Equal(near, play.Pass(0.3).Targets.EnemyTarget);

        var place = play.BattleUi.MainCamera.WorldToScreen(far.Transform.Position + Vector3.UnitY);
        play.Click(new Vector2(place.X, place.Y)).Pass(0.3);
        Assert.Equal(far, play.Targets.EnemyTarget);
        play.Down(Key.F).Until(() => far.Model.Stats.Health.Percent < 1, 6).Up(Key.F);
        Assert.Equal(1, near.Model.Stats.Health.Percent);

        far.Model.Stats.Health.Kill();
        play.PutAt(near.Model.Position - Beside);
        Assert.Equal(near, play.Pass(0.3).Targets.EnemyTarget);
    }

    [Fact]
    public void AutoModeDrinksWhenWoundedAndRunsWhenThereIsNothingToDrink()
    {
        using var play = PlaySession.InMidGame().InTheOpen().UntilMortal();
        var (hero, drinks) = (play.Character, play.Character.EquipCells.QuickCell!);
        hero.Hurt((int)(0.63 * hero.Stats.Health.Maximum));
        var count = drinks.Stack!.GetAmount();
        play.Press(Key.Q).Until(() => drinks.Stack!.GetAmount() == count - 1);

        drinks.Remove();
        hero.StatusEffects.ClearNonPersistentStatusEffects();
        hero.Hurt(hero.Stats.Health.Amount - hero.Stats.Health.Maximum / 5);
        var enemy = play.SpawnStill(HudMoves.Tripod, Beside, level: 60).Model;
        enemy.States.Agro.Activate();
        play.Until(() => Vector3.Distance(enemy.Position, hero.Position) > 7, 10);
        Assert.True(hero.States.Auto.Activated);
    }

    [Fact]
    public void AutoModeDrinksWhileItHoldsBackAndSaysWhenABlowEndsIt()
    {
        using var play = PlaySession.InMidGame().InTheOpen().UntilMortal();
        var (hero, drinks) = (play.Character, play.Character.EquipCells.QuickCell!);
        var enemy = play.SpawnStill(HudMoves.Tripod, Beside, level: 60).Model;
        enemy.States.Agro.Activate();
        enemy.Stats.DamageReflection.SetModifierDamageReflectionStatusEffect(1);
        hero.Hurt((int)(0.63 * hero.Stats.Health.Maximum), enemy);
        var count = drinks.Stack!.GetAmount();
        play.Pass(0.6).Press(Key.Q).Until(() => drinks.Stack!.GetAmount() == count - 1, 3);

        hero.States.Stun.Activate();
        Assert.Contains("ui_hud_auto_ended".ToLocalized(), play.Frames(3).Hud.NotifyHud.ShownMessages);
        Assert.False(hero.States.Auto.Activated);
    }

    [Fact]
    public void AutoModeLeavesMarkedGroundInTime()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        play.SpawnStill(HudMoves.Tripod, Beside, level: 20).Model.States.Agro.Activate();
        play.Pass(0.6).Press(Key.Q).Pass(0.5);
        var stood = play.Character.Position;
        var mark = play.Game.CacheManager.TakeByPath<CircleAreaFieldController>(CircleAreaFieldController.Address, null)!;
        mark.Init(play.Game, selfDestructible: true, stood, Vector3.Zero, duration: 2, radius: 2, angle: 360);
        mark.IsWorthLeaving = true;
        play.Until(() => !play.Character.Position.IsInRangeXZ(stood, 2), 2);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 0)]
    [InlineData(true, 0.4)]
    [InlineData(false, 0.4)]
    public void TheAttackKeyLeadsIntoNoMarkedGround(bool isHeld, double secondsBeforeMark)
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var enemy = play.SpawnStill(HudMoves.Tripod, new Vector3(-7, 0, 0), level: 20).Model;
        enemy.States.Agro.Activate();
        play.Pass(0.3).Down(Key.F).Frames(2);
        if (!isHeld)
            play.Up(Key.F);
        play.Pass(secondsBeforeMark);
        var middle = enemy.Position + new Vector3(2.2f, 0, 0);
        var mark = play.Game.CacheManager.TakeByPath<CircleAreaFieldController>(CircleAreaFieldController.Address, null)!;
        mark.Init(play.Game, selfDestructible: true, middle, Vector3.Zero, duration: 3, radius: 2, angle: 360);
        mark.IsWorthLeaving = true;

        play.Pass(2.8);
        Assert.InRange(Vector3.Distance(play.Character.Position, middle), 2, 3.5f);
        play.Up(Key.F).Pass(0.5).Down(Key.F).Until(() => play.Character.Position.IsInRangeXZ(middle, 1), 4);
    }

    [Fact]
    public void TheAttackKeyLeadsOffTheEdgeOfMarkedGround()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var enemy = play.SpawnStill(HudMoves.Tripod, new Vector3(-7, 0, 0), level: 20).Model;
        enemy.States.Agro.Activate();
        var mark = play.Game.CacheManager.TakeByPath<CircleAreaFieldController>(CircleAreaFieldController.Address, null)!;
        mark.Init(play.Game, selfDestructible: true, play.Character.Position + new Vector3(1.5f, 0, 0), Vector3.Zero, duration: 5, radius: 2, angle: 360);
        mark.IsWorthLeaving = true;
        play.Pass(0.3).Down(Key.F).Until(() => play.Character.Position.IsInRangeXZ(enemy.Position, 4), 3);
    }

    [Fact]
    public void TheAttackKeyLeadsNobodyDeeperIntoMarkedGround()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        var enemy = play.SpawnStill(HudMoves.Tripod, new Vector3(-7, 0, 0), level: 20).Model;
        enemy.States.Agro.Activate();
        var middle = play.Character.Position + new Vector3(-2, 0, 0);
        var mark = play.Game.CacheManager.TakeByPath<CircleAreaFieldController>(CircleAreaFieldController.Address, null)!;
        mark.Init(play.Game, selfDestructible: true, middle, Vector3.Zero, duration: 3, radius: 3, angle: 360);
        mark.IsWorthLeaving = true;

        var stood = play.Pass(0.3).Character.Position;
        Assert.True(play.Down(Key.F).Pass(1.5).Character.Position.IsInRangeXZ(stood, 0.5f));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.7)]
    public void ABlowIsNotTakenForAnAnswerInATalkThatBeginsInAFight(double secondsSinceBlow)
    {
        using var play = PlaySession.AtHome();
        var (talk, isHit) = (play.BattleUi.ConversationController, false);
        play.SpawnStill(HudMoves.Tripod, Beside, level: 20).Model.OnHit += _ => isHit = true;
        play.HoldUntil(Key.F, () => isHit).Pass(secondsSinceBlow);

        talk.Show(play.References.Conversations.Values.First(each => each.Lines.Count > 2).Id);
        for (var press = 0; press < 4; press++)
            play.Press(Key.F).Frames(2);
        Assert.Equal(0, talk.Step);

        play.Pass(2).Press(Key.F).Frames(2);
        Assert.Equal(1, talk.Step);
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
        Assert.False(slot.Container.Root.ActiveSelf);
    }

    [Fact]
    public void AutoModeGathersUntilThePlayerSteers()
    {
        using var play = PlaySession.AtHome();

        play.Press(Key.C).Frames();
        Assert.True(play.Character.States.Stealth.Activated);

        play.Press(Key.Q).Until(() => play.Character.Inventories.GetAllStacks().Sum(stack => stack.GetAmount()) >= 4, 90);
        Assert.Equal((true, false), (play.Character.States.Auto.Activated, play.Character.States.Stealth.Activated));

        Assert.False(play.Hold(Key.S, 2).Character.States.Auto.Activated);
    }

    [Fact]
    public void AutoModeGathersOnBesideAMurvelThatFallsToNoBlow()
    {
        using var play = PlaySession.AtHome();
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_tutorial_t1_murcatch", replaceExisting: true)!.Subjects[0].SetComplete();
        var murvel = play.SpawnStill(HudMoves.Lizard, Beside).Model;
        murvel.States.Agro.Activate();
        play.Press(Key.Q).Until(() => murvel.Stats.Health.Amount == 1, 30);

        var blows = 0;
        murvel.OnHit += _ => blows++;
        play.Until(() => play.Character.Inventories.GetAllStacks().Sum(stack => stack.GetAmount()) >= 4, 90);
        Assert.InRange(blows, 0, 3);
        Assert.False(murvel.IsDead);
    }

    [Fact]
    public void AutoModeSaysOnceWhyItCannotGather()
    {
        using var play = PlaySession.AtHome(test =>
        {
            while (test.Bag.EmptyCellsCount() > 0)
                test.Give("mur_armor_body_1_common");
        });
        foreach (var resource in play.Battle.Location.ResourceObjects.AsSpan().ToArray())
        {
            if (resource?.CheckInventoryRequirement(play.Character) == true)
                resource.EndResourceObjectLife();
        }

        play.Press(Key.Q).Until(() => play.Hud.NotifyHud.ShownMessages.Any()).Pass(1.2);

        Assert.Equal(["ui_notify_inventory_is_full_pockets".ToLocalized()], play.Hud.NotifyHud.ShownMessages);
    }

    [Fact]
    public void TheQuickLootBarOffersWhatAnEnemyDropped()
    {
        using var play = PlaySession.AtHome();
        play.InTheOpen().SpawnStill(HudMoves.Tripod, Beside).Model.Hurt(100_000, play.Character);
        var bag = play.Pass(3).Nearest<LocationResourceController>(each => each.IsUnlocked);
        var loot = bag.Loot!;
        play.StandAt(bag).Pass(0.5).Picture("hud_loot");
        var offered = play.All<QuickLootCellController>();
        Assert.Equal(Math.Min(6, loot.OccupiedCellsCount()), offered.Count);

        // Not by the bag: a catch ball goes straight to its own cell.
        var before = loot.OccupiedCellsCount();
        play.Click(offered[0]).Until(() => loot.OccupiedCellsCount() < before).Frames(2);

        Assert.Equal(Math.Min(6, loot.OccupiedCellsCount()), play.All<QuickLootCellController>().Count);
    }

    [Fact]
    public void TheWheelPlaysTheEmotionThatThePointerRestsOn()
    {
        using var play = PlaySession.AtHome();
        play.Down(Key.Digit4).Pass(1).Down(Key.W).Frames(2).Picture("hud_wheel").Up(Key.Digit4).Frames(2);

        Assert.Equal("rejoice_of_pet", Assert.IsType<EmotionAction>(play.Character.Actions.Peek()).EmotionId);
    }

    [Fact]
    public void AGamepadOpensTheWheelFromTheHudAndPlaysWhenTheStickIsLetGo()
    {
        using var play = PlaySession.AtHome();
        play.Press(PadButton.Select).Frames(2).Stage.Ui.Select(play.All<EmotionsButton>().Single().Owner);

        play.Press(PadButton.South).Set(GamepadStick.Left, Vector2.UnitY).Frames(3);
        Assert.Null(play.Character.Movement.Direction);
        play.Set(GamepadStick.Left, Vector2.Zero).Frames(2);

        Assert.Equal("rejoice_of_pet", Assert.IsType<EmotionAction>(play.Character.Actions.Peek()).EmotionId);
    }

    private static PlaySession WithAxe() => PlaySession.AtHome(static test => test.Wear("mur_tools_axe_1"));

    private static LocationResourceController NearestTree(PlaySession play) =>
        play.Nearest<LocationResourceController>(each => PlayerTargetDetection.IsStruck(each) && each.ResourceModel.CheckTool(play.Character));
}
