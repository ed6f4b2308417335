namespace Murvel.Client.Support;

/// <summary>What the profile keeps of one provider's account.</summary>
public interface ISocialInfo
{
    /// <summary>Its key in the profile.</summary>
    string DataId { get; }

    Action? OnChanged { get; set; }

    Action<string>? OnChangePhotoUrl { get; set; }

    Action<string>? OnChangeName { get; set; }

    /// <summary>Empty while no account is bound.</summary>
    string SocialId { get; }

    string Name { get; }

    /// <summary>Takes over what the provider tells; what it leaves out is cleared.</summary>
    void UpdateData(IReadOnlyDictionary<string, object> userInfo);

    void SetName(string name);

    void SetCountry(string country);

    void SetDevice(string device);

    void SetUid(string uid);

    void SetPhotoUrl(string url);

    void Clear();
}
