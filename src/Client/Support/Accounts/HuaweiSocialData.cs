using Murvel.Shared.Data;

namespace Murvel.Client.Support;

public sealed class HuaweiSocialData(string dataId, SocialConnectData data) : ProviderSocialData(dataId, data, "huawei_name");
