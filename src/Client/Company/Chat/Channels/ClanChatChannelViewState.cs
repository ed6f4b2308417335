using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Shared.Network.Chat;

namespace Murvel.Client.Company;

/// <summary>A channel of the player's clan.</summary>
public abstract class ClanChatChannelViewState(ChatClientChannel channel, bool hasNotify, string nameTerm) : ChatChannelViewState(channel, hasNotify)
{
    /// <summary>The clan's leader, by the id that members have.</summary>
    public string? ClanLeaderId { get; set; }

    public override string ChannelName { get; } = nameTerm.ToLocalized();
}

/// <summary>Where the clan talks.</summary>
public sealed class ClanSocialChatChannelViewState(ChatClientChannel channel, bool hasNotify)
    : ClanChatChannelViewState(channel, hasNotify, "ui_clan_chat_tab");

/// <summary>Where it is told of its assaults.</summary>
public sealed class ClanPvpChatChannelViewState(ChatClientChannel channel, bool hasNotify)
    : ClanChatChannelViewState(channel, hasNotify, "ui_chat_clan_pvp");
