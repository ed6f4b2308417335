/*
 * Turns the command line into an immutable record of options. Parse takes the arguments from a
 * queue, and each one it understands yields a copy of the record with one property changed, so a
 * repeated option keeps its last value. Anything unknown or malformed ends the parsing with a
 * FormatException.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;

namespace Murvel.Game;

/// <summary>What the player may say on the command line.</summary>
public sealed record GameArguments
{
    public const string Usage = """
        usage: ./play [--server URL] [--data FOLDER] [--language NAME] [--fullscreen] [murvel://LINK]
          --server URL     plays on that server instead of the game's own; each keeps gold, tickets, ladders and clans of its own
          --data FOLDER    keeps progress and settings there
          --language NAME  English, Russian or Arabic; remembered
          --fullscreen     covers the whole screen
        """;

    /// <summary>None: the game brings its own.</summary>
    public Uri? Server { get; init; }

    /// <summary>None: the folder that the system has for such data.</summary>
    public string? DataFolder { get; init; }

    /// <summary>
    /// Null if the option is absent; a name that Language.Find doesn't know throws instead of
    /// leaving null.
    /// </summary>
    public Language? Language { get; init; }

    public bool Fullscreen { get; init; }

    /// <summary>The link by which the system started the game.</summary>
    public string? Link { get; init; }

    /// <exception cref="FormatException">An argument isn't understood.</exception>
    public static GameArguments Parse(string[] args)
    {
        var parsed = new GameArguments();
        var rest = new Queue<string>(args);
        while (rest.TryDequeue(out var name))
        {
            // An arm that calls Value() takes a second entry from the queue. With "--data saves
            // --fullscreen", the first round uses up two entries and the second round one.
            parsed = name switch
            {
                "--server" => parsed with { Server = ParseServer(Value()) },
                "--data" => parsed with { DataFolder = Value() },
                "--language" => parsed with { Language = ParseLanguage(Value()) },
                "--fullscreen" => parsed with { Fullscreen = true },
                _ when DeepLinksManager.IsLink(name) => parsed with { Link = name },
                _ => throw new FormatException($"unknown argument {name}"),
            };

            // An option that stands last finds the queue empty and throws, naming itself.
            string Value() => rest.TryDequeue(out var value) ? value : throw new FormatException($"{name} needs a value");
        }

        return parsed;
    }

    /// <summary>
    /// The text must be an absolute address with the scheme http or https; a bare host name is
    /// refused.
    /// </summary>
    private static Uri ParseServer(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps)
            ? uri
            : throw new FormatException($"{text} is no server's address");

    private static Language ParseLanguage(string text) =>
        Language.Find(text) ?? throw new FormatException($"the game isn't translated into {text}");
}
