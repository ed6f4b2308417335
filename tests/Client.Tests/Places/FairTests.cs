/*
 * Visits the fair, and once the water before the spirit cave, and checks what a player meets
 * there: weapons, traders, the postbox, decorations and the habits of the figures. A test starts
 * its own session, travels, and often moves the character close to a figure, since several of them
 * react to whoever comes near. What the figures do in their own time is awaited with Until, within
 * a limit.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Places;

public sealed class FairTests
{
    [Fact]
    public void OnesOwnWeaponIsBackAtHome()
    {
        using var play = PlaySession.InMidGame();
        // Kept before the journey, so that Same can show that the very same description comes back
        // and not just an equal one.
        var own = play.Character.Weapon.Description;
        Assert.Equal("fist", play.Travel("home_to_fair").Character.Weapon.Description.Id);
        Assert.Same(own, play.Travel("fair_to_home").Character.Weapon.Description);
    }

    [Fact]
    public void TheWhirligibGreetsAndSellsAndThePostboxDelivers()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_fair");
        // Whatever has opened on arrival is closed first, since the test goes on to check that no
        // window is open after the talk.
        WindowVisit.CloseAll(play.Pass(1));
        play.StandAt(play.Nearest<GameCharacterController>(static one => one.AvatarView.Id == "mur_npc_fbo_hamster")).Picture("fair_stall").Press(Key.E);
        play.Until(() => play.BattleUi.ConversationController.IsActive, 5).Pass(2).Picture("fair_hello");
        // The greeting alone opens no window; the offer needs a second press of E once the talk
        // has been heard.
        Assert.Null(play.HearTalk().TopWindow);
        play.Press(Key.E).Until(() => play.TopWindow is TraderDialog, 5).Pass(0.4).Picture("fair_offer");

        WindowVisit.CloseAll(play);
        play.Pass(1.2).StandAt(play.All<PostboxDecorController>().Single()).Picture("fair_postbox").Press(Key.E);
        play.Until(() => play.TopWindow is PostboxDialogController, 5);
    }

    [Theory]
    [InlineData(QualityType.Low, 0)]
    [InlineData(QualityType.Medium, 2)]
    public void PaperComesOffTheFlagsExceptAtTheLowestQuality(QualityType quality, int expected)
    {
        using var play = PlaySession.InMidGame();
        // The quality is set before the journey, so the fair is entered with it already in force.
        play.Game.QualityManager.Setup((int)quality);
        Assert.Equal(expected, play.Travel("home_to_fair").All<FxObject>().Count(static fx => fx.Owner.Name == "scraps"));
    }

    [Fact]
    public void StrangersAreDressedByChance()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_fair");
        // A name pool is what tells a stranger from the other figures here.
        var strangers = play.All<GameCharacterController>().Where(static one => one.AvatarView.NamePoolId.Length > 0).ToList();
        Assert.Equal(3, strangers.Count);
        // Three different names among three strangers mean that no name was given twice.
        Assert.Equal(3, strangers.Select(static one => one.Model.LocalizedName).Distinct().Count());
        Assert.All(strangers, static one => Assert.Contains(one.ModelView.Bodyparts, static part => part.Position.Id == "hair"));
        Assert.All(strangers, static one => Assert.DoesNotContain("npc_", one.Model.LocalizedName));
    }

    [Fact]
    public void OldBrimCarvesAndTheBarmanLooksIntoAMug()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_fair");
        // Either figure is found by a component that occurs just once in the scene; with a second
        // one, Single in Root would throw.
        var (brim, barman) = (Root<Items_controller>(), Root<GrabAnimationEvents>());
        play.PutAt(brim.Transform.Position + new Vector3(-2.6f, 0, -2.6f));
        // The pattern fails on null, too, so this waits until the branch exists, is active and
        // hangs on the left grip.
        play.Until(() => brim.Find("Branch") is { ActiveInTree: true, Parent.Name: "grip_l" }, 15).Pass(2).Picture("fair_carver");
        play.Until(() => brim.Find("PipeSmoke") is { ActiveInTree: true }, 10);

        // He turns to whoever comes, and his stump stays.
        var (stump, place) = (brim.Find("Stump")!.Transform, brim.Find("Stump")!.Transform.Position);
        // The stump has to stand off his centre. Right at the centre it would keep its position
        // even if it turned with him, and the check below would show nothing.
        Assert.InRange(Vector3.Distance(place, brim.Transform.Position), 0.5f, 1);
        play.PutAt(brim.Transform.Position + new Vector3(2.6f, 0, 0)).Pass(2);
        // The first value is the position copied before he turned, the second is read from the
        // transform now.
        Assert.Equal(place, stump.Position);
        play.PutAt(barman.Transform.Position + 2.6f * barman.Transform.Forward);
        play.Until(() => barman.Find("Mug") is { Parent.Name: "grip_r" }, 15).Pass(1).Picture("fair_barman");

        // Climbs from the component to the figure that carries it and returns that figure's
        // object, from which Find can reach the parts.
        SceneObject Root<T>() where T : Component => play.All<T>().Single().Owner.Up<GameCharacterController>()!.Owner;
    }

    [Fact]
    public void VisitorsDoOneThingAfterAnotherAndTheBarmanHasAWordForWhoeverComes()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_fair");
        var visitor = play.All<GameCharacterController>().First(static one => one.Model.AvatarId == "mur_npc_visitor");
        var pastimes = visitor.BehaviorTrees!.TreeObjects[1].InternalBehaviorTree!;
        var seen = new HashSet<string>();
        play.Until(() => Watch() > 1, 120).Picture("fair_visitors");

        var (barman, spoke) = (play.All<GameCharacterController>().First(static one => one.Model.AvatarId == "mur_npc_stave").Model, false);
        // Subscribed before the character comes near, so that a word spoken at once is not missed.
        barman.SpeechModel.OnAdded += () => spoke = true;
        play.PutAt(barman.Position + new Vector3(0, 0, 2)).Until(() => spoke, 5).Pass(0.5).Picture("fair_barman_says");

        int Watch()
        {
            // The set keeps what was seen at earlier calls: dancing now and talking a minute later
            // give 2, although the two need not be true together.
            seen.UnionWith(((string[])["dance", "talk", "look"]).Where(name => pastimes.GetVariable(name)!.GetValue() is true));
            return seen.Count;
        }
    }

    /// <summary>Their bubbles would lie over each other.</summary>
    [Fact]
    public void TwoWhoStandTogetherSpeakInTurn()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_fair");
        var pair = play.All<GameCharacterController>().Where(static one => one.Model.AvatarId is "mur_npc_pepper" or "mur_npc_dobbs").ToList();
        var spoke = new List<double>();
        pair.ForEach(one => one.Model.SpeechModel.OnAdded += () => spoke.Add(play.Stage.Time.Now));

        // The spot is midway between the two, moved a little aside, so that both have the
        // character near and a reason to speak.
        play.PutAt((pair[0].Model.Position + pair[1].Model.Position) / 2 + new Vector3(0.7f, 0, -1.2f)).Until(() => spoke.Count > 1, 15).Picture("fair_turns").Pass(4);
        // Pairs each moment with the next: 3, 6 and 10 seconds give gaps of 3 and 4, which pass.
        // Without the wait for two entries there might be no pair, and the check would pass on
        // nothing.
        Assert.All(spoke.Zip(spoke.Skip(1)), static two => Assert.True(two.Second - two.First > 2.5));
    }

    [Fact]
    public void TheStillWaterBeforeTheSpiritCaveHeals()
    {
        using var play = PlaySession.InMidGame();
        play.Character.Stats.Health.Set(100);
        play.Travel("plateau_to_spirit_hub").Pass(5);
        // At least 15 more than the 100 set before the journey.
        Assert.InRange(play.Character.Stats.Health.Amount, 115, 400);
    }
}
