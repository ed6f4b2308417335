/*
 * Checks what a character shows about its state: status effects, hiding, markers, level
 * announcements, emojis and the vision cone. Tests start a session at home, change a character's
 * model or controller, let frames pass and then read the scene. Where something must disappear,
 * the test also looks for leftovers, by comparing with a value taken beforehand or by searching
 * for objects that should be gone.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Characters;

public class StatusViewTests
{
    [Fact]
    public void StatusEffectsShowWhileTheyLastAndLeaveNothing()
    {
        using var play = PlaySession.AtHome();
        string[] types = ["poison_damage_over_time", "burn_damage_over_time", "stun", "cold_slowdown", "increase_defence", "catching_ball"];
        // Sets the bodies out in rows of three, 2.5 apart: index 4 stands at x = 0, z = -4. ToList
        // matters, since a lazy query would create new dummies each time it is read.
        var bodies = types.Select((_, i) => play.Dummy(x: i % 3 * 2.5f - 2.5f, z: i / 3 * -2.5f - 1.5f)).ToList();
        var plain = bodies[0].ActiveSkeleton.MeshRenderer.Material;

        for (var i = 0; i < types.Length; i++)
            bodies[i].Afflict(types[i], 3, play.Character);

        play.Close(16).Pass(1.2).Picture("statuses");
        // The last body is left out because the effect of its ball hangs on the ball's own object,
        // which is checked below.
        Assert.All(bodies.SkipLast(1), body => Assert.NotEmpty(body.Owner.Down<FxObject>()));
        Assert.NotSame(plain, bodies[0].ActiveSkeleton.MeshRenderer.Material);
        Assert.Single(play.All<MurDiceStaticController>());
        Assert.Single(play.All<MurDiceStaticController>()[0].Owner.Down<FxObject>());

        // By now 7.2 seconds have passed since effects of three seconds began, so the original
        // material, compared by reference, must be back.
        play.Pass(6);
        Assert.All(bodies, body => Assert.Empty(body.Owner.Down<FxObject>()));
        Assert.All(bodies, body => Assert.Same(plain, body.ActiveSkeleton.MeshRenderer.Material));
        Assert.Empty(play.All<MurDiceStaticController>());
    }

    [Fact]
    public void ACharacterThatLeavesWhileAfflictedTakesItsEffectsAlong()
    {
        using var play = PlaySession.AtHome();
        var body = play.Dummy();
        // Counted after three seconds, so that effects from the start of the session have time to
        // settle before they serve as the baseline.
        var effects = play.Pass(3).Battle.FxManager.Count;
        body.Afflict("poison_damage_over_time", 30, play.Character);
        // Both effects would last 30 seconds, so their absence after three is due to the removal
        // and not to time.
        body.Afflict("catching_ball", 30);

        play.Frames(3).Battle.Location.RemoveLocationObject(body.Model);
        play.Pass(3);

        Assert.Equal(effects, play.Battle.FxManager.Count);
        Assert.Empty(play.All<MurDiceStaticController>());
    }

    [Fact]
    public void AnEnemyInABushIsHiddenUntilItFights()
    {
        using var play = PlaySession.AtHome();
        var body = play.Dummy("machine", x: 6);
        var bush = new SceneObject(play.Stage, "Bush").Add<TriggerEventManager>();

        body.Visibility.AddHideZone(bush);
        play.Pass(0.3);
        // A dissolve of 1 goes with a body that cannot be attacked. Once the aggro state is
        // active, the renderer has no overrides left and the body can be attacked, though it is
        // still in the bush.
        Assert.Equal(1, Dissolve.Of(body.ActiveSkeleton.MeshRenderer));
        Assert.False(body.CheckEnemyAttack());

        body.Model.States.Agro.Activate();
        play.Pass(0.3);
        Assert.Null(body.ActiveSkeleton.MeshRenderer.Overrides);
        Assert.True(body.CheckEnemyAttack());
    }

    [Fact]
    public void TheNewestCustomMarkerWinsAndDeathRemovesThoseThatAskForIt()
    {
        using var play = PlaySession.AtHome();
        var body = play.Dummy();
        var marker = body.CharacterMarker;

        marker.SetCustomMarker("lasting", "conversation", removeOnDeath: false);
        marker.SetCustomMarker("passing", "common_quest_question", removeOnDeath: true);
        // Changes the marker under an existing key without making it the newest, so the one under
        // "passing" still shows.
        marker.SetCustomMarker("lasting", "quest_give_stacks", removeOnDeath: false);
        Assert.Equal("common_quest_question", marker.CurrentMarkerId);

        body.Model.Stats.Health.Kill();
        // A marker that asks for removal on death is not taken by a dead character. With "passing"
        // gone as well, "lasting" remains, with the marker it was given last.
        marker.SetCustomMarker("late", "conversation", removeOnDeath: true);
        Assert.Equal("quest_give_stacks", marker.CurrentMarkerId);
    }

    [Fact]
    public void OnlyAQuestThatCanBeTakenIsMarked()
    {
        using var play = PlaySession.AtHome();
        var marker = play.All<GameCharacterController>().Single(static body => body.Model.AvatarId == "mur_npc_fairly").CharacterMarker;
        var offered = Assert.Single(play.Player.QuestPoolCollection.GetOrCreatePool("story").QuestBoard);
        Assert.Equal("common_quest_exclamation", marker.CurrentMarkerId);

        offered.IsVipLocked = true;
        // The lock is set directly on the quest, so the marker is told to evaluate it again.
        marker.UpdateState();
        Assert.Null(marker.CurrentMarkerId);
    }

    [Fact]
    public void ANewLevelIsAnnouncedForFiveSeconds()
    {
        using var play = PlaySession.AtHome();

        play.Character.SetLevel(2);
        play.Pass(0.8).Picture("level-up");
        Assert.True(play.Shows("Level 2!") && play.Shows("maximum health"));

        Assert.Empty(play.Pass(5).All<LevelUpPanelController>());
    }

    [Fact]
    public void LevelsThatComeTogetherAreAnnouncedAsOne()
    {
        using var play = PlaySession.AtHome();
        var before = play.Character.Stats.Health.Maximum;

        // No frame passes between the three levels, so they must merge into one panel that names
        // the last level and the health gained over all of them.
        for (var level = 2; level <= 4; level++)
            play.Character.SetLevel(level);
        play.Pass(0.8);

        Assert.Single(play.All<LevelUpPanelController>());
        Assert.True(play.Shows("Level 4!") && play.Shows($"+{play.Character.Stats.Health.Maximum - before} maximum health"));
    }

    [Fact]
    public void EmojisKeepTheirPausesUnlessOneInterrupts()
    {
        using var play = PlaySession.AtHome();
        var shown = new List<CharacterEmojiViewDescription?>();
        // The fixed seed makes the random choices repeat from run to run. Each change of the shown
        // emoji is added to the list, with null when one ends.
        var emojis = new CharacterEmojiCooldownController(play.References.CharacterEmojis, new UniformRandom(1), shown.Add);

        Assert.NotNull(emojis.RequestEmoji("idle"));
        Assert.Null(emojis.RequestEmoji("idle"));
        emojis.Update(4);
        Assert.Null(shown[^1]);
        // The emoji is gone after four seconds, yet its pause still holds back another "idle". A
        // "damaged" request may break in, but only needs to succeed once in twenty tries.
        Assert.Null(emojis.RequestEmoji("idle"));
        Assert.Contains(Enumerable.Range(0, 20), _ => emojis.RequestEmoji("damaged") is not null);
        Assert.Null(emojis.RequestEmoji("no such context"));
    }

    [Fact]
    public void AWallCutsTheVisionCone()
    {
        using var play = PlaySession.AtHome();
        var guard = play.Dummy("machine", x: -2, z: -3);
        var vision = guard.InitVisionOfSight();
        vision.SetActive(true);
        // Points are given in the guard's own space, so the test holds whichever way it faces.
        var ahead = guard.Transform.ToWorld(new Vector3(0, 0.3f, 2.5f));
        var behind = guard.Transform.ToWorld(new Vector3(0, 0.3f, -2));
        Assert.True(vision.IsVisionInSight(ahead, checkAngle: true));
        // A guard that sees all round must see behind itself too, so the expected answer follows
        // from its view angle.
        Assert.Equal(vision.ViewAngle >= 360, vision.IsVisionInSight(behind, checkAngle: true));

        var wall = new SceneObject(play.Stage, "Wall");
        wall.Transform.Position = guard.Transform.ToWorld(new Vector3(0, 0.5f, 1.5f));
        wall.Add<BoxCollider>();
        play.Frames(3).Picture("vision");

        // The same point was visible before. With the angle left out of the check, only the wall
        // standing between can hide it.
        Assert.False(vision.IsVisionInSight(ahead, checkAngle: false));
    }
}
