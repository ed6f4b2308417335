using Murvel.Shared.Data;

namespace Murvel.Client.Support;

/// <summary>The account of an outside provider, which tells the player's name under one key.</summary>
public abstract class ProviderSocialData(string dataId, SocialConnectData data, string nameKey) : SocialData(dataId, data)
{
    public override void UpdateData(IReadOnlyDictionary<string, object> userInfo) => SetName(Read(userInfo, nameKey));

    public override void SetUid(string uid)
    {
        base.SetUid(uid);
        OnChanged?.Invoke();
    }

    public override void SetName(string name)
    {
        base.SetName(name);
        OnChanged?.Invoke();
        OnChangeName?.Invoke(name);
    }

    public override void SetPhotoUrl(string url)
    {
        base.SetPhotoUrl(url);
        OnChanged?.Invoke();
    }
}
