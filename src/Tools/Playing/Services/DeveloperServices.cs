using System.Security.Cryptography;
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Platform.Stages;
using Murvel.Server;
using Murvel.Shared.Serialization;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Playing;

/// <summary>Stands in for all services of others that a build of the game may have, so that each of their windows can be opened.</summary>
public sealed class DeveloperServices : ISupportDesk
{
    private readonly string _operatorKey = RandomNumberGenerator.GetHexString(32);

    public TestStoreImpl Store { get; } = new();

    /// <summary>None until the game has a stage.</summary>
    public TestAdMediation? Adverts { get; private set; }

    /// <summary>Clans that need no server; none: those of the game's server.</summary>
    public OfflineClans? Clans { get; init; }

    /// <summary>The last ticket that the support desk got.</summary>
    public SupportTicket? Ticket { get; private set; }

    /// <summary>What the attribution service would tell of the installation.</summary>
    public string MediaSource { get; init; } = "developers";

    /// <summary>The player begins without one. With "get_my_clan_fail" off in clan_properties.json, the "my_clan" of clans.json is theirs.</summary>
    /// <param name="folder">Keeps their grounds and raids.</param>
    public static OfflineClans CreateClans(string folder) => new(
        new MockClanProperties(ReadDocument("clan_properties.json")), ReadDocument, Directory.CreateDirectory(folder).FullName, new Random());

    public GameServerOptions Serve(GameServerOptions options) => options with
    {
        AcceptsTestPayments = true,
        OperatorKey = _operatorKey,
        SignIns = new Dictionary<string, Server.Support.ISignInVerifier> { [TestSignIn.Name] = new TestSignIn() },
    };

    public GameSettings Provide(GameSettings settings, Stage stage) => settings with
    {
        Store = Store,
        Outside = settings.Outside with { AdMediation = Adverts = new TestAdMediation(stage), SupportDesk = this },
        Development = settings.Development with
        {
            TestOfferwall = true,
            OfflineClans = Clans,
            TestMediaSource = MediaSource,
            TestAttributionStatus = "Non-organic",
        },
    };

    public void CreateRequest(SupportTicket ticket, byte[]? screenshot, Action<string?> onEnd)
    {
        Ticket = ticket;
        onEnd(null);
    }

    /// <summary>Does what only whoever runs the server can.</summary>
    public void Operate(GameManager game, string action, params (string Key, string Value)[] fields) => Task.Run(async () =>
    {
        using var client = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(new Uri(game.Settings.Servers.ServerConfigS3Url), $"/operator/{action}"))
        {
            Headers = { Authorization = new("Bearer", _operatorKey) },
            Content = new FormUrlEncodedContent(fields.Select(static field => KeyValuePair.Create(field.Key, field.Value))),
        };
        using var reply = await client.SendAsync(request);
        return reply.EnsureSuccessStatusCode().StatusCode;
    }).GetAwaiter().GetResult();

    private static RawNode ReadDocument(string name) => JSONUtil.ReadJsonFileUnwrap(Path.Combine(GameContent.ToolsFolder, "company", name));
}
