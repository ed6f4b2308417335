using Murvel.Shared.Network.Chat;

namespace Murvel.Client.Company;

/// <summary>A talk with one other player, whose id is the channel's.</summary>
public sealed class PrivateChatChannelViewState(ChatClientChannel channel, bool hasNotify) : ChatChannelViewState(channel, hasNotify);
