namespace Murvel.Client.Core;

/// <content>What a configuration holds.</content>
public sealed partial class ServerConfig
{
    /// <summary>The whole document was read.</summary>
    public bool IsValid { get; }

    public bool IsServerOnMaintenance { get; }

    /// <summary>The build is too old to play; nothing else was read.</summary>
    public bool IsForceUpdateRequired { get; }

    public bool IsUpdateAvailable { get; }

    /// <summary>No document switches it on.</summary>
    public bool ExperimentalSignificantSystem => false;

    public string? AuthUrl { get; private set; }

    public string? BattleUrl { get; private set; }

    public string? MainUrl { get; private set; }

    public string? MainV2Url { get; private set; }

    public string? TrackingUrl { get; private set; }

    public string? RevisionUrl { get; private set; }

    public string? ChatUrl { get; private set; }

    public string? ServerTraderUrl { get; private set; }

    public string? ClanUrl { get; private set; }

    public string? DevSandboxUrl { get; private set; }

    public string? ServerOfferUrl { get; private set; }

    public string? ServerOfferShopV2Url { get; private set; }

    public string? ServerPersonalConfigUrl { get; private set; }

    public string? CdnUrl { get; private set; }

    public string? MultiplayerAddr { get; private set; }

    public string? ComplaintsUrl { get; private set; }

    public string? ReplaysUrl { get; private set; }

    public string? ClientToEtlUrl { get; private set; }

    public string? LaddersUrl { get; private set; }

    public string? PaymentUrl { get; private set; }

    public string? PaymentUrlV2 { get; private set; }

    public string? CanyonUrl { get; private set; }

    public string? GptDialogsUrl { get; private set; }

    public string? SpiritCaveUrl { get; private set; }

    /// <summary>By package id.</summary>
    public IReadOnlyDictionary<string, ExternalResourceConfig> ExternalResources { get; private set; } =
        new Dictionary<string, ExternalResourceConfig>();

    public IReadOnlyList<string> ExternalResourcesDefaultUrls { get; private set; } = [];

    /// <summary>All of them: the clock tries one after the other.</summary>
    public IReadOnlyList<string> PingUrls { get; private set; } = [];

    public bool AdsEnabled { get; private set; }

    public bool ChatEnabled { get; private set; }

    public int ChatClientMaxMessageSize { get; private set; }

    public IReadOnlyList<string> ReviewEnabled { get; private set; } = [];

    public bool IsModernReviewiOsSupported { get; private set; }

    public bool IsModernReviewGPGSSupported { get; private set; }

    public bool ShowPatchNote { get; private set; }

    public bool IsValidateIsoCodes { get; private set; }

    /// <summary>Buyers are told at once that the store waits for their payment.</summary>
    public bool ValidateGoogleDeferredReceiptByClient { get; private set; }

    public bool IsEcpmCheckEnabled { get; private set; }

    public IReadOnlySet<string> XsollaStoreEnabled { get; private set; } = new HashSet<string>();

    public bool UseXsollaWebShopInsteadOfAghanim { get; private set; }

    public bool AfWriteGuidPerEvent { get; private set; }

    public bool ShowGfxDiagnostics { get; private set; }

    public bool ShowChatMessagesInScene { get; private set; }

    public bool DisableAfSubscriptionAnalyticsEvents { get; private set; }

    public bool DisableFbSubscriptionAnalyticsEvents { get; private set; }

    /// <summary>Performance monitoring is switched per build.</summary>
    public bool HasEmbraceOverride { get; private set; }

    public IReadOnlyList<int> EmbraceEnabledBuildNumbers { get; private set; } = [];

    /// <summary>The game's account in the messenger, through which players link theirs; empty for none.</summary>
    public string TelegramBotName { get; private set; } = string.Empty;

    /// <summary>Codes in upper case.</summary>
    public IReadOnlySet<string> GDPREnabledCountries { get; private set; } = new HashSet<string>();
}
