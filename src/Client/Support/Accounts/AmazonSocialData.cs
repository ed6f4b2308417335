using Murvel.Shared.Data;

namespace Murvel.Client.Support;

public sealed class AmazonSocialData(string dataId, SocialConnectData data) : ProviderSocialData(dataId, data, "amazon_name");
