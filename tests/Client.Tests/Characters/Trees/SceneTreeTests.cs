/*
 * Plays through encounters in real places and checks what the characters, chests, fixtures and
 * interface do there. A test prepares the world before the session starts, travels, puts the
 * player where something should happen, and then waits with `Until` for a condition, often with a
 * time limit. Long call chains are therefore ordered scripts: moving a wait changes what the next
 * call sees. `Picture` is called at moments worth looking at. Helpers at the end raise levels,
 * finish talks and complete the quest steps that some places depend on.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Input;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Characters;

/// <summary>What the trees of places, decor and people do when the player meets them.</summary>
public sealed class SceneTreeTests
{
    private const string Berries = "mur_resourse_object_berries_1";

    [Fact]
    public void TheRevellerFallsAsleepAndGetsUpAgain()
    {
        using var play = PlaySession.AtHome().Travel("home_to_fair").PutAt(new Vector3(-4, 0, -8));
        var reveller = play.Place.Characters.GetValues().Single(static one => one.AvatarId == "mur_npc_reveller");

        // The states have to come in this order: drunk, then down, and only then is the player put
        // one metre beside him. Going there earlier would meet him while he is still on his feet.
        play.Until(() => reveller.Drunk.IsActive).Until(() => reveller.States.Knockdown.Activated, 60).PutAt(reveller.Position + Vector3.UnitX).Pass(4).Picture("reveller");
        Assert.False(reveller.IsDead);
        // Waits for the move to begin and then to end; waiting only for the end would succeed at
        // once, before he has started.
        play.Until(() => reveller.States.Parkour.Activated, 20).Until(() => !reveller.States.Parkour.Activated).Pass(1);
        Assert.False(reveller.Drunk.IsActive);
    }

    [Fact]
    public void TheRingsMachineIsAMatchForThePlayerAndCostsThemNothing()
    {
        using var play = PlaySession.AtHome(Experienced).Travel("fair_to_ring").Pass(1);
        play.Character.Immortal.SetImmortalBehavior(true);
        var machine = play.Place.Characters.GetValues().Single(static one => one.AvatarId == "mur_avatar_machine_tripod");
        // The machine takes its level from the player, who is at 30 here through `Experienced`.
        Assert.Equal((play.Character.Level, "training"), (machine.Level, machine.AvatarRole?.Id));

        // It is killed outright, as the test is about what follows the bout and not about
        // fighting.
        machine.Stats.Health.Kill();
        play.Until(() => play.Shows("ring_over".ToLocalized()), 12).Pass(0.5).Picture("ring_over");
        play.UntilArrived(_ => play.Click("confirmButton"));
        Assert.Equal("brk2_loc_event_brackmor_day_23_hub", play.Place.Id);
    }

    [Fact]
    public void ByNightTheNightShiftAnswersAChestThatCallsForHelp()
    {
        const string nightShift = "brk_mob_wendigo_night";
        using var play = PlaySession.InMidGame().Travel("home_to_field").InTheOpen().AtHour(23.5f);
        // The chest is made two metres from the player rather than looked for, so the test doesn't
        // depend on what the place happens to hold.
        var chest = play.Place.CreateLootObject(new LootObjectSettingsProvider
        {
            World = play.World,
            LootObjectDescription = play.References.LootObjects["mur_loot_object_chest_survey_2"],
            Position = play.Character.Position + 2 * Vector3.UnitZ,
        });
        play.Pass(1).StandAt(play.Battle.LocationController.FindLootObject(chest)!).Press(Key.E);
        play.Until(() => play.Place.Characters.GetValues().Any(static one => one.AvatarId == nightShift), 12).Pass(1).Press(Key.Escape).Pass(1).Picture("night_shift");

        var warden = play.Place.Characters.GetValues().Single(static one => one.AvatarId == nightShift);
        // A single point of damage is enough to name the warden as the attacker. The reason can
        // then be asked for without the player having to die.
        play.Character.Hit(new HitParams { Damage = 1, Attacker = warden });
        Assert.Equal(DeathReason.Wendigo, play.Battle.PlayerController.GetDeathReason());
    }

    [Fact]
    public void RainBringsUpBerriesThatGoWithIt()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(45)).Travel("home_to_field");
        play.Character.Immortal.SetImmortalBehavior(true);
        var gauge = play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_rain_gauge");
        play.StandAt(gauge).Press(Key.E).Pass(7).Picture("rain_gauge");
        // One bush after 7 seconds, and none after 100 more: the berries must go again by
        // themselves.
        Assert.Equal(1, Grown());

        play.Pass(100);
        Assert.Equal(0, Grown());

        // Counts only berries within 3 metres of the gauge, so bushes that grow elsewhere in the
        // field don't matter.
        int Grown() => play.All<LocationResourceController>().Count(one =>
            one.ResourceModel.Description.Id == Berries && Vector3.Distance(one.Transform.Position, gauge.GetOrigin().Position) < 3);
    }

    [Fact]
    public void AnExperiencedPlayersMurvelPointsOutAChest()
    {
        using var play = PlaySession.AtHome(static world =>
        {
            Experienced(world);
            world.GiveCompanion("cat_1");
        });
        play.Travel("field_to_forest").Character.Immortal.SetImmortalBehavior(true);
        // The chest must be unsealed, have something in it, and stand more than 20 metres from the
        // others.
        var chests = play.All<LocationChestController>().ToList();
        // Beside another one it might point at that.
        var chest = chests.First(one => one.LootModel is { Sealed: false } && !one.LootModel.Inventories.IsEmpty()
            && chests.All(other => other == one || Vector3.Distance(other.Transform.Position, one.Transform.Position) > 20));
        var murvel = play.PutAt(chest.Transform.Position + new Vector3(8, 0, 0)).Player.Pets.Pets.SpawnedPet!.CharacterModel;
        // With the other characters gone, nobody can draw the murvel away from the chest. The list
        // is copied first because the loop removes from the collection it was taken from.
        foreach (var other in play.Place.Characters.GetValues().Where(other => other != murvel && !other.IsPlayer).ToList())
            play.Place.RemoveLocationObject(other);
        // It starts at the player's side, 8 metres from the chest, so being within 3 metres later
        // means it went there itself.
        murvel.Teleport(play.Character.Position);
        play.Until(() => Vector3.Distance(murvel.Position, chest.Transform.Position) < 3, 15).Picture("murvel_points");
    }

    [Fact]
    public void WhoeverHasAFullBagIsShownTheWayOut()
    {
        using var play = PlaySession.AtHome(Experienced).Travel("home_to_field");
        play.Character.Immortal.SetImmortalBehavior(true);
        // Only empty cells are filled, each with a stack of its own, until no cell is free.
        foreach (var cell in play.Bag.Cells.Where(static cell => cell.Stack is null))
            cell.Add(play.NewStack("mur_tools_axe_1"));
        play.Until(() => play.Shows("bag_full_way".ToLocalized()), 10).Pass(0.5).Picture("way_out");
        Assert.True(play.BattleUi.TutorialUi.Compass.IsShown);
    }

    [Fact]
    public void AtTheMillTheSleeperIsCarriedAbout()
    {
        // The quest step is completed while the world is being set up, so it is already done when
        // the player reaches the field.
        using var play = PlaySession.AtHome(static world => PullPin(world, "mur_quest_story_t1_voltaskden")).Travel("home_to_field");
        play.Character.Immortal.SetImmortalBehavior(true);
        var hand = play.Place.Characters.GetValues().Single(static one => one.AvatarId == "mur_npc_millhand");
        // The talk must be over before the player is moved, to a spot about 7.6 metres from the
        // millhand.
        EndTalk(play).PutAt(hand.Position + new Vector3(-7, 0, 3));
        play.Until(() => hand.States.Dragbox.Activated, 60).Pass(1).Picture("millhand").Until(() => !hand.States.Dragbox.Activated, 20);
    }

    [Fact]
    public void AnHonestBoxSellsWhatTheFairDoes()
    {
        using var play = PlaySession.AtHome(static world => PullPin(world, "mur_quest_geoblocker_t2")).Travel("forest_to_lake");
        play.Character.Immortal.SetImmortalBehavior(true);
        EndTalk(play).StandAt(play.Battle.LocationController.UseTargets.First(static target => target.UseTargetId == "fixture_honesty_box")).Picture("honesty_box");
        play.Press(Key.E).Until(() => play.TopWindow is not null, 5).Pass(0.5).Picture("honesty_pack");
    }

    [Fact]
    public void AFoundBoxFallsApartOnceItIsEmpty()
    {
        using var play = PlaySession.AtHome(Experienced).InTheOpen();
        play.Game.Scope.Enter();
        var (kind, place) = (play.References.LootObjects["mur_loot_object_crate_1"], play.Character.Position + 2 * Vector3.UnitX);
        // The box gets the `found_box` behaviour in place of the one its kind would bring along.
        var box = play.Place.CreateLootObject(new()
        {
            World = play.World, LootObjectDescription = kind, Position = place, CustomBehaviour = play.References.Behaviours["found_box"],
        })!;
        play.Pass(3);
        // After three seconds the box is still filled, which shows that emptying it is a real
        // change; only then must it vanish, within 5 seconds.
        Assert.False(box.Inventories.IsEmpty());
        box.Inventories.ClearCells();
        play.Until(() => !play.Place.LootObjects.GetValues().Contains(box), 5);
    }

    [Fact]
    public void WhatRaidersHaveBrokenIsShownAfterwards()
    {
        using var play = PlaySession.InMidGame();
        play.Character.Immortal.SetImmortalBehavior(true);
        var fence = play.Provide("mur_building_decor_fence_1");
        var raiders = play.Invade();
        // The fence is broken while the raiders are there, so that the damage falls within their
        // invasion.
        play.Battle.BuilderController.SetBuildingBroken(fence, true, false, true);
        play.Pass(1);
        raiders.ForEach(static one => one.Stats.Health.Kill());
        play.Until(() => play.TopWindow is InvasionCompleteDialog, 5).Pass(0.5).Click("confirmButton");
        // The way is read only once the compass is shown, and its first point must lie within 4
        // metres of the fence.
        play.Until(() => play.BattleUi.TutorialUi.Compass.IsShown && play.BattleUi.TutorialUi.Compass.Way[0].IsInRangeXZ(fence.Position, 4), 20);
    }

    private static void Experienced(TestWorld world)
    {
        // Story and character have separate levels, and both are raised.
        world.SetStoryLevel(30);
        world.Character.SetLevel(30);
    }

    /// <summary>Somebody may have something to say about the quest.</summary>
    private static PlaySession EndTalk(PlaySession play)
    {
        // Eight seconds give a talk time to begin. Then E is pressed every 0.3 seconds for as long
        // as one is active; there is no upper limit, so a talk that never ended would hang the
        // test.
        for (play.Pass(8); play.BattleUi.ConversationController.IsActive; play.Pass(0.3))
            play.Press(Key.E);
        return play.Pass(2);
    }

    /// <summary>What comes with a valley's next season is there.</summary>
    private static void PullPin(TestWorld world, string quest)
    {
        Experienced(world);
        // Only steps whose id ends in `_pin` are completed; the rest of the quest stays open. If
        // no quest comes back, the setup throws here.
        foreach (var step in world.World.QuestSystem.TryCreateAndAddQuest(quest, replaceExisting: false)!.Subjects.Where(static step => step.Description.Id.EndsWith("_pin")))
            step.SetComplete();
    }
}
