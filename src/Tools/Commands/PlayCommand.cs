/*
 * Starts the real game in the way that the arguments ask for and opens the developers' panel that
 * fits. Run matches the shape of the arguments: benchmarks go to BenchmarkRun, locations go
 * through Travel, which first needs a route, and the rest goes straight to Play. Play builds the
 * services and the game and blocks until the game ends. The panels need a running game, so they
 * are made in the AddPanels callback, which reads the choices from the captured parameters of
 * Play. A start position is applied last, by the coroutine GoTo.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Tools.Browsing;
using Murvel.Tools.Panels;
using Murvel.Tools.Playing;
using Murvel.Worlds;

namespace Murvel.Tools.Commands;

public sealed class PlayCommand : ICommand
{
    public string Usage => "[services|clans|behaviours|weapons|fighters|metrics|ground|terrain|objects|scenery|benchmarks|log|rules|hud|buttons|reminders|away|LOCATION|worldmap|backroom|tutorial]: plays the real game from the middle of the story, with panels for developers\n"
        + "  play services: buys, adverts, offers, orders and a sign-in that leads to another progress\n"
        + "  play clans: clans without a server, whose raids begin and end by hand\n"
        + "  play backroom: with a tab of samples in the shop, more offers and a fuller errand, of kinds that the game's own world doesn't use\n"
        + "  play tutorial: in the ring, as if the first lessons weren't over, which lets films be skipped\n"
        + "  play LOCATION X Z: begins at that place, in metres from the middle\n"
        + "  play benchmark SCENARIO [FOLDER]: has the game measure itself, and copies records and log report into the folder\n"
        + $"    SCENARIO: {string.Join(", ", BenchmarkRun.Names)}\n"
        + $"    The report also goes to a chat if {BenchmarkRun.ChatVariable} holds the key of a bot there, and {BenchmarkRun.ChannelVariable} a channel";

    /// <summary>
    /// The arms are tried from top to bottom, so a listed word wins over a location of the same
    /// name, and a single word that isn't listed counts as a location. A new panel that should open
    /// from here needs its word in this list too. Coordinates are read with the invariant culture,
    /// so "1.5" means the same on each machine: "LOCATION 12 -30.5" gives the vector (12, 0,
    /// -30.5), and words that are no numbers fall through to Misused.
    /// </summary>
    public int Run(string[] args) => args switch
    {
        [] => Play(),
        ["benchmark", var scenario] => BenchmarkRun.Run(scenario, folder: null),
        ["benchmark", var scenario, var folder] => BenchmarkRun.Run(scenario, folder),
        ["worldmap"] => Play(isOnWorldMap: true),
        ["backroom"] => Play("services", extras: BackroomDesign.Tables),
        ["tutorial"] => Play(BehavioursPanel.Title, DeveloperGame.FindRoute("ring"), isInFirstLessons: true),
        [BehavioursPanel.Title] => Play(BehavioursPanel.Title, place: DeveloperGame.Clearing),
        ["services" or "clans" or "weapons" or "fighters" or "metrics" or "ground" or "terrain" or "objects" or "scenery" or "benchmarks" or "log" or "rules" or "hud" or "buttons" or "reminders" or "away"] => Play(args[0]),
        [var location] => Travel(location, place: null),
        [var location, var x, var z] when float.TryParse(x, CultureInfo.InvariantCulture, out var east) && float.TryParse(z, CultureInfo.InvariantCulture, out var north) =>
            Travel(location, new Vector3(east, 0, north)),
        _ => CommandLine.Misused,
    };

    /// <summary>
    /// Without a place the game just follows the route. An unknown name ends as Failed, not
    /// Misused, since the form of the command was right.
    /// </summary>
    private static int Travel(string name, Vector3? place)
    {
        if (DeveloperGame.FindRoute(name) is { } route)
            return Play(route: route, place: place);

        Console.Error.WriteLine($"There is no panel and no location '{name}', or no way leads there.");
        return CommandLine.Failed;
    }

    /// <summary>
    /// The value of open does two jobs: it names the panel to show, and "clans" and "services" also
    /// change what the services and the game are built with.
    /// </summary>
    private static int Play(string? open = null, string? route = null, Vector3? place = null, bool isOnWorldMap = false, bool isInFirstLessons = false, string? extras = null)
    {
        if (!BenchmarkRun.IsInOrder())
            return CommandLine.Failed;

        // Clans get a new temporary folder on each run, so none of an earlier run turn up again.
        // For other panels Clans stays null, and the callback below then adds no ClansPanel.
        var services = new DeveloperServices
        {
            Clans = open == "clans" ? DeveloperServices.CreateClans(Directory.CreateTempSubdirectory("murvel-clans").FullName) : null,
        };
        // "backroom" also opens the services panel but passes extras, so the other progress is
        // there for plain "services" alone.
        using var game = new DeveloperGame
        {
            Route = route, IsOnWorldMap = isOnWorldMap, IsInFirstLessons = isInFirstLessons, Services = services, Extras = extras,
            HasOtherProgress = open == "services" && extras is null,
        };
        game.Run(new DevelopmentSettings
        {
            SkipTutorial = true,
            LocalPackages = true,
            TestBuilderOnAnyLocation = extras is not null,
            Benchmark = BenchmarkRun.Prepare(),
            AddPanels = game =>
            {
                // In this callback game is the lambda's own parameter, the manager that the panels
                // and GoTo work with, and not the DeveloperGame outside.
                game.OutlinePass.WarnsAuthors = true;
                List<IDebugPanel> panels =
                [
                    new WeaponAnimTest(game), new FightersPanel(game), new PerformanceMetricsHud(game), new NavMeshRevealer(game), new LocationEditorDebug(game),
                    new ObjectsPanel(game.Stage), new SceneryPanel(game), new BenchmarksPanel(game), new LogPanel(game.Stage),
                    new ServicesPanel(game, services), new BehavioursPanel(game), new RulesPanel(game), new TasksPanel(game), new WindowButtonsPanel(game), new HudButtonsPanel(game),
                    new RemindersPanel(game), new AwayPanel(game), new SpareWindowsPanel(game), new ChallengesPanel(game),
                ];
                if (services.Clans is { } clans)
                    panels.Add(new ClansPanel(game, clans));
                // Comes after the last Add, because Find can only open a panel that is already in
                // the list. If no panel has the name, as when open is null, nothing is chosen.
                RuntimeCheatsHost.Create(game.Stage, panels, panels.Find(panel => panel.Name == open));
                if (place is { } begin)
                    game.Run(GoTo(game, begin));
            },
        });
        return 0;
    }

    /// <summary>
    /// Waits a frame at a time, because at the time of the call there may be no battle yet. The
    /// pattern also holds for a null BattleController, so both "none" and "not playing" mean
    /// waiting, and battle is there after the loop. The place comes with height 0 and is therefore
    /// snapped to the navigation mesh before the teleport.
    /// </summary>
    private static IEnumerator GoTo(GameManager game, Vector3 place)
    {
        while (game.BattleController is not { IsPlaying: true })
            yield return null;
        var battle = game.BattleController;
        battle.TeleportController.InstantTeleport(battle.PlayerCharacter, game.PathfindingManager.SnapOnNavMesh(place), lookAt: null, lookToTeleportDirection: false);
    }
}
