/*
 * Supplies "gc_name" to ProviderSocialData, whose behaviour it otherwise inherits unchanged.
 */
using Murvel.Shared.Data.Account;

namespace Murvel.Client.Server.Social;

public sealed class GcSocialData(string dataId, SocialConnectData data) : ProviderSocialData(dataId, data, "gc_name");
