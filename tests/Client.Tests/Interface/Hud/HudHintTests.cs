/*
 * Checks the hints and words the game lays over play: the prompt in a conversation, the tutorial
 * bubble and the health label in a window. Each test starts a PlaySession in mid-game, brings the
 * part up through its controller or the model, and reads text, colour or screen area after a wait.
 * Areas are compared in screen coordinates with Y growing upwards, since the parts measured have
 * different parents.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Characters;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public sealed class HudHintTests
{
    [Fact]
    public void AConversationTellsHowToGoOnOnlyToOneWhoWaits()
    {
        using var play = PlaySession.InMidGame();
        var talk = play.BattleUi.ConversationController;
        // More than two lines are needed so that the conversation is still going after the key
        // press, when Step must be 1.
        talk.Show(play.References.Conversations.Values.First(static each => each.Lines.Count > 2).Id);
        var hint = "next_conversation".ToLocalized();

        // The hint is held back at first: absent after 0.8 seconds, there after 2.8, and gone
        // again as soon as the next line begins.
        Assert.False(play.Pass(0.8).Shows(hint));
        Assert.True(play.Pass(2).Picture("conversation_hint").Shows(hint));
        Assert.False(play.Press(Key.E).Frames(2).Shows(hint));
        Assert.Equal(1, talk.Step);
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    [InlineData("ar")]
    public void HowAConversationGoesOnStandsBelowTheLongestOfItsLines(string language)
    {
        using var play = PlaySession.InMidGame(options: new PlayOptions { Language = Language.Find(language)! });
        var talk = play.BattleUi.ConversationController;
        foreach (var conversation in play.References.Conversations.Values
            .OrderByDescending(static each => each.Lines[0].LocalizationId.ToLocalized().Length).Take(3))
        {
            talk.Show(conversation.Id);
            play.Pass(2).Picture($"long_line_{language}");
            var (plate, line) = (play.All<ConversationPanel>().Single().Owner.Down<Text>(), conversation.Lines[0].LocalizationId);
            var (words, hint) = (plate.Single(static text => text.Owner.Name == "line"), plate.Single(static text => text.Owner.Name == "hint"));
            var (area, place) = (words.Rect.ScreenArea(), hint.Rect.Owner.Parent!.Transform);
            // Text may run past its own box, so its end is reckoned from the height it wants,
            // scaled to the screen. If a box 200 high covers 100 pixels and the text wants 120, it
            // ends 60 pixels below the top.
            var lowest = area.Max.Y - ((ILayoutElement)words).LayoutHeight.Preferred * area.Size.Y / words.Rect.Area.Size.Y;
            Assert.True(lowest >= ((Rect)place).ScreenArea().Max.Y, line);
        }
    }

    [Theory]
    [InlineData(TextPosition.Top, 0, 1)]
    [InlineData(TextPosition.Left, -1, 0)]
    [InlineData(TextPosition.Bottom, 0, -1)]
    [InlineData(TextPosition.Right, 1, 0)]
    public void ABubbleStandsBesideItsAnchorAndPointsAtIt(TextPosition side, int x, int y)
    {
        using var play = PlaySession.InMidGame();
        var anchor = new SceneObject(play.Stage, "Anchor", new Rect { SizeDelta = new Vector2(100, 40) });
        anchor.Attach(play.BattleUi.HudCanvas.Owner);
        // The middle of the screen leaves room for the bubble on all four sides.
        anchor.Transform.Position = new Vector3(play.Stage.Screen.Size / 2, 0);
        var bubble = TutorialUiText.Create(play.Game)!;

        bubble.Show(show: true, side, (Rect)anchor.Transform, "tutorial_attack", speakerIcon: "portrait/barometer");
        play.Pass(0.3).Picture($"bubble_{side}");

        var (area, words) = (((Rect)anchor.Transform).ScreenArea(), ((Rect)bubble.Owner.Down<Text>()[0].Owner.Parent!.Transform).ScreenArea());
        var way = Vector2.Normalize(words.Center - area.Center);
        // Rounding the unit vector allows a slight slant: (0.4, 0.92) still counts as (0, 1),
        // straight above.
        Assert.Equal((x, y), ((int)MathF.Round(way.X), (int)MathF.Round(way.Y)));
        Assert.True(words.Clip(area).IsEmpty);

        // Neither a fight nor a notice sends it away.
        play.Spawn("mur_avatar_machine_tripod", new Vector3(4, 0, 0)).Model.Hit(new HitParams { Damage = 1, Attacker = play.Character });
        Assert.True(play.Pass(14).BattleUi.HudCanvas.Enabled && bubble.IsSeen);
    }

    [Fact]
    public void AWindowShowsTheHealthThatItsHudWouldShow()
    {
        using var play = PlaySession.InMidGame();
        var health = play.Character.Stats.Health;
        var label = play.OpenBackpack().All<HostHealthView>().Single().Owner.Down<Text>().Single();
        var healthy = label.Color;

        health.Set(10);
        var low = label.Color;
        Assert.Equal(("10", true), (label.Value, low != healthy));

        // A change of health briefly gives the label another colour, even while the value is still
        // low. The low colour has to be back within 0.6 seconds.
        health.Set(12);
        Assert.NotEqual(low, label.Color);
        play.Pass(0.6);
        Assert.Equal(low, label.Color);
    }
}
