using System.Globalization;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Murvel.Server.Company;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Server.Support;

namespace Murvel.Server;

/// <summary>
/// The server of the game: keeps the players' profiles and answers their commands. It runs alone, or inside the game, which reaches it
/// without a connection; others can come through a free port of the loopback address.
/// </summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>Up to this size an upload waits in memory for its end, else in a temporary file.</summary>
    private const int UsualSave = 256 * 1024;

    /// <summary>For requests that are under way when the server stops.</summary>
    public static readonly TimeSpan StopTime = TimeSpan.FromSeconds(2);

    /// <summary>A websocket whose client is silent for this long is asked for a sign, and closed after as long again.</summary>
    private static readonly TimeSpan SilenceTime = TimeSpan.FromSeconds(30);

    /// <summary>Players who see each other, the clans, the chat, and all other requests share the connections that there can be.</summary>
    private const int KindsOfConnections = 4;

    private readonly WebApplication _application;
    private readonly Database _database;
    private readonly IDisposable[] _owned;

    private GameServer(WebApplication application, ServiceState state, Database database, IDisposable[] owned)
    {
        (_application, State, _database, _owned) = (application, state, database, owned);
        Handler = new DirectHandler(((IApplicationBuilder)application).Build(), application.Services);
    }

    /// <summary>The root of all its URLs, with a trailing slash.</summary>
    public Uri Address => new(_application.Urls.First());

    /// <summary>Takes requests of the same process, also while no port is open.</summary>
    public HttpMessageHandler Handler { get; }

    /// <summary>What the server tells every client about itself; may change while it runs.</summary>
    public ServiceState State { get; }

    /// <summary>Whoever has time to spare may load it before the first player needs it.</summary>
    public required DesignData Design { get; init; }

    /// <summary>The players' gold, gifts and ladders, for whoever runs the server.</summary>
    public required EconomyStore Economy { get; init; }

    private bool HasChat { get; init; }

    public static async Task<GameServer> StartAsync(GameServerOptions options)
    {
        var server = await CreateAsync(options);
        try
        {
            await server.OpenAsync();
            return server;
        }
        catch
        {
            await server.DisposeAsync();
            throw;
        }
    }

    /// <summary>A server that only its own process can reach, through <see cref="Handler"/>.</summary>
    public static async Task<GameServer> CreateAsync(GameServerOptions options)
    {
        // An operator has a backup to restore; a player only wants to go on.
        var opening = Task.Run(() =>
            Database.Open(options.DataFolder, options.IsAlone ? null : aside => options.Log($"the damaged database is now {aside}")));

        // An empty one: the usual ones read settings from wherever the game was started, and log request paths, which hold players' keys.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        ChatServer? chat = null;
        var connections = options.IsAlone ? OpenFiles.CountConnections() : null; // Inside a game only that game connects.
        if (connections is { } most)
        {
            options = options with { Sockets = Math.Min(options.Sockets, most / KindsOfConnections) };
            builder.Services.AddSingleton<IConnectionListenerFactory>(services =>
                new PatientListenerFactory(ActivatorUtilities.CreateInstance<SocketTransportFactory>(services), most));
        }

        if (options.Socket is { } socket)
            builder.Services.Configure<SocketTransportOptions>(transport => transport.CreateBoundListenSocket = _ => socket);
        builder.Services.AddRoutingCore();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Limits.MaxRequestBodySize = ICommand.UsualRequest; // The router allows more where a command needs it.
            kestrel.Limits.MaxConcurrentConnections = connections / KindsOfConnections; // Websockets and the chat count their own.
            kestrel.Listen(options.Host, options.Port);
            if (options.ChatPort is { } chatPort)
                kestrel.Listen(options.Host, chatPort, listener => listener.Run(connection => chat!.AcceptAsync(connection)));
        });
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = StopTime);
        builder.Services.Configure<FormOptions>(form =>
        {
            form.ValueLengthLimit = int.MaxValue; // The whole request is limited, and so is each field where it is read.
            form.MemoryBufferThreshold = UsualSave;
        });

        if (!options.IsAlone)
            builder.Services.AddSingleton<IHostLifetime, EmbeddedLifetime>();

        var application = builder.Build();
        application.UseWebSockets(new WebSocketOptions { KeepAliveInterval = SilenceTime, KeepAliveTimeout = SilenceTime });
        application.UseRouting();

        var state = new ServiceState { Country = options.Country };

        var database = await opening;
        if (!options.IsAlone)
            options = options with { Time = new SteadyClock(options.Time, options.DataFolder, options.Log) };
        var profiles = new ProfileStore(options.DataFolder, options.Time, options.DiskReserve);
        var accounts = new AccountStore(database, profiles, options);
        var packages = new PackageFolder(options.PackagesFolder);
        var news = new NewsFolder(options.PackagesFolder is { } folder ? Path.Combine(folder, "..", "News") : null);
        var help = new HelpFolder(options.PackagesFolder is { } packed ? Path.Combine(packed, "..", "..", "help") : null);
        var design = options.SharedDesign ?? new DesignData(options);
        var economy = new EconomyStore(database, profiles, design, options.Time);
        var orders = new StoreOrders(economy, options);
        var rooms = new ChatRooms();
        var clans = new ClanStore(database, design, rooms, options.Time);
        accounts.BeforeEnd = clans.LeaveAsync;
        var deposits = new ClanDeposits(clans, profiles);
        var (links, reports) = (new SocialLinks(database, accounts, options), new ReportStore(options));
        var operatorGate = new OperatorGate(links, accounts, economy, options);
        IAnswerer answerer = options.Answers is { } service
            ? new OutsideAnswers(service, Environment.GetEnvironmentVariable(OutsideAnswers.KeyVariable), options.Log)
            : new Almanac(design);
        var catalogue = CommandCatalogue.Create(
            database, accounts, profiles, state, design, economy, orders, options, new EventLog(options), clans, deposits, links, answerer);
        var endpoints = catalogue.ToDictionary(command => command.Key, IEndpoint (command) => command.Value);
        endpoints.Add("send_report", new ReportEndpoint(reports)); // Beside the catalogue that all servers of the game share.
        endpoints.Add("web_items", new WebItemsEndpoint(orders));
        endpoints.Add("web_orders", new WebOrdersEndpoint(orders));
        var commands = new CommandRouter(endpoints, accounts, options.Log, options.UploadTime);
        var memory = new SocketMemory();
        var presence = new PresenceServer(accounts, database, options, memory, application.Lifetime.ApplicationStopping);

        chat = new ChatServer(accounts, database, profiles, rooms, options, memory, application.Lifetime.ApplicationStopping);
        var clansServer = new ClansServer(
            clans, deposits, new ClanRequestCatalogue(profiles), accounts, state, options, memory, application.Lifetime.ApplicationStopping);

        application.MapGet("/ping", () => options.Time.GetUtcNow().ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));
        application.MapGet("/public/config/get_config/{version}", (HttpRequest request) => ClientConfig.Create(request, state, options));
        application.MapGet("/static/client_config.json", (HttpRequest request) => ClientConfig.Create(request, state, options));
        application.MapGet("/revision/{package}/{build}", packages.GetRevision);
        application.MapGet("/static/{package}/{build}/{file}", packages.GetPackage);
        application.MapGet("/revision/news-json-cdn/{build}", news.GetRevision);
        application.MapGet("/news/{name}", news.GetFile);
        application.MapGet("/help/pictures/{name}", help.GetPicture);
        application.MapGet("/help/{language}/categories", help.GetCategories);
        application.MapGet("/help/{language}/sections", help.GetSections);
        application.MapGet("/help/{language}/articles/{page:int:min(1)}", help.GetArticles);
        application.MapPost("/operator/{action}", operatorGate.RunAsync);
        application.MapGet("/presence", presence.AcceptAsync);
        application.MapGet("/clans", clansServer.AcceptAsync);
        application.MapGet("/{role}/{command}", commands.RunOpenAsync);
        application.MapPost("/{role}/{uid}/{auth}/{command}", commands.RunAsync);
        application.MapGet("/{role}/{uid}/{auth}/{command}", commands.RunAsync);
        application.UseEndpoints(static _ => { });

        var server = new GameServer(application, state, database, [accounts, commands, presence, chat, clansServer, reports])
        {
            Design = design, Economy = economy, HasChat = options.ChatPort is not null,
        };
        try
        {
            await accounts.EndDueAsync();
            _ = new ClanTimer(clans, options).RunAsync(application.Lifetime.ApplicationStopping);
            return server;
        }
        catch
        {
            await server.DisposeAsync();
            throw;
        }
    }

    /// <summary>Lets others in.</summary>
    public async Task OpenAsync()
    {
        await _application.StartAsync();
        if (HasChat)
            State.ChatPort = new Uri(_application.Urls.Last()).Port;
    }

    public Task WaitForShutdownAsync() => _application.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await _application.StopAsync();
        await _application.DisposeAsync();
        await _database.DisposeAsync();
        Array.ForEach(_owned, owned => owned.Dispose());
    }
}
