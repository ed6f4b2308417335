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
    public void BothWhoTalkAreInThePicture()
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

            play.BattleUi.ConversationController.Hide(withDelay: false);
            play.Pass(1);
        }

        Assert.Equal(45, Angles.ToEuler(camera.Transform.Rotation).Y, 1f);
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
    public void TheSpeakerMovesTheMouthAndBlinks()
    {
        using var play = PlaySession.AtHome();
        var talk = play.References.Conversations["mur_quest_story_t1_intro_conversation_1"];
        var speaker = play.Battle.Characters.Values.Single(each => each.Model.AvatarView == talk.AvatarView);
        play.PutAt(speaker.Model.Position + new Vector3(0, 0, 2)).Pass(1);
        var (speech, lids) = (speaker.ActiveSkeleton.Skeleton.Find(FaceBones.Speech)!, speaker.ActiveSkeleton.Skeleton.Find(FaceBones.Lids)!);
        var (shut, open) = (speech.LocalPosition.Z, lids.LocalPosition.Z);

        play.BattleUi.ConversationController.Show(talk.Id);
        var (spoke, blinked) = (false, false);
        for (var frame = 0; frame < 240; frame++)
        {
            play.Frames();
            spoke |= speech.LocalPosition.Z > shut;
            blinked |= lids.LocalPosition.Z > open;
        }

        Assert.Equal((true, true), (spoke, blinked));
        Assert.Equal(shut, speech.LocalPosition.Z); // The line is over.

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
