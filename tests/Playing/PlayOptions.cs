using Murvel.Client.Core;
using Murvel.Server;
using Murvel.Worlds;

namespace Murvel.Playing;

/// <summary>How a <see cref="PlaySession"/> begins.</summary>
public sealed record PlayOptions
{
    /// <summary>The progress to go on with; without one the player is new.</summary>
    public TestWorld? From { get; init; }

    /// <summary>Instead of <see cref="From"/>, the text of a save of any version.</summary>
    public string? Save { get; init; }

    /// <summary>A fixture that is laid over the design data of a new player; see <see cref="TestContent.Load"/>.</summary>
    public string? Design { get; init; }

    /// <summary>The design data is read from its package, as in a player's game, instead of being shared with all other sessions.</summary>
    public bool Packed { get; init; }

    /// <summary>Another player's game, whose server and clock this one shares. That one has to end last.</summary>
    public PlaySession? Beside { get; init; }

    /// <summary>The server has a chat, as one has to which others can come.</summary>
    public bool Chat { get; init; }

    /// <summary>Keeps the data as <c>./play --data</c> does, for a later session. Without one they end with this session.</summary>
    public string? Folder { get; init; }

    /// <summary>The time at which it begins, in seconds since the Unix epoch, if not that of its progress.</summary>
    public double? StartTs { get; init; }

    /// <summary>Part of an error that the start logs; see <see cref="PlaySession.ExpectError"/>.</summary>
    public string? ExpectedError { get; init; }

    /// <summary>The report of an absence stays open, instead of being closed at once.</summary>
    public bool Report { get; init; }

    /// <summary>A new player gets the tutorial and the story's first quest.</summary>
    public bool Tutorial { get; init; }

    /// <summary>The video and the choice of a look come before the tutorial, instead of being skipped.</summary>
    public bool Intro { get; init; }

    /// <summary>The templates in <c>tests/Fixtures/content</c> can be loaded too.</summary>
    public bool FixtureTemplates { get; init; }

    /// <summary>Of the game's chance. MURVEL_SEED gives all sessions another, which shows the tests that depend on luck.</summary>
    public int Seed { get; init; } = int.TryParse(Environment.GetEnvironmentVariable("MURVEL_SEED"), out var seed) ? seed : 1;

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    public Language Language { get; init; } = Language.English;

    /// <summary>Opens a window, so that pictures can be taken. On by itself when MURVEL_PICTURES names a folder for them.</summary>
    public bool Draws { get; init; } = PlaySession.PictureFolder is not null;

    /// <summary>No frame runs while a local save is written, which takes real time.</summary>
    public bool WaitsForSaves { get; init; } = true;

    /// <summary>Changes how its server runs.</summary>
    public Func<GameServerOptions, GameServerOptions>? Server { get; init; }

    /// <summary>Changes the game's settings, for a store or a development switch.</summary>
    public Func<GameSettings, GameSettings>? Settings { get; init; }
}
