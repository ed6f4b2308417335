/*
 * Supplies "xbox_gamertag" to ProviderSocialData, whose behaviour it otherwise inherits unchanged.
 */
using Murvel.Shared.Data.Account;

namespace Murvel.Client.Server.Social;

public sealed class XboxLiveSocialData(string dataId, SocialConnectData data) : ProviderSocialData(dataId, data, "xbox_gamertag");
