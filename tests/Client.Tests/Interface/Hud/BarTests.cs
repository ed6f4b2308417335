/*
 * Checks the bars, notices and status panels of the HUD against a running game. The first test
 * steps a TrailingBar by hand; the others open a PlaySession, change the model behind a part, let
 * time or frames pass, and then read what the part shows. That wait matters wherever a part
 * catches up over frames, since reading sooner would see the old state. A session belongs to its
 * test alone and is disposed with it, so levels, wounds and worn gear don't carry over.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public class BarTests
{
    [Fact]
    public void ALossDropsTheFrontAndLetsTheBackFollowAndAGainTheOtherWayRound()
    {
        // Two bare images are enough here, as the bar moves only when Step is called with a time,
        // so the numbers don't depend on a frame rate.
        var (front, back) = (new Image(), new Image());
        var bar = new TrailingBar(front, back, Color.Black, Color.White);
        bar.Set(1);

        bar.Animate(0.4f);
        bar.Step(0.1f);
        Assert.Equal(0.4f, front.FillAmount);
        // The first step of 0.1 closes 30% of the gap: 1 - 0.6 * 0.3 = 0.82. The gain below goes
        // by the same share, 0.4 + 0.5 * 0.3 = 0.55, but there the front is the one that trails.
        Assert.Equal(0.82f, back.FillAmount, 0.001f);

        // With these eleven steps 1.2 has passed in all, by which time the back must have landed
        // on 0.4 exactly and the animation must have ended.
        for (var i = 0; i < 11; i++)
            bar.Step(0.1f);
        Assert.Equal((0.4f, false), (back.FillAmount, bar.IsAnimating));

        bar.Animate(0.9f);
        bar.Step(0.1f);
        Assert.Equal(0.9f, back.FillAmount);
        Assert.Equal(0.55f, front.FillAmount, 0.001f);
    }

    [Fact]
    public void TheEnemyBarPassesFromAFallenEnemyToTheNextAndLeavesTheBossToItsOwn()
    {
        using var play = PlaySession.AtHome();
        var bars = play.Hud.EnemyHealthBarsController;
        var first = play.SpawnStill(HudMoves.Tripod, new Vector3(2, 0, -1));
        var second = play.SpawnStill(HudMoves.Lizard, new Vector3(-2, 0, 3), level: 12);
        play.Battle.PlayerCharacter.SetTarget(first);
        Assert.Same(first.Model, bars.EnemyHealthController.Character);

        bars.SetBossHealthBarTarget(first.Model);
        // An enemy is shown by one bar at a time: once the boss bar takes the target, the enemy
        // bar lets go of it although the player still aims at it.
        Assert.Equal((first.Model, null), (bars.BossHealthController.Character, bars.EnemyHealthController.Character));

        first.Model.Hurt(100_000, play.Character);
        play.Battle.PlayerCharacter.SetTarget(null); // As every blow does when it ends.
        play.Frames(3);
        // With no target left, the enemy bar picks up the second enemy by itself within three
        // frames, while the boss bar empties because its enemy is dead.
        Assert.Equal((null, second.Model), (bars.BossHealthController.Character, bars.EnemyHealthController.Character));
    }

    [Fact]
    public void BarsAndMessagesStandBelowOneAnotherFromTheUpperEdge()
    {
        using var play = PlaySession.AtHome();
        var bars = play.Hud.EnemyHealthBarsController;
        var (boss, enemy) = (play.SpawnStill(HudMoves.Tripod, new Vector3(2, 0, -1)), play.SpawnStill(HudMoves.Lizard, new Vector3(-2, 0, 3)));
        play.Battle.PlayerCharacter.SetTarget(enemy);
        // Y grows upwards, so Max.Y is the upper side. This is taken while the enemy bar stands
        // alone, and whichever bar is topmost later must reach the same height.
        var edge = Shown(bars.EnemyHealthController).Max.Y;

        bars.SetBossHealthBarTarget(boss.Model);
        play.Battle.BattleUiController.ShowHudNotify("careful", BattleUiNotifyHudType.Warning);
        var (upper, middle, lower) = (Shown(bars.BossHealthController), Shown(bars.EnemyHealthController), Shown(play.Hud.NotifyHud));
        play.Picture("bars");
        Assert.Equal(edge, upper.Max.Y);
        Assert.True(upper.Min.Y >= middle.Max.Y && middle.Min.Y >= lower.Max.Y);

        bars.SetBossHealthBarTarget(null);
        Assert.Equal(edge, Shown(bars.EnemyHealthController).Max.Y);

        // Runs two frames before it measures, so that a bar that was just shown or hidden has
        // moved the others to their places.
        Area Shown(Component part)
        {
            play.Frames(2);
            return ((Rect)part.Transform).ScreenArea();
        }
    }

    [Fact]
    public void ANoticeStandsBesideTheBarsUntilItsTimeIsOver()
    {
        // The clock starts at 1800000000. The first entry ended long before that and must leave no
        // item behind, or Single would throw; the second has 60 seconds left, which the 70 passed
        // below outlast.
        const string Design = """
            { "buffs": {
              "egg_sale": { "name": "shop_vip_name", "image": "icon/egg", "end_ts": 1000 },
              "now": { "name": "shop_vip_name", "description": "shop_vip_days", "image": "icon/egg", "end_ts": 1800000060 } } }
            """;
        using var play = PlaySession.AtHome(options: new() { Design = Design, StartTs = 1_800_000_000 });
        var notice = play.Hud.BuffsUiController.Owner.Down<BuffItemUiController>().Single();
        Assert.NotNull(notice.GetTooltipModel());
        play.Pass(70);
        Assert.False(notice.Owner.ActiveSelf);
    }

    [Fact]
    public void TheStorysLevelStandsBesideThePlayersAndLocksItOnceReached()
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(5));
        var (bar, cap) = (play.Hud.ExperienceController, play.Hud.ExperienceController.Owner.FindChildrenByName("lockPanel").Single());
        Assert.Contains("5", play.TextsIn(bar));
        Assert.False(cap.ActiveSelf);

        // The player reaches the story's level of 5 exactly, which is already enough to lock the
        // bar; no higher level is needed.
        play.Character.SetLevel(5);
        Assert.True(cap.ActiveSelf);
    }

    [Fact]
    public void GainedExperienceFillsTheBarByAndBy()
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(5));
        play.Game.Scope.Enter();
        // A third of what the next level needs should end near 0.33. Right after the gain the bar
        // must still be under 0.1, which shows that it climbs instead of jumping, and it has to
        // pass 0.3 afterwards.
        play.Player.AddExp(play.Player.GetNextLevel()!.RequiredExp / 3, "", "");
        var bar = play.Hud.ExperienceController.Owner.Down<BarAnimation>().Single().Bar;
        Assert.True(bar.FillAmount < 0.1f);
        play.Until(() => bar.FillAmount > 0.3f, 3);
    }

    [Fact]
    public void TheBarOfABossLeavesTheQuestFree()
    {
        using var play = PlaySession.InMidGame();
        var boss = play.SpawnStill("mur_avatar_boss_1", new Vector3(4, 0, 0), level: 18).Model;
        var bars = play.Hud.EnemyHealthBarsController;
        bars.SetBossHealthBarTarget(boss);
        play.Pass(1).Picture("boss-bar");
        var quest = AreaOf(play.All<PinnedQuestPanel>()[0].Owner);
        // An empty area would let the comparison below pass without a quest on the screen.
        Assert.False(quest.IsEmpty);
        Assert.True(AreaOf(bars.BossHealthController.Owner.FindChildrenByName("level").Single()).Min.X > quest.Max.X);

        static Area AreaOf(SceneObject shown) => ((Rect)shown.Transform).ScreenArea();
    }

    [Fact]
    public void OnlyAnEnemyFarAboveThePlayerHasASkull()
    {
        using var play = PlaySession.AtHome();
        var bar = play.Hud.EnemyHealthBarsController.EnemyHealthController;
        var enemy = play.SpawnStill(HudMoves.Tripod, new Vector3(2, 0, -1)).Model;
        var skull = bar.Owner.FindChildrenByName("skull").Single();

        // The skull starts at a lead of nine levels, so 8 and 9 guard the border. The bar is
        // attached anew after each change of level, and the lead stands on both sides of the
        // comparison so that a failure names its case.
        foreach (var (lead, hasSkull) in (ReadOnlySpan<(int, bool)>)[(0, false), (5, false), (8, false), (9, true), (30, true)])
        {
            enemy.SetLevel(play.Player.Level + lead);
            bar.Attach(enemy);
            Assert.Equal((lead, hasSkull), (lead, skull.ActiveSelf));
        }
    }

    [Fact]
    public void TheStatusBarFollowsTheEffectsAndExplainsThem()
    {
        using var play = PlaySession.InMidGame();
        var bar = play.UntilMortal().Hud.StatusBarController;
        // Counted only once the player is mortal, as effects that are already there would
        // otherwise be mistaken for the two added below.
        var before = bar.Icons.Count;

        play.Character.Suffer("slowdown", 3);
        play.Character.Suffer("increase_damage", 60);
        play.Frames(2).Click(bar.Owner).Pass(1).Picture("hud_status");

        Assert.Equal(before + 2, bar.Icons.Count);
        var rows = Assert.IsType<StatusBarTooltipModel>(bar.GetTooltipModel()).Items;
        // A brace left in a description means that a placeholder was not filled with its value.
        Assert.All(rows, row => Assert.DoesNotContain("{", row.Description));
        // About four seconds have now passed since the effects began, so the slowdown of 3 is over
        // and the other, of 60, remains.
        Assert.Equal(before + 1, play.Pass(3).Hud.StatusBarController.Icons.Count);
    }

    [Fact]
    public void WornEquipmentIsShownUntilItIsTakenOff()
    {
        using var play = PlaySession.InMidGame();
        var panel = play.Hud.DurabilityController.Owner;
        Assert.False(panel.ActiveSelf);

        foreach (var tag in (string[])["weapon", "head", "chest", "boots"])
        {
            var cell = play.Character.Equip.Cells.First(each => each.Tag == tag);
            var piece = Assert.IsAssignableFrom<DurabilityInventoryStack>(cell.Stack);
            // ChangeDurability takes a difference, not a new value. With 100 of 100 left, 20 - 100
            // = -80 brings the piece down to a fifth.
            piece.ChangeDurability(piece.MaxDurability / 5 - piece.Durability);
            play.Frames();
            Assert.Equal((tag, true), (tag, panel.ActiveSelf));
            play.Picture("hud_worn_" + tag);

            // Taking the piece off hides the panel again, so the next round starts clean and shows
            // that its own piece alone brings the panel up.
            play.Character.EquipCells.Unequip(cell);
            play.Frames();
            Assert.False(panel.ActiveSelf);
        }
    }

    [Fact]
    public void TheFallenPlayerIsToldByWhomAndWakesAtHome()
    {
        using var play = PlaySession.AtHome();
        var enemy = play.SpawnStill(HudMoves.Tripod, new Vector3(2, 0, 0)).Model;

        // The wait comes first because the blow must land on a player who can be hurt. The enemy
        // is passed as the attacker, and its name is what the death screen has to show.
        play.UntilMortal().Character.Hurt(100_000, enemy);
        play.Pass(3.5).Picture("hud_death");
        Assert.True(play.Shows(enemy.LocalizedName));
        Assert.False(play.Hud.RootGo.ActiveSelf);

        play.Press(Key.E).UntilPlaying().Until(() => play.Hud.RootGo.ActiveSelf);
        Assert.Equal((false, true), (play.Character.IsDead, play.Battle.IsHome));
    }
}
