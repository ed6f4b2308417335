using Murvel.Shared.Data;

namespace Murvel.Client.Support;

public sealed class FacebookSocialData(string dataId, SocialConnectData data) : ProviderSocialData(dataId, data, "facebook_name");
