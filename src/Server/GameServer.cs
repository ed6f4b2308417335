using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.HttpOverrides;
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

    private GameServer(WebApplication application, Database database)
    {
        (_application, _database) = (application, database);
        Handler = new DirectHandler(((IApplicationBuilder)application).Build(), application.Services);
    }

    /// <summary>The root of all its URLs, with a trailing slash.</summary>
    public Uri Address => new(_application.Urls.First());

    /// <summary>Takes requests of the same process, also while no port is open.</summary>
    public HttpMessageHandler Handler { get; }

    /// <summary>What the server tells every client about itself; may change while it runs.</summary>
    public ServiceState State => _application.Services.GetRequiredService<ServiceState>();

    /// <summary>Whoever has time to spare may load it before the first player needs it.</summary>
    public DesignData Design => _application.Services.GetRequiredService<DesignData>();

    /// <summary>The players' gold, gifts and ladders, for whoever runs the server.</summary>
    public EconomyStore Economy => _application.Services.GetRequiredService<EconomyStore>();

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
        Action<string>? heal = options.IsAlone ? null : aside => options.Log($"the damaged database is now {aside}");
        var opening = Task.Run(() => Database.Open(options.DataFolder, heal, options.Log));

        // An empty one: the usual ones read settings from wherever the game was started, and log request paths, which hold players' keys.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        options = ConfigureConnections(builder, options);

        // Its clock is in the folder that belongs to this server now.
        var database = await opening;
        options = options with { Time = new SteadyClock(options.Time, options.DataFolder, options.Log) };
        builder.Services.AddCore(options, database).AddShop().AddCompany().AddSupport();
        var application = builder.Build();
        if (options.Proxy is { } proxy)
        {
            var forwarded = new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedFor };
            forwarded.KnownIPNetworks.Clear(); // Usually this whole computer is trusted.
            forwarded.KnownProxies.Clear();
            forwarded.KnownProxies.Add(proxy);
            application.UseForwardedHeaders(forwarded);
        }

        application.UseWebSockets(new WebSocketOptions { KeepAliveInterval = SilenceTime, KeepAliveTimeout = SilenceTime });
        application.UseRouting();
        application.MapCore(options);
        application.MapCompany();
        application.MapSupport(options);
        application.UseEndpoints(static _ => { });

        var server = new GameServer(application, database);
        try
        {
            await application.Services.GetRequiredService<AccountStore>().EndDueAsync();
            _ = application.Services.GetRequiredService<ClanTimer>().RunAsync(application.Lifetime.ApplicationStopping);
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
        if (_application.Services.GetRequiredService<GameServerOptions>().ChatPort is not null)
            State.ChatPort = new Uri(_application.Urls.Last()).Port;
    }

    public Task WaitForShutdownAsync() => _application.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await _application.StopAsync();
        await _application.DisposeAsync();
        await _database.DisposeAsync();
    }

    /// <returns>The options, with no more players than there can be connections.</returns>
    private static GameServerOptions ConfigureConnections(WebApplicationBuilder builder, GameServerOptions options)
    {
        var connections = options.IsAlone ? OpenFiles.CountConnections() : null; // Inside a game only that game connects.
        if (connections is { } most)
        {
            options = options with { Sockets = Math.Min(options.Sockets, most / KindsOfConnections) };
            builder.Services.AddSingleton<IConnectionListenerFactory>(services => new PatientListenerFactory(
                ActivatorUtilities.CreateInstance<SocketTransportFactory>(services), most, most / KindsOfConnections / 2, options.Proxy));
        }

        builder.Services.Configure<SocketTransportOptions>(transport => transport.CreateBoundListenSocket = endpoint =>
            options.BoundSockets.FirstOrDefault(socket => endpoint.Equals(socket.LocalEndPoint))
            ?? SocketTransportOptions.CreateDefaultBoundListenSocket(endpoint));

        builder.Services.AddRoutingCore();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Limits.MaxRequestBodySize = ICommand.UsualRequest; // The router allows more where a command needs it.
            kestrel.Limits.MaxConcurrentConnections = connections / KindsOfConnections; // Websockets and the chat count their own.
            kestrel.Listen(options.Host, options.Port);
            if (options.ChatPort is { } chatPort)
                kestrel.Listen(options.Host, chatPort, listener => listener.Run(listener.ApplicationServices.GetRequiredService<ChatServer>().AcceptAsync));
        });
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = StopTime);
        builder.Services.Configure<FormOptions>(form =>
        {
            form.ValueLengthLimit = int.MaxValue; // The whole request is limited, and so is each field where it is read.
            form.MemoryBufferThreshold = UsualSave;
        });

        if (!options.IsAlone)
            builder.Services.AddSingleton<IHostLifetime, EmbeddedLifetime>();
        return options;
    }
}
