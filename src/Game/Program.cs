using System.Diagnostics;
using System.Runtime.InteropServices;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Game;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Server;

try
{
    var arguments = GameArguments.Parse(args);
    var folders = arguments.DataFolder is { } folder ? new Folders(folder) : Folders.ForUser("Murvel");
    if (arguments.Link is { } link && LinkHandover.TrySend(folders.Persistent, link))
        return 0; // The game runs already, and knows the link now.
    using var folderLock = FolderLock.Take(folders.Persistent);
    if (Content.FindFolder() is not { } content)
    {
        Console.Error.WriteLine(
            "The game's folder \"content\" was found neither beside the program nor above it. Please install the game anew.");
        return 1;
    }

    var nobody = new Uri("http://127.0.0.1:9/"); // No server may use this port.

    // Other cores read the content and start the server, while this one opens the window.
    var files = new Content(content, typeof(GameManager).Assembly);
    files.ReadAhead();
    Translator.ReadAhead();
    SystemProxy.Use();
    var ownServer = arguments.Server is null ? Task.Run(() => StartServer(folders, content)) : null;
    var stage = new Stage(files, folders);
    GameServer? server = null;
    using (var window = new GameWindow(stage, new WindowOptions { Fullscreen = arguments.Fullscreen, SmoothEdges = false }))
    {
        // Whoever ends the program from outside doesn't mean the progress.
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit); // The terminal was closed.
        Exception? failure = null;
        try
        {
            server = ownServer?.GetAwaiter().GetResult(); // Without await: the window belongs to this thread.
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            failure = e; // Mostly a folder that can't be written. The game finds that out by itself, and tells the player in its window.
        }

        var game = GameManager.Create(stage, new GameSettings
        {
            Servers = MasterServerConfig.ForServer(arguments.Server ?? server?.Address ?? nobody),
            ServersDesign = server?.Design.LoadAsync(),
            ContentFolder = content,
            Language = arguments.Language,
            Quit = window.Quit,
            OwnServerFolder = arguments.Server is null ? OwnServerFolder(folders) : null,
            LaunchUrl = arguments.Link,
            WatchesCrashes = true,
            Desktop = new DBusNotifier(line => stage.Log.Info(line)),
            StartTime = Process.GetCurrentProcess().StartTime,
        });
        if (failure is not null)
            stage.Log.Error($"the game's own server can't start: {failure.Message}");
        using var links = new LinkHandover(
            folders.Persistent, sent => game.DispatchToMainThread(() => game.DeepLinks.OnDeepLinkActivated(sent)));
        window.Run();

        void Quit(PosixSignalContext signal)
        {
            signal.Cancel = true;
            window.Quit();
        }
    }

    if (server is not null)
        await server.DisposeAsync();
    return 0;
}
catch (Exception error) when (error is NoDisplayException or FolderInUseException or FormatException)
{
    Console.Error.WriteLine(error.Message);
    if (error is FormatException)
        Console.Error.WriteLine(GameArguments.Usage);
    return 1;
}

static string OwnServerFolder(Folders folders) => Path.Combine(folders.Persistent, "server");

// Runs while the window opens. The first exchange of a program takes long, so it is made here, too.
static async Task<GameServer> StartServer(Folders folders, string content)
{
    var server = await GameServer.StartAsync(new GameServerOptions
    {
        DataFolder = OwnServerFolder(folders),
        PackagesFolder = Path.Combine(content, "Resources", "ExternalResources"),
    });
    _ = server.Design.LoadAsync(); // A failure is told by the first command that needs it.
    using var http = new HttpClient();
    try
    {
        await http.GetStringAsync(new Uri(server.Address, "ping"));
    }
    catch (HttpRequestException)
    {
        // Something keeps the computer from talking to itself. The start finds out, too, and tells the player.
    }

    return server;
}
