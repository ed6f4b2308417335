using Murvel.Shared.Data;

namespace Murvel.Client.Support;

/// <summary>The player as this device knows them. The name follows the platform's account, so it raises no change of name.</summary>
public sealed class LocalSocialData(string dataId, SocialConnectData data) : SocialData(dataId, data)
{
    public override void UpdateData(IReadOnlyDictionary<string, object> userInfo)
    {
        SetName(Read(userInfo, "name"));
        SetCountry(Read(userInfo, "country"));
        SetDevice(Read(userInfo, "device"));
    }

    public override void SetName(string name)
    {
        base.SetName(name);
        OnChanged?.Invoke();
    }

    public override void SetCountry(string country)
    {
        base.SetCountry(country);
        OnChanged?.Invoke();
    }

    public override void SetDevice(string device)
    {
        base.SetDevice(device);
        OnChanged?.Invoke();
    }

    public override void SetPhotoUrl(string url)
    {
        base.SetPhotoUrl(url);
        OnChanged?.Invoke();
    }
}
