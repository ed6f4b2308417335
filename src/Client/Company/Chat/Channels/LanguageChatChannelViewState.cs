/*
 * Takes its name from the language current when the state is built; the name is read once and kept
 * after that.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Shared.Network.Chat;

namespace Murvel.Client.Company;

/// <summary>The channel of all who speak a language.</summary>
public sealed class LanguageChatChannelViewState(ChatClientChannel channel, bool hasNotify) : ChatChannelViewState(channel, hasNotify)
{
    public override string ChannelName { get; } = DefaultSelectionLanguageProvider.NameOf(Translator.CurrentLanguage);
}
