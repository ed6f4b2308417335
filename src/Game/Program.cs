using System.Diagnostics;
using Murvel.Client.Core;
using Murvel.Client.Server;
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
    var content = Content.FindFolder();

    // The game's own server comes up while the window opens.
    var ownServer = arguments.Server is null
        ? GameServer.StartAsync(new GameServerOptions
        {
            DataFolder = Path.Combine(folders.Persistent, "server"),
            PackagesFolder = Path.Combine(content ?? "content", "Resources", "ExternalResources"),
        })
        : null;

    var stage = new Stage(new Content(content, typeof(GameManager).Assembly), folders);
    using (var window = new GameWindow(stage, new WindowOptions { Fullscreen = arguments.Fullscreen }))
    {
        GameManager.Create(stage, new GameSettings
        {
            Servers = MasterServerConfig.ForServer(arguments.Server ?? (await ownServer!).Address),
            ContentFolder = content,
            Language = arguments.Language,
            Quit = window.Quit,
            StartTime = Process.GetCurrentProcess().StartTime,
        });
        window.Run();
    }

    if (ownServer is not null)
        await (await ownServer).DisposeAsync();
    return 0;
}
catch (Exception error) when (error is NoDisplayException or FormatException)
{
    Console.Error.WriteLine(error.Message);
    if (error is FormatException)
        Console.Error.WriteLine(GameArguments.Usage);
    return 1;
}
