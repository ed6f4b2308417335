using System.Globalization;

namespace Murvel.Server;

/// <summary>How one server runs.</summary>
public sealed record GameServerOptions
{
    public const string Usage = "usage: Murvel.Server [--port N] [--host ADDRESS] [--data FOLDER] [--packages FOLDER]";

    /// <summary>Where players' accounts and profiles are kept.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The packages that clients download, as files "ID.bytes". None: clients use their own copies.</summary>
    public string? PackagesFolder { get; init; }

    /// <summary>The address to listen on.</summary>
    public string Host { get; init; } = "127.0.0.1";

    /// <summary>0 takes a free port.</summary>
    public int Port { get; init; }

    /// <summary>The program is this server: it ends on the system's signals. Inside a game those are the game's.</summary>
    public bool IsAlone { get; init; }

    /// <summary>Receives lines that name no player and no secret.</summary>
    public Action<string> Log { get; init; } = _ => { };

    public TimeProvider Time { get; init; } = TimeProvider.System;

    public static GameServerOptions Parse(string[] args)
    {
        var options = new GameServerOptions { DataFolder = "server-data", Port = 8080, IsAlone = true, Log = Console.WriteLine };
        for (var i = 0; i < args.Length; i += 2)
        {
            if (i + 1 == args.Length)
                throw new FormatException($"{args[i]} needs a value");

            var value = args[i + 1];
            options = args[i] switch
            {
                "--port" => options with { Port = ParsePort(value) },
                "--host" => options with { Host = value },
                "--data" => options with { DataFolder = value },
                "--packages" => options with { PackagesFolder = value },
                _ => throw new FormatException($"unknown argument {args[i]}"),
            };
        }

        return options;
    }

    private static int ParsePort(string text) =>
        ushort.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var port)
            ? port
            : throw new FormatException($"{text} is no port");
}
