using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Murvel.Model.Core;
using Murvel.Server.Company;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Server.Support;

namespace Murvel.Server;

/// <summary>How one server runs.</summary>
public sealed record GameServerOptions
{
    private const int UsualPort = 8080;
    private const int UsualChatPort = 8081;
    private const int UsualNewAccounts = 20;
    private const int UsualWaitingSockets = 16;
    private const int UsualSockets = 5000;
    private const int UsualRoomSize = 40;
    private const int UsualReports = 10;
    private const int UsualReserve = 1;
    private const long Gigabyte = 1L << 30;

    /// <summary>Where players' accounts and profiles are kept.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The packages that clients download, as files "ID.bytes". None: clients use their own copies.</summary>
    public string? PackagesFolder { get; init; }

    /// <summary>Design data that is loaded already. None: that of the packages, or else of the content folder.</summary>
    public References? Design { get; init; }

    /// <summary>Design data that others use, too, and may have begun to load before there is a server. None: the server has its own.</summary>
    public DesignData? SharedDesign { get; init; }

    /// <summary>The address to listen on.</summary>
    public IPAddress Host { get; init; } = IPAddress.Loopback;

    /// <summary>0 takes a free port.</summary>
    public int Port { get; init; }

    /// <summary>
    /// Are bound to the address and the ports already, so that those are known before anybody can connect. For other ports the server binds its own.
    /// </summary>
    public IReadOnlyList<Socket> BoundSockets { get; init; } = [];

    /// <summary>0 takes a free one; none: there is no chat, since nobody else can come.</summary>
    public int? ChatPort { get; init; }

    /// <summary>A service that answers the players' questions to characters; none: those look them up.</summary>
    public Uri? Answers { get; init; }

    /// <summary>The program is this server: it ends on the system's signals. Inside a game those are the game's.</summary>
    public bool IsAlone { get; init; }

    /// <summary>Orders of the test store, which nobody has paid for, are granted.</summary>
    public bool AcceptsTestPayments { get; init; }

    /// <summary>The outside stores that can tell whether an order is paid, by their short names, such as "gpgs".</summary>
    public IReadOnlyDictionary<string, IOrderVerifier> Stores { get; init; } = new Dictionary<string, IOrderVerifier>();

    /// <summary>Those of them in whose pages players pay.</summary>
    public IReadOnlyDictionary<string, IWebStore> WebStores { get; init; } = new Dictionary<string, IWebStore>();

    /// <summary>The providers whose accounts players can link to their progress, by the names that clients use, such as "google".</summary>
    public IReadOnlyDictionary<string, ISignInVerifier> SignIns { get; init; } = new Dictionary<string, ISignInVerifier>();

    /// <summary>From one caller's address.</summary>
    public int NewAccountsPerMinute { get; init; } = UsualNewAccounts;

    /// <summary>Presence connections of one caller's address that haven't logged in yet.</summary>
    public int WaitingSockets { get; init; } = UsualWaitingSockets;

    /// <summary>Presence connections in all.</summary>
    public int Sockets { get; init; } = UsualSockets;

    /// <summary>Players who see each other in one place; whoever comes later is there alone until one has left.</summary>
    public int RoomSize { get; init; } = UsualRoomSize;

    /// <summary>A presence connection that hasn't logged in by then is closed.</summary>
    public TimeSpan LoginTime { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>A request that hasn't arrived whole by then is refused.</summary>
    public TimeSpan UploadTime { get; init; } = TimeSpan.FromMinutes(1);

    /// <summary>Bytes of the disk that new players leave to those who are here. 0 for a server that has only its own player.</summary>
    public long DiskReserve { get; init; }

    /// <summary>How players reach the server if something stands before it, such as a proxy with TLS. None: as they have reached it.</summary>
    public Uri? PublicUrl { get; init; }

    /// <summary>The address of what stands before the server. Its header X-Forwarded-For tells from where each request comes.</summary>
    public IPAddress? Proxy { get; init; }

    /// <summary>Reports of faults from one player, and from one caller's address.</summary>
    public int ReportsPerHour { get; init; } = UsualReports;

    /// <summary>The account of the game's bot in the messenger, through which players link theirs. Empty: there is none.</summary>
    public string TelegramBot { get; init; } = string.Empty;

    /// <summary>What the bot and other tools of the operator show to be let in. None: nobody is.</summary>
    public string? OperatorKey { get; init; }

    /// <summary>Where the players are, as a code of two letters. In some countries they have to be asked for consent.</summary>
    public string Country { get; init; } = "US";

    /// <summary>Receives lines that name no player and no secret.</summary>
    public Action<string> Log { get; init; } = _ => { };

    public TimeProvider Time { get; init; } = TimeProvider.System;

    public static string Usage { get; } = $"""
        usage: Murvel.Server [options]

          --port N            the port to listen on; 0 takes a free one ({UsualPort})
          --chat-port N       the port of the chat; 0 takes a free one ({UsualChatPort})
          --host ADDRESS      who can connect: 127.0.0.1 only this computer, 0.0.0.0 everybody (127.0.0.1)
          --data FOLDER       where players' profiles are kept ({UsualDataFolder})
          --packages FOLDER   packages for the clients to download, as files "ID.bytes" (none)
          --new-accounts N    how many accounts one address may make in a minute ({UsualNewAccounts})
          --sockets N         how many players may be connected to see each other ({UsualSockets})
          --room N            how many players may be together in one place ({UsualRoomSize})
          --waiting N         how many connections one address may hold before they log in ({UsualWaitingSockets})
          --reserve N         gigabytes of the disk that new players leave to those who are here ({UsualReserve})
          --public-url URL    how players reach the server if a proxy stands before it, such as https://example.org (none)
          --proxy ADDRESS     the address of that proxy, whose header X-Forwarded-For tells players apart (none)
          --reports N         how many reports of faults one player may send in an hour ({UsualReports})
          --country CODE      where the players are, which decides whether they are asked for consent (US)
          --telegram-bot NAME the messenger's bot through which players link their accounts (none)
          --operator-key FILE holds the key that the bot shows to POST /operator/confirm (none)
          --answers URL       a service that answers questions to characters, whose key is in {OutsideAnswers.KeyVariable} (none)
          --test-payments on  grant the orders of the test store, which anybody can make up (off)
        """;

    private static string UsualDataFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Murvel",
        "server");

    /// <exception cref="FormatException">The arguments make no sense; the message says why.</exception>
    public static GameServerOptions Parse(string[] args)
    {
        var options = new GameServerOptions { DataFolder = UsualDataFolder, Port = UsualPort, ChatPort = UsualChatPort, IsAlone = true, DiskReserve = UsualReserve * Gigabyte, Log = Console.WriteLine };
        for (var i = 0; i < args.Length; i += 2)
        {
            var value = i + 1 < args.Length ? args[i + 1] : null;
            options = args[i] switch
            {
                "--port" => options with { Port = ParsePort(Needed(value, "--port")) },
                "--chat-port" => options with { ChatPort = ParsePort(Needed(value, "--chat-port")) },
                "--host" => options with { Host = ParseHost(Needed(value, "--host")) },
                "--data" => options with { DataFolder = Needed(value, "--data") },
                "--packages" => options with { PackagesFolder = ParseFolder(Needed(value, "--packages")) },
                "--new-accounts" => options with { NewAccountsPerMinute = ParseLimit(Needed(value, "--new-accounts")) },
                "--sockets" => options with { Sockets = ParseLimit(Needed(value, "--sockets")) },
                "--room" => options with { RoomSize = ParseLimit(Needed(value, "--room")) },
                "--waiting" => options with { WaitingSockets = ParseLimit(Needed(value, "--waiting")) },
                "--reserve" => options with { DiskReserve = ParseLimit(Needed(value, "--reserve")) * Gigabyte },
                "--public-url" => options with { PublicUrl = ParseUrl(Needed(value, "--public-url")) },
                "--proxy" => options with { Proxy = ParseHost(Needed(value, "--proxy")) },
                "--reports" => options with { ReportsPerHour = ParseLimit(Needed(value, "--reports")) },
                "--country" => options with { Country = Needed(value, "--country").ToUpperInvariant() },
                "--telegram-bot" => options with { TelegramBot = Needed(value, "--telegram-bot") },
                "--operator-key" => options with { OperatorKey = ReadKey(Needed(value, "--operator-key")) },
                "--answers" => options with { Answers = ParseUrl(Needed(value, "--answers")) },
                "--test-payments" => options with { AcceptsTestPayments = ParseSwitch(Needed(value, "--test-payments")) },
                _ => throw new FormatException($"unknown argument {args[i]}"),
            };
        }

        return options;
    }

    private static string Needed(string? value, string argument) =>
        string.IsNullOrEmpty(value) ? throw new FormatException($"{argument} needs a value") : value;

    private static string ReadKey(string file)
    {
        const int shortest = 20;
        try
        {
            return File.ReadAllText(file).Trim() is { Length: >= shortest } key
                ? key
                : throw new FormatException($"the operator's key has to have at least {shortest} characters");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new FormatException($"the operator's key can't be read: {e.Message}");
        }
    }

    private static Uri ParseUrl(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var url) && url.Scheme is "http" or "https"
            ? url : throw new FormatException($"{text} is no web address");

    private static string ParseFolder(string path) => Directory.Exists(path) ? path : throw new FormatException($"{path} is no folder");

    private static bool ParseSwitch(string text) =>
        text is "on" or "off" ? text == "on" : throw new FormatException($"{text} is neither on nor off");

    private static int ParsePort(string text) =>
        ushort.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var port)
            ? port
            : throw new FormatException($"{text} is no port");

    private static int ParseLimit(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var limit) && limit > 0
            ? limit
            : throw new FormatException($"{text} is no number above 0");

    /// <summary>Takes no other names: the web server listens to everybody when it is given one that it doesn't know.</summary>
    private static IPAddress ParseHost(string text) => text == "localhost"
        ? IPAddress.Loopback
        : IPAddress.TryParse(text, out var address) ? address : throw new FormatException($"{text} is no address of this computer");
}
