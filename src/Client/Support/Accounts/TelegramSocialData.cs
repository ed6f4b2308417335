/*
 * Passes "telegram_name" to the base class, which supplies all the behaviour.
 */
using Murvel.Shared.Data;

namespace Murvel.Client.Support;

public sealed class TelegramSocialData(string dataId, SocialConnectData data) : ProviderSocialData(dataId, data, "telegram_name");
