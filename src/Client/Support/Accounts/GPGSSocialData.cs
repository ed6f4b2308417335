using Murvel.Shared.Data;

namespace Murvel.Client.Support;

public sealed class GPGSSocialData(string dataId, SocialConnectData data) : ProviderSocialData(dataId, data, "gpgs_name");
