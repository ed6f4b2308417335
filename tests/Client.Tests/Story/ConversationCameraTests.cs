/*
 * Checks what the camera shows while somebody talks: both faces in the picture, nothing in front
 * of them, and faces that move with the words. The tests share one pattern: put the player
 * somewhere around the speaker, show a conversation, let time pass, measure, then hide it before
 * the next place is tried. Whether a face is hidden is computed from mesh triangles by WhatHides
 * and Hides, not read from pixels. The Picture calls only accompany the checks.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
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

        // Six directions, 60 degrees apart, each two units from the speaker.
        for (var yaw = 0; yaw < 360; yaw += 60)
        {
            play.PutAt(speaker.Position + Vector3.Transform(2 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
            play.BattleUi.ConversationController.Show(talk.Id);
            play.Pass(3);

            foreach (var one in new[] { speaker, play.Character })
            {
                var face = camera.LocationCamera.WorldToScreen(one.Position + Vector3.UnitY * one.Height);
                Assert.InRange(face.X, 0, play.Stage.Screen.Width);
                // Screen height counts from the bottom here, so with a height of 1080 a face must
                // lie between 270 and 1080 to clear the panel.
                Assert.InRange(face.Y, PanelTop * play.Stage.Screen.Height, play.Stage.Screen.Height);
            }

            play.BattleUi.ConversationController.Hide(withDelay: false);
            play.Pass(1);
        }

        // After the last talk is hidden, the camera must have turned back to a yaw of 45 degrees,
        // give or take one.
        Assert.Equal(45, Angles.ToEuler(camera.Transform.Rotation).Y, 1f);
    }

    /// <summary>Those who sell at the fair are also reached along their counters.</summary>
    [Theory]
    [InlineData("fbo_hamster")]
    [InlineData("banker")]
    [InlineData("quill")]
    public void NothingHidesAStallkeeperOrThePlayerFromAnySide(string keeper)
    {
        using var play = PlaySession.AtHome().Travel("home_to_fair").Pass(1);
        var camera = play.Battle.CameraSystemController.LocationCamera;
        var speaker = play.Battle.Characters.Values.Single(each => each.Model.AvatarView.Id == "mur_npc_" + keeper);
        var talk = play.References.Conversations.Values.First(talk => talk.AvatarView == speaker.Model.AvatarView);
        for (var yaw = 0; yaw < 360; yaw += 15)
        {
            // The speaker's own interaction point is used, not the raw circle, so the player
            // stands where a talk could really be started.
            var place = speaker.EntryPointContainer!.GetInteractionPoint(speaker.Model.Position + Vector3.Transform(3 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
            // A place that moves by more than 0.1 when snapped to the navigation mesh can't be
            // walked to, so that direction is skipped. No talk has been shown yet at this point,
            // so none needs hiding.
            if (!play.Game.PathfindingManager.SnapOnNavMesh(place).IsInRangeXZ(place, 0.1f))
                continue;
            play.PutAt(place);
            play.BattleUi.ConversationController.Show(talk.Id);
            play.Pass(1.5).Picture($"{keeper}_{yaw}");
            // The point tested is at 0.8 of the height, a little below the top of the head. An
            // empty result means that nothing is in the way; otherwise the failure names the
            // parts.
            foreach (var one in new[] { speaker.Model, play.Character })
                Assert.Equal("", WhatHides(one.Position + Vector3.UnitY * 0.8f * one.Height, camera, play));
            play.BattleUi.ConversationController.Hide(withDelay: false);
        }
    }

    /// <summary>Many work among stalls, tents and crates. The player comes from where they look.</summary>
    [Theory]
    [InlineData("home_to_field")]
    [InlineData("home_to_fair")]
    [InlineData("forest_to_lake")]
    public void NothingStandsBeforeTheFaceOfWhoeverSpeaks(string route)
    {
        using var play = PlaySession.AtHome().Travel(route).Pass(1);
        var camera = play.Battle.CameraSystemController.LocationCamera;
        // Grouped by avatar, so that speakers without a talk can be filtered out below and First
        // always finds one. Talks with the call camera are left out.
        var talks = play.References.Conversations.Values.Where(static talk => talk.CameraSettingId != "camera_call").ToLookup(static talk => talk.AvatarView);
        // The list is made before the loop because time passes inside it, and characters may come
        // or go meanwhile.
        foreach (var speaker in play.Battle.Characters.Values.Where(each => each.Model.AvatarView.Id.Contains("npc") && talks.Contains(each.Model.AvatarView)).ToList())
        {
            // Position and rotation are read before the first talk, so all three directions are
            // measured from how the speaker stood at first, even if a talk turns them.
            var (talk, place, rotation) = (talks[speaker.Model.AvatarView].First(), speaker.Model.Position, speaker.Transform.Rotation);
            for (var yaw = -40; yaw <= 40; yaw += 40)
            {
                var ahead = Vector3.Transform(3 * Vector3.UnitZ, rotation * Angles.FromEuler(0, yaw, 0));
                play.PutAt(speaker.EntryPointContainer!.GetInteractionPoint(place + ahead));
                play.BattleUi.ConversationController.Show(talk.Id);
                play.Pass(2).Picture($"{speaker.Model.AvatarView.Id}_{yaw}");

                Assert.Equal("", WhatHides(place + Vector3.UnitY * 0.9f * speaker.Model.Height, camera, play));
                play.BattleUi.ConversationController.Hide(withDelay: false);
            }
        }
    }

    /// <summary>The first murvel speaks before Mrs Fairly does.</summary>
    [Fact]
    public void WhoeverWaitsForTheirLineFacesTheCameraThen()
    {
        using var play = PlaySession.AtHome();
        var fairly = play.Battle.Characters.Values.Single(static each => each.Model.AvatarView.Id == "mur_npc_fairly");
        play.PutAt(fairly.Model.Position + new Vector3(1.6f, 0, 1.6f));
        // Without its behaviour trees the murvel doesn't wander off from its place on the other
        // side of Mrs Fairly's surroundings.
        play.Spawn("mur_avatar_murvel_43_fish_1", new Vector3(1.3f, 0, -1.3f)).BehaviorTrees!.RemoveIntegration();
        var talks = play.Pass(3).BattleUi.ConversationController;

        talks.Show("meet_dabble");
        play.Pass(3).Picture("dabble_speaks");
        // E moves the talk on until Mrs Fairly is the current target, however many lines come
        // before hers.
        while (talks.CurrentTarget != fairly)
            play.Press(Key.E).Pass(0.2);
        play.Pass(3).Picture("fairly_speaks");

        // Height is removed before normalizing, so only the horizontal direction counts. A dot
        // product above 0.8 means that she faces within about 37 degrees of the camera.
        var toEye = Vector3.Normalize((play.Battle.CameraSystemController.LocationCamera.Transform.Position - fairly.Model.Position) with { Y = 0 });
        Assert.True(Vector3.Dot(toEye, Vector3.Transform(Vector3.UnitZ, fairly.Transform.Rotation)) > 0.8f);
    }

    /// <summary>The camera shows the barge behind them, from whichever side the player has come.</summary>
    [Theory]
    [InlineData("mur_quest_story_t1_obstacle_opening", -30)]
    [InlineData("mur_quest_story_t1_brotherspod_conversation_3", 58)]
    public void NobodyHidesTheOtherBeforeTheBarge(string talk, float view)
    {
        using var play = PlaySession.AtHome();
        var speaker = play.Battle.Characters.Values.Single(static each => each.Model.AvatarView.Id == "mur_npc_fairly").Model;
        // The sideways axis of the expected view: the X axis turned by the given yaw.
        var aside = Vector3.Transform(Vector3.UnitX, Angles.FromEuler(0, view, 0));
        for (var yaw = 0; yaw < 360; yaw += 45)
        {
            play.PutAt(speaker.Position + Vector3.Transform(1.6f * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
            play.BattleUi.ConversationController.Show(talk);
            play.Pass(3).Picture($"{talk}_{yaw}");
            // Measures how far apart the two stand along that axis, on either side. With a view of
            // -30 and a yaw of 135, the chosen place is only 1.6 * cos 75° = 0.41 aside, so the
            // check passes only if somebody has moved during the talk.
            Assert.True(Math.Abs(Vector3.Dot(play.Character.Position - speaker.Position, aside)) > 0.7f, $"{yaw}");
            play.BattleUi.ConversationController.Hide(withDelay: false);
            play.Pass(20);
        }
    }

    /// <summary>Its hull stands between the camera and its far side.</summary>
    [Fact]
    public void WhoeverHasProppedUpTheBargeIsSeenInTheTalkAboutIt()
    {
        using var play = PlaySession.AtHome();
        var barge = play.All<CollectionBuildingController>().Single(static one => one.Building.Description.Id == "mur_construction_spaceship_1");
        // Eight points, seven units out, are turned into interaction points. Several can lead to
        // the same one, hence Distinct. ToList fixes them before the upgrade, while this barge is
        // still the one standing.
        var places = Enumerable.Range(0, 8).Select(step =>
            barge.EntryPointContainer!.GetInteractionPoint(barge.Transform.Position + Vector3.Transform(7 * Vector3.UnitZ, Angles.FromEuler(0, 45 * step, 0)))).Distinct().ToList();
        play.Place.BuilderWriter.UpgradeBuilding(barge.Building, true);
        play.Pass(2);
        // The propped barge has another building id and is looked up anew after the upgrade; its
        // renderers are the only parts tested here.
        var hull = play.All<CollectionBuildingController>().Single(static one => one.Building.Description.Id == "mur_construction_spaceship_2").Owner.Down<MeshRenderer>();

        foreach (var place in places)
        {
            play.PutAt(place);
            play.BattleUi.ConversationController.Show("mur_quest_story_t1_obstacle_opening");
            // E is pressed twice to get further into the talk before the camera position is read.
            play.Pass(2).Press(Key.E).Pass(0.2).Press(Key.E).Pass(2).Picture($"propped_{places.IndexOf(place)}");
            var eye = play.Battle.CameraSystemController.LocationCamera.Transform.Position;
            Assert.DoesNotContain(hull, part => Hides(part, eye, play.Character.Position + Vector3.UnitY * 0.8f * play.Character.Height));
            play.BattleUi.ConversationController.Hide(withDelay: false);
            play.Pass(1);
        }
    }

    [Fact]
    public void TheSpeakerMovesTheMouthAndBlinks()
    {
        using var play = PlaySession.AtHome();
        var talk = play.References.Conversations["mur_quest_story_t1_intro_conversation_1"];
        var speaker = play.Battle.Characters.Values.Single(each => each.Model.AvatarView == talk.AvatarView);
        play.PutAt(speaker.Model.Position + new Vector3(0, 0, 2)).Pass(1);
        var (speech, lids) = (speaker.ActiveSkeleton.Skeleton.Find(FaceBones.Speech)!, speaker.ActiveSkeleton.Skeleton.Find(FaceBones.Lids)!);
        // The resting heights of the bones, which must be read before the talk starts, as
        // everything below is compared with them.
        var (shut, open) = (speech.LocalPosition.Z, lids.LocalPosition.Z);

        play.BattleUi.ConversationController.Show(talk.Id);
        var (spoke, blinked) = (false, false);
        // One frame at a time, so that a short blink can't fall between two looks. Once seen, each
        // movement stays noted.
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
        // Clears any earlier completion, so that the last assertion can tell whether this talk was
        // finished.
        play.World.Conversations.Reset(talk.Id);
        play.PutAt(speaker.Model.Position + new Vector3(0, 0, 2)).Pass(1);
        var usual = frown.LocalPosition.Z;

        play.BattleUi.ConversationController.Show(talk.Id);
        foreach (var line in talk.Lines)
        {
            play.Pass(2).Picture(line.LocalizationId);
            // Holds both ways: the frown must rise on a negative line and must not on any other.
            Assert.Equal(line.PortraitEmotion == "negative", frown.LocalPosition.Z > usual);
            // The last line is left with Escape instead of E, so every line has been shown but the
            // talk is not completed.
            play.Press(line == talk.Lines[^1] ? Key.Escape : Key.E);
        }

        play.Pass(1);
        Assert.False(play.BattleUi.ConversationController.IsActive);
        Assert.False(play.World.Conversations.IsComplete(talk.Id));
    }

    /// <summary>
    /// Lists the meshes between camera and face as parent/name, joined by commas. Layers that the
    /// camera doesn't draw are passed over, and so is everything belonging to a character,
    /// including the one whose face is tested.
    /// </summary>
    private static string WhatHides(Vector3 face, Camera camera, PlaySession play) => string.Join(", ", play.All<MeshRenderer>()
        .Where(part => (1 << part.Owner.Layer & camera.Mask) != 0 && part.Owner.Up<GameCharacterController>() is null && Hides(part, camera.Transform.Position, face))
        .Select(static part => $"{part.Owner.Parent?.Name}/{part.Owner.Name}"));

    /// <summary>Whether one of its triangles is between the two points.</summary>
    private static bool Hides(MeshRenderer part, Vector3 eye, Vector3 face)
    {
        // Both points are brought into the mesh's own space, which saves transforming every
        // vertex.
        var (from, to) = (part.Transform.World.Inverse().Point(eye), part.Transform.World.Inverse().Point(face));
        return part.Mesh is { } mesh && mesh.Indices.Chunk(3).Any(corners =>
        {
            // Corners are taken relative to the eye, which makes the eye the origin of the test.
            var (a, b, c) = (mesh.Vertices[corners[0]].Position - from, mesh.Vertices[corners[1]].Position - from, mesh.Vertices[corners[2]].Position - from);
            var way = to - from;
            var normal = Vector3.Cross(b - a, c - a);
            // Each value tells on which side of one edge the line of sight passes. It goes through
            // the triangle when all three agree, and either winding counts, so back faces hide as
            // well.
            var sides = (Vector3.Dot(way, Vector3.Cross(a, b)) > 0, Vector3.Dot(way, Vector3.Cross(b, c)) > 0, Vector3.Dot(way, Vector3.Cross(c, a)) > 0);
            // The quotient is the fraction of the way at which the triangle's plane is met. With a
            // way of (0, 0, 4) and a triangle at z = 1 it is 0.25, which hides; with a way of 0.5
            // it is 2, beyond the face. A line parallel to the plane divides by zero and fails the
            // range.
            return sides is (true, true, true) or (false, false, false) && Vector3.Dot(a, normal) / Vector3.Dot(way, normal) is > 0 and < 1;
        });
    }
}
