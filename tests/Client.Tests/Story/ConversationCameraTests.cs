using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Tests.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Playing;
using Murvel.Playing.Visits;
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

    /// <summary>The pedlar and the tinker work between crates and a mill.</summary>
    [Fact]
    public void WhatStandsBeforeThoseWhoTalkIsGoneUntilTheyAreDone()
    {
        using var play = PlaySession.AtHome().Travel("home_to_field");
        var camera = play.Battle.CameraSystemController;
        var faded = 0;
        foreach (var keeper in new[] { "gunsmith", "trader" })
        {
            var speaker = play.Battle.Characters.Values.Single(each => each.Model.AvatarView.Id == "mur_npc_" + keeper).Model;
            for (var yaw = 0; yaw < 360; yaw += 60)
            {
                play.PutAt(speaker.Position + Vector3.Transform(2.2f * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
                play.BattleUi.ConversationController.Show("hello_" + keeper);
                play.Pass(3).Picture($"{keeper}_{yaw}");
                var gone = play.Stage.Rendering.Renderers.Where(static part => part.Overrides?.HasKeyword(ShaderProperties.BRK_FAKE_SHADOWS) == true && Dissolve.Of(part) == 1).ToList();
                faded += gone.Count;

                play.BattleUi.ConversationController.Hide(withDelay: false);
                play.Pass(1);
                Assert.DoesNotContain(gone, static part => Dissolve.Of(part) > 0);
            }
        }

        Assert.True(faded > 0);
        Assert.True(camera.FollowCharacter);
    }

    /// <summary>At the fair people stand around the fire, where Old Brim tells his story.</summary>
    [Fact]
    public void BystandersBeforeThoseWhoTalkAreGoneUntilTheyAreDone()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_fair");
        WindowVisit.CloseAll(play.Pass(1));
        var brim = play.Battle.Characters.Values.Single(static each => each.Model.AvatarView.Id == "mur_npc_brim");
        var gone = 0;
        for (var yaw = 0; yaw < 360; yaw += 60)
        {
            play.PutAt(brim.Model.Position + Vector3.Transform(2 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
            play.BattleUi.ConversationController.Show("story_brim");
            gone += play.Pass(3).Picture($"brim_{yaw}").Battle.Characters.Values.Count(IsGone);
            Assert.False(IsGone(brim) || IsGone(play.Battle.PlayerCharacter));
            var eye = play.Battle.CameraSystemController.LocationCamera.Transform.Position;
            Assert.All(play.Battle.Characters.Values.Where(each => each.Model.Position.IsInRangeXZ(eye, 3)), static close => Assert.True(IsGone(close)));

            play.BattleUi.ConversationController.Hide(withDelay: false);
            Assert.DoesNotContain(play.Pass(2).Battle.Characters.Values, IsGone);
        }

        Assert.True(gone > 0);
    }

    /// <summary>The first murvel speaks before Mrs Fairly does.</summary>
    [Fact]
    public void WhoeverWaitsForTheirLineHidesNobodyAndFacesTheCameraThen()
    {
        using var play = PlaySession.AtHome();
        var fairly = play.Battle.Characters.Values.Single(static each => each.Model.AvatarView.Id == "mur_npc_fairly");
        play.PutAt(fairly.Model.Position + new Vector3(1.6f, 0, 1.6f));
        play.Spawn("mur_avatar_murvel_43_fish_1", new Vector3(1.3f, 0, -1.3f)).BehaviorTrees!.RemoveIntegration();
        var talks = play.Pass(3).BattleUi.ConversationController;

        talks.Show("meet_dabble");
        Assert.True(IsGone(play.Pass(3).Picture("dabble_speaks").Battle.Characters[fairly.Model]));
        while (talks.CurrentTarget != fairly)
            play.Press(Key.E).Pass(0.2);
        play.Pass(3).Picture("fairly_speaks");

        Assert.False(IsGone(fairly));
        var toEye = Vector3.Normalize((play.Battle.CameraSystemController.LocationCamera.Transform.Position - fairly.Model.Position) with { Y = 0 });
        Assert.True(Vector3.Dot(toEye, Vector3.Transform(Vector3.UnitZ, fairly.Transform.Rotation)) > 0.8f);
    }

    [Fact]
    public void TheBargeThatATalkIsAboutStaysAlsoBeforeThePlayer()
    {
        using var play = PlaySession.AtHome();
        var barge = play.All<BuildingController>().Single(static one => one.Building.Description.Id.Contains("spaceship", StringComparison.Ordinal));
        for (var yaw = 0; yaw < 360; yaw += 60)
        {
            play.PutAt(barge.Transform.Position + Vector3.Transform(7 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
            play.BattleUi.ConversationController.Show("mur_quest_story_t1_brotherspod_conversation_3");
            play.Pass(2).Picture($"barge_{yaw}");
            Assert.All(barge.Owner.Down<MeshRenderer>(), static part => Assert.Equal(0, Dissolve.Of(part)));
            play.BattleUi.ConversationController.Hide(withDelay: false);
            play.Pass(1);
        }
    }

    /// <summary>The camera shows the barge behind them, from whichever side the player has come.</summary>
    [Theory]
    [InlineData("mur_quest_story_t1_obstacle_opening", -30)]
    [InlineData("mur_quest_story_t1_brotherspod_conversation_3", 58)]
    public void NobodyHidesTheOtherBeforeTheBarge(string talk, float view)
    {
        using var play = PlaySession.AtHome();
        var speaker = play.Battle.Characters.Values.Single(static each => each.Model.AvatarView.Id == "mur_npc_fairly").Model;
        var aside = Vector3.Transform(Vector3.UnitX, Angles.FromEuler(0, view, 0));
        for (var yaw = 0; yaw < 360; yaw += 45)
        {
            play.PutAt(speaker.Position + Vector3.Transform(1.6f * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
            play.BattleUi.ConversationController.Show(talk);
            play.Pass(3).Picture($"{talk}_{yaw}");
            Assert.True(Math.Abs(Vector3.Dot(play.Character.Position - speaker.Position, aside)) > 0.7f, $"{yaw}");
            play.BattleUi.ConversationController.Hide(withDelay: false);
            play.Pass(20);
        }
    }

    /// <summary>Sparks and a gate of light don't dissolve as stones do.</summary>
    [Fact]
    public void NothingStaysInTheAirOfWhatIsGone()
    {
        using var play = PlaySession.AtHome();
        var nexus = play.All<BuildingController>().First(static one => one.Building.Description.Id.Contains("nexus", StringComparison.Ordinal));
        var mask = play.Battle.CameraSystemController.LocationCamera.Mask;
        var faded = 0;
        for (var yaw = 0; yaw < 360; yaw += 60)
        {
            play.PutAt(nexus.Transform.Position + Vector3.Transform(5.5f * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
            play.BattleUi.ConversationController.Show("odo_forecast");
            play.Pass(3).Picture($"nexus_{yaw}");
            var parts = nexus.Owner.Down<Renderer>().FindAll(part => (1 << part.Owner.Layer & mask) != 0 && part.Owner.Up<GameCharacterController>() is null);
            // A waystone beside it can be gone alone.
            if (parts.OfType<MeshRenderer>().Where(static part => part.Material is { } material && Shaders.FamilyOf(material.Shader) == "lit").All(static part => Dissolve.Of(part) == 1))
            {
                faded++;
                Assert.All(parts, static part => Assert.True(part.Shadows == ShadowMode.Hidden || Dissolve.Of(part) == 1));
            }

            play.BattleUi.ConversationController.Hide(withDelay: false);
            play.Pass(1);
            Assert.DoesNotContain(parts, static part => part.Shadows == ShadowMode.Hidden);
        }

        Assert.True(faded > 0);
    }

    /// <summary>The wireless speaks up anywhere.</summary>
    [Fact]
    public void ATreeBeforeWhoeverListensIsGone()
    {
        using var play = PlaySession.AtHome().Travel("home_to_field").Pass(2);
        var tree = play.Nearest<LocationResourceController>(static one => one.UseTargetId == "mur_resourse_object_tree_1");
        var faded = 0;
        for (var yaw = 0; yaw < 360; yaw += 60)
        {
            play.PutAt(tree.Transform.Position + Vector3.Transform(1.5f * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
            play.BattleUi.ConversationController.Show("keeper_fell");
            play.Pass(3).Picture($"call_{yaw}");
            faded += tree.Owner.Down<MeshRenderer>().Count(static part => Dissolve.Of(part) == 1);
            play.BattleUi.ConversationController.Hide(withDelay: false);
            play.Pass(1);
        }

        Assert.True(faded > 0);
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
    public void FacesFollowTheWordsAndEscapeEndsTheTalkWithoutFinishingIt()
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
            play.Press(line == talk.Lines[^1] ? Key.Escape : Key.E);
        }

        play.Pass(1);
        Assert.False(play.BattleUi.ConversationController.IsActive);
        Assert.False(play.World.Conversations.IsComplete(talk.Id));
    }

    private static bool IsGone(GameCharacterController one) => Dissolve.Of(one.ActiveSkeleton.MeshRenderer) > 0;
}
