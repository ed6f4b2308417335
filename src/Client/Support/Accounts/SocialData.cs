/*
 * Gives providers a common way to read and change one saved account record. The setters write
 * straight into the record and can be overridden, and UpdateData is left to each provider, which
 * decides what to take from the service's answer and which callbacks to raise.
 */
using Murvel.Shared.Data;

namespace Murvel.Client.Support;

/// <summary>The view over one saved record. Each kind of provider tells in its own way what changed.</summary>
public abstract class SocialData(string dataId, SocialConnectData data) : ISocialInfo
{
    public string DataId { get; } = dataId;

    public Action? OnChanged { get; set; }

    public Action<string>? OnChangePhotoUrl { get; set; }

    public Action<string>? OnChangeName { get; set; }

    /// <summary>
    /// A null in the record reads as empty, so callers can test the length alone.
    /// </summary>
    public string SocialId => data.SocialId.Value ?? string.Empty;

    public string Name => data.Name.Value ?? string.Empty;

    public abstract void UpdateData(IReadOnlyDictionary<string, object> userInfo);

    public virtual void SetName(string name) => data.Name.Value = name;

    public virtual void SetLocale(string locale) => data.Locale.Value = locale;

    public virtual void SetCountry(string country) => data.Country.Value = country;

    public virtual void SetDevice(string device) => data.Device.Value = device;

    public virtual void SetUid(string uid) => data.SocialId.Value = uid;

    public virtual void SetPhotoUrl(string url) => data.PhotUrl.Value = url;

    /// <summary>
    /// Goes through the setters, so that what a provider adds in its overrides also happens here.
    /// </summary>
    public void Clear()
    {
        SetUid(string.Empty);
        SetName(string.Empty);
        SetCountry(string.Empty);
        SetDevice(string.Empty);
        SetPhotoUrl(string.Empty);
    }

    /// <summary>
    /// A missing key reads as empty, and a value that isn't text is converted: the number 42 gives
    /// "42".
    /// </summary>
    protected static string Read(IReadOnlyDictionary<string, object> userInfo, string key) =>
        userInfo.TryGetValue(key, out var value) ? value.ToString() ?? string.Empty : string.Empty;
}
