/*
 * Supplies "huawei_name" to ProviderSocialData, whose behaviour it otherwise inherits unchanged.
 */
using Murvel.Shared.Data.Account;

namespace Murvel.Client.Server.Social;

public sealed class HuaweiSocialData(string dataId, SocialConnectData data) : ProviderSocialData(dataId, data, "huawei_name");
