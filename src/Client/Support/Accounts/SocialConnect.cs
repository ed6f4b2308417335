/*
 * Keeps one view per sign-in provider over the records saved in the profile, and answers which
 * accounts are linked. The constructor picks the provider that belongs to the platform and store,
 * listens to its changes, and then adds the providers offered everywhere. The local entry holds
 * the player's own name, country, device and photo; a name from the platform's account is copied
 * into it.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>The accounts of the player by provider, over the records in the profile; a missing record is added.</summary>
public sealed class SocialConnect
{
    /// <summary>
    /// The profile's own dictionary, not a copy: records added here become part of the profile.
    /// </summary>
    private readonly Dictionary<string, SocialConnectData> _saved;

    public SocialConnect(Dictionary<string, SocialConnectData> saved, SocialPlatform platform, TypeSocial store)
    {
        _saved = saved;
        if (PlatformProvider(platform, store) is { } provider)
        {
            var info = Add(provider);
            info.OnChanged += OnChangedData;
            info.OnChangeName += CopyName;
        }

        foreach (var crossPlatform in new[] { TypeSocial.Local, TypeSocial.Telegram, TypeSocial.Vk, TypeSocial.Facebook })
        {
            // Telegram may already be there as the platform's provider, as on Android with
            // CafeBazaar. Adding it again would replace the entry whose changes are listened to.
            if (!Data.ContainsKey(crossPlatform))
                Add(crossPlatform);
        }
    }

    /// <summary>The platform's account changed.</summary>
    public event Action? OnChange;

    public Dictionary<TypeSocial, ISocialInfo> Data { get; set; } = [];

    public bool IsSocialConnected(TypeSocial type) => GetId(type).Length > 0;

    /// <summary>
    /// The first check keeps an empty id from matching an account that isn't linked.
    /// </summary>
    public bool IsValidId(TypeSocial type, string id) => IsSocialConnected(type) && GetId(type) == id;

    /// <summary>
    /// Gives an empty id for a provider without an entry, whereas the methods below that change
    /// data throw for one.
    /// </summary>
    public string GetId(TypeSocial type) => Data.TryGetValue(type, out var info) ? info.SocialId : string.Empty;

    public void UpdateSocialData(TypeSocial type, IReadOnlyDictionary<string, object> userInfo) => Data[type].UpdateData(userInfo);

    public void ClearSocialData(TypeSocial type) => Data[type].Clear();

    public void SetName(string name) => Data[TypeSocial.Local].SetName(name);

    public void SetCounty(string country) => Data[TypeSocial.Local].SetCountry(country);

    public void SetDevice(string device) => Data[TypeSocial.Local].SetDevice(device);

    /// <summary>
    /// An empty address is ignored, so the earlier photo stays.
    /// </summary>
    public void OnChangedPhotoUrl(string url)
    {
        if (url.Length > 0)
            Data[TypeSocial.Local].SetPhotoUrl(url);
    }

    private static TypeSocial? PlatformProvider(SocialPlatform platform, TypeSocial store) => (platform, store) switch
    {
        (SocialPlatform.Android, TypeSocial.GPGS or TypeSocial.Samsung) => TypeSocial.GPGS,
        (SocialPlatform.Android, TypeSocial.Amazon) => TypeSocial.Amazon,
        (SocialPlatform.Android, TypeSocial.CafeBazaar) => TypeSocial.Telegram,
        (SocialPlatform.Android, TypeSocial.Huawei) => TypeSocial.Huawei,
        (SocialPlatform.IPhone, _) => TypeSocial.GameCenter,
        (SocialPlatform.Other, TypeSocial.WinStore) => TypeSocial.Telegram,
        _ => null,
    };

    /// <summary>
    /// The text is both the view's id and the key of the saved record. Changing one would leave the
    /// record that players already have unread.
    /// </summary>
    private ISocialInfo Add(TypeSocial type) => Data[type] = type switch
    {
        TypeSocial.GPGS => new GPGSSocialData("gpgs", Record("gpgs")),
        TypeSocial.Amazon => new AmazonSocialData("amazon", Record("amazon")),
        TypeSocial.Telegram => new TelegramSocialData("telegram", Record("telegram")),
        TypeSocial.Huawei => new HuaweiSocialData("huawei", Record("huawei")),
        TypeSocial.GameCenter => new GcSocialData("gc", Record("gc")),
        TypeSocial.Local => new LocalSocialData("local", Record("local")),
        TypeSocial.Vk => new VkSocialData("vk", Record("vk")),
        TypeSocial.Facebook => new FacebookSocialData("facebook", Record("facebook")),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>
    /// The returned record is the one in the profile, so what a view writes to it is written to the
    /// profile.
    /// </summary>
    private SocialConnectData Record(string dataId)
    {
        if (!_saved.TryGetValue(dataId, out var record))
            _saved.Add(dataId, record = new SocialConnectData());
        return record;
    }

    private void OnChangedData() => OnChange?.Invoke();

    /// <summary>
    /// An empty name from the platform's account doesn't wipe the local one.
    /// </summary>
    private void CopyName(string name)
    {
        if (name.Length > 0)
            SetName(name);
    }
}
