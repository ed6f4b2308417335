/*
 * Holds the address of each service with the player's uid and auth already in its path, so that
 * callers only append a command's name. The addresses are empty until SetAuth fills them together
 * from the server configuration and the account; it has to run again when either changes, since
 * nothing here follows later changes. SessionToken is separate: SetAuth leaves it as it is.
 */
namespace Murvel.Client.Core;

/// <summary>The addresses of all services for the signed-in player; a command's name is appended to one of them.</summary>
public sealed class UserUrls
{
    public string UrlServer { get; set; } = string.Empty;

    public string UrlV2Server { get; set; } = string.Empty;

    public string ServerOfferUrl { get; set; } = string.Empty;

    public string ServerOfferShopV2Url { get; set; } = string.Empty;

    public string ServerPersonalConfigUrl { get; set; } = string.Empty;

    public string TrackingUrl { get; set; } = string.Empty;

    public string LadderUrl { get; set; } = string.Empty;

    public string ServerTraderUrl { get; set; } = string.Empty;

    public string ClanUrl { get; set; } = string.Empty;

    public string DevSandboxUrl { get; set; } = string.Empty;

    public string ComplaintsUrl { get; set; } = string.Empty;

    public string ReplaysUrl { get; set; } = string.Empty;

    public string ClientToEtlUrl { get; set; } = string.Empty;

    public string PaymentUrl { get; set; } = string.Empty;

    public string AuthUrl { get; set; } = string.Empty;

    public string CanyonUrl { get; set; } = string.Empty;

    public string GptDialogsUrl { get; set; } = string.Empty;

    public string SpiritCaveUrl { get; set; } = string.Empty;

    /// <summary>Empty until the server gave one.</summary>
    public string SessionToken { get; set; } = string.Empty;

    /// <summary>
    /// Adds no slash after the url, so the url must bring its own: "base/" with uid 7 and auth "k"
    /// gives "base/7/k/". A null url counts as empty text and gives "7/k/", so a service without a
    /// configured address doesn't end up with an empty one.
    /// </summary>
    public static string Personal(string? url, AuthData account) => $"{url}{account.Uid}/{account.Auth}/";

    public void SetAuth(ServerConfig config, AuthData account, MaskedLog log)
    {
        UrlServer = Personal(config.MainUrl, account);
        UrlV2Server = Personal(config.MainV2Url, account);
        ServerOfferUrl = Personal(config.ServerOfferUrl, account);
        ServerOfferShopV2Url = Personal(config.ServerOfferShopV2Url, account);
        ServerPersonalConfigUrl = Personal(config.ServerPersonalConfigUrl, account);
        TrackingUrl = Personal(config.TrackingUrl, account);
        LadderUrl = Personal(config.LaddersUrl, account);
        ServerTraderUrl = Personal(config.ServerTraderUrl, account);
        ClanUrl = Personal(config.ClanUrl, account);
        DevSandboxUrl = Personal(config.DevSandboxUrl, account);
        ComplaintsUrl = Personal(config.ComplaintsUrl, account);
        ReplaysUrl = Personal(config.ReplaysUrl, account);
        ClientToEtlUrl = Personal(config.ClientToEtlUrl, account);
        // The choice is made on the bare addresses, because after Personal none is empty any more.
        PaymentUrl = Personal(string.IsNullOrEmpty(config.PaymentUrlV2) ? config.PaymentUrl : config.PaymentUrlV2, account);
        AuthUrl = Personal(config.AuthUrl, account);
        CanyonUrl = Personal(config.CanyonUrl, account);
        GptDialogsUrl = Personal(config.GptDialogsUrl, account);
        SpiritCaveUrl = Personal(config.SpiritCaveUrl, account);
        // Comes before the next line, as UrlServer contains both values and the log has to know
        // them before it writes the address.
        log.Hide(account.Uid, account.Auth);
        log.Info(UrlServer);
    }
}
