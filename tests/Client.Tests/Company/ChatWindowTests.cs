/*
 * These tests check the chat window, with two players who talk through it and with a list filled
 * by hand. In the first, Ann and Bob write in public and in private, travel, and find their
 * messages and read marks again. Open and Say work the window by key and mouse, and since messages
 * travel through the server, the test waits with _two.Until before it checks the other side. The
 * second looks only at how the list scrolls when entries come and go.
 */
using Murvel.Client.Company;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;
using Murvel.Playing;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Company;

public sealed class ChatWindowTests : IDisposable
{
    private readonly TwoPlayers _two = new();

    [Fact]
    public void TheyTalkInPublicAndThenAlone()
    {
        var (ann, bob) = (_two.Ann, _two.Bob);
        // The public channels arrive some time after the start, and the window has nothing to show
        // before that.
        _two.Until(() => ann.Battle.ChatManager.PublicChannels.Any() && bob.Battle.ChatManager.PublicChannels.Any());
        Open(ann);
        // Neither player has the chat access resource yet, so sending is barred. It is granted
        // below, and the window is opened anew to take notice.
        Assert.False(ann.Find("sendButton").Get<Button>()!.Interactable);
        ann.TopWindow!.Hide();

        foreach (var play in (PlaySession[])[ann, bob])
            play.Player.Resources[ChatManager.ChatAccessResource].Amount = 1;
        Open(ann);
        Say(ann, "Lovely drizzle.");
        var heard = bob.Battle.ChatManager.PublicChannels.Single();
        _two.Until(() => heard.Channel.Messages is [{ Text: "Lovely drizzle.", SenderName: "Ann" }]);

        Open(bob);
        // The tags are there to be shown as typed: further down Ann must see them as plain text.
        Say(bob, "<b>What</b> drizzle?");
        _two.Until(() => ann.Battle.ChatManager.PublicChannels.Single().Channel.Messages.Count == 2);
        ann.Pass(0.5).Picture("chat");

        // Bob's name may stand elsewhere on the screen, so only a text within a chat message
        // counts. Clicking it opens the private channel.
        ann.Click(ann.All<Text>().Find(static text => text.Value.Contains("Bob") && text.Owner.Up<ChatMessageController>() is not null)!);
        _two.Until(() => ann.Battle.ChatManager.PrivateChannels.Count == 1);
        Say(ann, "Psst.");
        _two.Until(() => bob.Battle.ChatManager.HasNotify);
        Assert.Equal("Psst.", bob.Battle.ChatManager.PrivateChannels.Single().Channel.Messages.Single().Text);
        ann.Pass(0.5).Picture("chat_private");

        // Each place has a connection of its own, and what was said before comes with it.
        ann.TopWindow!.Hide();
        ann.Travel("fair_to_home");
        _two.Until(() => ann.Battle.ChatManager.PublicChannels.Any());
        Open(ann);
        _two.Until(() => ann.Shows("Lovely drizzle.") && ann.Shows("<b>What</b> drizzle?"));

        // What has been read is so in the next place too.
        bob.Click(bob.All<ChatChannelToggle>().Find(static tab => tab.ChannelViewState is PrivateChatChannelViewState)!);
        _two.Until(() => !bob.Battle.ChatManager.HasNotify);

        // The server answers in order: when this is heard, it knows what has been read.
        bob.Click(bob.All<ChatChannelToggle>().Find(static tab => tab.ChannelViewState is LanguageChatChannelViewState)!);
        Say(bob, "Off home.");
        _two.Until(() => ann.Shows("Off home."));
        bob.TopWindow!.Hide();
        bob.Travel("fair_to_home");
        // Without the private channel there would be nothing to be unread, and the last check
        // would pass for the wrong reason.
        _two.Until(() => bob.Battle.ChatManager.PublicChannels.Any() && bob.Battle.ChatManager.PrivateChannels.Count == 1);
        Open(bob);
        Assert.False(bob.Battle.ChatManager.HasNotify);
    }

    [Fact]
    public void TheListStaysAsFarFromItsEndWhenAMessageComes()
    {
        var play = _two.Ann;
        WindowVisit.All(play).Single(static visit => visit.Name == "chat").Open(play);
        var list = play.All<ScrollListAdapter>().Single();
        list.SetItems(Enumerable.Range(0, 30).Select(_ => Notice()), toEnd: true);
        // At the end nothing is hidden below, and a new message must keep it so. One unit of
        // tolerance allows for rounding.
        Assert.Equal(0, HiddenBelow(), 1f);
        list.InsertOneAtEnd(Notice());
        Assert.Equal(0, HiddenBelow(), 1f);

        list.ScrollTo(10);
        var (hidden, count) = (HiddenBelow(), list.Data.Count);
        // Makes sure that the list really is scrolled up, or the next step would only repeat the
        // case above.
        Assert.True(hidden > 200);
        // One entry comes and one goes, as in a full channel, so the count stays the same and the
        // reader must not be moved.
        list.InsertOneAtEnd(Notice());
        list.RemoveOneFromStart();
        Assert.Equal(hidden, HiddenBelow(), 1f);
        Assert.Equal(count, list.Data.Count);

        ChatMessageViewState Notice() => new((long)play.Game.TsNow.Now + 600, play.Game);
        // The height of the content, less what the viewport shows and what is scrolled away above:
        // 1000 - 400 - 250 leaves 350 below.
        float HiddenBelow() => list.Content!.Size.Y - list.Viewport.Size.Y - list.Content.AnchoredPosition.Y;
    }

    public void Dispose() => _two.Dispose();

    /// <summary>
    /// Waits for the dialog, so a caller can use its controls right away.
    /// </summary>
    private void Open(PlaySession play)
    {
        play.Press(Key.Digit0);
        _two.Until(() => play.TopWindow is ChatDialog);
    }

    /// <summary>
    /// Needs the open window. The click gives the field the keys, and Enter sends; it does not wait
    /// for the message to arrive.
    /// </summary>
    private static void Say(PlaySession play, string text) => play.Click("input").Type(text).Press(Key.Enter);
}
