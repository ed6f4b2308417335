/*
 * Builds the account's display name from first and last name and takes its photo from "photo_50".
 */
using Murvel.Shared.Data;

namespace Murvel.Client.Support;

public sealed class VkSocialData(string dataId, SocialConnectData data) : ProviderSocialData(dataId, data, "first_name")
{
    public override void UpdateData(IReadOnlyDictionary<string, object> userInfo)
    {
        SetName($"{Read(userInfo, "first_name")} {Read(userInfo, "last_name")}");
        SetPhotoUrl(Read(userInfo, "photo_50"));
    }

    public override void SetPhotoUrl(string url)
    {
        base.SetPhotoUrl(url);
        // Raised after the base call, so listeners run once the base has handled the url.
        OnChangePhotoUrl?.Invoke(url);
    }
}
