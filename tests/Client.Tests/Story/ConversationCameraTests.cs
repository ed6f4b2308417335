using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Tests.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Playing;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Story;

public sealed class ConversationCameraTests
{
    /// <summary>Of the picture's height; the panel with the line stands below.</summary>
    private const float PanelTop = 0.25f;

    [Fact]
    public void BothWhoTalkAreInThePictureAndTheSpeakerShowsTheFace()
    {
        using var play = PlaySession.AtHome();
        var talk = play.References.Conversations["mur_quest_story_t1_intro_conversation_1"];
        var speaker = play.Battle.Characters.Values.Single(each => each.Model.AvatarView == talk.AvatarView).Model;
        var camera = play.Battle.CameraSystemController;

        for (var yaw = 0; yaw < 360; yaw += 60)
        {
            play.PutAt(speaker.Position + Vector3.Transform(2 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
            play.BattleUi.ConversationController.Show(talk.Id);
            play.Pass(3);

            foreach (var one in new[] { speaker, play.Character })
            {
                var face = camera.LocationCamera.WorldToScreen(one.Position + Vector3.UnitY * one.Height);
                Assert.InRange(face.X, 0, play.Stage.Screen.Width);
                Assert.InRange(face.Y, PanelTop * play.Stage.Screen.Height, play.Stage.Screen.Height);
            }

            var facing = Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(speaker.Rotation));
            var toCamera = camera.CameraTransform.Position - speaker.Position;
            Assert.True(Vector3.Dot(facing, toCamera) > 0, $"From {yaw} degrees the camera sees the speaker's back.");

            play.BattleUi.ConversationController.Hide(withDelay: false);
            play.Pass(1);
        }

        Assert.Equal(45, Angles.ToEuler(camera.Transform.Rotation).Y, 1f);
    }

    [Fact]
    public void TheCameraFliesThroughNoHullToThoseWhoTalk()
    {
        using var play = PlaySession.AtHome();
        var barge = play.All<BuildingController>().Single(static each => each.Model?.Description.Id.Contains("spaceship") == true).Transform;
        var camera = play.Battle.CameraSystemController;
        var inside = new List<string>();
        for (var yaw = 0; yaw < 360; yaw += 30)
        {
            play.PutAt(barge.ToWorld(Vector3.Transform(new Vector3(0, 0, 5), Angles.FromEuler(0, yaw, 0)) * new Vector3(1.5f, 1, 0.7f))).Pass(1);
            camera.ShowSight(barge.Position);
            play.Pass(3).BattleUi.ConversationController.Show("mur_quest_story_t1_intro_conversation_1");
            for (var frame = 0; frame < 45; frame++)
            {
                var place = barge.ToLocal(play.Frames().Battle.CameraSystemController.CameraTransform.Position);
                if (Math.Abs(place.X) < 4 && Math.Abs(place.Z) < 1.4f && place.Y is > 0 and < 3)
                    inside.Add($"{yaw}/{frame}: {place}");
            }

            play.BattleUi.ConversationController.Hide(withDelay: false);
            play.Pass(1);
        }

        Assert.Empty(inside);
    }

    [Fact]
    public void ThoseWhoTalkBetweenTheHullAndTheBalloonAreNotFilmedThroughEither()
    {
        using var play = PlaySession.AtHome();
        var barge = play.All<BuildingController>().Single(static each => each.Model?.Description.Id.Contains("spaceship") == true).Transform;
        var camera = play.Battle.CameraSystemController.CameraTransform;
        foreach (var place in new[] { new Vector3(1.5f, 0, -2.8f), new Vector3(2.6f, 0, -2.4f) })
        {
            play.PutAt(barge.ToWorld(place)).Pass(1).BattleUi.ConversationController.Show("mur_quest_story_t1_intro_conversation_1");
            play.Pass(2).Picture($"talk_barge_{place.X}");
            for (var share = 0f; share < 0.8f; share += 0.1f)
            {
                var ground = Vector3.Lerp(camera.Position, play.Character.Position, share) with { Y = 0 };
                Assert.True(play.Game.PathfindingManager.SnapOnNavMesh(ground).IsInRangeXZ(ground, 0.3f), $"From {place} something stands at {barge.ToLocal(ground)}.");
            }

            play.BattleUi.ConversationController.Hide(withDelay: false);
            play.Pass(1);
        }
    }

    [Fact]
    public void WhoeverLivesHereComesOverForATalkAndGoesBack()
    {
        using var play = PlaySession.AtHome();
        var talk = play.References.Conversations["mur_quest_story_t1_intro_conversation_1"];
        var speaker = play.Battle.Characters.Values.Single(each => each.Model.AvatarView == talk.AvatarView).Model;
        var post = speaker.Position;
        var bystander = play.PutAt(post + new Vector3(10, 0, 10)).SpawnStill(HudMoves.Lizard, new Vector3(1.2f, 0, -1.2f)).Model;
        play.BattleUi.ConversationController.Show(talk.Id);

        Assert.InRange(Vector3.Distance(speaker.Position, play.Pass(1).Character.Position), 1, 2);
        Assert.True(Vector3.Distance(speaker.Position, bystander.Position) > 1);

        play.BattleUi.ConversationController.Hide(withDelay: false);
        Assert.Equal(post, speaker.Position);
    }

    [Fact]
    public void ThePostalMachineIsInThePictureWhenItReadsTheLetter()
    {
        using var play = PlaySession.InMidGame().Travel("field_to_forest");
        var machine = play.Battle.Characters.Values.Single(static one => one.Model.AvatarId == "mur_npc_courier").Model;
        play.PutAt(machine.Position + 9 * Vector3.UnitX).BattleUi.ConversationController.Show("mur_quest_story_t2_murcorp_conversation_1");

        Assert.InRange(Vector3.Distance(machine.Position, play.Pass(1).Picture("talk_courier").Character.Position), 1, 2);
        Assert.Same(machine, play.BattleUi.ConversationController.Partner?.Model);
    }

    [Fact]
    public void MrsFairlyVisitsThePlayerWhereAChapterBegins()
    {
        using var play = PlaySession.AtHome();
        play.Travel("home_to_field").BattleUi.ConversationController.Show("mur_quest_story_t2_technologia_opening");

        var guest = play.Pass(1).Battle.Characters.Keys.Single(IsFairly);
        Assert.InRange(Vector3.Distance(guest.Position, play.Character.Position), 1, 2);
        Assert.True(guest.IsLeaving); // Should the game end here, the location forgets her.

        play.BattleUi.ConversationController.Hide(withDelay: false);
        Assert.DoesNotContain(play.Frames(2).Battle.Location.Characters.GetValues(), IsFairly);

        static bool IsFairly(CharacterModel one) => one.AvatarId == "mur_npc_fairly";
    }

    [Fact]
    public void WhoeverComesFromBehindStandsBesideThePersonToTalk()
    {
        using var play = PlaySession.AtHome();
        var fairly = play.Battle.Characters.Values.Single(static each => each.Model.AvatarId == "mur_npc_fairly");
        var beyond = Vector3.Normalize(new Vector3(1, 0, 1));
        play.PutAt(fairly.Model.Position + 1.5f * beyond).Pass(0.5);
        Assert.Equal(fairly, play.Targets.UseTarget);

        play.Press(Key.E).Pass(2);

        Assert.True(Vector3.Dot(play.Character.Position - fairly.Model.Position, beyond) < 0.6f);
    }

    [Fact]
    public void NothingGlowsBeforeThoseWhoTalk()
    {
        using var play = PlaySession.AtHome();
        var wisps = play.All<NexusSpirit>().SelectMany(static spirit => spirit.Owner.Down<MeshRenderer>()).ToList();
        play.PutAt(wisps[0].Bounds.Center).BattleUi.ConversationController.Show("mur_quest_story_t1_intro_conversation_1");

        var view = play.Pass(3).Picture("talk_wisps").Battle.CameraSystemController.LocationCamera.Frustum;
        var seen = wisps.Where(wisp => wisp.IsVisible && view.Touches(wisp.Bounds)).ToList();

        Assert.NotEmpty(seen);
        Assert.All(seen, static wisp => Assert.Equal(ShadowMode.Hidden, wisp.Shadows));
    }

    [Fact]
    public void TheSpeakerMovesTheMouthInTheLightAndNobodyStandsBefore()
    {
        using var play = PlaySession.AtHome();
        var talk = play.References.Conversations["mur_quest_story_t1_intro_conversation_1"];
        var speaker = play.Battle.Characters.Values.Single(each => each.Model.AvatarView == talk.AvatarView);
        var (camera, sun) = (play.Battle.CameraSystemController, play.All<SunLight>().First());
        play.PutAt(speaker.Model.Position + new Vector3(0, 0, 2)).Pass(1);
        var usual = sun.Transform.Rotation;
        var (speech, lids) = (speaker.ActiveSkeleton.Skeleton.Find(FaceBones.Speech)!, speaker.ActiveSkeleton.Skeleton.Find(FaceBones.Lids)!);
        var (shut, open) = (speech.LocalPosition.Z, lids.LocalPosition.Z);

        play.BattleUi.ConversationController.Show(talk.Id);
        var bystander = play.Pass(1).SpawnStill(HudMoves.Lizard, speaker.Model.Position + 2 * camera.WayToCamera - play.Character.Position);
        var behind = play.SpawnStill(HudMoves.Lizard, speaker.Model.Position - 0.5f * camera.WayToCamera - play.Character.Position);
        var (spoke, blinked) = (false, false);
        for (var frame = 0; frame < 240; frame++)
        {
            play.Frames();
            spoke |= speech.LocalPosition.Z > shut;
            blinked |= lids.LocalPosition.Z > open;
        }

        Assert.Equal((true, true), (spoke, blinked));
        Assert.Equal(shut, speech.LocalPosition.Z); // The line is over.
        Assert.True(Vector3.Dot(sun.Transform.Forward, -camera.WayToCamera) > 0.3f);
        Assert.All(bystander.Owner.Down<SkinnedRenderer>(), static body => Assert.Equal(ShadowMode.Hidden, body.Shadows));
        Assert.All(behind.Owner.Down<SkinnedRenderer>(), static body => Assert.Equal(ShadowMode.Hidden, body.Shadows)); // Or it would look out between the legs.

        play.BattleUi.ConversationController.Hide(withDelay: false);
        play.Pass(2);
        Assert.True(MathF.Abs(Quaternion.Dot(usual, sun.Transform.Rotation)) > 0.999f);
        Assert.All(bystander.Owner.Down<SkinnedRenderer>(), static body => Assert.Equal(ShadowMode.On, body.Shadows));
    }

    [Fact]
    public void WhoeverWalksIntoATalkHoldsNoWeaponInIt()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_field"); // At home the bench beside the player would be worked at.
        var (hands, talk) = (play.Battle.PlayerCharacter.Animation, play.BattleUi.ConversationController);
        play.Hold(Key.F, 0.5).Pass(1);
        Assert.Equal(ActiveEquipment.Weapon, hands.CurrentActiveEquipment);

        play.Down(Key.W).Pass(0.4);
        talk.Show("mur_quest_story_t1_intro_conversation_1");
        play.Up(Key.W).Pass(2);
        Assert.Equal(ActiveEquipment.Nothing, hands.CurrentActiveEquipment);

        talk.Hide(withDelay: false);
        play.Pass(1);
        Assert.Equal(ActiveEquipment.Weapon, hands.CurrentActiveEquipment);
    }

    [Fact]
    public void FacesFollowTheWordsAndEscapeGoesOnToTheEnd()
    {
        using var play = PlaySession.AtHome();
        var talk = play.References.Conversations["mur_quest_story_t1_intro_conversation_1"];
        var speaker = play.Battle.Characters.Values.Single(each => each.Model.AvatarView == talk.AvatarView);
        var frown = speaker.ActiveSkeleton.Skeleton.Find(FaceBones.Frown)!;
        play.World.Conversations.Reset(talk.Id);
        play.PutAt(speaker.Model.Position + new Vector3(0, 0, 2)).Pass(1);
        var usual = frown.LocalPosition.Z;

        play.BattleUi.ConversationController.Show(talk.Id);
        foreach (var line in talk.Lines)
        {
            play.Pass(2).Picture(line.LocalizationId);
            Assert.Equal(line.PortraitEmotion == "negative", frown.LocalPosition.Z > usual);
            play.Press(Key.Escape);
        }

        play.Pass(1);
        Assert.False(play.BattleUi.ConversationController.IsActive);
        Assert.True(play.World.Conversations.IsComplete(talk.Id));
    }
}
