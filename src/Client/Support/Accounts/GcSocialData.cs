using Murvel.Shared.Data;

namespace Murvel.Client.Support;

public sealed class GcSocialData(string dataId, SocialConnectData data) : ProviderSocialData(dataId, data, "gc_name");
