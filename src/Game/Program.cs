/*
 * Starts the desktop game and sees it through to its end. A link meant for a game that already
 * runs is handed over first, and the program then leaves. Otherwise other cores prepare content
 * and services, while the main flow opens the window and runs it until something asks to quit.
 * Without a server argument the program also starts a server of its own, which it closes after the
 * window. Expected start errors end in a message and exit code 1.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Game;
using Murvel.Platform.Assets;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;

try
{
    var arguments = GameArguments.Parse(args);
    var folders = arguments.DataFolder is { } folder ? new Folders(folder) : Folders.ForUser("Murvel");
    // Comes before the folder lock, which the running game holds: a second start with a link
    // should pass it on, not fail on the lock.
    if (arguments.Link is { } link && LinkHandover.TrySend(folders.Persistent, link))
        return 0; // The game runs already, and knows the link now.
    if (Content.FindFolder() is not { } content)
    {
        Console.Error.WriteLine(
            "The game's folder \"content\" was found neither beside the program nor above it. Please install the game anew.");
        return 1;
    }

    StartMemory.Reserve();

    // Other cores read the content, start the server and set up the game, while this one opens the window.
    var files = new Content(content, typeof(GameManager).Assembly);
    files.ReadAhead(StartAssets.ReadClasses(folders));
    using var folderLock = FolderLock.Take(folders.Persistent);
    var packages = Path.Combine(content, "Resources", "ExternalResources");
    Translator.ReadAhead(Path.Combine(packages, "localization_strings.bytes"));
    Rehearsal.Begin(files, folders);
    SystemProxy.Use();
    var serverFolder = Path.Combine(folders.Persistent, "server");
    // Null exactly when a server was named. Describe relies on this when it falls back to
    // ownServer!.Address.
    var ownServer = arguments.Server is null ? new OwnServer(serverFolder, packages) : null;
    var stage = new Stage(files, folders);
    _ = Task.Run(() => stage.Physics);
    var fullscreen = arguments.Fullscreen || stage.Preferences.GetInt(QualityManager.FullscreenPrefs) != 0;
    var opening = new OpeningWindow(stage);
    {
        // Whoever ends the program from outside doesn't mean the progress.
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit); // The terminal was closed.
        // Set by the callback given to Open, so nothing may use it before Open has returned.
        GameManager game = null!;
        using var window = opening.Open(
            new WindowOptions { Fullscreen = fullscreen, SmoothEdges = false }, () => game = GameManager.Create(stage, Describe()));
        game.Scope.Enter();
        ownServer?.Opening.ContinueWith(
            failed => stage.Log.Error($"the game's own server can't start: {failed.Exception!.InnerException!.Message}"),
            TaskContinuationOptions.OnlyOnFaulted);
        using var links = new LinkHandover(
            folders.Persistent, sent => game.DispatchToMainThread(() => game.DeepLinks.OnDeepLinkActivated(sent)));
        window.Run();
    }

    // By now the window, the link listener and the signal handlers are disposed of, but the folder
    // lock is held until the server has closed.
    if (ownServer is not null)
        await ownServer.CloseAsync();
    return 0;

    GameSettings Describe() => new()
    {
        Servers = MasterServerConfig.ForServer(arguments.Server ?? ownServer!.Address),
        SharedServer = arguments.Server,
        Network = ownServer,
        ServersDesign = ownServer?.Design,
        ContentFolder = content,
        Language = arguments.Language,
        Quit = opening.Quit,
        LaunchUrl = arguments.Link,
        WatchesCrashes = true,
        Desktop = new DBusNotifier(line => stage.Log.Info(line)),
        StartTime = Process.GetCurrentProcess().StartTime,
    };

    void Quit(PosixSignalContext signal)
    {
        // Without this the runtime would go on to end the process; now window.Run can return and
        // the server gets closed.
        signal.Cancel = true;
        opening.Quit();
    }
}
catch (Exception error) when (error is NoDisplayException or FolderInUseException or FormatException)
{
    Console.Error.WriteLine(error.Message);
    if (error is FormatException)
        Console.Error.WriteLine(GameArguments.Usage);
    return 1;
}
