using Murvel.Shared.Data;

namespace Murvel.Client.Support;

public sealed class XboxLiveSocialData(string dataId, SocialConnectData data) : ProviderSocialData(dataId, data, "xbox_gamertag");
