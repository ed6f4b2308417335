/*
 * Checks what a clan changes for players at the fair: Ann sees the name of Bob's new clan on his
 * character, and Bob gains two clan channels, until he leaves and both are gone.
 */
using Murvel.Client.Company;

namespace Murvel.Client.Tests.Company;

public sealed class ClanAtTheFairTests
{
    [Fact]
    public void OthersReadTheNameOfANewClanAndItsMembersHaveChannelsOfTheirOwnUntilTheyLeave()
    {
        using var two = new TwoPlayers(areSettled: true);
        var (seen, chat) = (TwoPlayers.OtherIn(two.Ann)!, two.Bob.Battle.ChatManager);
        two.Bob.FoundClan();
        two.Until(() => seen.NetworkModel.Title == "Cloudbreakers");
        two.Ann.Picture("clan_at_fair");

        // As when the chat is opened.
        chat.JoinMissingChannels();
        two.Until(() => chat.GetChannels<ClanChatChannelViewState>().Count == 2);

        var isTaken = false;
        chat.SendMessageToChannel(chat.GetChannels<ClanSocialChatChannelViewState>()[0], "Whoever cooks doesn't wash up.", taken => isTaken = taken);
        // The sender is told that the message was taken, and Ann's public channel must exist
        // before it can be found empty. Clan talk may not turn up there.
        two.Until(() => isTaken && two.Ann.Battle.ChatManager.PublicChannels.Any());
        Assert.Empty(two.Ann.Battle.ChatManager.PublicChannels.Single().Channel.Messages);

        two.Bob.Ask(done => two.Bob.Game.ClanManager.LeaveClan(done, null));
        two.Until(() => seen.NetworkModel.Title is null or "" && chat.GetChannels<ClanChatChannelViewState>().Count == 0);
    }
}
