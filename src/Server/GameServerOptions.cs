using System.Globalization;
using System.Net;

namespace Murvel.Server;

/// <summary>How one server runs.</summary>
public sealed record GameServerOptions
{
    private const int UsualPort = 8080;

    /// <summary>Where players' accounts and profiles are kept.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The packages that clients download, as files "ID.bytes". None: clients use their own copies.</summary>
    public string? PackagesFolder { get; init; }

    /// <summary>The address to listen on.</summary>
    public IPAddress Host { get; init; } = IPAddress.Loopback;

    /// <summary>0 takes a free port.</summary>
    public int Port { get; init; }

    /// <summary>The program is this server: it ends on the system's signals. Inside a game those are the game's.</summary>
    public bool IsAlone { get; init; }

    /// <summary>Receives lines that name no player and no secret.</summary>
    public Action<string> Log { get; init; } = _ => { };

    public TimeProvider Time { get; init; } = TimeProvider.System;

    public static string Usage { get; } = $"""
        usage: Murvel.Server [options]

          --port N            the port to listen on; 0 takes a free one ({UsualPort})
          --host ADDRESS      who can connect: 127.0.0.1 only this computer, 0.0.0.0 everybody (127.0.0.1)
          --data FOLDER       where players' profiles are kept ({UsualDataFolder})
          --packages FOLDER   packages for the clients to download, as files "ID.bytes" (none)
        """;

    private static string UsualDataFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Murvel",
        "server");

    /// <exception cref="FormatException">The arguments make no sense; the message says why.</exception>
    public static GameServerOptions Parse(string[] args)
    {
        var options = new GameServerOptions { DataFolder = UsualDataFolder, Port = UsualPort, IsAlone = true, Log = Console.WriteLine };
        for (var i = 0; i < args.Length; i += 2)
        {
            var value = i + 1 < args.Length ? args[i + 1] : null;
            options = args[i] switch
            {
                "--port" => options with { Port = ParsePort(Needed(value, "--port")) },
                "--host" => options with { Host = ParseHost(Needed(value, "--host")) },
                "--data" => options with { DataFolder = Needed(value, "--data") },
                "--packages" => options with { PackagesFolder = Needed(value, "--packages") },
                _ => throw new FormatException($"unknown argument {args[i]}"),
            };
        }

        return options;
    }

    private static string Needed(string? value, string argument) =>
        string.IsNullOrEmpty(value) ? throw new FormatException($"{argument} needs a value") : value;

    private static int ParsePort(string text) =>
        ushort.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var port)
            ? port
            : throw new FormatException($"{text} is no port");

    /// <summary>Takes no other names: the web server listens to everybody when it is given one that it doesn't know.</summary>
    private static IPAddress ParseHost(string text) => text == "localhost"
        ? IPAddress.Loopback
        : IPAddress.TryParse(text, out var address) ? address : throw new FormatException($"{text} is no address of this computer");
}
